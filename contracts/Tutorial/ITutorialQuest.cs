/*
 * Declares the remote calls behind tutorial battles: one returns a battle's result, the others a
 * battle's master data, chosen by quest or by a pair of skills.
 */
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

public interface ITutorialQuest : IRemoteService<ITutorialQuest>
{
    UnaryResult<BattleResultResponse> GetTutorialQuestBattleResultAsync(int tutorialQuestId);

    [OnlyAsks]
    UnaryResult<TutorialQuestMasterResponse> GetTutorialQuestMasterAsync(int tutorialQuestId);

    [OnlyAsks]
    UnaryResult<TutorialQuestMasterResponse> GetDebugTutorialQuestMasterAsync(int playerSkillId, int enemySkillId);
}
