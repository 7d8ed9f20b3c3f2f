using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Every battle, story and movie, and the order in which they open. No table names what a quest needs: its place says it.</summary>
internal sealed class QuestBook
{
    private readonly Dictionary<QuestKey, QuestEntry> entries;
    private readonly Dictionary<QuestKey, BattleQuest> battles;
    private readonly Dictionary<int, MainQuestMasterResponse> symbols;
    private readonly ILookup<QuestKey, QuestMissionMasterResponse> missions;

    public QuestBook(GameTables tables)
    {
        var master = tables.Master;
        entries = master.QuestMasterRawResponse
            .Select(static row => new QuestEntry(
                new(row.QuestId, row.Difficulty), QuestType.Battle, row.QuestGroupId, row.QuestNo, row.Num > 0 ? new(row.ObjectCategory, row.ObjectId, row.Num) : null))
            .Concat(master.StoryQuestMasterResponses.Select(static row => Told(row, QuestType.Story)))
            .Concat(master.MovieQuestMasterResponses.Select(static row => Told(row, QuestType.Movie)))
            .ToDictionary(static entry => entry.Key);
        symbols = master.MainQuestMasterResponses.ToDictionary(static row => row.QuestGroupId);
        missions = master.QuestMissionMasterResponses.ToLookup(static row => new QuestKey(row.QuestId, row.Difficulty));
        battles = master.BattleQuestMasterRawResponse
            .Select(terms => new BattleQuest(entries[new(terms.QuestId, terms.Difficulty)], terms, master))
            .ToDictionary(static quest => quest.Key);

        static QuestEntry Told(IQuestMasterResponse row, QuestType type) =>
            new(new(row.QuestId, row.Difficulty), type, row.QuestGroupId, row.QuestNo, row.FirstReward is { } reward ? Reward.Of(reward) : default(Reward?));
    }

    public IEnumerable<BattleQuest> Battles => battles.Values;

    public QuestEntry? Find(QuestKey quest) => entries.GetValueOrDefault(quest);

    public BattleQuest? FindBattle(QuestKey quest) => battles.GetValueOrDefault(quest);

    public IEnumerable<QuestMissionMasterResponse> MissionsOf(QuestKey quest) => missions[quest];

    /// <summary>Where a group stands on the map. None for an event.</summary>
    public MainQuestMasterResponse? SymbolOf(int groupId) => symbols.GetValueOrDefault(groupId);

    /// <summary>None for a quest that is on no map.</summary>
    public MapKey? MapOf(QuestKey quest) => Find(quest) is { } entry && SymbolOf(entry.GroupId) is { } symbol ? new(symbol.WorldId, symbol.AreaId, quest.Difficulty) : null;

    /// <summary>The main quests of the public symbols, in the order of the story.</summary>
    public IEnumerable<QuestEntry> Road(QuestDifficulty difficulty) =>
        from entry in entries.Values
        let symbol = SymbolOf(entry.GroupId)
        where entry.Key.Difficulty == difficulty && symbol is { SymbolType: MainQuestAreaSymbolType.Public }
        orderby symbol.WorldId, symbol.AreaId, symbol.SymbolNo, entry.No
        select entry;

    /// <summary>Events and rare monsters wait until then.</summary>
    public bool IsThroughFirstArea(Player player) =>
        Road(QuestDifficulty.Normal).GroupBy(quest => MapOf(quest.Key)).First().All(quest => player.HasCleared(quest.Key));

    /// <summary>
    /// What a first clear opens: the next quest of the group, else of the road. The end of an area opens that area on the next difficulty,
    /// and only on the first difficulty the next area.
    /// </summary>
    public IEnumerable<QuestEntry> After(QuestEntry quest)
    {
        var next = entries.Values.Where(other => other.GroupId == quest.GroupId && other.Key.Difficulty == quest.Key.Difficulty && other.No > quest.No).MinBy(static other => other.No);
        if (next is not null || SymbolOf(quest.GroupId) is not { SymbolType: MainQuestAreaSymbolType.Public } symbol)
        {
            return next is null ? [] : [next];
        }

        next = Road(quest.Key.Difficulty).SkipWhile(other => other != quest).Skip(1).FirstOrDefault();
        if (next is not null && IsInArea(next))
        {
            return [next];
        }

        return new[] { quest.Key.Difficulty == QuestDifficulty.Normal ? next : null, Road(quest.Key.Difficulty + 1).FirstOrDefault(IsInArea) }.OfType<QuestEntry>();

        bool IsInArea(QuestEntry other) => SymbolOf(other.GroupId) is { } place && (place.WorldId, place.AreaId) == (symbol.WorldId, symbol.AreaId);
    }
}

/// <summary>What battles, stories and movies have in common.</summary>
internal sealed record QuestEntry(QuestKey Key, QuestType Type, int GroupId, int No, Reward? FirstReward);
