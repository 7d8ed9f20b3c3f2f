/*
 * Turns each method of the training battle hub into a gRPC call made through the ServiceClient
 * base. Every method pairs a static descriptor with a request body, which is EmptyBody when there
 * are no arguments and the result of Pack otherwise. Commands go through Call and give one reply,
 * while the methods whose names begin with On go through Stream and deliver a sequence of server
 * messages. CreateBattleFieldAsync sets up the field, and the sync steps then arrive on
 * OnWaitingForClientSync and are sent with SyncAsync.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubRequests.Battle.Training;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Training;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Training;

public class ITrainingBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ITrainingBattleFieldHub>(callInvoker, resolver), ITrainingBattleFieldHub
{
    /// <summary>
    /// Descriptors are static, so all instances share them. Each name is the interface method's
    /// name without Async and must match the name the server registers, or the call finds no method
    /// there.
    /// </summary>
    public static readonly Method<byte[], byte[]> CreateBattleFieldMethod = UnaryMethod("CreateBattleField");
    public static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("Sync");
    public static readonly Method<byte[], byte[]> RetireMethod = UnaryMethod("Retire");
    public static readonly Method<byte[], byte[]> TrainingBattleStartMethod = UnaryMethod("TrainingBattleStart");
    /// <summary>
    /// The descriptor fixes the gRPC call type, so a StreamingMethod must be used with Stream and a
    /// UnaryMethod with Call.
    /// </summary>
    public static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("OnFieldStateChanged");
    public static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("OnBattleFrameProcessed");
    public static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("OnWaitingForClientSync");
    public static readonly Method<byte[], byte[]> OnDebugBattleFrameProcessedMethod = StreamingMethod("OnDebugBattleFrameProcessed");
    /// <summary>
    /// From here on the descriptors serve methods that ITrainingBattleFieldHub does not declare
    /// itself but takes from the hub interfaces it extends.
    /// </summary>
    public static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("SetAutoAndReserveSkill");
    public static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("SetTarget");
    public static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("RemoveTarget");
    public static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("TryBreakStoneLock");
    public static readonly Method<byte[], byte[]> OnEnemySkillPreparedMethod = StreamingMethod("OnEnemySkillPrepared");
    public static readonly Method<byte[], byte[]> OnSummonedEnemyMethod = StreamingMethod("OnSummonedEnemy");
    public static readonly Method<byte[], byte[]> OnLeftEnemyMethod = StreamingMethod("OnLeftEnemy");
    public static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("PreparedForGameStart");
    public static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("GetReserveMemberSkillIds");
    public static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("Log");
    public static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("OnCommandSkillPrepared");
    public static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("OnSelfParameterUpdated");
    public static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("OnDisconnected");
    public static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("OnError");
    public static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("OnTargetChanged");
    public static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("OnBattleFeed2");

    /// <summary>
    /// A refusal comes back as a normal reply with IsSuccess false and an ErrorMessage, so check
    /// that flag before using JoinResponse.
    /// </summary>
    public UnaryResult<TrainingBattleFieldCreateResponse> CreateBattleFieldAsync(TrainingBattleCreateRequest request) =>
        Call<TrainingBattleFieldCreateResponse>(CreateBattleFieldMethod, Pack(request));

    /// <summary>
    /// Sends the same type that OnWaitingForClientSync delivers, so a step's SyncType and SyncId
    /// can be carried back unchanged.
    /// </summary>
    public UnaryResult<Unit> SyncAsync(TrainingBattleSyncRequest request) =>
        Call<Unit>(SyncMethod, Pack(request));

    /// <summary>
    /// Unit holds no data, so the reply only acknowledges the call; changes of the field's state
    /// come through OnFieldStateChanged.
    /// </summary>
    public UnaryResult<Unit> RetireAsync() =>
        Call<Unit>(RetireMethod, EmptyBody);

    public UnaryResult<Unit> TrainingBattleStartAsync() =>
        Call<Unit>(TrainingBattleStartMethod, EmptyBody);

    public StreamingResult<TrainingBattleFieldState> OnFieldStateChanged() =>
        Stream<TrainingBattleFieldState>(OnFieldStateChangedMethod, EmptyBody);

    /// <summary>
    /// ReceivedElapsed is not serialised, so it is 0 on each new frame until the receiver sets it.
    /// </summary>
    public StreamingResult<TrainingBattleFrameResponse> OnBattleFrameProcessed() =>
        Stream<TrainingBattleFrameResponse>(OnBattleFrameProcessedMethod, EmptyBody);

    /// <summary>
    /// Steps of type Won and Lost also carry the battle result in ResultResponse.
    /// </summary>
    public StreamingResult<TrainingBattleSyncRequest> OnWaitingForClientSync() =>
        Stream<TrainingBattleSyncRequest>(OnWaitingForClientSyncMethod, EmptyBody);

    /// <summary>
    /// Shares its frame type with OnBattleFrameProcessed, but the separate descriptor keeps the two
    /// streams apart.
    /// </summary>
    public StreamingResult<TrainingBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        Stream<TrainingBattleFrameResponse>(OnDebugBattleFrameProcessedMethod, EmptyBody);

    /// <summary>
    /// Arguments are packed in parameter order, so reordering them here would change the message
    /// the server reads.
    /// </summary>
    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    /// <summary>
    /// Needs only the side, not the id that was given to SetTargetAsync.
    /// </summary>
    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    /// <summary>
    /// Null is a possible reply, distinct from every StoneLockReleaseLevelType value, so callers
    /// must handle it.
    /// </summary>
    public UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        Call<StoneLockReleaseLevelType?>(TryBreakStoneLockMethod, Pack(memberSkillId));

    public StreamingResult<EnemySkillPreparedResponse> OnEnemySkillPrepared() =>
        Stream<EnemySkillPreparedResponse>(OnEnemySkillPreparedMethod, EmptyBody);

    public StreamingResult<EnemyResponse> OnSummonedEnemy() =>
        Stream<EnemyResponse>(OnSummonedEnemyMethod, EmptyBody);

    public StreamingResult<LeaveEnemyResponse> OnLeftEnemy() =>
        Stream<LeaveEnemyResponse>(OnLeftEnemyMethod, EmptyBody);

    public UnaryResult<BattleClientPreparedResponse> PreparedForGameStartAsync() =>
        Call<BattleClientPreparedResponse>(PreparedForGameStartMethod, EmptyBody);

    public UnaryResult<int[]> GetReserveMemberSkillIdsAsync() =>
        Call<int[]>(GetReserveMemberSkillIdsMethod, EmptyBody);

    public UnaryResult<Unit> LogAsync(ClientLogRequest request) =>
        Call<Unit>(LogMethod, Pack(request));

    public StreamingResult<ExecutableSkillStatusResponse> OnCommandSkillPrepared() =>
        Stream<ExecutableSkillStatusResponse>(OnCommandSkillPreparedMethod, EmptyBody);

    public StreamingResult<BattleSelfParameterResponse> OnSelfParameterUpdated() =>
        Stream<BattleSelfParameterResponse>(OnSelfParameterUpdatedMethod, EmptyBody);

    /// <summary>
    /// Opens a server stream rather than a local event, so its strings arrive only while the
    /// connection can carry them.
    /// </summary>
    public StreamingResult<string> OnDisconnected() =>
        Stream<string>(OnDisconnectedMethod, EmptyBody);

    public StreamingResult<string> OnError() =>
        Stream<string>(OnErrorMethod, EmptyBody);

    public StreamingResult<TargetChangedResponse> OnTargetChanged() =>
        Stream<TargetChangedResponse>(OnTargetChangedMethod, EmptyBody);

    /// <summary>
    /// Items are typed as an interface, so the resolver must be able to pick the concrete class of
    /// each one.
    /// </summary>
    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);
}
