using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Responses.Colosseum.Lobby;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

public class IColosseumFriendBattleLobbyClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IColosseumFriendBattleLobby>(callInvoker, resolver), IColosseumFriendBattleLobby
{
    public static readonly Method<byte[], byte[]> CreateRoomAsyncMethod = UnaryMethod("CreateRoomAsync");
    public static readonly Method<byte[], byte[]> JoinRoomAsyncMethod = UnaryMethod("JoinRoomAsync");
    public static readonly Method<byte[], byte[]> NotificationAsObservableMethod = StreamingMethod("NotificationAsObservable");
    public static readonly Method<byte[], byte[]> RemoveRoomAsyncMethod = UnaryMethod("RemoveRoomAsync");

    public UnaryResult<ColosseumLobbyCreateResponse> CreateRoomAsync(ColosseumPowerLimit powerLimit) =>
        Call<ColosseumLobbyCreateResponse>(CreateRoomAsyncMethod, Pack(powerLimit));

    public UnaryResult<ColosseumLobbyJoinResponse> JoinRoomAsync(string roomId) =>
        Call<ColosseumLobbyJoinResponse>(JoinRoomAsyncMethod, Pack(roomId));

    public StreamingResult<ColosseumLobbyRoomNotification> NotificationAsObservable() =>
        Stream<ColosseumLobbyRoomNotification>(NotificationAsObservableMethod, EmptyBody);

    public UnaryResult<LobbyDeleteResult> RemoveRoomAsync(string roomId) =>
        Call<LobbyDeleteResult>(RemoveRoomAsyncMethod, Pack(roomId));
}
