/*
 * Declares the remote chat contract: rooms, messages, friends and room notes. Each call returns a
 * UnaryResult, so one request gives one reply. A room is often addressed by two longs and a
 * ChatRoomIdType, but some calls take a ChatRoomId or the two longs alone. IChatClient implements
 * the interface and packs arguments in the order declared here, so moving a parameter changes the
 * request body. AsyncInPath governs the remote name of a call, and OnlyAsks marks the Get calls.
 */
using System.Reactive;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Api;

/// <summary>
/// Sets the default for the interface: a call without its own AsyncInPath keeps the suffix, so
/// LeaveRoomAsync is also the remote name.
/// </summary>
[AsyncInPath]
public interface IChat : IRemoteService<IChat>
{
    [OnlyAsks]
    UnaryResult<ChatInfoResponse> GetChatContextAsync();

    [OnlyAsks]
    UnaryResult<UserInfoListItemResponse[]> GetRecommendedUsersAsync();

    UnaryResult<ChatRoomUpdateResponse> LeaveRoomAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType roomIdType);

    UnaryResult<ChatRoomUpdateResponse> UpdateRoomStatusAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType roomIdType,
        string name,
        int icon,
        ChatRoomFlags flags);

    UnaryResult<ChatRoomUpdateResponse> UpdateQuestJoiningStatusAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType roomIdType,
        string questRoomId,
        int questId,
        QuestDifficulty difficulty);

    /// <summary>
    /// The false drops the suffix from the remote name: IChatClient reaches this call as
    /// SendLobbyInvitation.
    /// </summary>
    [AsyncInPath(false)]
    UnaryResult<ChatRoomUpdateResponse> SendLobbyInvitationAsync(
        ChatRoomId roomId,
        string questRoomId,
        PlayerPosition playerPosition,
        string message,
        bool isNotification);

    [AsyncInPath(false)]
    UnaryResult<ChatRoomUpdateResponse> ShareNewsAsync(ChatRoomId roomId, int newsId);

    /// <summary>
    /// Room i is chatRoomIdXs[i] with chatRoomIdYs[i], so both arrays need equal length and order.
    /// One hide value covers the batch; hiding some rooms and showing others takes two calls.
    /// </summary>
    UnaryResult<Unit> UpdateRoomVisibilityAsync(long[] chatRoomIdXs, long[] chatRoomIdYs, bool hide);

    UnaryResult<FriendSearchResponse> FriendSearchByIdExecuteAsync(uint targetUid);

    /// <summary>
    /// The reply carries both the chat state and the pending requests, as it does for approving,
    /// rejecting, cancelling and breaking up one friend, so a caller can refresh both from it.
    /// </summary>
    UnaryResult<SendFriendRequestResponse> SendFriendRequestAsync(uint targetUid);

    [OnlyAsks]
    UnaryResult<AllFriendRequestResponse> GetAllFriendRequestsAsync();

    UnaryResult<SendFriendRequestResponse> ApproveRequestAsync(uint requestUid);

    UnaryResult<FriendApproveAllResponse> ApproveAllRequestAsync();

    UnaryResult<SendFriendRequestResponse> RejectRequestAsync(uint requestUid);

    /// <summary>
    /// Returns only a result type, where ApproveAllRequestAsync adds the chat state. A caller that
    /// shows pending requests reloads them with GetAllFriendRequestsAsync.
    /// </summary>
    UnaryResult<FriendAllRequestResultType> RejectAllRequestAsync();

    UnaryResult<SendFriendRequestResponse> CancelRequestAsync(uint targetUid);

    UnaryResult<SendFriendRequestResponse> BreakUpFriendAsync(uint targetUid);

    /// <summary>
    /// The defaults ask for 20 entries from position 0. C# compiles default values into the calling
    /// code, so a new default reaches a caller only when it is rebuilt.
    /// </summary>
    [OnlyAsks]
    UnaryResult<NoteTopicResponse[]> GetNoteTopicsAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, int from = 0, int count = 20);

    [OnlyAsks]
    UnaryResult<NoteTopicDetailResponse> GetNoteTopicWithCommentsAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        int from = 0,
        int count = 20);

    UnaryResult<NoteTopicDetailResponse> AddNoteTopicAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType chatRoomIdType,
        string message,
        int stampId,
        int from = 0,
        int count = 20);

    UnaryResult<NoteTopicDetailResponse> UpdateNoteTopicAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        string message,
        int stampId,
        int from = 0,
        int count = 20);

    UnaryResult<NoteTopicDetailResponse> AddNoteTopicCommentAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        string message,
        int stampId,
        int from = 0,
        int count = 20);

    UnaryResult<NoteTopicDetailResponse> UpdateNoteTopicCommentAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        long messageId,
        string message,
        int stampId,
        int from = 0,
        int count = 20);

    /// <summary>
    /// Here messageId comes before topicId, the reverse of UpdateNoteTopicCommentAsync. Both are
    /// long, so the compiler accepts them swapped; named arguments avoid the mix-up.
    /// </summary>
    UnaryResult<NoteTopicDetailResponse> DeleteNoteTopicCommentAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long messageId,
        long topicId,
        int from = 0,
        int count = 20);

    /// <summary>
    /// Returns the topic list rather than one topic's detail, so from and count select topics here.
    /// </summary>
    UnaryResult<NoteTopicResponse[]> DeleteNoteTopicAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        int from = 0,
        int count = 20);

    UnaryResult<Unit> AddLikeToNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId);

    UnaryResult<Unit> CancelLikeToNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId);

    [OnlyAsks]
    UnaryResult<Dictionary<uint, string>> GetUserSummaryAsync(uint[] uids);

    /// <summary>
    /// The three arrays run in parallel: entry i of each describes room i.
    /// </summary>
    [OnlyAsks]
    UnaryResult<ChatRoomStatusResponse[]> GetRoomStatusesAsync(
        long[] chatRoomIdXs,
        long[] chatRoomIdYs,
        ChatRoomIdType[] chatRoomIdTypes,
        bool withMembers);

    [OnlyAsks]
    UnaryResult<ChatMessageResponse[]> GetChatMessagesAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType chatRoomIdType,
        long originId,
        int count);

    [OnlyAsks]
    UnaryResult<ChatMessageResponse[]> GetLatestMessagesAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType chatRoomIdType,
        long originId,
        int count);

    UnaryResult<bool> UpdateAlreadyReadMessageCountAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, int count);

    UnaryResult<ChatMessageSendResponse> SubmitTextAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, string text);

    UnaryResult<ChatMessageSendResponse> SubmitStampAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType chatRoomIdType,
        int stampId,
        bool withShoutIfEnabled);

    UnaryResult<ChatMessageSendResponse> SubmitLobbyStoryPlayingAsync(string lobbyRoomId, int questId, QuestDifficulty difficulty);

    UnaryResult<GeneralBooleanResponse> SubmitPresentAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType roomIdType,
        uint receiverUid,
        ObjectCategory objectCategory,
        int objectId,
        int num);

    [OnlyAsks]
    UnaryResult<int> GetCanRecieveCountAsync(uint receiverUid, AccessoryRank rank);

    UnaryResult<ChatMessageSendResponse> SubmitEmphaticTextAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, string text);

    UnaryResult<ChatRoomUpdateResponse> RemoveMembersAsync(long chatRoomIdX, long chatRoomIdY, uint[] uids);

    /// <summary>
    /// The new room's X and Y come back in the reply, which has no ChatRoomIdType; later calls that
    /// need the type must get it from the caller.
    /// </summary>
    UnaryResult<ChatRoomUpdateResponse> CreateGroupRoomAsync(string name, int icon, ChatRoomFlags flags, uint[] uids);

    UnaryResult<ChatRoomUpdateResponse> SendGroupInviteAsync(ChatRoomId roomId, uint[] uids);

    UnaryResult<ChatRoomStatusResponse> ApproveGroupInviteAsync(ChatRoomId roomId);

    UnaryResult<ChatRoomUpdateResponse> DeleteGroupInviteAsync(ChatRoomId roomId);

    UnaryResult<bool> ToggleFavoriteAsync(long chatRoomIdX, long chatRoomIdY);

    /// <summary>
    /// Parallel arrays again: stampIds[i] belongs to position orderInPages[i] on page pages[i].
    /// </summary>
    UnaryResult<UserStampResponse> UpdateUserStampInfoAsync(int[] pages, int[] orderInPages, int[] stampIds);

    [AsyncInPath(false)]
    [OnlyAsks]
    UnaryResult<FriendMeterResponse> GetFriendMeterAsync(uint friendUid);

    [AsyncInPath(false)]
    [OnlyAsks]
    UnaryResult<FriendHistoryResponse> GetFriendHistoryAsync(int currentPage);

    /// <summary>
    /// The request names no friends; the reply lists the ones whose friendship was dissolved.
    /// </summary>
    [AsyncInPath(false)]
    UnaryResult<BreakupFriendsResponse> BreakUpFriendsAsync(bool doesDeleteFavorites);
}
