/*
 * Runs a friend battle lobby over gRPC: unary calls create, join and remove a room, and one stream
 * delivers room notifications. Joining and removing identify the room by a string id, while
 * creating takes only a power limit. Each method passes its own static descriptor and body to the
 * inherited Call or Stream.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Responses.Colosseum.Lobby;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

public class IColosseumFriendBattleLobbyClient : ServiceClient<IColosseumFriendBattleLobby>, IColosseumFriendBattleLobby
{
    private static readonly Method<byte[], byte[]> CreateRoomAsyncMethod = UnaryMethod("IColosseumFriendBattleLobby", "CreateRoomAsync");
    private static readonly Method<byte[], byte[]> JoinRoomAsyncMethod = UnaryMethod("IColosseumFriendBattleLobby", "JoinRoomAsync");
    private static readonly Method<byte[], byte[]> NotificationAsObservableMethod = StreamingMethod("IColosseumFriendBattleLobby", "NotificationAsObservable");
    private static readonly Method<byte[], byte[]> RemoveRoomAsyncMethod = UnaryMethod("IColosseumFriendBattleLobby", "RemoveRoomAsync");

    public IColosseumFriendBattleLobbyClient()
    {
    }

    public IColosseumFriendBattleLobbyClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<ColosseumLobbyCreateResponse> CreateRoomAsync(ColosseumPowerLimit powerLimit) =>
        Call<ColosseumLobbyCreateResponse>(CreateRoomAsyncMethod, Pack(powerLimit));

    /// <summary>
    /// The id is packed without any check here, so a null, empty or unknown id is not rejected
    /// before the call.
    /// </summary>
    public UnaryResult<ColosseumLobbyJoinResponse> JoinRoomAsync(string roomId) =>
        Call<ColosseumLobbyJoinResponse>(JoinRoomAsyncMethod, Pack(roomId));

    /// <summary>
    /// Takes no room id, so the request itself does not say which room's notifications are wanted.
    /// </summary>
    public StreamingResult<ColosseumLobbyRoomNotification> NotificationAsObservable() =>
        Stream<ColosseumLobbyRoomNotification>(NotificationAsObservableMethod, EmptyBody);

    /// <summary>
    /// Returns a LobbyDeleteResult rather than Unit, so callers should inspect it instead of
    /// treating a completed call as a deleted room.
    /// </summary>
    public UnaryResult<LobbyDeleteResult> RemoveRoomAsync(string roomId) =>
        Call<LobbyDeleteResult>(RemoveRoomAsyncMethod, Pack(roomId));

    protected override ServiceClient<IColosseumFriendBattleLobby> Create() => new IColosseumFriendBattleLobbyClient();
}
