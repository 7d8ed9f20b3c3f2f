using Solvane.ServiceDefinitions.Hubs.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IEnemyBattleFieldService
{
    IObservable<EnemySkillPreparedResponse> OnEnemySkillPrepared();

    IObservable<EnemyResponse> OnSummonedEnemy();

    IObservable<LeaveEnemyResponse> OnLeftEnemy();
}

public sealed class EnemyBattleFieldServiceInvoker(IReadOnlyReactiveProperty<IEnemyBattleFieldHub?> client)
    : ServiceInvokerBase<IEnemyBattleFieldHub>(client), IEnemyBattleFieldService
{
    public IObservable<EnemySkillPreparedResponse> OnEnemySkillPrepared() =>
        InvokeServerStreaming(static hub => hub.OnEnemySkillPrepared());

    public IObservable<EnemyResponse> OnSummonedEnemy() => InvokeServerStreaming(static hub => hub.OnSummonedEnemy());

    public IObservable<LeaveEnemyResponse> OnLeftEnemy() => InvokeServerStreaming(static hub => hub.OnLeftEnemy());
}
