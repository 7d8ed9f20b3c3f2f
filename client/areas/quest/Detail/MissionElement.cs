using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Detail;

/// <summary>A mission with its reward.</summary>
/// <param name="master">The mission.</param>
/// <param name="isComplete">None leaves it to the player's progress.</param>
public sealed class MissionElement(QuestMissionMasterResponse master, bool? isComplete)
{
    /// <summary>None for a mission that opens a hidden quest instead.</summary>
    public ISolvaneObject? MissionItem { get; } = master.RewardItem is { } item ? SolvaneObjectBase.Create(item) : null;

    public bool IsUnlockAreaRerward => MissionItem is null;

    public string MissionName => master.Desc;

    public string MissionItemName => MissionItem?.Name ?? Term.Quest.UnlockSecretAreaMissionItemName.GetTerm();

    public QuestMissionType MissionType => master.MissionType;

    public bool IsCompleted { get; } =
        isComplete ?? ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(master.QuestId, master.Difficulty).IsCompleteMission(master.Order);

    public int Order => master.Order;

    public bool IsChainBonus => master.MissionConditionCategory == QuestMissionConditionCategory.ClearWithChainFinish;
}
