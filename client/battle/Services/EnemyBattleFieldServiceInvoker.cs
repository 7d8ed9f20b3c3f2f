/*
 * Streams the server's news of enemies, namely prepared skills, arrivals and departures, from
 * IEnemyBattleFieldHub, with ServiceInvokerBase to open a stream again on each new client.
 */
using Solvane.ServiceDefinitions.Hubs.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IEnemyBattleFieldService
{
    IObservable<EnemySkillPreparedResponse> OnEnemySkillPrepared();

    IObservable<EnemyResponse> OnSummonedEnemy();

    IObservable<LeaveEnemyResponse> OnLeftEnemy();
}

public sealed partial class EnemyBattleFieldServiceInvoker(IReadOnlyReactiveProperty<IEnemyBattleFieldHub?> client)
    : ServiceInvokerBase<IEnemyBattleFieldHub>(client), IEnemyBattleFieldService;
