namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

/// <summary>The lobby room that a party has left for a battle. Whoever holds it last disposes its connection.</summary>
public sealed record LobbyRoomInfo(string RoomId, QuestLoomConnectiong Connectiong)
{
    /// <summary>The battle, while its party sees the stories that follow it.</summary>
    public int? FoughtQuestId { get; init; }

    /// <summary>Connects with the room that the server names, if it names one.</summary>
    public static LobbyRoomInfo? Of(string? roomId) => string.IsNullOrEmpty(roomId) ? null : new(roomId, new(roomId));
}

/// <summary>Keeps the player's place in a lobby room while they fight, by registering each new connection to the lobby for it.</summary>
public sealed class QuestLoomConnectiong : DisposableLogicBase
{
    private const int Attempts = 2;
    private const double RetrySeconds = 10;

    private static readonly Logger logger = new(nameof(QuestLoomConnectiong));

    private readonly string roomId;
    private readonly SerialDisposable registering = new();
    private readonly SerialDisposable watching = new();

    public QuestLoomConnectiong(string roomId)
    {
        this.roomId = roomId;
        registering.AddTo(LifetimeDisposables);
        watching.AddTo(LifetimeDisposables);
        RegisterConnect();
    }

    private void RegisterConnect()
    {
        watching.Disposable = null;
        registering.Disposable = Observable.Defer(LobbyChannel.WaitConnectComplete)
            .SelectMany(_ => Observable.Defer(() => new SolvaneClient().LobbyHub.RegusterConnectAsync(roomId)).Retry(Attempts))
            .RetryWhen(static errors => errors.Do(static error => logger.Verbose(error)).Delay(RetrySeconds))
            .Subscribe(_ => watching.Disposable = LobbyChannel.RegisterDisconnectedAction(RegisterConnect));
    }
}
