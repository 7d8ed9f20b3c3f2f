using Grpc.Core;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Colosseum.Lobby;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

/// <summary>The room in which the player waits for a friend.</summary>
public sealed class ColosseumFriendBattleLobby
{
    private static readonly Logger logger = new(nameof(ColosseumFriendBattleLobby));

    private readonly SerialDisposable wait = new();

    /// <summary>Empty without a room, which is gone once a guest has come.</summary>
    public string CurrentCode { get; private set; } = "";

    internal static IColosseumFriendBattleLobby Hub => Service2Channel.GetClient<IColosseumFriendBattleLobby>();

    /// <summary>Opens a room in place of any other; there is none if the server refuses it. When a guest comes, the duel's confirmation opens by itself.</summary>
    /// <param name="powerLimit">For both sides.</param>
    /// <param name="disconnectAction">Runs when the connection is lost, and the room with it.</param>
    public IObservable<Unit> CreateRoomAsync(ColosseumPowerLimit powerLimit, Action disconnectAction) => Service2Channel.WaitConnectComplete()
        .SelectMany(_ =>
        {
            DeleteRoom();
            var notices = Observable.Using(static () => Hub.NotificationAsObservable(), static call => call.AsObservable(observeOnMainThread: true));
            wait.Disposable = new CompositeDisposable(
                notices.Take(1).Subscribe(OnNotificationReceived, static error => logger.Verbose(error)),
                Service2Channel.RegisterDisconnectedAction(() =>
                {
                    DeleteRoom();
                    disconnectAction();
                }));
            return Hub.CreateRoomAsync(powerLimit);
        })
        .Do(reply => CurrentCode = reply.ResultCode == LobbyCreateResult.Success ? reply.Room.RoomId : "")
        .ToUnit()
        .Catch((RpcException error) =>
        {
            logger.Warning(error);
            DeleteRoom();
            return Observable.ReturnUnit();
        });

    /// <summary>False when the room stays, as when a guest has just come.</summary>
    public IObservable<bool> TryLeaveRoom() => Hub.RemoveRoomAsync(CurrentCode).Select(static result => result == LobbyDeleteResult.Success).Do(isRemoved =>
    {
        if (isRemoved)
        {
            DeleteRoom();
        }
    });

    /// <summary>Forgets the room without a word to the server.</summary>
    public void DeleteRoom() => (wait.Disposable, CurrentCode) = (null, "");

    private void OnNotificationReceived(ColosseumLobbyRoomNotification notification)
    {
        DeleteRoom();
        if (notification is { Type: ColosseumLobbyRoomNotification.NotificationType.Matched, Room: { TargetUid: { } guest } room })
        {
            ColosseumFriendBattle.Meet(guest, room.PowerLimit);
        }
    }
}

/// <summary>The ways into a duel between friends.</summary>
public static class ColosseumFriendBattle
{
    private static readonly Logger logger = new(nameof(ColosseumFriendBattle));

    public static IObservable<Unit> InviteAsync(ChatRoomId chatRoomId) => new SolvaneClient().Colosseum.InviteToFriendBattleAsync(chatRoomId, isRequiredNorification: true);

    /// <summary>Closes the screen that has asked and opens the duel's confirmation, or tells why not.</summary>
    /// <param name="roomCode">The host's.</param>
    /// <param name="fromTalk">The code is an invitation's, not typed.</param>
    public static IObservable<Unit> JoinFriendBattleAsync(string roomCode, bool fromTalk)
    {
        ApplicationContext.Current.ColosseumFriendBattleLobbyRoom.DeleteRoom();
        return ColosseumFriendBattleLobby.Hub.JoinRoomAsync(roomCode)
            .SelectMany(reply =>
                reply.ResultCode == LobbyJoinResult.Success
                    ? NavigationService.Current.NavigateBackAsync(Unit.Default).Do(_ => Meet(reply.Room.HostPlayer.Uid, reply.Room.PowerLimit)).ToUnit()
                : fromTalk ? TellFailureAsync()
                : ColosseumDialogs.TellAsync(Term.Colosseum.CodeError.GetTerm(), Term.Colosseum.InvalidBattleCode.GetTerm()))
            .Catch((RpcException error) => TellFailureAsync(error));
    }

    /// <summary>Opens the duel's confirmation.</summary>
    internal static void Meet(uint uid, ColosseumPowerLimit powerLimit) => ColosseumPlayer.GetPlayer(uid, isShadowPlayer: false)
        .SelectMany(friend => ColosseumDialogs.WhenSettled().SelectMany(_ => friend.ConfirmAsync(ColosseumPlayerBattleFieldType.FriendBattle, powerLimit)))
        .Catch((RpcException error) => TellFailureAsync(error))
        .Subscribe();

    private static IObservable<Unit> TellFailureAsync(RpcException? error = null)
    {
        if (error is not null)
        {
            logger.Warning(error);
        }

        return ColosseumDialogs.TellAsync(Term.Colosseum.FailureJoiningTitle.GetTerm(), Term.Colosseum.FailureJoiningText.GetTerm());
    }
}
