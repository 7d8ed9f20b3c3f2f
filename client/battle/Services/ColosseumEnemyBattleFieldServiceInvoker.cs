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

public sealed class ColosseumEnemyBattleFieldServiceInvoker(IReadOnlyReactiveProperty<IColosseumEnemyBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IColosseumEnemyBattleFieldHub>(client, channel), IColosseumEnemyBattleFieldService
{
    public IObservable<ColosseumEnemyBattleFieldCreateResponse> CreateBattleFieldAsync(int rank) => InvokeUnary(hub => hub.CreateBattleFieldAsync(rank));

    public IObservable<ColosseumEnemyBattleJoinResultResponse> JoinAsync(string battleFieldId, ColosseumEnemyBattleJoinRequest joinRequest) =>
        InvokeUnary(hub => hub.JoinAsync(battleFieldId, joinRequest));

    public IObservable<Unit> SyncAsync(ColosseumEnemyBattleSyncRequest request) => InvokeUnary(hub => hub.SyncAsync(request));

    public IObservable<ColosseumEnemyBattleFieldState> OnFieldStateChanged() => InvokeServerStreaming(static hub => hub.OnFieldStateChanged());

    public IObservable<ColosseumEnemyBattleFrameResponse> OnBattleFrameProcessed() => InvokeServerStreaming(static hub => hub.OnBattleFrameProcessed());

    public IObservable<ColosseumEnemyBattleSyncRequest> OnWaitingForClientSync() => InvokeServerStreaming(static hub => hub.OnWaitingForClientSync());

    public IObservable<ColosseumEnemyBattleResurrectionReservedResponse> OnResurrectionReserved() => InvokeServerStreaming(static hub => hub.OnResurrectionReserved());

    public override IObservable<Unit> SyncAsync(int executionId) =>
        SyncAsync(new ColosseumEnemyBattleSyncRequest { SyncType = ColosseumEnemyBattleSyncType.SpecialSkill, SyncId = executionId });
}
