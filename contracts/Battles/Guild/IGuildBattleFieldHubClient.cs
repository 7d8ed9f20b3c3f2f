/*
 * Implements the guild battle field hub on the client by turning each interface method into one
 * gRPC call. A static descriptor names the remote method, Pack turns the arguments into the
 * request body, and the base class's Call or Stream sends it and types the answer. Calls without
 * arguments send EmptyBody. Methods returning UnaryResult give one answer, and those returning
 * StreamingResult deliver a series of server events. The class adds no instance state of its own;
 * the invoker and resolver go straight to the base class.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubRequests.Battle.Guild;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Guild;

/// <summary>
/// The type argument IGuildBattleFieldHub ties the base class to this service's interface, and the
/// resolver handed down must cover the request and response types used below.
/// </summary>
public class IGuildBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IGuildBattleFieldHub>(callInvoker, resolver), IGuildBattleFieldHub
{
    /// <summary>
    /// Descriptors carry the interface method's name without its Async suffix, so
    /// RequestPlayerResponseAsync becomes "RequestPlayerResponse". The name is a plain string that
    /// the compiler can't check against the interface, so renaming a method means changing it here
    /// too. Both type parameters are byte[], which means gRPC itself sees only raw bytes and typing
    /// happens in the methods below.
    /// </summary>
    public static readonly Method<byte[], byte[]> RequestPlayerResponseMethod = UnaryMethod("RequestPlayerResponse");
    public static readonly Method<byte[], byte[]> JoinMethod = UnaryMethod("Join");
    /// <summary>
    /// The descriptor's kind must agree with its use: StreamingMethod descriptors go to Stream,
    /// UnaryMethod ones to Call.
    /// </summary>
    public static readonly Method<byte[], byte[]> OnOthersJoinMethod = StreamingMethod("OnOthersJoin");
    public static readonly Method<byte[], byte[]> GetOnJoinStatusMethod = UnaryMethod("GetOnJoinStatus");
    public static readonly Method<byte[], byte[]> ReloadResurrectReserveStatusMethod = UnaryMethod("ReloadResurrectReserveStatus");
    public static readonly Method<byte[], byte[]> ResurrectionCommandMethod = UnaryMethod("ResurrectionCommand");
    public static readonly Method<byte[], byte[]> AwayGuildBattleMethod = UnaryMethod("AwayGuildBattle");
    public static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("Sync");
    public static readonly Method<byte[], byte[]> UseShoutMethod = UnaryMethod("UseShout");
    public static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("OnFieldStateChanged");
    public static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("OnBattleFrameProcessed");
    public static readonly Method<byte[], byte[]> OnResurrectionReservedMethod = StreamingMethod("OnResurrectionReserved");
    public static readonly Method<byte[], byte[]> OnClimaxHealMethod = StreamingMethod("OnClimaxHeal");
    public static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("OnWaitingForClientSync");
    public static readonly Method<byte[], byte[]> OnGuildBattleFeedMethod = StreamingMethod("OnGuildBattleFeed");
    public static readonly Method<byte[], byte[]> OnSpSkillRateBoostMethod = StreamingMethod("OnSpSkillRateBoost");
    public static readonly Method<byte[], byte[]> OnDebugBattleFrameProcessedMethod = StreamingMethod("OnDebugBattleFrameProcessed");
    /// <summary>
    /// From here on the descriptors serve methods that IGuildBattleFieldHub inherits rather than
    /// declares itself.
    /// </summary>
    public static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("PreparedForGameStart");
    public static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("GetReserveMemberSkillIds");
    public static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("Log");
    public static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("OnCommandSkillPrepared");
    public static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("OnSelfParameterUpdated");
    public static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("OnDisconnected");
    public static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("OnError");
    public static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("OnTargetChanged");
    public static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("OnBattleFeed2");
    public static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("SetAutoAndReserveSkill");
    public static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("SetTarget");
    public static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("RemoveTarget");
    public static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("TryBreakStoneLock");

    /// <summary>
    /// The type argument of Call must repeat the declared answer type, since the byte[] descriptor
    /// says nothing about it.
    /// </summary>
    public UnaryResult<PlayerResponse> RequestPlayerResponseAsync(int targetId) =>
        Call<PlayerResponse>(RequestPlayerResponseMethod, Pack(targetId));

    /// <summary>
    /// Arguments are packed in parameter order, field id first; swapping them would change the
    /// request body without changing this method's signature.
    /// </summary>
    public UnaryResult<GuildBattleJoinResultResponse> JoinAsync(string battleFieldId, GuildBattleJoinRequest joinRequest) =>
        Call<GuildBattleJoinResultResponse>(JoinMethod, Pack(battleFieldId, joinRequest));

    public StreamingResult<PlayerResponse> OnOthersJoin() =>
        Stream<PlayerResponse>(OnOthersJoinMethod, EmptyBody);

    /// <summary>
    /// The body is empty, so it doesn't say which field is meant; JoinAsync is the only call here
    /// that sends a field id.
    /// </summary>
    public UnaryResult<GuildBattleOnJoinStatusResponse> GetOnJoinStatusAsync() =>
        Call<GuildBattleOnJoinStatusResponse>(GetOnJoinStatusMethod, EmptyBody);

    public UnaryResult<ResurrectReserveStatusResponse[]> ReloadResurrectReserveStatusAsync() =>
        Call<ResurrectReserveStatusResponse[]>(ReloadResurrectReserveStatusMethod, EmptyBody);

    /// <summary>
    /// Unit holds no data, so the caller learns only whether the call completed or failed.
    /// </summary>
    public UnaryResult<Unit> ResurrectionCommandAsync(int id) =>
        Call<Unit>(ResurrectionCommandMethod, Pack(id));

    public UnaryResult<Unit> AwayGuildBattleAsync() =>
        Call<Unit>(AwayGuildBattleMethod, EmptyBody);

    /// <summary>
    /// Sends the same type that OnWaitingForClientSync delivers.
    /// </summary>
    public UnaryResult<Unit> SyncAsync(GuildBattleSyncRequest request) =>
        Call<Unit>(SyncMethod, Pack(request));

    public UnaryResult<Unit> UseShoutAsync() =>
        Call<Unit>(UseShoutMethod, EmptyBody);

    public StreamingResult<GuildBattleFieldState> OnFieldStateChanged() =>
        Stream<GuildBattleFieldState>(OnFieldStateChangedMethod, EmptyBody);

    public StreamingResult<GuildBattleFrameResponse> OnBattleFrameProcessed() =>
        Stream<GuildBattleFrameResponse>(OnBattleFrameProcessedMethod, EmptyBody);

    public StreamingResult<ResurrectReserveStatusResponse> OnResurrectionReserved() =>
        Stream<ResurrectReserveStatusResponse>(OnResurrectionReservedMethod, EmptyBody);

    /// <summary>
    /// Each stream item is a whole array of entries, so a consumer has to pick its own by MemberId.
    /// </summary>
    public StreamingResult<GuildBattleClimaxResponse[]> OnClimaxHeal() =>
        Stream<GuildBattleClimaxResponse[]>(OnClimaxHealMethod, EmptyBody);

    public StreamingResult<GuildBattleSyncRequest> OnWaitingForClientSync() =>
        Stream<GuildBattleSyncRequest>(OnWaitingForClientSyncMethod, EmptyBody);

    public StreamingResult<GuildBattleFeedResponse> OnGuildBattleFeed() =>
        Stream<GuildBattleFeedResponse>(OnGuildBattleFeedMethod, EmptyBody);

    public StreamingResult<GuildBattleSpSkillRateBoostResponse> OnSpSkillRateBoost() =>
        Stream<GuildBattleSpSkillRateBoostResponse>(OnSpSkillRateBoostMethod, EmptyBody);

    /// <summary>
    /// Has the same item type as OnBattleFrameProcessed, so only the descriptor separates the two
    /// streams; mixing them up would still compile.
    /// </summary>
    public StreamingResult<GuildBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        Stream<GuildBattleFrameResponse>(OnDebugBattleFrameProcessedMethod, EmptyBody);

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

    public StreamingResult<string> OnDisconnected() =>
        Stream<string>(OnDisconnectedMethod, EmptyBody);

    public StreamingResult<string> OnError() =>
        Stream<string>(OnErrorMethod, EmptyBody);

    public StreamingResult<TargetChangedResponse> OnTargetChanged() =>
        Stream<TargetChangedResponse>(OnTargetChangedMethod, EmptyBody);

    /// <summary>
    /// The items are typed as an interface, so MessagePack needs to know the concrete types behind
    /// IBattleFeedResponse to read them.
    /// </summary>
    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);

    /// <summary>
    /// The auto flag and the reserved skills travel in one request, so a caller changing just one
    /// of them still has to supply the other.
    /// </summary>
    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    /// <summary>
    /// Sends only the side, without a target id, unlike SetTargetAsync, which packs the side and
    /// then the id.
    /// </summary>
    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    /// <summary>
    /// The answer can be null, and the nullable type argument keeps that apart from a real level;
    /// callers must handle both.
    /// </summary>
    public UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        Call<StoneLockReleaseLevelType?>(TryBreakStoneLockMethod, Pack(memberSkillId));
}
