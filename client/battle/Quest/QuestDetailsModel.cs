/*
 * Gathers the master record, the user's status and the missions of one quest, looked up once on
 * construction by the same id and difficulty. The role limitation and the quest number are derived
 * from the master record on each read.
 */
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>What the battle's menu tells about the quest.</summary>
public sealed class QuestDetailsModel(int questId, QuestDifficulty difficulty)
{
    public IBattleQuestMasterResponse QuestMaster { get; } = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(questId, difficulty)];

    public UserQuestStatus UserQuestStatus { get; } = ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(questId, difficulty);

    public QuestMissionMasterResponse[] Missions { get; } = [.. QuestMissionMasterCache.ByQuestIdAndDifficulty[(questId, difficulty)]];

    /// <summary>
    /// A limitation id without an entry gives null instead of throwing.
    /// </summary>
    public QuestRoleLimitationMasterResponse? RoleLimitationMaster => QuestRoleLimitationMasterCache.ByRoleLimitationId.GetValueOrDefault(QuestMaster.RoleLimitationId);

    /// <summary>Its place in the story, or its kind.</summary>
    public string QuestNumber => QuestNumbers.Of(QuestMaster, QuestMaster.IsOfferedForTickets());
}
