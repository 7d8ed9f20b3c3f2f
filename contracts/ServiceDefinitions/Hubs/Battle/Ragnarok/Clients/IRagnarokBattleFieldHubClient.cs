/*
 * Client side of the Ragnarok battle hub, translating typed interface calls into gRPC calls with
 * byte array bodies. Requests flow from a wrapper through Pack or EmptyBody to Call and come back
 * as one typed result, while notifications flow from Stream as a typed series. The contract
 * combines resurrection, shout and climax operations like those of the guild hub with enemy
 * notifications like those of the quest hub, and reuses some of their response types. Descriptors
 * are static and shared, and no battle state or call order is kept here.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubRequests.Battle.Ragnarok;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Ragnarok;

/// <summary>
/// A concrete class although it is named like an interface. Because it reuses guild and quest
/// response types, a change to one of those types can affect this client as well as the one it was
/// defined for.
/// </summary>
public class IRagnarokBattleFieldHubClient : ServiceClient<IRagnarokBattleFieldHub>, IRagnarokBattleFieldHub
{
    /// <summary>
    /// The hub name is repeated as a literal in each descriptor and must read
    /// "IRagnarokBattleFieldHub" throughout. A line copied from the guild or quest client with its
    /// old hub name would compile but address a different service.
    /// </summary>
    private static readonly Method<byte[], byte[]> RequestPlayerResponseMethod = UnaryMethod("IRagnarokBattleFieldHub", "RequestPlayerResponse");
    private static readonly Method<byte[], byte[]> JoinMethod = UnaryMethod("IRagnarokBattleFieldHub", "Join");
    private static readonly Method<byte[], byte[]> OnOthersJoinMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnOthersJoin");
    private static readonly Method<byte[], byte[]> GetOnJoinStatusMethod = UnaryMethod("IRagnarokBattleFieldHub", "GetOnJoinStatus");
    private static readonly Method<byte[], byte[]> ReloadResurrectReserveStatusMethod = UnaryMethod("IRagnarokBattleFieldHub", "ReloadResurrectReserveStatus");
    private static readonly Method<byte[], byte[]> ResurrectionCommandMethod = UnaryMethod("IRagnarokBattleFieldHub", "ResurrectionCommand");
    private static readonly Method<byte[], byte[]> AwayRagnarokBattleMethod = UnaryMethod("IRagnarokBattleFieldHub", "AwayRagnarokBattle");
    private static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("IRagnarokBattleFieldHub", "Sync");
    private static readonly Method<byte[], byte[]> UseShoutMethod = UnaryMethod("IRagnarokBattleFieldHub", "UseShout");
    private static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnFieldStateChanged");
    private static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> OnResurrectionReservedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnResurrectionReserved");
    private static readonly Method<byte[], byte[]> OnClimaxHealMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnClimaxHeal");
    private static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnWaitingForClientSync");
    /// <summary>
    /// This wire name is specific to this hub; the guild counterpart is "OnGuildBattleFeed", though
    /// both streams carry GuildBattleFeedResponse.
    /// </summary>
    private static readonly Method<byte[], byte[]> OnRagnarokBattleFeedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnRagnarokBattleFeed");
    private static readonly Method<byte[], byte[]> OnWaveChangedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnWaveChanged");
    private static readonly Method<byte[], byte[]> OnDebugBattleFrameProcessedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnDebugBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("IRagnarokBattleFieldHub", "PreparedForGameStart");
    private static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("IRagnarokBattleFieldHub", "GetReserveMemberSkillIds");
    private static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("IRagnarokBattleFieldHub", "Log");
    private static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnCommandSkillPrepared");
    private static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnSelfParameterUpdated");
    private static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnDisconnected");
    private static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnError");
    private static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnTargetChanged");
    private static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("IRagnarokBattleFieldHub", "OnBattleFeed2");
    private static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("IRagnarokBattleFieldHub", "SetAutoAndReserveSkill");
    private static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("IRagnarokBattleFieldHub", "SetTarget");
    private static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("IRagnarokBattleFieldHub", "RemoveTarget");
    private static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("IRagnarokBattleFieldHub", "TryBreakStoneLock");
    /// <summary>
    /// These enemy descriptors have the same operation names as the quest hub's but stay distinct,
    /// since the hub name is part of the descriptor.
    /// </summary>
    private static readonly Method<byte[], byte[]> OnEnemySkillPreparedMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnEnemySkillPrepared");
    private static readonly Method<byte[], byte[]> OnSummonedEnemyMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnSummonedEnemy");
    private static readonly Method<byte[], byte[]> OnLeftEnemyMethod = StreamingMethod("IRagnarokBattleFieldHub", "OnLeftEnemy");

    /// <summary>
    /// Leaves the invoker and resolver unsupplied; it exists for Create to call.
    /// </summary>
    public IRagnarokBattleFieldHubClient()
    {
    }

    /// <summary>
    /// Hands the channel and MessagePack resolver to the base class, which the wrappers below rely
    /// on for sending and decoding.
    /// </summary>
    public IRagnarokBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// The target id is the entire request body. A single PlayerResponse comes back, the same type
    /// OnOthersJoin streams, so both can feed the same player handling.
    /// </summary>
    public UnaryResult<PlayerResponse> RequestPlayerResponseAsync(int targetId) =>
        Call<PlayerResponse>(RequestPlayerResponseMethod, Pack(targetId));

    /// <summary>
    /// The field id precedes the join request in the packed body. Neither is checked for null
    /// before packing.
    /// </summary>
    public UnaryResult<RagnarokBattleJoinResultResponse> JoinAsync(string battleFieldId, RagnarokBattleJoinRequest joinRequest) =>
        Call<RagnarokBattleJoinResultResponse>(JoinMethod, Pack(battleFieldId, joinRequest));

    public StreamingResult<PlayerResponse> OnOthersJoin() =>
        Stream<PlayerResponse>(OnOthersJoinMethod, EmptyBody);

    /// <summary>
    /// Sends an empty body, so the field id given to JoinAsync isn't repeated and this client
    /// doesn't remember it.
    /// </summary>
    public UnaryResult<RagnarokBattleOnJoinStatusResponse> GetOnJoinStatusAsync() =>
        Call<RagnarokBattleOnJoinStatusResponse>(GetOnJoinStatusMethod, EmptyBody);

    /// <summary>
    /// Fetches a whole array on demand. OnResurrectionReserved sends single items of the same type,
    /// so a client can load the array and then apply later items to it.
    /// </summary>
    public UnaryResult<ResurrectReserveStatusResponse[]> ReloadResurrectReserveStatusAsync() =>
        Call<ResurrectReserveStatusResponse[]>(ReloadResurrectReserveStatusMethod, EmptyBody);

    /// <summary>
    /// The int is forwarded as given, with no range check, and success brings no data back.
    /// </summary>
    public UnaryResult<Unit> ResurrectionCommandAsync(int id) =>
        Call<Unit>(ResurrectionCommandMethod, Pack(id));

    /// <summary>
    /// Tells the server about leaving through an ordinary request. It doesn't close the channel or
    /// dispose streams that the caller has opened.
    /// </summary>
    public UnaryResult<Unit> AwayRagnarokBattleAsync() =>
        Call<Unit>(AwayRagnarokBattleMethod, EmptyBody);

    /// <summary>
    /// Accepts RagnarokBattleSyncRequest, the item type of OnWaitingForClientSync, so the stream's
    /// item can serve directly as the argument.
    /// </summary>
    public UnaryResult<Unit> SyncAsync(RagnarokBattleSyncRequest request) =>
        Call<Unit>(SyncMethod, Pack(request));

    public UnaryResult<Unit> UseShoutAsync() =>
        Call<Unit>(UseShoutMethod, EmptyBody);

    public StreamingResult<RagnarokBattleFieldState> OnFieldStateChanged() =>
        Stream<RagnarokBattleFieldState>(OnFieldStateChangedMethod, EmptyBody);

    public StreamingResult<RagnarokBattleFrameResponse> OnBattleFrameProcessed() =>
        Stream<RagnarokBattleFrameResponse>(OnBattleFrameProcessedMethod, EmptyBody);

    public StreamingResult<ResurrectReserveStatusResponse> OnResurrectionReserved() =>
        Stream<ResurrectReserveStatusResponse>(OnResurrectionReservedMethod, EmptyBody);

    /// <summary>
    /// Reuses the guild climax type. Every item is an array, so loop over the entries of each
    /// notification instead of treating it as one record.
    /// </summary>
    public StreamingResult<GuildBattleClimaxResponse[]> OnClimaxHeal() =>
        Stream<GuildBattleClimaxResponse[]>(OnClimaxHealMethod, EmptyBody);

    public StreamingResult<RagnarokBattleSyncRequest> OnWaitingForClientSync() =>
        Stream<RagnarokBattleSyncRequest>(OnWaitingForClientSyncMethod, EmptyBody);

    /// <summary>
    /// The items are guild feed responses despite the Ragnarok name, so feed handling can be shared
    /// with the guild client. OnBattleFeed2 is a separate stream with a different item type.
    /// </summary>
    public StreamingResult<GuildBattleFeedResponse> OnRagnarokBattleFeed() =>
        Stream<GuildBattleFeedResponse>(OnRagnarokBattleFeedMethod, EmptyBody);

    /// <summary>
    /// Reports waves with its own response type, not the WaveResultResponse that the quest client
    /// uses, so the two handlers aren't interchangeable.
    /// </summary>
    public StreamingResult<RagnarokBattleWaveResponse> OnWaveChanged() =>
        Stream<RagnarokBattleWaveResponse>(OnWaveChangedMethod, EmptyBody);

    /// <summary>
    /// Frames have the same type as in OnBattleFrameProcessed, so only the stream they came from
    /// tells debug frames from normal ones.
    /// </summary>
    public StreamingResult<RagnarokBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        Stream<RagnarokBattleFrameResponse>(OnDebugBattleFrameProcessedMethod, EmptyBody);

    public UnaryResult<BattleClientPreparedResponse> PreparedForGameStartAsync() =>
        Call<BattleClientPreparedResponse>(PreparedForGameStartMethod, EmptyBody);

    /// <summary>
    /// Returns bare ids in whatever order the server sends. SetAutoAndReserveSkillAsync takes the
    /// same int[] shape, so a list can be read, edited and sent back with the automatic flag.
    /// </summary>
    public UnaryResult<int[]> GetReserveMemberSkillIdsAsync() =>
        Call<int[]>(GetReserveMemberSkillIdsMethod, EmptyBody);

    public UnaryResult<Unit> LogAsync(ClientLogRequest request) =>
        Call<Unit>(LogMethod, Pack(request));

    public StreamingResult<ExecutableSkillStatusResponse> OnCommandSkillPrepared() =>
        Stream<ExecutableSkillStatusResponse>(OnCommandSkillPreparedMethod, EmptyBody);

    public StreamingResult<BattleSelfParameterResponse> OnSelfParameterUpdated() =>
        Stream<BattleSelfParameterResponse>(OnSelfParameterUpdatedMethod, EmptyBody);

    /// <summary>
    /// The message comes from the server over a stream, so it can't be the only way to notice a
    /// lost connection; the stream itself ends with that connection.
    /// </summary>
    public StreamingResult<string> OnDisconnected() =>
        Stream<string>(OnDisconnectedMethod, EmptyBody);

    public StreamingResult<string> OnError() =>
        Stream<string>(OnErrorMethod, EmptyBody);

    public StreamingResult<TargetChangedResponse> OnTargetChanged() =>
        Stream<TargetChangedResponse>(OnTargetChangedMethod, EmptyBody);

    /// <summary>
    /// Because the element type is an interface, each implementation has to be registered with
    /// MessagePack through a union or formatter before it can be decoded.
    /// </summary>
    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);

    /// <summary>
    /// The flag comes first in the body and the ids second. There is no partial update: the call
    /// always sends both.
    /// </summary>
    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    /// <summary>
    /// Packs two values, side then id, where RemoveTargetAsync packs one. The body layouts differ,
    /// so the descriptors must not be swapped.
    /// </summary>
    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    /// <summary>
    /// Distinguish a null reply from a returned level; the nullable type argument is what lets null
    /// be decoded at all.
    /// </summary>
    public UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        Call<StoneLockReleaseLevelType?>(TryBreakStoneLockMethod, Pack(memberSkillId));

    /// <summary>
    /// The enemy streams use EnemySkillPreparedResponse, EnemyResponse and LeaveEnemyResponse, the
    /// same types as in the quest client, which lets enemy handling be shared.
    /// </summary>
    public StreamingResult<EnemySkillPreparedResponse> OnEnemySkillPrepared() =>
        Stream<EnemySkillPreparedResponse>(OnEnemySkillPreparedMethod, EmptyBody);

    public StreamingResult<EnemyResponse> OnSummonedEnemy() =>
        Stream<EnemyResponse>(OnSummonedEnemyMethod, EmptyBody);

    public StreamingResult<LeaveEnemyResponse> OnLeftEnemy() =>
        Stream<LeaveEnemyResponse>(OnLeftEnemyMethod, EmptyBody);

    /// <summary>
    /// Must return this concrete type: returning another client would bind the base class to the
    /// wrong set of wrappers.
    /// </summary>
    protected override ServiceClient<IRagnarokBattleFieldHub> Create() => new IRagnarokBattleFieldHubClient();
}
