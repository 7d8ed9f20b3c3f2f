using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public interface IEnemyBattleFieldHub
{
    StreamingResult<EnemySkillPreparedResponse> OnEnemySkillPrepared();

    /// <summary>An enemy has been summoned onto the field.</summary>
    StreamingResult<EnemyResponse> OnSummonedEnemy();

    /// <summary>An enemy has left the field.</summary>
    StreamingResult<LeaveEnemyResponse> OnLeftEnemy();
}
