/*
 * Implements ILobbySelectionHub over gRPC. Both methods pack their arguments and open a server
 * stream through the inherited Stream, using static descriptors that all instances share. An
 * element can carry a grouped room list or a change of one listed room.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Quest;

public class ILobbySelectionHubClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ILobbySelectionHub>(callInvoker, resolver), ILobbySelectionHub
{
    /// <summary>
    /// The trailing 2 belongs to the call name, and the descriptor must be a streaming one to fit
    /// Stream.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetRoomsAsObservable2Method = StreamingMethod("GetRoomsAsObservable2");
    public static readonly Method<byte[], byte[]> GetRoomsByRoomIdsAsObservable2Method = StreamingMethod("GetRoomsByRoomIdsAsObservable2");

    public StreamingResult<LobbyRoomNotificationGroupListResponse> GetRoomsAsObservable2(
        int questId,
        QuestDifficulty difficulty,
        RoleType requestRole,
        string requestPassword,
        int requireMaxCount) =>
        Stream<LobbyRoomNotificationGroupListResponse>(GetRoomsAsObservable2Method, Pack(questId, difficulty, requestRole, requestPassword, requireMaxCount));

    /// <summary>
    /// The array is packed as a single argument, not spread into one argument per id.
    /// </summary>
    public StreamingResult<LobbyRoomNotificationGroupListResponse> GetRoomsByRoomIdsAsObservable2(string[] roomIds) =>
        Stream<LobbyRoomNotificationGroupListResponse>(GetRoomsByRoomIdsAsObservable2Method, Pack(roomIds));
}
