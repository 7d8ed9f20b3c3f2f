using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Gives, takes and counts whatever players can have.</summary>
internal sealed class Possessions(GameTables tables, GiftBoxes gifts, Deeds deeds, Hooks hooks, Lazy<PlayerRecords> records)
{
    private const string OverflowMessage = "超過持有上限的物品";

    /// <summary>The last keeper of a category has it.</summary>
    private Dictionary<ObjectCategory, IKeeper> Keepers => field ??= hooks.Of<IKeeper>()
        .SelectMany(static keeper => keeper.Categories, static (keeper, category) => (keeper, category))
        .GroupBy(static claim => claim.category)
        .ToDictionary(static claims => claims.Key, static claims => claims.Last().keeper);

    /// <summary>Whether there is such a thing, and players can have it.</summary>
    public bool Knows(ObjectCategory category, int id) => category == ObjectCategory.ItemSet
        ? tables.Master.ShopSetMasterResponses.Any(set => set.SetId == id)
        : Keepers.TryGetValue(category, out var keeper) && keeper.Knows(category, id);

    /// <summary>Jewels count free and paid ones together.</summary>
    public long Count(Player player, ObjectCategory category, int id = 0) => Keepers.GetValueOrDefault(category)?.Count(player, category, id) ?? 0;

    public bool HasRoom(Player player, params IEnumerable<Reward> rewards) =>
        Sum(rewards.SelectMany(Unpack)).All(sum => sum.Count <= KeeperOf(sum.Category, sum.Id).Room(player, sum.Category, sum.Id));

    /// <summary>What finds no room goes to the gift box.</summary>
    public Receipt Give(Player player, params IEnumerable<Reward> rewards)
    {
        var receipt = new Receipt();
        foreach (var reward in rewards.SelectMany(Unpack).Where(static reward => reward.Count != 0).ToArray())
        {
            Give(player, reward, receipt);
        }

        return receipt;
    }

    /// <summary>Nobody has a negative count of anything.</summary>
    public bool Has(Player player, params IEnumerable<Reward> costs) => FindLack(player, [.. costs]) is null;

    /// <summary>Takes all of it, or refuses the call with a message that names what is lacking.</summary>
    public void Take(Player player, params IEnumerable<Reward> costs)
    {
        Reward[] all = [.. costs];
        if (FindLack(player, all) is { } lack)
        {
            throw Refusal.Because($"{NameOf(lack)}不足。");
        }

        // Paid jewels come first, since they also make up for free ones.
        foreach (var cost in all.Where(static cost => cost.Count > 0).OrderBy(static cost => cost.Category != ObjectCategory.PaidJewel))
        {
            Keepers[cost.Category].Take(player, cost);
            if (cost.Category is ObjectCategory.Gil or ObjectCategory.Jewel or ObjectCategory.PaidJewel)
            {
                deeds.Report(player, cost.Category == ObjectCategory.Gil ? Deed.SpendGil : Deed.SpendJewels, cost.Count);
            }
        }
    }

    /// <summary>Takes all of it or nothing.</summary>
    public bool TryTake(Player player, params IEnumerable<Reward> costs)
    {
        Reward[] all = [.. costs];
        if (!Has(player, all))
        {
            return false;
        }

        Take(player, all);
        return true;
    }

    /// <summary>Whatever giving and taking may have changed, for the client to replace its own with.</summary>
    public SolvaneUserDataResponse Of(Player player) => hooks.Fill(player, new SolvaneUserDataResponse { User = records.Value.Own(player) });

    private static IEnumerable<(ObjectCategory Category, int Id, long Count)> Sum(IEnumerable<Reward> rewards) => rewards
        .GroupBy(static reward => (reward.Category, reward.Id))
        .Select(static alike => (alike.Key.Category, alike.Key.Id, alike.Sum(static reward => (long)reward.Count)));

    private static string NameOf(ObjectCategory category) => category switch
    {
        ObjectCategory.Jewel => "魔寶石",
        ObjectCategory.PaidJewel => "有償魔寶石",
        ObjectCategory.Gil => "金幣",
        ObjectCategory.RareMedal => "勳章",
        ObjectCategory.FriendPoint or ObjectCategory.GoisuPoint or ObjectCategory.JobPoint => "點數",
        ObjectCategory.CharacterGrowMaterial or ObjectCategory.AccessoryMaterial => "材料",
        ObjectCategory.GachaTicket or ObjectCategory.QuestTicket => "票券",
        ObjectCategory.PotIngredient => "食材",
        _ => "道具",
    };

    private ObjectCategory? FindLack(Player player, Reward[] costs)
    {
        var paid = costs.Where(static cost => cost.Category == ObjectCategory.PaidJewel).Select(static cost => Reward.Jewels(cost.Count));
        return costs.Where(static cost => cost.Count < 0).Select(static cost => (ObjectCategory?)cost.Category)
            .Concat(Sum(costs.Concat(paid)).Where(sum => sum.Count > Count(player, sum.Category, sum.Id)).Select(static sum => (ObjectCategory?)sum.Category))
            .FirstOrDefault();
    }

    private void Give(Player player, Reward reward, Receipt receipt)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(reward.Count);
        var keeper = KeeperOf(reward.Category, reward.Id);
        var fitting = reward with { Count = (int)Math.Clamp(keeper.Room(player, reward.Category, reward.Id), 0, reward.Count) };
        if (fitting.Count > 0)
        {
            if (keeper.IsNew(player, reward.Category, reward.Id))
            {
                receipt.News.Add((reward.Category, reward.Id));
            }

            keeper.Give(player, fitting, receipt);
            receipt.Given.Add(fitting);
            hooks.Tell(new Gained(player, fitting, receipt));
        }

        if (fitting != reward)
        {
            var rest = reward with { Count = reward.Count - fitting.Count };
            gifts.Send(player, OverflowMessage, rest);
            receipt.Overflow.Add(rest);
        }
    }

    private IKeeper KeeperOf(ObjectCategory category, int id) =>
        Keepers.GetValueOrDefault(category) ?? throw new NotSupportedException($"Nobody can have {category} {id}.");

    private IEnumerable<Reward> Unpack(Reward reward) => reward.Category == ObjectCategory.ItemSet
        ? tables.Master.ShopSetMasterResponses.First(set => set.SetId == reward.Id).Items.SelectMany(item => Unpack(Reward.Of(item) * reward.Count))
        : [reward];
}
