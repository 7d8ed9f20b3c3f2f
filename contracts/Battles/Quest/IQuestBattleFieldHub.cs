using System.Reactive;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Quest;

public interface IQuestBattleFieldHub : IRemoteService<IQuestBattleFieldHub>, IBattleFieldHub, IPlayerOperationHub, IEnemyBattleFieldHub, IContinueHub, IWaitingForStartHub, ISuspendTimerHub
{
    /// <summary>Creates a quest battle field for the quest and the players that the request describes.</summary>
    UnaryResult<QuestBattleFieldCreateResponse> CreateBattleFieldAsync(QuestBattleCreateRequest request);

    /// <summary>Joins the battle field with the given id.</summary>
    UnaryResult<QuestBattleJoinResultResponse> JoinAsync(string battleFieldId, QuestBattleJoinRequest request);

    /// <summary>Joins the battle field with the given id without a join request.</summary>
    UnaryResult<QuestBattleJoinResultResponse> ReJoinAsync(string battleFieldId);

    UnaryResult<PlayerResponse> RequestPlayerResponseAsync(int targetId);

    /// <summary>The status of the field at the time of joining.</summary>
    [OnlyAsks]
    UnaryResult<QuestBattleOnJoinStatusResponse> GetOnJoinStatusAsync();

    /// <summary>Reports that the player has written in the battle chat.</summary>
    UnaryResult<Unit> UseTalkAsync();

    /// <summary>Reports that the player has sent a stamp in the battle chat.</summary>
    UnaryResult<Unit> UseStampAsync();

    UnaryResult<Unit> SyncAsync(QuestBattleSyncRequest request);

    /// <summary>Asks the server to switch the battle speed.</summary>
    UnaryResult<Unit> SwitchBattleSpeedAsync();

    /// <summary>Creates a quest battle field with debug options.</summary>
    UnaryResult<QuestBattleFieldCreateResponse> CreateDebugFieldAsync(QuestBattleCreateRequest request, BattleFieldDebugOptions options);

    /// <summary>Another player has joined the field.</summary>
    StreamingResult<PlayerResponse> OnOthersJoin();

    /// <summary>Each change of the field's state.</summary>
    StreamingResult<QuestBattleFieldState> OnFieldStateChanged();

    /// <summary>One battle frame processed by the server.</summary>
    StreamingResult<QuestBattleFrameResponse> OnBattleFrameProcessed();

    /// <summary>The result of a finished wave.</summary>
    StreamingResult<WaveResultResponse> OnWaveResult();

    StreamingResult<QuestBattleSyncRequest> OnWaitingForClientSync();

    /// <summary>The member id of the player who has become the master player.</summary>
    StreamingResult<uint> OnGradeUpMasterPlayer();

    /// <summary>The battle speed of the field has changed.</summary>
    StreamingResult<BattleSpeedType> OnBattleSpeedChanged();

    /// <summary>Frames of a debug battle field.</summary>
    StreamingResult<QuestBattleFrameResponse> OnDebugBattleFrameProcessed();
}
