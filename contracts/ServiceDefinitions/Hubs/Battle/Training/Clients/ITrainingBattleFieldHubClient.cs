/*
 * Calls the training battle service over gRPC, one typed method per remote operation. Each public
 * method pairs a static method descriptor with a body, either its arguments run through Pack or
 * EmptyBody when it has none, and hands both to the inherited Call or Stream. Call gives a
 * UnaryResult with a single reply, while Stream gives a StreamingResult that can deliver many. The
 * class has no instance fields of its own; the call invoker and formatter resolver go to the base
 * class. A new operation needs a descriptor, a method whose Call or Stream matches the
 * descriptor's kind, and a member on ITrainingBattleFieldHub.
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

public class ITrainingBattleFieldHubClient : ServiceClient<ITrainingBattleFieldHub>, ITrainingBattleFieldHub
{
    /// <summary>
    /// Descriptors are static, so they are built once and shared by all instances. Both type
    /// arguments are byte[], so gRPC carries raw bytes and the typed conversion happens outside the
    /// descriptor. The second string is the remote name and here lacks the Async suffix of the C#
    /// method: CreateBattleFieldAsync calls "CreateBattleField". Renaming the C# method leaves the
    /// remote name unchanged.
    /// </summary>
    private static readonly Method<byte[], byte[]> CreateBattleFieldMethod = UnaryMethod("ITrainingBattleFieldHub", "CreateBattleField");
    private static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("ITrainingBattleFieldHub", "Sync");
    private static readonly Method<byte[], byte[]> RetireMethod = UnaryMethod("ITrainingBattleFieldHub", "Retire");
    private static readonly Method<byte[], byte[]> TrainingBattleStartMethod = UnaryMethod("ITrainingBattleFieldHub", "TrainingBattleStart");
    /// <summary>
    /// Built with StreamingMethod, so it must be used with Stream. All the descriptors share one
    /// static type, so the compiler does not catch a unary one passed here by mistake.
    /// </summary>
    private static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("ITrainingBattleFieldHub", "OnFieldStateChanged");
    private static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("ITrainingBattleFieldHub", "OnBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("ITrainingBattleFieldHub", "OnWaitingForClientSync");
    private static readonly Method<byte[], byte[]> OnDebugBattleFrameProcessedMethod = StreamingMethod("ITrainingBattleFieldHub", "OnDebugBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("ITrainingBattleFieldHub", "SetAutoAndReserveSkill");
    private static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("ITrainingBattleFieldHub", "SetTarget");
    private static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("ITrainingBattleFieldHub", "RemoveTarget");
    private static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("ITrainingBattleFieldHub", "TryBreakStoneLock");
    private static readonly Method<byte[], byte[]> OnEnemySkillPreparedMethod = StreamingMethod("ITrainingBattleFieldHub", "OnEnemySkillPrepared");
    private static readonly Method<byte[], byte[]> OnSummonedEnemyMethod = StreamingMethod("ITrainingBattleFieldHub", "OnSummonedEnemy");
    private static readonly Method<byte[], byte[]> OnLeftEnemyMethod = StreamingMethod("ITrainingBattleFieldHub", "OnLeftEnemy");
    private static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("ITrainingBattleFieldHub", "PreparedForGameStart");
    private static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("ITrainingBattleFieldHub", "GetReserveMemberSkillIds");
    private static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("ITrainingBattleFieldHub", "Log");
    private static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("ITrainingBattleFieldHub", "OnCommandSkillPrepared");
    private static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("ITrainingBattleFieldHub", "OnSelfParameterUpdated");
    private static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("ITrainingBattleFieldHub", "OnDisconnected");
    private static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("ITrainingBattleFieldHub", "OnError");
    private static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("ITrainingBattleFieldHub", "OnTargetChanged");
    private static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("ITrainingBattleFieldHub", "OnBattleFeed2");

    /// <summary>
    /// Needed by Create, which builds an instance without an invoker or resolver.
    /// </summary>
    public ITrainingBattleFieldHubClient()
    {
    }

    public ITrainingBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<TrainingBattleFieldCreateResponse> CreateBattleFieldAsync(TrainingBattleCreateRequest request) =>
        Call<TrainingBattleFieldCreateResponse>(CreateBattleFieldMethod, Pack(request));

    /// <summary>
    /// Unit carries no data, so the result tells the caller only that the call completed or failed.
    /// </summary>
    public UnaryResult<Unit> SyncAsync(TrainingBattleSyncRequest request) =>
        Call<Unit>(SyncMethod, Pack(request));

    /// <summary>
    /// Without parameters there is nothing to pack, so the shared EmptyBody is sent.
    /// </summary>
    public UnaryResult<Unit> RetireAsync() =>
        Call<Unit>(RetireMethod, EmptyBody);

    public UnaryResult<Unit> TrainingBattleStartAsync() =>
        Call<Unit>(TrainingBattleStartMethod, EmptyBody);

    public StreamingResult<TrainingBattleFieldState> OnFieldStateChanged() =>
        Stream<TrainingBattleFieldState>(OnFieldStateChangedMethod, EmptyBody);

    public StreamingResult<TrainingBattleFrameResponse> OnBattleFrameProcessed() =>
        Stream<TrainingBattleFrameResponse>(OnBattleFrameProcessedMethod, EmptyBody);

    /// <summary>
    /// Streams the same type that SyncAsync accepts, so a received item can be passed to SyncAsync
    /// without conversion.
    /// </summary>
    public StreamingResult<TrainingBattleSyncRequest> OnWaitingForClientSync() =>
        Stream<TrainingBattleSyncRequest>(OnWaitingForClientSyncMethod, EmptyBody);

    /// <summary>
    /// Has the same item type as OnBattleFrameProcessed, so only the descriptor separates the two
    /// streams; swapping them would still compile.
    /// </summary>
    public StreamingResult<TrainingBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        Stream<TrainingBattleFrameResponse>(OnDebugBattleFrameProcessedMethod, EmptyBody);

    /// <summary>
    /// Both values go into one body in parameter order. Changing the order or the types changes the
    /// payload that the service has to read.
    /// </summary>
    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    /// <summary>
    /// The reply is a nullable enum, so callers must handle null separately from every defined
    /// level.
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
    /// Items are plain strings, as in OnError, so a consumer that merges both streams has to
    /// remember which one each string came from.
    /// </summary>
    public StreamingResult<string> OnDisconnected() =>
        Stream<string>(OnDisconnectedMethod, EmptyBody);

    public StreamingResult<string> OnError() =>
        Stream<string>(OnErrorMethod, EmptyBody);

    public StreamingResult<TargetChangedResponse> OnTargetChanged() =>
        Stream<TargetChangedResponse>(OnTargetChangedMethod, EmptyBody);

    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);

    /// <summary>
    /// Returns a new, unconfigured instance typed as the base class, which lets base code create
    /// this client without knowing its concrete type.
    /// </summary>
    protected override ServiceClient<ITrainingBattleFieldHub> Create() => new ITrainingBattleFieldHubClient();
}
