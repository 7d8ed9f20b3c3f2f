/*
 * Connects the two colosseum lobbies of a client to the services that do the work. The ranking
 * lobby passes everything to the Matchmaker, which keeps the state of the search by uid, while the
 * friend lobby works with the rooms of FriendDuels. Each has a stream from the Outbox that brings
 * its notifications until the token ends it.
 */
using Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;
using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Colosseum.Lobby;
using Solvane.Shared.Enums;

namespace Solvane.Server;

internal sealed class RankingBattleLobby(Session session, Matchmaker matchmaker, Outbox outbox) : IAnswers<IColosseumRankingBattleLobby>
{
    public ColosseumMatchingNotification CreateBattleAsync(ColosseumPlayerBattleFieldType battleFieldType) => matchmaker.Enter(session.Player, battleFieldType);

    public ColosseumMatchingNotification MatchingAsync() => matchmaker.Poll(session.Uid);

    public ColosseumMatchingNotification CancelAsync() => matchmaker.Cancel(session.Uid);

    /// <summary>Both have their seats from the match on.</summary>
    public ColosseumLobbyJoinResponse JoinRoomAsync(string roomId, ColosseumPlayerBattleFieldType battleFieldType, bool isShadowPlayer) =>
        new() { ResultCode = matchmaker.Poll(session.Uid).MatchingState == MatchingState.Matched ? LobbyJoinResult.Success : LobbyJoinResult.RoomFetchFailed };

    /// <summary>
    /// Cancelling comes first and its answer decides: if an opponent was found in the meantime, the
    /// state is still Matched and the client learns that it is too late to leave.
    /// </summary>
    public LobbyDeleteResult RemoveRoomAsync(string roomId) =>
        matchmaker.Cancel(session.Uid).MatchingState == MatchingState.Matched ? LobbyDeleteResult.AlreadyMatched : LobbyDeleteResult.Success;

    public IAsyncEnumerable<ColosseumMatchingNotification> MatchingNotificationAsObservable(CancellationToken end) => outbox.Listen<ColosseumMatchingNotification>(session.Uid, end);
}

internal sealed class FriendBattleLobby(Session session, FriendDuels friendDuels, Passwords passwords, Outbox outbox) : IAnswers<IColosseumFriendBattleLobby>
{
    public ColosseumLobbyCreateResponse CreateRoomAsync(ColosseumPowerLimit powerLimit) => new() { Room = friendDuels.Create(session.Uid, powerLimit) };

    public ColosseumLobbyJoinResponse JoinRoomAsync(string roomId)
    {
        var joined = friendDuels.Join(session.Player, roomId);
        // Only a code that leads to no attended room counts as failed. A host who enters the code
        // of their own room has named a real one, so that passes as a success.
        passwords.Try(session.Player, roomId, joined.ResultCode != LobbyJoinResult.RoomFetchFailed);
        return joined;
    }

    public LobbyDeleteResult RemoveRoomAsync(string roomId) => friendDuels.Remove(session.Uid, roomId);

    /// <summary>
    /// FriendDuels.Join asks the outbox whether the host is heard for this type of notification, so
    /// a human host who doesn't listen here is taken to have left, and the room is closed.
    /// </summary>
    public IAsyncEnumerable<ColosseumLobbyRoomNotification> NotificationAsObservable(CancellationToken end) => outbox.Listen<ColosseumLobbyRoomNotification>(session.Uid, end);
}
