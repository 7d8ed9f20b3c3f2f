using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>
/// The player's progress: what the server says of quests and treasures, and what follows from it for the symbols, areas
/// and worlds of the main quest.
/// </summary>
public sealed partial class QuestContext : DisposableLogicBase
{
    private static readonly QuestDifficulty[] difficulties = [QuestDifficulty.Normal, QuestDifficulty.Hard, QuestDifficulty.Extra];

    private Dictionary<(int QuestId, QuestDifficulty Difficulty), UserQuestStatus> quests = [];
    private UserMainQuestAreaMapTreasureResponse[] treasureRecords = [];
    private Dictionary<(int WorldId, int AreaId, int GroupId, QuestDifficulty Difficulty), UserQuestSymbolStatus> symbols = [];
    private Dictionary<(int WorldId, int AreaId, int SymbolNo, QuestDifficulty Difficulty), UserTreasureSymbolStatus> treasures = [];
    private Dictionary<(int WorldId, int AreaId, QuestDifficulty Difficulty), UserAreaMapStatus> areas = [];
    private Dictionary<int, UserWorldMapStatus> worlds = [];

    public QuestContext(
        UserQuestStatusResponse[] questUsers,
        UserMainQuestAreaMapTreasureResponse[] mapTreasureResponses,
        UserMainQuestTriggerArticleResponse[]? triggerArticleResponses,
        UserQuestClearOnetimeRewardStatusResponse[] onetimeResponses,
        UserQuestClearLoopRewardStatusResponse[] loopResponses)
    {
        OnetimeResponses = onetimeResponses;
        LoopResponses = loopResponses;
        UpdateUserQuestStatus(questUsers, mapTreasureResponses, triggerArticleResponses);
    }

    public UserQuestClearOnetimeRewardStatusResponse[] OnetimeResponses { get; set; }

    public UserQuestClearLoopRewardStatusResponse[] LoopResponses { get; set; }

    public UserMainQuestTriggerArticle UserMainQuestTriggerArticle { get; } = new();

    public IReadOnlyCollection<UserQuestStatus> QuestStatus => quests.Values;

    /// <summary>Takes everything anew. What is missing, because a call was refused, stays as it was known.</summary>
    public void UpdateUserQuestStatus(
        UserQuestStatusResponse[]? questUsers,
        UserMainQuestAreaMapTreasureResponse[]? mapTreasureResponses,
        UserMainQuestTriggerArticleResponse[]? triggerArticleResponses)
    {
        quests = questUsers?.ToDictionary(record => (record.QuestId, record.Difficulty), ToStatus) ?? quests;
        UserMainQuestTriggerArticle.Update(triggerArticleResponses);
        UpdateUserQuestStatus(mapTreasureResponses);
    }

    public void UpdateUserQuestStatus(UserMainQuestAreaMapTreasureResponse[]? mapTreasureResponses)
    {
        treasureRecords = mapTreasureResponses ?? treasureRecords;
        UpdateUserStatusCache();
    }

    /// <summary>Takes some quests anew. The map follows with the next full update.</summary>
    public void UpdateUserQuestStatusByUpdatePart(UserQuestStatusResponse[]? questUsersForUpdate)
    {
        foreach (var record in questUsersForUpdate ?? [])
        {
            quests[(record.QuestId, record.Difficulty)] = ToStatus(record);
        }
    }

    /// <summary>The player has seen the new treasures of an area.</summary>
    public void MarkAsSeenEffect(int worldId, int areaId)
    {
        foreach (var record in treasureRecords.Where(record =>
            record.WorldId == worldId && record.AreaId == areaId && record.State == UserMainQuestAreaMapTreasureStatus.Unseen))
        {
            record.State = UserMainQuestAreaMapTreasureStatus.Unopened;
        }

        UpdateUserStatusCache();
    }

    /// <summary>Works out the map again.</summary>
    public void UpdateUserStatusCache()
    {
        var groups = MainQuestMasterCache.All;
        symbols = groups
            .SelectMany(_ => difficulties, (group, difficulty) => (group, difficulty))
            .ToDictionary(at => (at.group.WorldId, at.group.AreaId, at.group.GroupId, at.difficulty), at => ToStatus(at.group, at.difficulty));

        var treasureStates = treasureRecords.ToDictionary(record => (record.WorldId, record.AreaId, record.SymbolNo, record.Difficulty), record => record.State);
        treasures = MainQuestAreaMapTreasureMasterCache.All
            .Select(treasure => (treasure.WorldId, treasure.AreaId, treasure.SymbolNo, treasure.Difficulty))
            .ToDictionary(at => at, at => new UserTreasureSymbolStatus(treasureStates.GetValueOrDefault(at), at.WorldId, at.AreaId, at.SymbolNo, at.Difficulty));

        areas = symbols
            .GroupBy(symbol => (symbol.Key.WorldId, symbol.Key.AreaId, symbol.Key.Difficulty), symbol => symbol.Value)
            .ToDictionary(area => area.Key, area => new UserAreaMapStatus(area, area.Key.WorldId, area.Key.AreaId, area.Key.Difficulty));
        worlds = areas.Values.GroupBy(area => area.WorldId).ToDictionary(world => world.Key, world => new UserWorldMapStatus(world, world.Key));
    }

