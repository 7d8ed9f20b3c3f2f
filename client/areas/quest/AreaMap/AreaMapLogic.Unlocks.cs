using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

// How far the player is in the area, and what of it is new to them. The server tells each new thing once.
public sealed partial class AreaMapLogic
{
    private UserQuestUnlockStatusResponse[] unlockedQuests = [];
    private UserMainQuestAreaMapTreasureResponse[] unlockedTreasures = [];
    private WorldIdAndAreaIdAndDifficultyResponse[] unlockedAreas = [];

    public IObservable<Unit> ReloadUserQuestUnlockStatusAsync() => new SolvaneClient().Quest
        .GetAllUnseenUnlockedEffectsAndMarkAsSeenAsync(Place.WorldId, Place.AreaId, Place.Difficulty)
        .Do(reply =>
        {
            (unlockedQuests, unlockedTreasures, unlockedAreas) = (reply.Quests, reply.MapTreasures, reply.UnlockedOtherAreas);
            QuestContext.UpdateUserQuestStatusByUpdatePart(reply.QuestStatusForUpdate);
            QuestContext.UpdateUserStatusCache();
            UpdateSymbolNewEffectSeenFlag();
        })
        .ToUnit();

    /// <summary>The new quests and treasures have been shown. The other areas are still to be told of.</summary>
    public void ClearUserQuestUnlockStatus()
    {
        (unlockedQuests, unlockedTreasures) = ([], []);
        QuestContext.MarkAsSeenEffect(Place.WorldId, Place.AreaId);
    }

    public QuestState GetSymbolState(int questGroupId) => MainQuestMasterCache.ByGroupId.TryGetValue(questGroupId, out var group)
        ? QuestContext.GetUserSymbolStatus(group.WorldId, group.AreaId, questGroupId, Place.Difficulty)!.State
        : QuestState.Lock;

    public UserTreasureSymbolStatus? GetTreasureStatus(int treasureId) => QuestContext.GetUserTreasureStatus(Place.WorldId, Place.AreaId, treasureId, Place.Difficulty);

    public bool IsSectionOpen(int sectionNo) => OpenGroupsOf(sectionNo).Any();

    public int[] GetSectionNo() => [.. Groups.Select(static group => group.SectionNo).Distinct()];

    public MainQuestGroup? GetSectionFirstGroup(int sectionNo) => Groups.Where(group => group.SectionNo == sectionNo).MinBy(static group => group.SymbolNo);

    public int[] GetUnlockedQuestIds() => [.. from quest in unlockedQuests where quest.Difficulty == difficulty.Value select quest.QuestId];

    /// <summary>The symbols that have only just appeared.</summary>
    public MainQuestGroup[] GetUnlockedGroups() =>
    [
        .. from id in GetUnlockedQuestIds()
           from quest in QuestMasterCache.ByQuestId[id].Take(1)
           where GetSymbolState(quest.QuestGroupId) == QuestState.New
           select MainQuestMasterCache.ByGroupId[quest.QuestGroupId],
    ];

    public bool IsJustUnlocked(int? questGroupId) => Array.Exists(GetUnlockedGroups(), group => group.GroupId == questGroupId);

    public bool IsAreaJustUnlocked(int areaId) => areaId != AreaId && Array.Exists(unlockedAreas, area => area.AreaId == areaId && area.Difficulty == difficulty.Value);

    /// <summary>A chapter opens with the first quest of its first symbol, on the normal difficulty.</summary>
    public int? GetUnlockedChapterNumber() =>
        difficulty.Value == QuestDifficulty.Normal
        && Groups.MinBy(static group => group.SymbolNo) is { } first
        && first.QuestGroup!.QuestsByDifficulty[QuestDifficulty.Normal].MinBy(static quest => quest.QuestNo) is { } opening
        && GetUnlockedQuestIds().Contains(opening.QuestId)
            ? first.ChapterNo
            : null;

    /// <summary>The sections all of whose open symbols have only just appeared, on the normal difficulty.</summary>
    public int[] GetUnlockedSectionNo() => difficulty.Value == QuestDifficulty.Normal
        ? Array.FindAll(GetSectionNo(), section => IsSectionOpen(section) && OpenGroupsOf(section).All(group => IsJustUnlocked(group.GroupId)))
        : [];

    /// <summary>The symbols where nothing is cleared yet.</summary>
    public MainQuestGroup[] GetShowNewArrowGroups() =>
        [.. Groups.Where(group => !QuestContext.GetUserQuestStatuses(group.QuestGroupId, Place.Difficulty).Any(static quest => quest.IsCleared))];

    public int[] GetUnlockedTreasures() =>
        [.. from treasure in unlockedTreasures where (treasure.WorldId, treasure.AreaId, treasure.Difficulty) == Place select treasure.SymbolNo];

    /// <summary>An area of a later chapter that has just opened. The player's place moves there.</summary>
    public (int AreaId, QuestDifficulty Difficulty)? GetUnlockedNextAreaId()
    {
        foreach (var area in unlockedAreas.Where(area => area.WorldId == WorldId && (area.Difficulty == QuestDifficulty.Normal || area.Difficulty == difficulty.Value)))
        {
            if (MainQuestMasterCache.ByWorldIdAndAreaId[(area.WorldId, area.AreaId)].FirstOrDefault() is { } first && first.ChapterNo > Groups.Last().ChapterNo)
            {
                QuestContext.SaveUserCurrentPlace(first.WorldId, first.AreaId, first.GroupId, Place.Difficulty);
                return (area.AreaId, area.Difficulty);
            }
        }

        return null;
    }

    /// <summary>The area before or after this one that is open at the difficulty. After the last comes the first.</summary>
    public int GetFlickTransitionAreaId(bool prev)
    {
        int[] open =
        [
            .. MainQuestWorldMapMasterCache.ByWorldId[Place.WorldId].AreasByAreaId.Keys
                .Where(area => QuestContext.GetUserAreaMapStatus(Place.WorldId, area) is { IsUnlocked: true } status && status.Difficulty >= Place.Difficulty),
        ];
        var index = Array.IndexOf(open, Place.AreaId);
        return index < 0 ? open.FirstOrDefault(Place.AreaId) : open[(index + (prev ? open.Length - 1 : 1)) % open.Length];
    }

    private IEnumerable<MainQuestGroup> OpenGroupsOf(int sectionNo) =>
        Groups.Where(group => group.SectionNo == sectionNo && GetSymbolState(group.GroupId) > QuestState.Lock);

    private void UpdateSymbolNewEffectSeenFlag()
    {
        foreach (var quest in unlockedQuests.Where(static quest => !QuestMasterCache.ByQuestIdAndDifficulty.ContainsKey((quest.QuestId, quest.Difficulty))))
        {
            Log.Error($"QuestId[{quest.QuestId}]のマスターデータが存在しません");
        }

        Preferences.Flush();
    }
}
