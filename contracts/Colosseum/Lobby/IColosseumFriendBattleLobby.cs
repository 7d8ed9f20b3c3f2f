/*
 * Extends IColosseumLobby with creating a friend-battle room under a power cap and joining one by
 * its room code.
 */
using Solvane.Share.HubResponses.Colosseum;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

[AsyncInPath]
public interface IColosseumFriendBattleLobby : IRemoteService<IColosseumFriendBattleLobby>, IColosseumLobby
{
    UnaryResult<ColosseumLobbyCreateResponse> CreateRoomAsync(ColosseumPowerLimit powerLimit);

    UnaryResult<ColosseumLobbyJoinResponse> JoinRoomAsync(string roomId);
}
