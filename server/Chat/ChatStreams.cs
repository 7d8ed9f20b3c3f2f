using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Anybody may listen to any room, but only its members are sent anything.</summary>
internal sealed class ChatStreams(Session session, Outbox outbox) : IAnswers<IChatHubClient>
{
    public const string Invitations = "invitation";
    public const string FriendRequests = "friend request";

    public IAsyncEnumerable<ChatMessageResponse> OnMessageReceived2Async(ChatRoomId room, CancellationToken end) =>
        outbox.Listen<ChatMessageResponse>(session.Uid, end, TalkRooms.TopicOf(room));

    public IAsyncEnumerable<ChatRoomUpdateInfoResponse> OnRoomUpdated2Async(ChatRoomId room, CancellationToken end) =>
        outbox.Listen<ChatRoomUpdateInfoResponse>(session.Uid, end, TalkRooms.TopicOf(room));

    public IAsyncEnumerable<UserInfoListItemResponse> OnTalkGroupInvitationReceivedAsync(CancellationToken end) =>
        outbox.Listen<UserInfoListItemResponse>(session.Uid, end, Invitations);

    public IAsyncEnumerable<UserInfoListItemResponse> OnFriendRequestReceivedAsync(CancellationToken end) =>
        outbox.Listen<UserInfoListItemResponse>(session.Uid, end, FriendRequests);

    /// <summary>The client has closed the room's streams, which is all that there is to end.</summary>
    public void LeaveRoom2Async(ChatRoomId roomId)
    {
    }
}
