using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

/// <summary>Keeps the things of some categories for players. An area's keeper takes the place of the plain <see cref="Stacks"/>.</summary>
internal interface IKeeper : IHook
{
    IEnumerable<ObjectCategory> Categories { get; }

    /// <summary>Whether the tables have such a thing.</summary>
    bool Knows(ObjectCategory category, int id);

    long Count(Player player, ObjectCategory category, int id);

    /// <summary>Whether the player has never had one.</summary>
    bool IsNew(Player player, ObjectCategory category, int id) => Count(player, category, id) == 0;

    /// <summary>How many more the player may have.</summary>
    long Room(Player player, ObjectCategory category, int id) => long.MaxValue;

    /// <summary>There is room for all of it.</summary>
    void Give(Player player, Reward reward, Receipt receipt);

    /// <summary>The player has all of it.</summary>
    void Take(Player player, Reward cost) => throw new NotSupportedException($"Nobody pays with {cost.Category}.");
}

/// <summary>What came of giving something.</summary>
internal sealed class Receipt
{
    /// <summary>What the player now has.</summary>
    public List<Reward> Given { get; } = [];

    /// <summary>What found no room, and waits in the gift box.</summary>
    public List<Reward> Overflow { get; } = [];

    public List<GotCharacterResponse> Characters { get; } = [];

    public List<int> ReleasedRecipeIds { get; } = [];

    /// <summary>Things of which the player had never had one before.</summary>
    public HashSet<(ObjectCategory Category, int Id)> News { get; } = [];

    public List<SolvaneObjectResponse> Objects => Given.ConvertAll(RecordOf);

    /// <summary>All that was given, wherever it is now.</summary>
    public IEnumerable<SolvaneObjectResponse> AllObjects => Given.Concat(Overflow).Select(RecordOf);

    /// <summary>What the player is shown of a reward, with a mark if it is new to them.</summary>
    public SolvaneObjectResponse RecordOf(Reward reward)
    {
        var record = reward.ToRecord();
        record.IsNew = News.Contains((reward.Category, reward.Id));
        return record;
    }
}

/// <summary>A player has got something, by whatever road.</summary>
internal sealed record Gained(Player Player, Reward Reward, Receipt Receipt);
