namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

/// <summary>What the host of a room has chosen on a member's profile.</summary>
public enum LobbyHostActionResult
{
    None,
    Kick,
    YieldHostAuthority,
}
