using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Colosseum.Lobby;
using Solvane.Shared.Enums;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

public class IColosseumRankingBattleLobbyClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IColosseumRankingBattleLobby>(callInvoker, resolver), IColosseumRankingBattleLobby
{
    public static readonly Method<byte[], byte[]> CreateBattleAsyncMethod = UnaryMethod("CreateBattleAsync");
    public static readonly Method<byte[], byte[]> MatchingNotificationAsObservableMethod = StreamingMethod("MatchingNotificationAsObservable");
    public static readonly Method<byte[], byte[]> CancelAsyncMethod = UnaryMethod("CancelAsync");
    public static readonly Method<byte[], byte[]> MatchingMethod = UnaryMethod("Matching");
    public static readonly Method<byte[], byte[]> JoinRoomAsyncMethod = UnaryMethod("JoinRoomAsync");
    public static readonly Method<byte[], byte[]> NotificationAsObservableMethod = StreamingMethod("NotificationAsObservable");
    public static readonly Method<byte[], byte[]> RemoveRoomAsyncMethod = UnaryMethod("RemoveRoomAsync");

    public UnaryResult<ColosseumMatchingNotification> CreateBattleAsync(ColosseumPlayerBattleFieldType battleFieldType) =>
        Call<ColosseumMatchingNotification>(CreateBattleAsyncMethod, Pack(battleFieldType));

    public StreamingResult<ColosseumMatchingNotification> MatchingNotificationAsObservable() =>
        Stream<ColosseumMatchingNotification>(MatchingNotificationAsObservableMethod, EmptyBody);

    public UnaryResult<ColosseumMatchingNotification> CancelAsync() =>
        Call<ColosseumMatchingNotification>(CancelAsyncMethod, EmptyBody);

    public UnaryResult<ColosseumMatchingNotification> MatchingAsync() =>
        Call<ColosseumMatchingNotification>(MatchingMethod, EmptyBody);

    public UnaryResult<ColosseumLobbyJoinResponse> JoinRoomAsync(
        string roomId,
        ColosseumPlayerBattleFieldType battleFieldType,
        bool isShadowPlayer) =>
        Call<ColosseumLobbyJoinResponse>(JoinRoomAsyncMethod, Pack(roomId, battleFieldType, isShadowPlayer));

    public StreamingResult<ColosseumLobbyRoomNotification> NotificationAsObservable() =>
        Stream<ColosseumLobbyRoomNotification>(NotificationAsObservableMethod, EmptyBody);

    public UnaryResult<LobbyDeleteResult> RemoveRoomAsync(string roomId) =>
        Call<LobbyDeleteResult>(RemoveRoomAsyncMethod, Pack(roomId));
}
