using Solvane.Share.Logics;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.General;

namespace Solvane.Server;

/// <summary>An accessory that the player has had. Its reward waits once they have crafted it themselves.</summary>
internal sealed class AccessoryBookEntry
{
    public required int AccessoryId { get; init; }

    public required DateTimeOffset Since { get; init; }

    public bool IsSelfCraft { get; set; }

    public bool IsRewarded { get; set; }
}

internal sealed class AccessoryBookPages
{
    /// <summary>The oldest first.</summary>
    public List<AccessoryBookEntry> Entries { get; set; } = [];

    public IEnumerable<AccessoryBookEntry> Waiting => Entries.Where(static entry => entry.IsSelfCraft && !entry.IsRewarded);

    public void Note(int accessoryId, DateTimeOffset now, bool isSelfCraft)
    {
        var entry = Entries.Find(entry => entry.AccessoryId == accessoryId);
        if (entry is null)
        {
            Entries.Add(entry = new() { AccessoryId = accessoryId, Since = now });
        }

        entry.IsSelfCraft |= isSelfCraft;
    }
}

/// <summary>The accessory book as clients see it.</summary>
internal sealed class AccessoryBookRecords(AccessoryTables tables, TimeProvider time) : IFills<InitialUserDataResponse>, IFills<BookTopResponse>
{
    public int Order => HookOrder.Accessories;

    public void Fill(Player player, InitialUserDataResponse record) => record.UserAccessoryBookResponses = Of(player.Section<AccessoryBookPages>().Entries);

    public void Fill(Player player, BookTopResponse record) => record.BookAccessoryCount = player.Section<AccessoryBookPages>().Waiting.Count();

    public UserAccessoryBookResponse[] Of(IEnumerable<AccessoryBookEntry> entries) =>
    [
        .. entries.Select(entry => new UserAccessoryBookResponse
        {
            AccessoryId = entry.AccessoryId,
            RecipeId = tables.Kinds[entry.AccessoryId].Recipe.RecipeId,
            AddDate = time.ToLocal(entry.Since),
            ReceiveReward = entry.IsRewarded,
            IsSelfCraft = entry.IsSelfCraft,
        }),
    ];
}

/// <summary>Answers the calls about the accessory book.</summary>
internal sealed class AccessoryBook(Session session, AccessoryTables tables, AccessoryBookRecords records, Possessions possessions, Deeds deeds) : IAnswers<IBook>
{
    private AccessoryBookPages Pages => session.Player.Section<AccessoryBookPages>();

    public UserAccessoryBookResponse[] GetAllAccessoryBookAsync() => records.Of(Pages.Entries);

    public AccessoryBookRewardGetResponse ReceiveAccessoryBookRewardAsync(int recipeId) =>
        Grant([.. Pages.Waiting.Where(entry => tables.Kinds[entry.AccessoryId].Recipe.RecipeId == recipeId)]);

    public AccessoryBookRewardGetResponse ReceiveAccessoryBookRewardMultiAsync() => Grant([.. Pages.Waiting.Take(GameRules.MostBookRewards)]);

    private AccessoryBookRewardGetResponse Grant(AccessoryBookEntry[] entries)
    {
        var player = session.Player;
        Array.ForEach(entries, static entry => entry.IsRewarded = true);
        var receipt = possessions.Give(player, entries.SelectMany(entry => tables.Kinds[entry.AccessoryId].Master.BookRewardMasters, static (_, row) => Reward.Of(row.ItemRaw)));
        deeds.Report(player, Deed.ReceiveBookReward, entries.Length);
        return new()
        {
            AccessoryBooks = records.Of(entries),
            CharacterGetResults = [.. receipt.Characters],
            SolvaneUserData = possessions.Of(player),
            MaxHasNumOverCount = receipt.Overflow.Count,
            OpenedObjects = receipt.Objects,
            ReleasedRecipeIds = [.. receipt.ReleasedRecipeIds],
        };
    }
}
