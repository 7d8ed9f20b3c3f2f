using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Keeps the lines open on which nothing is said yet.</summary>
[StandIn]
internal sealed class SilentChat(Session session, Outbox outbox) : IAnswers<IChatHubClient>
{
    public IAsyncEnumerable<ChatMessageResponse> OnMessageReceived2Async(ChatRoomId room, CancellationToken end) => Silence<ChatMessageResponse>(end);

    public IAsyncEnumerable<ChatRoomUpdateInfoResponse> OnRoomUpdated2Async(ChatRoomId room, CancellationToken end) =>
        Silence<ChatRoomUpdateInfoResponse>(end);

    public IAsyncEnumerable<UserInfoListItemResponse> OnTalkGroupInvitationReceivedAsync(CancellationToken end) => Silence<UserInfoListItemResponse>(end);

    public IAsyncEnumerable<UserInfoListItemResponse> OnFriendRequestReceivedAsync(CancellationToken end) => Silence<UserInfoListItemResponse>(end);

    private IAsyncEnumerable<T> Silence<T>(CancellationToken end) => outbox.Listen<T>(session.Uid, end, nameof(Silence));
}
