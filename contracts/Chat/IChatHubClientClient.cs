/*
 * Implements the chat contract over gRPC. Each method pairs a static descriptor with a MessagePack
 * body and passes both to the base class: Stream for a sequence of items, Call for a single reply.
 * The descriptors carry raw byte arrays, so the typed conversion happens through the resolver
 * given to the base.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

public class IChatHubClientClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IChatHubClient>(callInvoker, resolver), IChatHubClient
{
    /// <summary>
    /// The string is the remote method's name, Async suffix and digit included; changing it alone
    /// would break the call while still compiling.
    /// </summary>
    public static readonly Method<byte[], byte[]> OnMessageReceived2AsyncMethod = StreamingMethod("OnMessageReceived2Async");
    public static readonly Method<byte[], byte[]> OnRoomUpdated2AsyncMethod = StreamingMethod("OnRoomUpdated2Async");
    public static readonly Method<byte[], byte[]> OnTalkGroupInvitationReceivedAsyncMethod = StreamingMethod("OnTalkGroupInvitationReceivedAsync");
    public static readonly Method<byte[], byte[]> OnStartedBattleReceivedAsyncMethod = StreamingMethod("OnStartedBattleReceivedAsync");
    public static readonly Method<byte[], byte[]> OnFriendRequestReceivedAsyncMethod = StreamingMethod("OnFriendRequestReceivedAsync");
    public static readonly Method<byte[], byte[]> LeaveRoom2AsyncMethod = UnaryMethod("LeaveRoom2Async");

    public StreamingResult<ChatMessageResponse> OnMessageReceived2Async(ChatRoomId room) =>
        Stream<ChatMessageResponse>(OnMessageReceived2AsyncMethod, Pack(room));

    public StreamingResult<ChatRoomUpdateInfoResponse> OnRoomUpdated2Async(ChatRoomId room) =>
        Stream<ChatRoomUpdateInfoResponse>(OnRoomUpdated2AsyncMethod, Pack(room));

    /// <summary>
    /// Takes no room, so the shared empty body is sent instead of a packed argument.
    /// </summary>
    public StreamingResult<UserInfoListItemResponse> OnTalkGroupInvitationReceivedAsync() =>
        Stream<UserInfoListItemResponse>(OnTalkGroupInvitationReceivedAsyncMethod, EmptyBody);

    public StreamingResult<StartedBattleNotificationResponse> OnStartedBattleReceivedAsync() =>
        Stream<StartedBattleNotificationResponse>(OnStartedBattleReceivedAsyncMethod, EmptyBody);

    public StreamingResult<UserInfoListItemResponse> OnFriendRequestReceivedAsync() =>
        Stream<UserInfoListItemResponse>(OnFriendRequestReceivedAsyncMethod, EmptyBody);

    /// <summary>
    /// Unit carries no data; the reply only tells that the call completed.
    /// </summary>
    public UnaryResult<Unit> LeaveRoom2Async(ChatRoomId roomId) =>
        Call<Unit>(LeaveRoom2AsyncMethod, Pack(roomId));
}
