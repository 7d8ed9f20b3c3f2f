namespace Solvane.Server;

/// <summary>Keeps everything that is only counted: currencies, materials, items, tickets, and what is had once.</summary>
internal sealed class Stacks(GameTables tables, TimeProvider time) : IKeeper
{
    private readonly Dictionary<ObjectCategory, StackKind> kinds = StackKind.AllIn(tables.Master);

    public int Order => HookOrder.Possessions;

    public IEnumerable<ObjectCategory> Categories => kinds.Keys;

    public bool Knows(ObjectCategory category, int id) => kinds[category].Names?.ContainsKey(id) ?? true;

    /// <summary>The things of a category that the tables list.</summary>
    public IEnumerable<int> IdsOf(ObjectCategory category) => kinds[category].Names?.Keys.Order() ?? Enumerable.Empty<int>();

    public long Count(Player player, ObjectCategory category, int id) =>
        Held(player, category, id) + (category == ObjectCategory.Jewel ? Held(player, ObjectCategory.PaidJewel) : 0);

    /// <summary>A stack that was used up is still there.</summary>
    public bool IsNew(Player player, ObjectCategory category, int id) =>
        kinds[category] is { IsSingle: false } kind && kind.Common?.Contains(id) != true && StacksOf(player, category)?.ContainsKey(id) != true;

    /// <summary>As <see cref="Count"/>, but of jewels only the free ones.</summary>
    public int Held(Player player, ObjectCategory category, int id = 0) =>
        kinds[category].Common?.Contains(id) == true ? 1 : StacksOf(player, category)?.GetValueOrDefault(Key(category, id)).Count ?? 0;

    /// <summary>
    /// A player's stacks by id, with those that were used up, since clients keep what a list leaves out. Those that the tables no
    /// longer know stay with the player, unseen.
    /// </summary>
    public IEnumerable<(int Id, int Count, DateTimeOffset Gained)> Of(Player player, ObjectCategory category) =>
        StacksOf(player, category)?.Where(stack => Knows(category, stack.Key)).Select(static stack => (stack.Key, stack.Value.Count, stack.Value.Gained)) ?? [];

    /// <summary>The ids of which the player has any.</summary>
    public int[] Owned(Player player, ObjectCategory category) =>
        [.. Of(player, category).Where(static stack => stack.Count > 0).Select(static stack => stack.Id).Union(kinds[category].Common ?? []).Order()];

    public long Room(Player player, ObjectCategory category, int id) =>
        kinds[category].Limit == 1 ? long.MaxValue : kinds[category].Limit - Held(player, category, id);

    public void Give(Player player, Reward reward, Receipt receipt)
    {
        var count = Math.Min((long)Held(player, reward.Category, reward.Id) + reward.Count, kinds[reward.Category].Limit);
        var all = player.Section<Stock>().Stacks;
        (all.GetValueOrDefault(reward.Category) ?? (all[reward.Category] = []))[Key(reward.Category, reward.Id)] = new((int)count, time.GetUtcNow());
    }

    public void Take(Player player, Reward cost)
    {
        var own = Math.Min(cost.Count, Held(player, cost.Category, cost.Id));
        if (own > 0)
        {
            var (stacks, key) = (StacksOf(player, cost.Category)!, Key(cost.Category, cost.Id));
            stacks[key] = stacks[key] with { Count = stacks[key].Count - own };
        }

        if (own < cost.Count && cost.Category == ObjectCategory.Jewel)
        {
            Take(player, new(ObjectCategory.PaidJewel, 0, cost.Count - own));
        }
    }

    private static SortedDictionary<int, Pile>? StacksOf(Player player, ObjectCategory category) => player.Section<Stock>().Stacks.GetValueOrDefault(category);

    private int Key(ObjectCategory category, int id) => kinds[category].IsSingle ? 0 : id;

    private readonly record struct Pile(int Count, DateTimeOffset Gained);

    private sealed class Stock
    {
        public Dictionary<ObjectCategory, SortedDictionary<int, Pile>> Stacks { get; } = [];
    }
}
