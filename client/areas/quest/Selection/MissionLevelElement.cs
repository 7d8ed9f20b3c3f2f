using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Mission;

/// <summary>A mission as a quest's row shows it.</summary>
public sealed class MissionLevelElement(QuestMissionMasterResponse master, bool isAvailable)
{
    public int SlotNo => master.Order;

    public string DetailText => master.Desc;

    public bool IsHardMission => master.MissionType == QuestMissionType.Hard;

    public bool IsChainBonus => master.MissionConditionCategory == QuestMissionConditionCategory.ClearWithChainFinish;

    public bool IsCompleted { get; } = ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(master.QuestId, master.Difficulty).IsCompleteMission(master.Order);

    public ISolvaneObject? Reward => master.RewardItem is { ObjectCategory: not ObjectCategory.None } item ? SolvaneObjectBase.Create(item) : null;

    /// <summary>The quest can be played.</summary>
    public bool IsAvailable => isAvailable;

    public static IEnumerable<MissionLevelElement> Of(int questId, QuestDifficulty difficulty, bool isAvailable) =>
        QuestMissionMasterCache.ByQuestIdAndDifficulty[(questId, difficulty)].Select(mission => new MissionLevelElement(mission, isAvailable));
}
