using Solvane.Share.Responses.Colosseum.Lobby;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

[AsyncInPath]
public interface IColosseumLobby
{
    StreamingResult<ColosseumLobbyRoomNotification> NotificationAsObservable();

    UnaryResult<LobbyDeleteResult> RemoveRoomAsync(string roomId);
}
