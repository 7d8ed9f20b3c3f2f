/*
 * Declares the operations on a single lobby room: a stream that reports its changes, and one-shot
 * calls that create, join, alter or leave it. Apart from creating and joining, which take a
 * request object, and modifying, the calls name their room by id. Most outcomes come back as a
 * result code or a response holding one, so callers must inspect the reply. ILobbyHubClient is the
 * calling side.
 */
using System.Reactive;
using Solvane.Share.HubRequests.Lobby;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Quest;

/// <summary>
/// Applies to the whole interface, so call names keep the Async suffix unless a method opts out.
/// </summary>
[AsyncInPath]
public interface ILobbyHub : IRemoteService<ILobbyHub>
{
    StreamingResult<LobbyRoomNotification> GetRoomAsObservable(string roomId);

    UnaryResult<LobbyRoomCreateResponse> CreateRoomAsync(CreateRoomRequest request);

    UnaryResult<LobbyRoomJoinResponse> JoinRoomAsync(JoinRoomRequest request);

    UnaryResult<LobbyLeaveResult> LeaveRoomAsync(string roomId);

    UnaryResult<LobbyChangeMemberStateResult> ChangeStateAsync(string roomId, LobbyPlayerStatus state);

    UnaryResult<LobbyChangeDeckResult> ChangeDeckAsync(string roomId, RoleType roleType, int deckId);

    /// <summary>
    /// Answers with the same result type as ChangeStateAsync. Both values may be null independently
    /// of each other.
    /// </summary>
    UnaryResult<LobbyChangeMemberStateResult> ChangeBoostStatusAsync(string roomId, int? apBoostEffectValue, int? boostItemId);

    UnaryResult<LobbyRoomModifyingResponse> ModifyRoomInfoAsync(ModifyRoomRequest request);

    UnaryResult<LobbyRoomChangeQuestResponse> ChangeQuestAsync(string roomId, int questId, QuestDifficulty difficulty);

    UnaryResult<LobbyKickResult> KickMemberAsync(string roomId, uint targetUid);

    UnaryResult<ChangeHostMemberResult> ChangeHostMemberAsync(string roomId, uint newHostUid);

    /// <summary>
    /// Opts out of the interface-wide setting, so the call name is RegusterConnect, without Async.
    /// </summary>
    [AsyncInPath(false)]
    UnaryResult<Unit> RegusterConnectAsync(string roomId);

    [AsyncInPath(false)]
    UnaryResult<Unit> SetInvitationAsync(
        string lobbyRoomId,
        ChatRoomId chatRoomId,
        PlayerPosition position,
        string message,
        bool isRequiredNorification);
}
