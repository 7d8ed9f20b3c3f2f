using Solvane.Share.HubResponses.Colosseum;

namespace Solvane.Share.Responses.Colosseum.Lobby;

/// <summary>One element of the server stream IColosseumLobby.NotificationAsObservable.</summary>
[MessagePackObject]
public class ColosseumLobbyRoomNotification
{
    public enum NotificationType
    {
        Matched = 0,
        Breakup = 1,
    }

    /// <summary>What happened to the room.</summary>
    [Key(0)]
    public NotificationType Type { get; set; }

    /// <summary>The room after the change.</summary>
    [Key(1)]
    public ColosseumBattleLobbyRoomResponse Room { get; set; } = null!;
}
