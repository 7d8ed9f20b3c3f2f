/*
 * Implements ILobbyHub over gRPC. Each remote operation has a static descriptor, built once and
 * shared by all instances, and an instance method that packs its arguments and passes both on.
 * Room watching goes through Stream and yields many notifications; everything else goes through
 * Call and yields one reply. The class keeps no room state of its own, so the room id or request
 * has to be supplied on each call.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Lobby;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Quest;

public class ILobbyHubClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ILobbyHub>(callInvoker, resolver), ILobbyHub
{
    /// <summary>
    /// Needs StreamingMethod, to match the Stream call that uses it; the other descriptors are
    /// unary. The name has no Async suffix because the C# method has none.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetRoomAsObservableMethod = StreamingMethod("GetRoomAsObservable");
    /// <summary>
    /// From here on the names keep their Async suffix, as the AsyncInPath attribute on ILobbyHub
    /// demands.
    /// </summary>
    public static readonly Method<byte[], byte[]> CreateRoomAsyncMethod = UnaryMethod("CreateRoomAsync");
    public static readonly Method<byte[], byte[]> JoinRoomAsyncMethod = UnaryMethod("JoinRoomAsync");
    public static readonly Method<byte[], byte[]> LeaveRoomAsyncMethod = UnaryMethod("LeaveRoomAsync");
    public static readonly Method<byte[], byte[]> ChangeStateAsyncMethod = UnaryMethod("ChangeStateAsync");
    public static readonly Method<byte[], byte[]> ChangeDeckAsyncMethod = UnaryMethod("ChangeDeckAsync");
    public static readonly Method<byte[], byte[]> ChangeBoostStatusAsyncMethod = UnaryMethod("ChangeBoostStatusAsync");
    public static readonly Method<byte[], byte[]> ModifyRoomInfoAsyncMethod = UnaryMethod("ModifyRoomInfoAsync");
    public static readonly Method<byte[], byte[]> ChangeQuestAsyncMethod = UnaryMethod("ChangeQuestAsync");
    public static readonly Method<byte[], byte[]> KickMemberAsyncMethod = UnaryMethod("KickMemberAsync");
    public static readonly Method<byte[], byte[]> ChangeHostMemberAsyncMethod = UnaryMethod("ChangeHostMemberAsync");
    /// <summary>
    /// This name and the next drop the suffix, following AsyncInPath(false) on their interface
    /// methods. The spelling is part of the call name, so a rename has to reach both ends at once.
    /// </summary>
    public static readonly Method<byte[], byte[]> RegusterConnectMethod = UnaryMethod("RegusterConnect");
    public static readonly Method<byte[], byte[]> SetInvitationMethod = UnaryMethod("SetInvitation");

    /// <summary>
    /// The type argument is the type of one stream element, not of a collection.
    /// </summary>
    public StreamingResult<LobbyRoomNotification> GetRoomAsObservable(string roomId) =>
        Stream<LobbyRoomNotification>(GetRoomAsObservableMethod, Pack(roomId));

    /// <summary>
    /// The request object is the sole argument, so a new room setting goes into CreateRoomRequest
    /// and leaves this signature alone.
    /// </summary>
    public UnaryResult<LobbyRoomCreateResponse> CreateRoomAsync(CreateRoomRequest request) =>
        Call<LobbyRoomCreateResponse>(CreateRoomAsyncMethod, Pack(request));

    public UnaryResult<LobbyRoomJoinResponse> JoinRoomAsync(JoinRoomRequest request) =>
        Call<LobbyRoomJoinResponse>(JoinRoomAsyncMethod, Pack(request));

    public UnaryResult<LobbyLeaveResult> LeaveRoomAsync(string roomId) =>
        Call<LobbyLeaveResult>(LeaveRoomAsyncMethod, Pack(roomId));

    /// <summary>
    /// The room id is packed first and the state second; swapping them would compile but alter the
    /// message.
    /// </summary>
    public UnaryResult<LobbyChangeMemberStateResult> ChangeStateAsync(string roomId, LobbyPlayerStatus state) =>
        Call<LobbyChangeMemberStateResult>(ChangeStateAsyncMethod, Pack(roomId, state));

    public UnaryResult<LobbyChangeDeckResult> ChangeDeckAsync(string roomId, RoleType roleType, int deckId) =>
        Call<LobbyChangeDeckResult>(ChangeDeckAsyncMethod, Pack(roomId, roleType, deckId));

    /// <summary>
    /// Null arguments are packed too and keep their places, so the number of packed values stays at
    /// three.
    /// </summary>
    public UnaryResult<LobbyChangeMemberStateResult> ChangeBoostStatusAsync(string roomId, int? apBoostEffectValue, int? boostItemId) =>
        Call<LobbyChangeMemberStateResult>(ChangeBoostStatusAsyncMethod, Pack(roomId, apBoostEffectValue, boostItemId));

    public UnaryResult<LobbyRoomModifyingResponse> ModifyRoomInfoAsync(ModifyRoomRequest request) =>
        Call<LobbyRoomModifyingResponse>(ModifyRoomInfoAsyncMethod, Pack(request));

    /// <summary>
    /// A refusal can name the members behind it: the response carries user ids for role limits and
    /// for locked quests beside its result code.
    /// </summary>
    public UnaryResult<LobbyRoomChangeQuestResponse> ChangeQuestAsync(string roomId, int questId, QuestDifficulty difficulty) =>
        Call<LobbyRoomChangeQuestResponse>(ChangeQuestAsyncMethod, Pack(roomId, questId, difficulty));

    public UnaryResult<LobbyKickResult> KickMemberAsync(string roomId, uint targetUid) =>
        Call<LobbyKickResult>(KickMemberAsyncMethod, Pack(roomId, targetUid));

    public UnaryResult<ChangeHostMemberResult> ChangeHostMemberAsync(string roomId, uint newHostUid) =>
        Call<ChangeHostMemberResult>(ChangeHostMemberAsyncMethod, Pack(roomId, newHostUid));

    /// <summary>
    /// Unit stands for an empty reply, so completion without an error is the only answer a caller
    /// gets.
    /// </summary>
    public UnaryResult<Unit> RegusterConnectAsync(string roomId) =>
        Call<Unit>(RegusterConnectMethod, Pack(roomId));

    /// <summary>
    /// Packs five values in parameter order; the parameter names themselves are not passed to Pack.
    /// </summary>
    public UnaryResult<Unit> SetInvitationAsync(
        string lobbyRoomId,
        ChatRoomId chatRoomId,
        PlayerPosition position,
        string message,
        bool isRequiredNorification) =>
        Call<Unit>(SetInvitationMethod, Pack(lobbyRoomId, chatRoomId, position, message, isRequiredNorification));
}
