/*
 * Looks up one quest and one set of battle music in the master caches on construction, then serves
 * names from those two records. The quest is found by id and difficulty together, and the music
 * follows from the quest unless the caller names another set. The group name alone is looked up
 * anew on each read.
 */
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>The names and the music of the quest that is fought.</summary>
public sealed class QuestBattleInformation
{
    private readonly IBattleQuestMasterResponse quest;
    private readonly QuestBattleBgmSetMasterResponse music;

    public QuestBattleInformation(QuestResponse response, int? overrideBgmSetId)
    {
        quest = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(response.QuestId, response.Difficulty)];
        // Only null falls back to the quest's own set; an override of 0 counts as given and is
        // looked up.
        music = QuestBattleBgmSetMasterCache.ByQuestBattleBgmSetId[overrideBgmSetId ?? quest.QuestBattleBgmSetId];
    }

    public int QuestId => quest.QuestId;

    public QuestDifficulty Difficulty => quest.Difficulty;

    public string QuestName => quest.Name ?? "";

    public string QuestGroupName => QuestGroupMasterCache.ByQuestGroupId[quest.QuestGroupId].Name;

    public string WaitingBgmName => music.WaitingBgmName;

    public string NormalWaveBgmName => music.NormalWaveBgmName;

    public string BonusWaveBgmName => music.BonusWaveBgmName;

    public string EncountWaveBgmName => music.EncountWaveBgmName;

    public string BossWaveBgmName => music.BossWaveBgmName;

    public string LastHalfFinalBossWaveBgmName => music.LastHalfFinalBossWaveBgmName;
}