    /// <summary>What the server didn't mention is locked in the main quest and new elsewhere.</summary>
    public UserQuestStatus GetUserQuestStatus(int questId, QuestDifficulty difficulty)
    {
        if (!QuestMasterCache.ByQuestIdAndDifficulty.TryGetValue((questId, difficulty), out var master))
        {
            return new(questId, difficulty, QuestState.None, null);
        }

        return quests.GetValueOrDefault((questId, difficulty))
            ?? new(questId, difficulty, master.QuestGenre == QuestGenre.Main ? QuestState.Lock : QuestState.New, null);
    }

    /// <summary>One for each quest of the group, whatever its own difficulty.</summary>
    public UserQuestStatus[] GetUserQuestStatuses(int questGroupId, QuestDifficulty difficulty) =>
        [.. QuestGroupMasterCache.ByQuestGroupId[questGroupId].Quests.Select(quest => GetUserQuestStatus(quest.QuestId, difficulty))];

    public UserQuestSymbolStatus? GetUserSymbolStatus(int worldId, int areaId, int groupId, QuestDifficulty difficulty) =>
        symbols.GetValueOrDefault((worldId, areaId, groupId, difficulty));

    public UserTreasureSymbolStatus? GetUserTreasureStatus(int worldId, int areaId, int treasureId, QuestDifficulty difficulty) =>
        treasures.GetValueOrDefault((worldId, areaId, treasureId, difficulty));

    /// <summary>At the highest difficulty that is open.</summary>
    public UserAreaMapStatus GetUserAreaMapStatus(int worldId, int areaId)
    {
        var difficulty = GetAvailableAreaDifficulty(worldId, areaId);
        return areas.GetValueOrDefault((worldId, areaId, difficulty)) ?? new(worldId, areaId, difficulty);
    }

    /// <summary>The last area of the last world.</summary>
    public UserAreaMapStatus? GetUserAreaMapStatus(QuestDifficulty difficulty) =>
        areas.Values.Where(area => area.Difficulty == difficulty).MaxBy(area => (area.WorldId, area.AreaId));

    public UserWorldMapStatus? GetUserWorldMapStatus(int worldId) => worlds.GetValueOrDefault(worldId);

    public UserQuestSymbolStatus[] GetUserSectionQuests(int worldId, int areaId, QuestDifficulty difficulty, int sectionNo) =>
    [
        .. symbols.Values.Where(symbol =>
            symbol.WorldId == worldId && symbol.AreaId == areaId && symbol.Difficulty == difficulty && symbol.SectionNo == sectionNo),
    ];

    public QuestDifficulty GetAvailableAreaDifficulty(int worldId, int areaId) => difficulties
        .Where(difficulty => areas.GetValueOrDefault((worldId, areaId, difficulty))?.IsUnlocked == true)
        .DefaultIfEmpty(QuestDifficulty.None)
        .Max();

    public int GetUserUnlockedMinWorldId() => worlds.Values.Where(world => world.IsUnlocked).Min(world => world.WorldId);

    public int GetUserUnlockedMinAreaId(int worldId) =>
        areas.Values.Where(area => area.WorldId == worldId && area.IsUnlocked).Min(area => area.AreaId);

    public int GetUserUnlockedMinGroupId(int worldId, int areaId) =>
        symbols.Values.Where(symbol => symbol.WorldId == worldId && symbol.AreaId == areaId && symbol.IsUnlocked).Min(symbol => symbol.QuestGroupId);

    public bool IsClearedOnetime(int onetimeRewardId) =>
        OnetimeResponses.FirstOrDefault(reward => reward.QuestClearOnetimeRewardId == onetimeRewardId)?.IsAllCleared ?? false;

    private static UserQuestStatus ToStatus(UserQuestStatusResponse record) =>
        new(record.QuestId, record.Difficulty, record.State, record.AchievedMissionOrders);

    private UserQuestSymbolStatus ToStatus(MainQuestGroup group, QuestDifficulty difficulty)
    {
        var groupQuests = group.QuestGroup?.QuestsByDifficulty[difficulty] ?? [];
        return new(groupQuests.Select(quest => GetUserQuestStatus(quest.QuestId, difficulty)), group.WorldId, group.AreaId, group.SymbolNo, difficulty, group.SectionNo);
    }
}
