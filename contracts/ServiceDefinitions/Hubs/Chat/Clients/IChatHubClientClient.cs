/*
 * Calls the chat service over gRPC, mostly through streams that deliver chat and social events.
 * The message and room update streams pack a ChatRoomId and so concern one room, while the others
 * send EmptyBody and take no room. LeaveRoom2Async is the one unary call and returns no data. Each
 * method joins a static descriptor to its body and passes both to the inherited Stream or Call.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

public class IChatHubClientClient : ServiceClient<IChatHubClient>, IChatHubClient
{
    /// <summary>
    /// Unlike in the training battle client, the remote names here keep the Async suffix, and the
    /// digit 2 is part of the name too. Both must stay exactly as the service registers them.
    /// </summary>
    private static readonly Method<byte[], byte[]> OnMessageReceived2AsyncMethod = StreamingMethod("IChatHubClient", "OnMessageReceived2Async");
    private static readonly Method<byte[], byte[]> OnRoomUpdated2AsyncMethod = StreamingMethod("IChatHubClient", "OnRoomUpdated2Async");
    private static readonly Method<byte[], byte[]> OnTalkGroupInvitationReceivedAsyncMethod = StreamingMethod("IChatHubClient", "OnTalkGroupInvitationReceivedAsync");
    private static readonly Method<byte[], byte[]> OnStartedBattleReceivedAsyncMethod = StreamingMethod("IChatHubClient", "OnStartedBattleReceivedAsync");
    private static readonly Method<byte[], byte[]> OnFriendRequestReceivedAsyncMethod = StreamingMethod("IChatHubClient", "OnFriendRequestReceivedAsync");
    private static readonly Method<byte[], byte[]> LeaveRoom2AsyncMethod = UnaryMethod("IChatHubClient", "LeaveRoom2Async");

    public IChatHubClientClient()
    {
    }

    public IChatHubClientClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public StreamingResult<ChatMessageResponse> OnMessageReceived2Async(ChatRoomId room) =>
        Stream<ChatMessageResponse>(OnMessageReceived2AsyncMethod, Pack(room));

    public StreamingResult<ChatRoomUpdateInfoResponse> OnRoomUpdated2Async(ChatRoomId room) =>
        Stream<ChatRoomUpdateInfoResponse>(OnRoomUpdated2AsyncMethod, Pack(room));

    /// <summary>
    /// Yields the same item type as OnFriendRequestReceivedAsync, so an item does not show whether
    /// it is an invitation or a friend request; only the stream it came from does.
    /// </summary>
    public StreamingResult<UserInfoListItemResponse> OnTalkGroupInvitationReceivedAsync() =>
        Stream<UserInfoListItemResponse>(OnTalkGroupInvitationReceivedAsyncMethod, EmptyBody);

    public StreamingResult<StartedBattleNotificationResponse> OnStartedBattleReceivedAsync() =>
        Stream<StartedBattleNotificationResponse>(OnStartedBattleReceivedAsyncMethod, EmptyBody);

    public StreamingResult<UserInfoListItemResponse> OnFriendRequestReceivedAsync() =>
        Stream<UserInfoListItemResponse>(OnFriendRequestReceivedAsyncMethod, EmptyBody);

    public UnaryResult<Unit> LeaveRoom2Async(ChatRoomId roomId) =>
        Call<Unit>(LeaveRoom2AsyncMethod, Pack(roomId));

    protected override ServiceClient<IChatHubClient> Create() => new IChatHubClientClient();
}
