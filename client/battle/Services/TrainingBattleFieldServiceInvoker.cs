using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Training;
using Solvane.Share.HubRequests.Battle.Training;
using Solvane.Share.HubResponses.Battle.Training;

namespace Assets.Scripts.Areas.Battle.Scripts.Service;

public interface ITrainingBattleFieldService : ISpecialSkillSyncService
{
    IObservable<TrainingBattleFieldCreateResponse> CreateBattleFieldAsync(TrainingBattleCreateRequest request);

    IObservable<Unit> SyncAsync(TrainingBattleSyncRequest request);

    IObservable<Unit> RetireAsync();

    IObservable<Unit> TrainingBattleStartAsync();

    IObservable<TrainingBattleFieldState> OnFieldStateChanged();

    IObservable<TrainingBattleFrameResponse> OnBattleFrameProcessed();

    IObservable<TrainingBattleSyncRequest> OnWaitingForClientSync();

    IObservable<TrainingBattleFrameResponse> OnDebugBattleFrameProcessed();
}

public sealed class TrainingBattleFieldServiceInvoker(IReadOnlyReactiveProperty<ITrainingBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<ITrainingBattleFieldHub>(client, channel), ITrainingBattleFieldService
{
    public IObservable<TrainingBattleFieldCreateResponse> CreateBattleFieldAsync(TrainingBattleCreateRequest request) =>
        InvokeUnary(hub => hub.CreateBattleFieldAsync(request));

    public IObservable<Unit> SyncAsync(TrainingBattleSyncRequest request) => InvokeUnary(hub => hub.SyncAsync(request));

    public IObservable<Unit> RetireAsync() => InvokeUnary(static hub => hub.RetireAsync());

    public IObservable<Unit> TrainingBattleStartAsync() => InvokeUnary(static hub => hub.TrainingBattleStartAsync());

    public IObservable<TrainingBattleFieldState> OnFieldStateChanged() => InvokeServerStreaming(static hub => hub.OnFieldStateChanged());

    public IObservable<TrainingBattleFrameResponse> OnBattleFrameProcessed() =>
        InvokeServerStreaming(static hub => hub.OnBattleFrameProcessed());

    public IObservable<TrainingBattleSyncRequest> OnWaitingForClientSync() =>
        InvokeServerStreaming(static hub => hub.OnWaitingForClientSync());

    public IObservable<TrainingBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        InvokeServerStreaming(static hub => hub.OnDebugBattleFrameProcessed());

    public override IObservable<Unit> SyncAsync(int executionId) =>
        SyncAsync(new TrainingBattleSyncRequest { SyncType = TrainingBattleSyncType.SpecialSkill, SyncId = executionId });
}
