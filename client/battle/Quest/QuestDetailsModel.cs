using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>What the battle's menu tells about the quest.</summary>
public sealed class QuestDetailsModel(int questId, QuestDifficulty difficulty)
{
    public IBattleQuestMasterResponse QuestMaster { get; } = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(questId, difficulty)];

    public UserQuestStatus UserQuestStatus { get; } = ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(questId, difficulty);

    public QuestMissionMasterResponse[] Missions { get; } = [.. QuestMissionMasterCache.ByQuestIdAndDifficulty[(questId, difficulty)]];

    public QuestRoleLimitationMasterResponse? RoleLimitationMaster => QuestRoleLimitationMasterCache.ByRoleLimitationId.GetValueOrDefault(QuestMaster.RoleLimitationId);

    /// <summary>Its place in the story, or its kind.</summary>
    public string QuestNumber => !string.IsNullOrEmpty(QuestMaster.Header) ? QuestMaster.Header
        : MainQuestMasterCache.ByGroupId.TryGetValue(QuestMaster.QuestGroupId, out var group) ? IndexIn(group)
        : (IsTicketQuest ? Term.Quest.TicketQuestTitle : Term.Quest.EventQuestTitle).GetTerm();

    private bool IsTicketQuest => EventAndTicketQuestGroupCache.TicketQuestAll
        .SelectMany(static ticket => ticket.Master.UnlockedQuests)
        .Any(quest => quest.QuestId == questId && quest.Difficulty == difficulty);

    private string IndexIn(MainQuestGroup group)
    {
        var count = QuestMasterCache.ByQuestGroupId[QuestMaster.QuestGroupId]
            .Count(quest => quest.QuestType == QuestType.Battle && quest.Difficulty == difficulty && quest.QuestNo <= QuestMaster.QuestNo);
        var term = difficulty switch
        {
            QuestDifficulty.Normal => Term.Quest.NormalIndex,
            QuestDifficulty.Hard => Term.Quest.HardIndex,
            _ => Term.Quest.QuestIndex,
        };
        return string.Format(term.GetTerm(), group.ChapterNo, group.SymbolNo, count);
    }
}
