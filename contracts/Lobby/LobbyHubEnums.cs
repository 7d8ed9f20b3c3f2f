/*
 * Tells the receiver of a LobbyRoomNotification what happened to the room.
 */
namespace Solvane.Share.HubResponses.Lobby;

public enum RoomOperation
{
    Create = 0,
    Read = 1,
    Update = 2,
    Delete = 3,
    GoToBattle = 4,
}
