using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Menu;

namespace Solvane.Server;

/// <summary>Something that the player has reached with a character.</summary>
internal sealed class CharacterBookEntry
{
    public required int GroupId { get; init; }

    public required CharacterBookRewardCategory Category { get; init; }

    public required DateTimeOffset Since { get; init; }

    public bool IsRewarded { get; set; }
}

internal sealed class CharacterBookPages
{
    public List<CharacterBookEntry> Entries { get; set; } = [];
}

/// <summary>The character book, which follows from the player's characters whenever it is opened.</summary>
internal sealed class CharacterBookRecords(GameTables tables, CharacterRecords characters, Hooks hooks, TimeProvider time)
    : IFills<InitialUserDataResponse>, IFills<BookTopResponse>, IFills<MenuResponse>
{
    public void Fill(Player player, InitialUserDataResponse record) => record.UserCharacterBookResponses = Of(Read(player));

    public void Fill(Player player, BookTopResponse record) => record.BookCharaCount = Waiting(Read(player)).Count();

    public void Fill(Player player, MenuResponse record)
    {
        var books = hooks.Fill(player, new BookTopResponse());
        record.BookCount = books.BookCharaCount + books.BookAccessoryCount;
    }

    /// <summary>The oldest first.</summary>
    public IEnumerable<CharacterBookEntry> Waiting(IEnumerable<CharacterBookEntry> entries) =>
        entries.Where(entry => !entry.IsRewarded && RewardsOf(entry).Any()).OrderBy(static entry => entry.Since);

    public IEnumerable<Reward> RewardsOf(CharacterBookEntry entry) => tables.Master.CharacterBookRewardMasterResponse
        .Where(row => row.CharacterGroupId == entry.GroupId && row.RewardCategory == entry.Category)
        .Select(static row => Reward.Of(row.Item));

    /// <summary>Notes what is newly reached, and gives the whole book.</summary>
    public List<CharacterBookEntry> Renew(Player player) => player.Section<CharacterBookPages>().Entries = Read(player);

    public UserCharacterBookResponse[] Of(IEnumerable<CharacterBookEntry> entries) =>
    [
        .. entries.Select(entry => new UserCharacterBookResponse
        {
            CharacterGroupId = entry.GroupId,
            RewardCategory = entry.Category,
            AddDate = time.ToLocal(entry.Since),
            ReceiveReward = entry.IsRewarded,
        }),
    ];

    private List<CharacterBookEntry> Read(Player player)
    {
        List<CharacterBookEntry> entries = [.. player.Section<CharacterBookPages>().Entries];
        foreach (var character in player.Characters.Where(characters.IsKnown))
        {
            var group = tables.Characters[character.CharacterId].CharacterGroupId;
            foreach (var category in Reached(character).Where(category => !entries.Exists(entry => entry.GroupId == group && entry.Category == category)))
            {
                var since = category == CharacterBookRewardCategory.FirstGet ? character.Since : time.GetUtcNow();
                entries.Add(new() { GroupId = group, Category = category, Since = since });
            }
        }

        return entries;
    }

    private IEnumerable<CharacterBookRewardCategory> Reached(OwnedCharacter character)
    {
        var isEvolved = tables.Characters[character.CharacterId].EvolutionCount > 0;
        var isGrown = character.Exp >= characters.MaxExpOf(character);
        return Enum.GetValues<CharacterBookRewardCategory>().Where(category => category switch
        {
            CharacterBookRewardCategory.FirstLevelMax => isEvolved || isGrown,
            CharacterBookRewardCategory.SecondLevelMax => isEvolved && isGrown,
            CharacterBookRewardCategory.SkillLevelMax => character.SkillLevel >= characters.MaxSkillLevelOf(character),
            _ => true,
        });
    }
}
