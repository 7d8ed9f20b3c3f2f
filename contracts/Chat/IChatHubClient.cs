/*
 * Declares the chat streams a client can listen to, plus one call that leaves a room.
 */
using System.Reactive;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

/// <summary>
/// Wire names keep the Async suffix, so OnRoomUpdated2Async is sent under that full name.
/// </summary>
[AsyncInPath]
public interface IChatHubClient : IRemoteService<IChatHubClient>
{
    StreamingResult<ChatMessageResponse> OnMessageReceived2Async(ChatRoomId room);

    StreamingResult<ChatRoomUpdateInfoResponse> OnRoomUpdated2Async(ChatRoomId room);

    StreamingResult<UserInfoListItemResponse> OnTalkGroupInvitationReceivedAsync();

    StreamingResult<StartedBattleNotificationResponse> OnStartedBattleReceivedAsync();

    StreamingResult<UserInfoListItemResponse> OnFriendRequestReceivedAsync();

    UnaryResult<Unit> LeaveRoom2Async(ChatRoomId roomId);
}
