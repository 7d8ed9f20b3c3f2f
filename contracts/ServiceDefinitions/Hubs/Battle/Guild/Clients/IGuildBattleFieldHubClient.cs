/*
 * Client side of the guild battle hub: it turns calls on IGuildBattleFieldHub into gRPC calls
 * whose bodies are byte arrays. Each operation pairs a static method descriptor with a thin
 * wrapper. Request wrappers pack their arguments and go through Call, which yields one typed
 * result; the On... wrappers send EmptyBody and go through Stream, which yields a typed series.
 * The class adds no fields beyond the shared descriptors, so the invoker and resolver given to the
 * constructor are handled by the base class. No call order is enforced here.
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

public class IGuildBattleFieldHubClient : ServiceClient<IGuildBattleFieldHub>, IGuildBattleFieldHub
{
    /// <summary>
    /// Descriptors are built once per type and shared by all instances. The two strings identify
    /// the operation to the server and drop the Async suffix, so RequestPlayerResponseAsync travels
    /// as "RequestPlayerResponse". Renaming a C# method is therefore harmless to the wire name,
    /// while editing a string is not.
    /// </summary>
    private static readonly Method<byte[], byte[]> RequestPlayerResponseMethod = UnaryMethod("IGuildBattleFieldHub", "RequestPlayerResponse");
    private static readonly Method<byte[], byte[]> JoinMethod = UnaryMethod("IGuildBattleFieldHub", "Join");
    /// <summary>
    /// The descriptor kind has to agree with the wrapper: StreamingMethod entries are used with
    /// Stream and UnaryMethod entries with Call. The compiler can't catch a mismatch, because both
    /// factories return the same Method type.
    /// </summary>
    private static readonly Method<byte[], byte[]> OnOthersJoinMethod = StreamingMethod("IGuildBattleFieldHub", "OnOthersJoin");
    private static readonly Method<byte[], byte[]> GetOnJoinStatusMethod = UnaryMethod("IGuildBattleFieldHub", "GetOnJoinStatus");
    private static readonly Method<byte[], byte[]> ReloadResurrectReserveStatusMethod = UnaryMethod("IGuildBattleFieldHub", "ReloadResurrectReserveStatus");
    private static readonly Method<byte[], byte[]> ResurrectionCommandMethod = UnaryMethod("IGuildBattleFieldHub", "ResurrectionCommand");
    private static readonly Method<byte[], byte[]> AwayGuildBattleMethod = UnaryMethod("IGuildBattleFieldHub", "AwayGuildBattle");
    private static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("IGuildBattleFieldHub", "Sync");
    private static readonly Method<byte[], byte[]> UseShoutMethod = UnaryMethod("IGuildBattleFieldHub", "UseShout");
    private static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("IGuildBattleFieldHub", "OnFieldStateChanged");
    private static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("IGuildBattleFieldHub", "OnBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> OnResurrectionReservedMethod = StreamingMethod("IGuildBattleFieldHub", "OnResurrectionReserved");
    private static readonly Method<byte[], byte[]> OnClimaxHealMethod = StreamingMethod("IGuildBattleFieldHub", "OnClimaxHeal");
    private static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("IGuildBattleFieldHub", "OnWaitingForClientSync");
    private static readonly Method<byte[], byte[]> OnGuildBattleFeedMethod = StreamingMethod("IGuildBattleFieldHub", "OnGuildBattleFeed");
    private static readonly Method<byte[], byte[]> OnSpSkillRateBoostMethod = StreamingMethod("IGuildBattleFieldHub", "OnSpSkillRateBoost");
    private static readonly Method<byte[], byte[]> OnDebugBattleFrameProcessedMethod = StreamingMethod("IGuildBattleFieldHub", "OnDebugBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("IGuildBattleFieldHub", "PreparedForGameStart");
    private static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("IGuildBattleFieldHub", "GetReserveMemberSkillIds");
    private static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("IGuildBattleFieldHub", "Log");
    private static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("IGuildBattleFieldHub", "OnCommandSkillPrepared");
    private static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("IGuildBattleFieldHub", "OnSelfParameterUpdated");
    private static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("IGuildBattleFieldHub", "OnDisconnected");
    private static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("IGuildBattleFieldHub", "OnError");
    private static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("IGuildBattleFieldHub", "OnTargetChanged");
    private static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("IGuildBattleFieldHub", "OnBattleFeed2");
    private static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("IGuildBattleFieldHub", "SetAutoAndReserveSkill");
    private static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("IGuildBattleFieldHub", "SetTarget");
    private static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("IGuildBattleFieldHub", "RemoveTarget");
    private static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("IGuildBattleFieldHub", "TryBreakStoneLock");

    /// <summary>
    /// Needed by Create, which builds an instance without an invoker or resolver.
    /// </summary>
    public IGuildBattleFieldHubClient()
    {
    }

    /// <summary>
    /// Entry point for callers that have a channel: the invoker carries the calls and the
    /// MessagePack resolver selects formatters. Both go straight to the base class without a check.
    /// </summary>
    public IGuildBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// Pack runs before Call and the method isn't async, so an exception thrown while packing
    /// reaches the caller directly instead of through the returned result.
    /// </summary>
    public UnaryResult<PlayerResponse> RequestPlayerResponseAsync(int targetId) =>
        Call<PlayerResponse>(RequestPlayerResponseMethod, Pack(targetId));

    /// <summary>
    /// Both values go into one body in this order, field id first and request second. Swapping them
    /// would still compile but would change the layout the server reads.
    /// </summary>
    public UnaryResult<GuildBattleJoinResultResponse> JoinAsync(string battleFieldId, GuildBattleJoinRequest joinRequest) =>
        Call<GuildBattleJoinResultResponse>(JoinMethod, Pack(battleFieldId, joinRequest));

    public StreamingResult<PlayerResponse> OnOthersJoin() =>
        Stream<PlayerResponse>(OnOthersJoinMethod, EmptyBody);

    public UnaryResult<GuildBattleOnJoinStatusResponse> GetOnJoinStatusAsync() =>
        Call<GuildBattleOnJoinStatusResponse>(GetOnJoinStatusMethod, EmptyBody);

    /// <summary>
    /// Returns the entries as an array, while OnResurrectionReserved delivers the same element type
    /// one at a time, so a client can handle both with the same code.
    /// </summary>
    public UnaryResult<ResurrectReserveStatusResponse[]> ReloadResurrectReserveStatusAsync() =>
        Call<ResurrectReserveStatusResponse[]>(ReloadResurrectReserveStatusMethod, EmptyBody);

    /// <summary>
    /// Unit carries no data, so the caller learns only that the call completed or failed.
    /// </summary>
    public UnaryResult<Unit> ResurrectionCommandAsync(int id) =>
        Call<Unit>(ResurrectionCommandMethod, Pack(id));

    public UnaryResult<Unit> AwayGuildBattleAsync() =>
        Call<Unit>(AwayGuildBattleMethod, EmptyBody);

    /// <summary>
    /// Takes the same type that OnWaitingForClientSync streams, so a received item can be passed
    /// back without conversion.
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
    /// Each stream item is itself an array, so one notification can hold several entries, or none.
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
    /// Shares its item type with OnBattleFrameProcessed but has its own descriptor, so subscribing
    /// to one doesn't subscribe to the other.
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

    /// <summary>
    /// A server stream like the others here, not a local event: the text comes from the hub, and
    /// this class raises nothing itself when the channel drops.
    /// </summary>
    public StreamingResult<string> OnDisconnected() =>
        Stream<string>(OnDisconnectedMethod, EmptyBody);

    public StreamingResult<string> OnError() =>
        Stream<string>(OnErrorMethod, EmptyBody);

    public StreamingResult<TargetChangedResponse> OnTargetChanged() =>
        Stream<TargetChangedResponse>(OnTargetChangedMethod, EmptyBody);

    /// <summary>
    /// The item type is an interface, which MessagePack can read only through a union declaration
    /// or a custom formatter. A new implementing type must be known to the resolver on both ends.
    /// </summary>
    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);

    /// <summary>
    /// Flag and skill ids travel in a single call, so changing just one of them still means sending
    /// both. The array isn't checked for null, length or duplicates.
    /// </summary>
    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    /// <summary>
    /// The side is packed before the id; RemoveTargetAsync sends the side alone, so removal is
    /// addressed by side and not by a particular id.
    /// </summary>
    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    /// <summary>
    /// The result is a nullable enum, so callers must handle null apart from the defined levels.
    /// </summary>
    public UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        Call<StoneLockReleaseLevelType?>(TryBreakStoneLockMethod, Pack(memberSkillId));

    /// <summary>
    /// Gives the base class a fresh instance of this concrete type, which it can't name itself.
    /// </summary>
    protected override ServiceClient<IGuildBattleFieldHub> Create() => new IGuildBattleFieldHubClient();
}
