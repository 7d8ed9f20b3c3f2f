/*
 * Gives the colosseum's battle against enemies its own calls: creating and joining a field,
 * keeping in step with the server, and listening to its frames and states. The requests and
 * streams go through the hub in the client property, while the channel is passed to the base.
 */
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;
using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Share.HubRequests.Battle.Colosseum.EnemyBattle;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.EnemyBattle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IColosseumEnemyBattleFieldService : ISpecialSkillSyncService
{
    IObservable<ColosseumEnemyBattleFieldCreateResponse> CreateBattleFieldAsync(int rank);

    IObservable<ColosseumEnemyBattleJoinResultResponse> JoinAsync(string battleFieldId, ColosseumEnemyBattleJoinRequest joinRequest);

    IObservable<Unit> SyncAsync(ColosseumEnemyBattleSyncRequest request);

    IObservable<ColosseumEnemyBattleFieldState> OnFieldStateChanged();

    IObservable<ColosseumEnemyBattleFrameResponse> OnBattleFrameProcessed();

    IObservable<ColosseumEnemyBattleSyncRequest> OnWaitingForClientSync();

    IObservable<ColosseumEnemyBattleResurrectionReservedResponse> OnResurrectionReserved();
}

public sealed partial class ColosseumEnemyBattleFieldServiceInvoker(IReadOnlyReactiveProperty<IColosseumEnemyBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IColosseumEnemyBattleFieldHub>(client, channel), IColosseumEnemyBattleFieldService
{
    /// <summary>
    /// Lets shared special skill code report with just an execution number. Number 42 becomes a
    /// request of type SpecialSkill with SyncId 42, which goes out through the other overload.
    /// </summary>
    public override IObservable<Unit> SyncAsync(int executionId) =>
        SyncAsync(new ColosseumEnemyBattleSyncRequest { SyncType = ColosseumEnemyBattleSyncType.SpecialSkill, SyncId = executionId });
}
