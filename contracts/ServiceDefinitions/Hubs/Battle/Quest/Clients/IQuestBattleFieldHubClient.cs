/*
 * Client side of the quest battle hub, covering field creation, joining, play, continuing or
 * retiring, and the start and suspend timers. A request method packs its arguments, or uses
 * EmptyBody when it has none, and passes them with its static descriptor to Call for a single
 * typed reply. Server notifications are opened through Stream, always with an empty body, and
 * yield typed items. Several pairs work together, such as SwitchBattleSpeedAsync with
 * OnBattleSpeedChanged, where the request returns no data and the stream carries the value. The
 * class keeps no battle state and checks no order of calls.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Quest;

public class IQuestBattleFieldHubClient : ServiceClient<IQuestBattleFieldHub>, IQuestBattleFieldHub
{
    /// <summary>
    /// Static descriptors are shared by all clients of this type and hold no per-call data. Request
    /// and response are plain byte arrays at the gRPC level, so the descriptor doesn't record the
    /// real types; those appear only in the wrappers. The second string is the wire name without
    /// Async, for example "CreateBattleField" for CreateBattleFieldAsync.
    /// </summary>
    private static readonly Method<byte[], byte[]> CreateBattleFieldMethod = UnaryMethod("IQuestBattleFieldHub", "CreateBattleField");
    private static readonly Method<byte[], byte[]> JoinMethod = UnaryMethod("IQuestBattleFieldHub", "Join");
    private static readonly Method<byte[], byte[]> ReJoinMethod = UnaryMethod("IQuestBattleFieldHub", "ReJoin");
    private static readonly Method<byte[], byte[]> RequestPlayerResponseMethod = UnaryMethod("IQuestBattleFieldHub", "RequestPlayerResponse");
    private static readonly Method<byte[], byte[]> GetOnJoinStatusMethod = UnaryMethod("IQuestBattleFieldHub", "GetOnJoinStatus");
    private static readonly Method<byte[], byte[]> UseTalkMethod = UnaryMethod("IQuestBattleFieldHub", "UseTalk");
    private static readonly Method<byte[], byte[]> UseStampMethod = UnaryMethod("IQuestBattleFieldHub", "UseStamp");
    private static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("IQuestBattleFieldHub", "Sync");
    private static readonly Method<byte[], byte[]> SwitchBattleSpeedMethod = UnaryMethod("IQuestBattleFieldHub", "SwitchBattleSpeed");
    private static readonly Method<byte[], byte[]> CreateDebugFieldMethod = UnaryMethod("IQuestBattleFieldHub", "CreateDebugField");
    /// <summary>
    /// From here unary and streaming descriptors are mixed, so check the factory used before wiring
    /// a wrapper: Stream needs a StreamingMethod entry, Call a UnaryMethod one.
    /// </summary>
    private static readonly Method<byte[], byte[]> OnOthersJoinMethod = StreamingMethod("IQuestBattleFieldHub", "OnOthersJoin");
    private static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("IQuestBattleFieldHub", "OnFieldStateChanged");
    private static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("IQuestBattleFieldHub", "OnBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> OnWaveResultMethod = StreamingMethod("IQuestBattleFieldHub", "OnWaveResult");
    private static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("IQuestBattleFieldHub", "OnWaitingForClientSync");
    private static readonly Method<byte[], byte[]> OnGradeUpMasterPlayerMethod = StreamingMethod("IQuestBattleFieldHub", "OnGradeUpMasterPlayer");
    private static readonly Method<byte[], byte[]> OnBattleSpeedChangedMethod = StreamingMethod("IQuestBattleFieldHub", "OnBattleSpeedChanged");
    private static readonly Method<byte[], byte[]> OnDebugBattleFrameProcessedMethod = StreamingMethod("IQuestBattleFieldHub", "OnDebugBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("IQuestBattleFieldHub", "PreparedForGameStart");
    private static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("IQuestBattleFieldHub", "GetReserveMemberSkillIds");
    private static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("IQuestBattleFieldHub", "Log");
    private static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("IQuestBattleFieldHub", "OnCommandSkillPrepared");
    private static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("IQuestBattleFieldHub", "OnSelfParameterUpdated");
    private static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("IQuestBattleFieldHub", "OnDisconnected");
    private static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("IQuestBattleFieldHub", "OnError");
    private static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("IQuestBattleFieldHub", "OnTargetChanged");
    private static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("IQuestBattleFieldHub", "OnBattleFeed2");
    private static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("IQuestBattleFieldHub", "SetAutoAndReserveSkill");
    private static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("IQuestBattleFieldHub", "SetTarget");
    private static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("IQuestBattleFieldHub", "RemoveTarget");
    private static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("IQuestBattleFieldHub", "TryBreakStoneLock");
    private static readonly Method<byte[], byte[]> OnEnemySkillPreparedMethod = StreamingMethod("IQuestBattleFieldHub", "OnEnemySkillPrepared");
    private static readonly Method<byte[], byte[]> OnSummonedEnemyMethod = StreamingMethod("IQuestBattleFieldHub", "OnSummonedEnemy");
    private static readonly Method<byte[], byte[]> OnLeftEnemyMethod = StreamingMethod("IQuestBattleFieldHub", "OnLeftEnemy");
    private static readonly Method<byte[], byte[]> ContinueMethod = UnaryMethod("IQuestBattleFieldHub", "Continue");
    private static readonly Method<byte[], byte[]> RetireMethod = UnaryMethod("IQuestBattleFieldHub", "Retire");
    /// <summary>
    /// The wire name differs from the unary "Continue" only by its On prefix. The two are separate
    /// operations with different payloads, so the prefix must stay.
    /// </summary>
    private static readonly Method<byte[], byte[]> OnContinueMethod = StreamingMethod("IQuestBattleFieldHub", "OnContinue");
    private static readonly Method<byte[], byte[]> ExtendWaitForStartMethod = UnaryMethod("IQuestBattleFieldHub", "ExtendWaitForStart");
    private static readonly Method<byte[], byte[]> StartImmediateMethod = UnaryMethod("IQuestBattleFieldHub", "StartImmediate");
    private static readonly Method<byte[], byte[]> EmoteMethod = UnaryMethod("IQuestBattleFieldHub", "Emote");
    private static readonly Method<byte[], byte[]> OnWaitingForStartMethod = StreamingMethod("IQuestBattleFieldHub", "OnWaitingForStart");
    private static readonly Method<byte[], byte[]> OnWaitForStartExtendedMethod = StreamingMethod("IQuestBattleFieldHub", "OnWaitForStartExtended");
    private static readonly Method<byte[], byte[]> OnEmoteMethod = StreamingMethod("IQuestBattleFieldHub", "OnEmote");
    private static readonly Method<byte[], byte[]> ReserveSuspendTimerMethod = UnaryMethod("IQuestBattleFieldHub", "ReserveSuspendTimer");
    private static readonly Method<byte[], byte[]> ResumeTimerMethod = UnaryMethod("IQuestBattleFieldHub", "ResumeTimer");
    private static readonly Method<byte[], byte[]> OnUpdateSuspendTimerStatusMethod = StreamingMethod("IQuestBattleFieldHub", "OnUpdateSuspendTimerStatus");

    /// <summary>
    /// Create depends on this constructor; removing it would break the override at the end of the
    /// class.
    /// </summary>
    public IQuestBattleFieldHubClient()
    {
    }

    /// <summary>
    /// Use this one to make calls over a given channel. The resolver must be able to format the
    /// request and response types used below, including enums, nullable values and the feed
    /// interface.
    /// </summary>
    public IQuestBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// Returns the creation result only; joining is a separate call, and JoinAsync needs a battle
    /// field id supplied by the caller.
    /// </summary>
    public UnaryResult<QuestBattleFieldCreateResponse> CreateBattleFieldAsync(QuestBattleCreateRequest request) =>
        Call<QuestBattleFieldCreateResponse>(CreateBattleFieldMethod, Pack(request));

    /// <summary>
    /// Packs the field id first and the request second. The pair forms one body, so the order is
    /// part of the wire format.
    /// </summary>
    public UnaryResult<QuestBattleJoinResultResponse> JoinAsync(string battleFieldId, QuestBattleJoinRequest request) =>
        Call<QuestBattleJoinResultResponse>(JoinMethod, Pack(battleFieldId, request));

    /// <summary>
    /// Sends only the field id, without the QuestBattleJoinRequest that JoinAsync requires, yet
    /// yields the same result type, so both paths can share their result handling.
    /// </summary>
    public UnaryResult<QuestBattleJoinResultResponse> ReJoinAsync(string battleFieldId) =>
        Call<QuestBattleJoinResultResponse>(ReJoinMethod, Pack(battleFieldId));

    public UnaryResult<PlayerResponse> RequestPlayerResponseAsync(int targetId) =>
        Call<PlayerResponse>(RequestPlayerResponseMethod, Pack(targetId));

    /// <summary>
    /// No player or field id is sent, so the arguments don't tell the server which battle is meant;
    /// that has to come from the context of the call.
    /// </summary>
    public UnaryResult<QuestBattleOnJoinStatusResponse> GetOnJoinStatusAsync() =>
        Call<QuestBattleOnJoinStatusResponse>(GetOnJoinStatusMethod, EmptyBody);

    public UnaryResult<Unit> UseTalkAsync() =>
        Call<Unit>(UseTalkMethod, EmptyBody);

    public UnaryResult<Unit> UseStampAsync() =>
        Call<Unit>(UseStampMethod, EmptyBody);

    /// <summary>
    /// The parameter type matches the items of OnWaitingForClientSync, which lets a client answer
    /// with the object it received.
    /// </summary>
    public UnaryResult<Unit> SyncAsync(QuestBattleSyncRequest request) =>
        Call<Unit>(SyncMethod, Pack(request));

    /// <summary>
    /// Carries no desired speed and returns Unit, so a caller can't ask for a particular value or
    /// read the new one from the reply. OnBattleSpeedChanged is the member that yields a
    /// BattleSpeedType.
    /// </summary>
    public UnaryResult<Unit> SwitchBattleSpeedAsync() =>
        Call<Unit>(SwitchBattleSpeedMethod, EmptyBody);

    /// <summary>
    /// Like CreateBattleFieldAsync, but with debug options packed after the request. It has its own
    /// wire name, so the two-value body never reaches the normal create operation.
    /// </summary>
    public UnaryResult<QuestBattleFieldCreateResponse> CreateDebugFieldAsync(QuestBattleCreateRequest request, BattleFieldDebugOptions options) =>
        Call<QuestBattleFieldCreateResponse>(CreateDebugFieldMethod, Pack(request, options));

    /// <summary>
    /// Calling an On... method asks the server for a stream; it doesn't attach a handler. The
    /// caller has to consume the returned StreamingResult to see items.
    /// </summary>
    public StreamingResult<PlayerResponse> OnOthersJoin() =>
        Stream<PlayerResponse>(OnOthersJoinMethod, EmptyBody);

    public StreamingResult<QuestBattleFieldState> OnFieldStateChanged() =>
        Stream<QuestBattleFieldState>(OnFieldStateChangedMethod, EmptyBody);

    public StreamingResult<QuestBattleFrameResponse> OnBattleFrameProcessed() =>
        Stream<QuestBattleFrameResponse>(OnBattleFrameProcessedMethod, EmptyBody);

    public StreamingResult<WaveResultResponse> OnWaveResult() =>
        Stream<WaveResultResponse>(OnWaveResultMethod, EmptyBody);

    public StreamingResult<QuestBattleSyncRequest> OnWaitingForClientSync() =>
        Stream<QuestBattleSyncRequest>(OnWaitingForClientSyncMethod, EmptyBody);

    /// <summary>
    /// Items are bare uint values, unlike the int items of the start-wait streams. The type
    /// argument must stay uint to match the interface.
    /// </summary>
    public StreamingResult<uint> OnGradeUpMasterPlayer() =>
        Stream<uint>(OnGradeUpMasterPlayerMethod, EmptyBody);

    public StreamingResult<BattleSpeedType> OnBattleSpeedChanged() =>
        Stream<BattleSpeedType>(OnBattleSpeedChangedMethod, EmptyBody);

    /// <summary>
    /// Uses the same frame type as OnBattleFrameProcessed over a separate stream, so a client
    /// opening both should expect to handle them independently.
    /// </summary>
    public StreamingResult<QuestBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        Stream<QuestBattleFrameResponse>(OnDebugBattleFrameProcessedMethod, EmptyBody);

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
    /// The string is delivered by the hub as a stream item. A failure of the connection itself
    /// isn't turned into an item by this class.
    /// </summary>
    public StreamingResult<string> OnDisconnected() =>
        Stream<string>(OnDisconnectedMethod, EmptyBody);

    public StreamingResult<string> OnError() =>
        Stream<string>(OnErrorMethod, EmptyBody);

    public StreamingResult<TargetChangedResponse> OnTargetChanged() =>
        Stream<TargetChangedResponse>(OnTargetChangedMethod, EmptyBody);

    /// <summary>
    /// Items arrive as an interface, so consumers need to branch on the concrete type, and the
    /// resolver needs a MessagePack union or custom formatter for it.
    /// </summary>
    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);

    /// <summary>
    /// Sends the automatic flag and the list of ids as one body, in that order. Order and
    /// duplicates within the array are left as the caller supplied them; an empty array is a
    /// different value from null.
    /// </summary>
    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    /// <summary>
    /// Side and id together name the target. SetTargetAsync(side, 5) packs the side, then 5;
    /// RemoveTargetAsync(side) packs only the side.
    /// </summary>
    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    /// <summary>
    /// Null is a possible reply, so test for it before using the level. This wrapper passes it on
    /// without turning it into a default or an exception.
    /// </summary>
    public UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        Call<StoneLockReleaseLevelType?>(TryBreakStoneLockMethod, Pack(memberSkillId));

    public StreamingResult<EnemySkillPreparedResponse> OnEnemySkillPrepared() =>
        Stream<EnemySkillPreparedResponse>(OnEnemySkillPreparedMethod, EmptyBody);

    public StreamingResult<EnemyResponse> OnSummonedEnemy() =>
        Stream<EnemyResponse>(OnSummonedEnemyMethod, EmptyBody);

    public StreamingResult<LeaveEnemyResponse> OnLeftEnemy() =>
        Stream<LeaveEnemyResponse>(OnLeftEnemyMethod, EmptyBody);

    /// <summary>
    /// The reply holds no data; details of a continue come through OnContinue as ContinueResponse
    /// items, so a client that needs them has to open that stream.
    /// </summary>
    public UnaryResult<Unit> ContinueAsync(ContinueRequest request) =>
        Call<Unit>(ContinueMethod, Pack(request));

    public UnaryResult<Unit> RetireAsync(RetireRequest request) =>
        Call<Unit>(RetireMethod, Pack(request));

    public StreamingResult<ContinueResponse> OnContinue() =>
        Stream<ContinueResponse>(OnContinueMethod, EmptyBody);

    /// <summary>
    /// The request takes no duration and the reply has no value. OnWaitForStartExtended is the
    /// stream with an int for this event, as OnWaitingForStart is for the wait itself.
    /// </summary>
    public UnaryResult<Unit> ExtendWaitForStartAsync() =>
        Call<Unit>(ExtendWaitForStartMethod, EmptyBody);

    public UnaryResult<Unit> StartImmediateAsync() =>
        Call<Unit>(StartImmediateMethod, EmptyBody);

    /// <summary>
    /// The id is packed alone and isn't range-checked. Notifications come as EmoteResponse items
    /// from OnEmote, a richer type than the int sent.
    /// </summary>
    public UnaryResult<Unit> EmoteAsync(int emotionId) =>
        Call<Unit>(EmoteMethod, Pack(emotionId));

    public StreamingResult<int> OnWaitingForStart() =>
        Stream<int>(OnWaitingForStartMethod, EmptyBody);

    public StreamingResult<int> OnWaitForStartExtended() =>
        Stream<int>(OnWaitForStartExtendedMethod, EmptyBody);

    public StreamingResult<EmoteResponse> OnEmote() =>
        Stream<EmoteResponse>(OnEmoteMethod, EmptyBody);

    /// <summary>
    /// One operation covers both values of the flag, so false is sent to the server just like true.
    /// The bool reply is separate from the argument and should be read, whereas ResumeTimerAsync
    /// answers with Unit.
    /// </summary>
    public UnaryResult<bool> ReserveSuspendTimerAsync(bool isReserve) =>
        Call<bool>(ReserveSuspendTimerMethod, Pack(isReserve));

    public UnaryResult<Unit> ResumeTimerAsync() =>
        Call<Unit>(ResumeTimerMethod, EmptyBody);

    /// <summary>
    /// Delivers timer status as it is streamed; the suspend and resume requests themselves never
    /// return a BattleSuspendTimerStatus.
    /// </summary>
    public StreamingResult<BattleSuspendTimerStatus> OnUpdateSuspendTimerStatus() =>
        Stream<BattleSuspendTimerStatus>(OnUpdateSuspendTimerStatusMethod, EmptyBody);

    /// <summary>
    /// Builds an unconfigured instance of the same type for the base class, since ServiceClient
    /// knows only the hub interface. The result has no invoker or resolver passed to it here.
    /// </summary>
    protected override ServiceClient<IQuestBattleFieldHub> Create() => new IQuestBattleFieldHubClient();
}
