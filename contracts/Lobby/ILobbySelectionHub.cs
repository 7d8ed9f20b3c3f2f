/*
 * Declares two streams for choosing a room, one selected by quest, role and password, the other by
 * known room ids. Both yield the same element type, so one handler can serve either.
 */
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Quest;

public interface ILobbySelectionHub : IRemoteService<ILobbySelectionHub>
{
    StreamingResult<LobbyRoomNotificationGroupListResponse> GetRoomsAsObservable2(
        int questId,
        QuestDifficulty difficulty,
        RoleType requestRole,
        string requestPassword,
        int requireMaxCount);

    StreamingResult<LobbyRoomNotificationGroupListResponse> GetRoomsByRoomIdsAsObservable2(string[] roomIds);
}
