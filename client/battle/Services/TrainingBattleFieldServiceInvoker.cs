/*
 * Wraps the training battle hub as observables: creating, starting, syncing and retiring from a
 * battle, and streams of its states and frames. TrainingBattleField listens to these streams and
 * answers each sync step with SyncAsync. ModeServiceInvokerBase handles the connection.
 */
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

public sealed partial class TrainingBattleFieldServiceInvoker(IReadOnlyReactiveProperty<ITrainingBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<ITrainingBattleFieldHub>(client, channel), ITrainingBattleFieldService
{
    /// <summary>
    /// Picks the overload that takes a request, so this is no recursion: SyncAsync(5) sends
    /// SpecialSkill with SyncId 5.
    /// </summary>
    public override IObservable<Unit> SyncAsync(int executionId) =>
        SyncAsync(new TrainingBattleSyncRequest { SyncType = TrainingBattleSyncType.SpecialSkill, SyncId = executionId });
}
