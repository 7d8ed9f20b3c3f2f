/*
 * Implements the enemy battle hub over gRPC, including the operations inherited from the general
 * battle, enemy and player interfaces. Each method picks its static descriptor, packs its
 * arguments or takes the empty body, and hands both to the base class. Call yields one reply and
 * Stream yields items over time, so a descriptor built with UnaryMethod must go to Call and one
 * built with StreamingMethod to Stream. The type argument given there decides how the received
 * bytes are read.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Share.HubRequests.Battle.Colosseum.EnemyBattle;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Colosseum;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Shared.HubResponses.Battle.Colosseum.EnemyBattle;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;

public class IColosseumEnemyBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IColosseumEnemyBattleFieldHub>(callInvoker, resolver), IColosseumEnemyBattleFieldHub
{
    /// <summary>
    /// Descriptor names are the contract's method names without Async, so CreateBattleFieldAsync
    /// becomes CreateBattleField. They are plain strings that the compiler cannot check against the
    /// contract, so a rename must be made on both ends.
    /// </summary>
    public static readonly Method<byte[], byte[]> CreateBattleFieldMethod = UnaryMethod("CreateBattleField");
    public static readonly Method<byte[], byte[]> JoinMethod = UnaryMethod("Join");
    public static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("Sync");
    public static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("OnFieldStateChanged");
    public static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("OnWaitingForClientSync");
    public static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("OnBattleFrameProcessed");
    public static readonly Method<byte[], byte[]> OnResurrectionReservedMethod = StreamingMethod("OnResurrectionReserved");
    /// <summary>
    /// This and the next three descriptors serve the methods declared by IColosseumBattleFieldHub.
    /// </summary>
    public static readonly Method<byte[], byte[]> UpdateAutoOperationStrategyTypeMethod = UnaryMethod("UpdateAutoOperationStrategyType");
    public static readonly Method<byte[], byte[]> ResurrectionCommandMethod = UnaryMethod("ResurrectionCommand");
    public static readonly Method<byte[], byte[]> GetOnJoinStatusMethod = UnaryMethod("GetOnJoinStatus");
    public static readonly Method<byte[], byte[]> RetireMethod = UnaryMethod("Retire");
    public static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("PreparedForGameStart");
    public static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("GetReserveMemberSkillIds");
    public static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("Log");
    public static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("OnCommandSkillPrepared");
    public static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("OnSelfParameterUpdated");
    public static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("OnDisconnected");
    public static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("OnError");
    public static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("OnTargetChanged");
    /// <summary>
    /// The digit belongs to the wire name and must stay in step with the remote method.
    /// </summary>
    public static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("OnBattleFeed2");
    public static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("SetAutoAndReserveSkill");
    public static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("SetTarget");
    public static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("RemoveTarget");
    public static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("TryBreakStoneLock");
    public static readonly Method<byte[], byte[]> OnEnemySkillPreparedMethod = StreamingMethod("OnEnemySkillPrepared");
    public static readonly Method<byte[], byte[]> OnSummonedEnemyMethod = StreamingMethod("OnSummonedEnemy");
    public static readonly Method<byte[], byte[]> OnLeftEnemyMethod = StreamingMethod("OnLeftEnemy");

    /// <summary>
    /// Completion alone does not mean a field exists: the reply has its own IsSuccess flag, and its
    /// BattleFieldId is the id that JoinAsync expects.
    /// </summary>
    public UnaryResult<ColosseumEnemyBattleFieldCreateResponse> CreateBattleFieldAsync(int rank) =>
        Call<ColosseumEnemyBattleFieldCreateResponse>(CreateBattleFieldMethod, Pack(rank));

    /// <summary>
    /// Arguments are packed in parameter order, the field id before the request; swapping them
    /// would change the message the remote side reads. A refused join can come back as a normal
    /// reply with IsJoinSuccess false, so check that before using JoinResponse.
    /// </summary>
    public UnaryResult<ColosseumEnemyBattleJoinResultResponse> JoinAsync(string battleFieldId, ColosseumEnemyBattleJoinRequest joinRequest) =>
        Call<ColosseumEnemyBattleJoinResultResponse>(JoinMethod, Pack(battleFieldId, joinRequest));

    /// <summary>
    /// Answers a step announced by OnWaitingForClientSync. SyncId has a meaning only together with
    /// SyncType, so both must come from the same step.
    /// </summary>
    public UnaryResult<Unit> SyncAsync(ColosseumEnemyBattleSyncRequest request) =>
        Call<Unit>(SyncMethod, Pack(request));

    public StreamingResult<ColosseumEnemyBattleFieldState> OnFieldStateChanged() =>
        Stream<ColosseumEnemyBattleFieldState>(OnFieldStateChangedMethod, EmptyBody);

    public StreamingResult<ColosseumEnemyBattleSyncRequest> OnWaitingForClientSync() =>
        Stream<ColosseumEnemyBattleSyncRequest>(OnWaitingForClientSyncMethod, EmptyBody);

    /// <summary>
    /// ReceivedElapsed is not part of the message and is 0 on a newly read frame until the receiver
    /// sets it.
    /// </summary>
    public StreamingResult<ColosseumEnemyBattleFrameResponse> OnBattleFrameProcessed() =>
        Stream<ColosseumEnemyBattleFrameResponse>(OnBattleFrameProcessedMethod, EmptyBody);

    /// <summary>
    /// Each item gives the count left for one member, not a change to it: Id 3 with
    /// RemainResurrectionCount 1 means member 3 has one left, whatever the earlier value was.
    /// </summary>
    public StreamingResult<ColosseumEnemyBattleResurrectionReservedResponse> OnResurrectionReserved() =>
        Stream<ColosseumEnemyBattleResurrectionReservedResponse>(OnResurrectionReservedMethod, EmptyBody);

    public UnaryResult<Unit> UpdateAutoOperationStrategyTypeAsync(int memberId, AutoOperationStrategyType autoOperationStrategyType) =>
        Call<Unit>(UpdateAutoOperationStrategyTypeMethod, Pack(memberId, autoOperationStrategyType));

    public UnaryResult<Unit> ResurrectionCommandAsync(int memberId) =>
        Call<Unit>(ResurrectionCommandMethod, Pack(memberId));

    /// <summary>
    /// TimeLimit in this reply is in milliseconds, whereas the join reply's field state counts
    /// seconds: 90 seconds left reads 90000 here and 90 there.
    /// </summary>
    public UnaryResult<ColosseumBattleOnJoinStatusResponse> GetOnJoinStatusAsync() =>
        Call<ColosseumBattleOnJoinStatusResponse>(GetOnJoinStatusMethod, EmptyBody);

    /// <summary>
    /// The reason is the only argument; neither a field id nor a player id is sent with it.
    /// </summary>
    public UnaryResult<Unit> RetireAsync(BattleLeaveReason reason) =>
        Call<Unit>(RetireMethod, Pack(reason));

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
    /// The text arrives as an ordinary stream item, so a subscriber must read items here and not
    /// only watch for the stream's end.
    /// </summary>
    public StreamingResult<string> OnDisconnected() =>
        Stream<string>(OnDisconnectedMethod, EmptyBody);

    public StreamingResult<string> OnError() =>
        Stream<string>(OnErrorMethod, EmptyBody);

    public StreamingResult<TargetChangedResponse> OnTargetChanged() =>
        Stream<TargetChangedResponse>(OnTargetChangedMethod, EmptyBody);

    /// <summary>
    /// The item type is an interface, so the resolver must be able to choose the concrete feed
    /// class from the data.
    /// </summary>
    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);

    /// <summary>
    /// Sends the auto flag and the reserved skills together. To change just one of them, the caller
    /// must pass the current value of the other as well.
    /// </summary>
    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    /// <summary>
    /// Names only the side, unlike SetTargetAsync, which also needs the id of the target.
    /// </summary>
    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    /// <summary>
    /// The reply type is nullable, so a null answer can be read and callers must handle it before
    /// using the level.
    /// </summary>
    public UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        Call<StoneLockReleaseLevelType?>(TryBreakStoneLockMethod, Pack(memberSkillId));

    public StreamingResult<EnemySkillPreparedResponse> OnEnemySkillPrepared() => Stream<EnemySkillPreparedResponse>(OnEnemySkillPreparedMethod, EmptyBody);

    public StreamingResult<EnemyResponse> OnSummonedEnemy() => Stream<EnemyResponse>(OnSummonedEnemyMethod, EmptyBody);

    public StreamingResult<LeaveEnemyResponse> OnLeftEnemy() => Stream<LeaveEnemyResponse>(OnLeftEnemyMethod, EmptyBody);
}
