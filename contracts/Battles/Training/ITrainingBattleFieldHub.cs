using System.Reactive;
using Solvane.Share.HubRequests.Battle.Training;
using Solvane.Share.HubResponses.Battle.Training;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Training;

public interface ITrainingBattleFieldHub : IRemoteService<ITrainingBattleFieldHub>, IPlayerOperationHub, IEnemyBattleFieldHub, IBattleFieldHub
{
    UnaryResult<TrainingBattleFieldCreateResponse> CreateBattleFieldAsync(TrainingBattleCreateRequest request);

    UnaryResult<Unit> SyncAsync(TrainingBattleSyncRequest request);

    /// <summary>Gives up the training battle.</summary>
    UnaryResult<Unit> RetireAsync();

    /// <summary>Tells the server to start the battle.</summary>
    UnaryResult<Unit> TrainingBattleStartAsync();

    /// <summary>Each change of the field's state.</summary>
    StreamingResult<TrainingBattleFieldState> OnFieldStateChanged();

    /// <summary>One battle frame processed by the server.</summary>
    StreamingResult<TrainingBattleFrameResponse> OnBattleFrameProcessed();

    StreamingResult<TrainingBattleSyncRequest> OnWaitingForClientSync();

    /// <summary>Frames of a debug battle field.</summary>
    StreamingResult<TrainingBattleFrameResponse> OnDebugBattleFrameProcessed();
}
