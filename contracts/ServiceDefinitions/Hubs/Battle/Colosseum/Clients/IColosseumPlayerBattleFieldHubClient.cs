/*
 * Connects a client to IColosseumPlayerBattleFieldHub through two kinds of gRPC method. Commands
 * and queries are unary: they pack their arguments, or use EmptyBody, and Call yields one typed
 * reply. The methods whose names begin with On are streams: they send EmptyBody and Stream yields
 * a series of typed messages. Each kind needs a descriptor built for it, by UnaryMethod or
 * StreamingMethod. The client keeps no battle state and does not check the order in which its
 * methods are called.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.ServerShare.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Colosseum;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Shared.Enums;
using Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;

public class IColosseumPlayerBattleFieldHubClient : ServiceClient<IColosseumPlayerBattleFieldHub>, IColosseumPlayerBattleFieldHub
{
    /// <summary>
    /// Shared by all instances and built once. The service string is repeated in each descriptor
    /// and has to be the same in each, or that one call would go to another service name.
    /// </summary>
    private static readonly Method<byte[], byte[]> CreateVsCpuBattleFieldMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "CreateVsCpuBattleField");
    private static readonly Method<byte[], byte[]> CreateVsPlayerBattleFieldMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "CreateVsPlayerBattleField");
    private static readonly Method<byte[], byte[]> JoinMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "Join");
    private static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "Sync");
    private static readonly Method<byte[], byte[]> SwitchOperationPlayerMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "SwitchOperationPlayer");
    /// <summary>
    /// Built with StreamingMethod and so to be used with Stream, not Call. Unary and streaming
    /// descriptors have the same C# type, so the compiler does not catch a mismatch.
    /// </summary>
    private static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnFieldStateChanged");
    private static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnWaitingForClientSync");
    private static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnBattleFrameProcessed");
    private static readonly Method<byte[], byte[]> OnResurrectionReservedMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnResurrectionReserved");
    private static readonly Method<byte[], byte[]> UpdateAutoOperationStrategyTypeMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "UpdateAutoOperationStrategyType");
    private static readonly Method<byte[], byte[]> ResurrectionCommandMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "ResurrectionCommand");
    /// <summary>
    /// Unary despite the On in its name; it is read once through Call and is not a subscription.
    /// </summary>
    private static readonly Method<byte[], byte[]> GetOnJoinStatusMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "GetOnJoinStatus");
    private static readonly Method<byte[], byte[]> RetireMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "Retire");
    private static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "PreparedForGameStart");
    private static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "GetReserveMemberSkillIds");
    private static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "Log");
    private static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnCommandSkillPrepared");
    private static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnSelfParameterUpdated");
    private static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnDisconnected");
    private static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnError");
    private static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnTargetChanged");
    private static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("IColosseumPlayerBattleFieldHub", "OnBattleFeed2");
    private static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "SetAutoAndReserveSkill");
    private static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "SetTarget");
    private static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "RemoveTarget");
    private static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("IColosseumPlayerBattleFieldHub", "TryBreakStoneLock");

    public IColosseumPlayerBattleFieldHubClient()
    {
    }

    public IColosseumPlayerBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// Both create calls reply with ColosseumPlayerBattleFieldCreateResponse, but each takes its
    /// own request type, so the compiler keeps their request objects apart.
    /// </summary>
    public UnaryResult<ColosseumPlayerBattleFieldCreateResponse> CreateVsCpuBattleFieldAsync(ColosseumVsCpuPlayerBattleFieldCreateRequest request) =>
        Call<ColosseumPlayerBattleFieldCreateResponse>(CreateVsCpuBattleFieldMethod, Pack(request));

    public UnaryResult<ColosseumPlayerBattleFieldCreateResponse> CreateVsPlayerBattleFieldAsync(ColosseumVsPlayerBattleFieldCreateRequest request) =>
        Call<ColosseumPlayerBattleFieldCreateResponse>(CreateVsPlayerBattleFieldMethod, Pack(request));

    /// <summary>
    /// The battle field is named by the string id the caller passes in. That id is not stored here,
    /// and calls such as RetireAsync and SetTargetAsync pack only their own arguments without it.
    /// </summary>
    public UnaryResult<ColosseumPlayerBattleJoinResultResponse> JoinAsync(string battleFieldId, ColosseumPlayerBattleJoinRequest joinRequest) =>
        Call<ColosseumPlayerBattleJoinResultResponse>(JoinMethod, Pack(battleFieldId, joinRequest));

    public UnaryResult<Unit> SyncAsync(ColosseumPlayerBattleSyncRequest request) =>
        Call<Unit>(SyncMethod, Pack(request));

    /// <summary>
    /// The reply is nullable, so callers have to handle null as well as a number.
    /// </summary>
    public UnaryResult<int?> SwitchOperationPlayerAsync(int targetMemberId) =>
        Call<int?>(SwitchOperationPlayerMethod, Pack(targetMemberId));

    public StreamingResult<ColosseumPlayerBattleFieldState> OnFieldStateChanged() =>
        Stream<ColosseumPlayerBattleFieldState>(OnFieldStateChangedMethod, EmptyBody);

    /// <summary>
    /// Messages on this stream have the same type that SyncAsync takes as its argument, so a
    /// received one can be passed to SyncAsync without conversion.
    /// </summary>
    public StreamingResult<ColosseumPlayerBattleSyncRequest> OnWaitingForClientSync() =>
        Stream<ColosseumPlayerBattleSyncRequest>(OnWaitingForClientSyncMethod, EmptyBody);

    public StreamingResult<ColosseumPlayerBattleFrameResponse> OnBattleFrameProcessed() =>
        Stream<ColosseumPlayerBattleFrameResponse>(OnBattleFrameProcessedMethod, EmptyBody);

    public StreamingResult<ColosseumPlayerBattleResurrectionReservedResponse> OnResurrectionReserved() =>
        Stream<ColosseumPlayerBattleResurrectionReservedResponse>(OnResurrectionReservedMethod, EmptyBody);

    /// <summary>
    /// The setting is sent for one memberId per call; several members need several calls.
    /// </summary>
    public UnaryResult<Unit> UpdateAutoOperationStrategyTypeAsync(int memberId, AutoOperationStrategyType autoOperationStrategyType) =>
        Call<Unit>(UpdateAutoOperationStrategyTypeMethod, Pack(memberId, autoOperationStrategyType));

    public UnaryResult<Unit> ResurrectionCommandAsync(int memberId) =>
        Call<Unit>(ResurrectionCommandMethod, Pack(memberId));

    public UnaryResult<ColosseumBattleOnJoinStatusResponse> GetOnJoinStatusAsync() =>
        Call<ColosseumBattleOnJoinStatusResponse>(GetOnJoinStatusMethod, EmptyBody);

    public UnaryResult<Unit> RetireAsync(BattleLeaveReason reason) =>
        Call<Unit>(RetireMethod, Pack(reason));

    /// <summary>
    /// Takes no arguments but does return data, unlike SyncAsync, whose Unit reply only marks
    /// completion.
    /// </summary>
    public UnaryResult<BattleClientPreparedResponse> PreparedForGameStartAsync() =>
        Call<BattleClientPreparedResponse>(PreparedForGameStartMethod, EmptyBody);

    public UnaryResult<int[]> GetReserveMemberSkillIdsAsync() =>
        Call<int[]>(GetReserveMemberSkillIdsMethod, EmptyBody);

    public UnaryResult<Unit> LogAsync(ClientLogRequest request) =>
        Call<Unit>(LogMethod, Pack(request));

    /// <summary>
    /// No filter can be passed: the body is empty, as for the other streams here.
    /// </summary>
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
    /// The 2 belongs to the remote name as well; dropping it from the descriptor string would ask
    /// for a different method.
    /// </summary>
    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);

    /// <summary>
    /// Sends the flag and the array in one request, so changing one means sending the other again;
    /// GetReserveMemberSkillIdsAsync returns an int array but no flag.
    /// </summary>
    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    /// <summary>
    /// id is a plain int sent along with the side it goes with, so both values are needed here;
    /// RemoveTargetAsync needs only the side.
    /// </summary>
    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    /// <summary>
    /// A null reply is possible and is distinct from every enum value, including one equal to 0, so
    /// test for null before reading a level.
    /// </summary>
    public UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        Call<StoneLockReleaseLevelType?>(TryBreakStoneLockMethod, Pack(memberSkillId));

    /// <summary>
    /// The new client comes from the parameterless constructor, so this method hands it neither the
    /// invoker nor the resolver of the current one.
    /// </summary>
    protected override ServiceClient<IColosseumPlayerBattleFieldHub> Create() => new IColosseumPlayerBattleFieldHubClient();
}
