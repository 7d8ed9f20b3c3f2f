/*
 * Implements IChat by turning each call into one unary gRPC request and its reply into a typed
 * result. A static descriptor holds each remote name; the matching method gives it to Call along
 * with the body, which is Pack of the arguments, or EmptyBody when there are none. The transport
 * and serialisation helpers are inherited from ServiceClient. A new call needs three matching
 * parts: the declaration in IChat, a descriptor with the right remote name, and a method that
 * packs the parameters in declared order. The compiler checks signatures, but neither the name
 * strings nor the packing order.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Api;

/// <summary>
/// Both constructor arguments go straight to the base class, so this class keeps no instance state
/// of its own; its descriptors are static and shared by all instances.
/// </summary>
public class IChatClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IChat>(callInvoker, resolver), IChat
{
    /// <summary>
    /// Request and reply are byte[] because gRPC only carries bodies that are already serialised;
    /// typed values exist on the outer side of Pack and Call. As static readonly fields the
    /// descriptors are built once, when the type is initialised.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetChatContextAsyncMethod = UnaryMethod("GetChatContextAsync");
    public static readonly Method<byte[], byte[]> GetRecommendedUsersAsyncMethod = UnaryMethod("GetRecommendedUsersAsync");
    public static readonly Method<byte[], byte[]> LeaveRoomAsyncMethod = UnaryMethod("LeaveRoomAsync");
    public static readonly Method<byte[], byte[]> UpdateRoomStatusAsyncMethod = UnaryMethod("UpdateRoomStatusAsync");
    public static readonly Method<byte[], byte[]> UpdateQuestJoiningStatusAsyncMethod = UnaryMethod("UpdateQuestJoiningStatusAsync");
    /// <summary>
    /// No Async in this remote name, matching AsyncInPath(false) on the IChat declaration.
    /// Attribute and string have to change together, since gRPC answers a method name the server
    /// has not registered with Unimplemented.
    /// </summary>
    public static readonly Method<byte[], byte[]> SendLobbyInvitationMethod = UnaryMethod("SendLobbyInvitation");
    /// <summary>
    /// Same rule as above, and the field name follows it: ShareNewsMethod, not
    /// ShareNewsAsyncMethod.
    /// </summary>
    public static readonly Method<byte[], byte[]> ShareNewsMethod = UnaryMethod("ShareNews");
    public static readonly Method<byte[], byte[]> UpdateRoomVisibilityAsyncMethod = UnaryMethod("UpdateRoomVisibilityAsync");
    public static readonly Method<byte[], byte[]> FriendSearchByIdExecuteAsyncMethod = UnaryMethod("FriendSearchByIdExecuteAsync");
    public static readonly Method<byte[], byte[]> SendFriendRequestAsyncMethod = UnaryMethod("SendFriendRequestAsync");
    public static readonly Method<byte[], byte[]> GetAllFriendRequestsAsyncMethod = UnaryMethod("GetAllFriendRequestsAsync");
    public static readonly Method<byte[], byte[]> ApproveRequestAsyncMethod = UnaryMethod("ApproveRequestAsync");
    public static readonly Method<byte[], byte[]> ApproveAllRequestAsyncMethod = UnaryMethod("ApproveAllRequestAsync");
    public static readonly Method<byte[], byte[]> RejectRequestAsyncMethod = UnaryMethod("RejectRequestAsync");
    public static readonly Method<byte[], byte[]> RejectAllRequestAsyncMethod = UnaryMethod("RejectAllRequestAsync");
    public static readonly Method<byte[], byte[]> CancelRequestAsyncMethod = UnaryMethod("CancelRequestAsync");
    public static readonly Method<byte[], byte[]> BreakUpFriendAsyncMethod = UnaryMethod("BreakUpFriendAsync");
    public static readonly Method<byte[], byte[]> GetNoteTopicsAsyncMethod = UnaryMethod("GetNoteTopicsAsync");
    public static readonly Method<byte[], byte[]> GetNoteTopicWithCommentsAsyncMethod = UnaryMethod("GetNoteTopicWithCommentsAsync");
    public static readonly Method<byte[], byte[]> AddNoteTopicAsyncMethod = UnaryMethod("AddNoteTopicAsync");
    public static readonly Method<byte[], byte[]> UpdateNoteTopicAsyncMethod = UnaryMethod("UpdateNoteTopicAsync");
    public static readonly Method<byte[], byte[]> AddNoteTopicCommentAsyncMethod = UnaryMethod("AddNoteTopicCommentAsync");
    public static readonly Method<byte[], byte[]> UpdateNoteTopicCommentAsyncMethod = UnaryMethod("UpdateNoteTopicCommentAsync");
    public static readonly Method<byte[], byte[]> DeleteNoteTopicCommentAsyncMethod = UnaryMethod("DeleteNoteTopicCommentAsync");
    public static readonly Method<byte[], byte[]> DeleteNoteTopicAsyncMethod = UnaryMethod("DeleteNoteTopicAsync");
    public static readonly Method<byte[], byte[]> AddLikeToNoteTopicAsyncMethod = UnaryMethod("AddLikeToNoteTopicAsync");
    public static readonly Method<byte[], byte[]> CancelLikeToNoteTopicAsyncMethod = UnaryMethod("CancelLikeToNoteTopicAsync");
    public static readonly Method<byte[], byte[]> GetUserSummaryAsyncMethod = UnaryMethod("GetUserSummaryAsync");
    public static readonly Method<byte[], byte[]> GetRoomStatusesAsyncMethod = UnaryMethod("GetRoomStatusesAsync");
    /// <summary>
    /// This descriptor and the next serve calls with identical arguments and reply types, so
    /// exchanging them would still compile and show only in the messages returned.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetChatMessagesAsyncMethod = UnaryMethod("GetChatMessagesAsync");
    public static readonly Method<byte[], byte[]> GetLatestMessagesAsyncMethod = UnaryMethod("GetLatestMessagesAsync");
    public static readonly Method<byte[], byte[]> UpdateAlreadyReadMessageCountAsyncMethod = UnaryMethod("UpdateAlreadyReadMessageCountAsync");
    public static readonly Method<byte[], byte[]> SubmitTextAsyncMethod = UnaryMethod("SubmitTextAsync");
    public static readonly Method<byte[], byte[]> SubmitStampAsyncMethod = UnaryMethod("SubmitStampAsync");
    public static readonly Method<byte[], byte[]> SubmitLobbyStoryPlayingAsyncMethod = UnaryMethod("SubmitLobbyStoryPlayingAsync");
    public static readonly Method<byte[], byte[]> SubmitPresentAsyncMethod = UnaryMethod("SubmitPresentAsync");
    /// <summary>
    /// The spelling Recieve is part of the remote name, so it can change only together with the
    /// server's.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetCanRecieveCountAsyncMethod = UnaryMethod("GetCanRecieveCountAsync");
    public static readonly Method<byte[], byte[]> SubmitEmphaticTextAsyncMethod = UnaryMethod("SubmitEmphaticTextAsync");
    public static readonly Method<byte[], byte[]> RemoveMembersAsyncMethod = UnaryMethod("RemoveMembersAsync");
    public static readonly Method<byte[], byte[]> CreateGroupRoomAsyncMethod = UnaryMethod("CreateGroupRoomAsync");
    public static readonly Method<byte[], byte[]> SendGroupInviteAsyncMethod = UnaryMethod("SendGroupInviteAsync");
    public static readonly Method<byte[], byte[]> ApproveGroupInviteAsyncMethod = UnaryMethod("ApproveGroupInviteAsync");
    public static readonly Method<byte[], byte[]> DeleteGroupInviteAsyncMethod = UnaryMethod("DeleteGroupInviteAsync");
    public static readonly Method<byte[], byte[]> ToggleFavoriteAsyncMethod = UnaryMethod("ToggleFavoriteAsync");
    public static readonly Method<byte[], byte[]> UpdateUserStampInfoAsyncMethod = UnaryMethod("UpdateUserStampInfoAsync");
    /// <summary>
    /// The last three descriptors leave out Async too, because their IChat declarations carry
    /// AsyncInPath(false).
    /// </summary>
    public static readonly Method<byte[], byte[]> GetFriendMeterMethod = UnaryMethod("GetFriendMeter");
    public static readonly Method<byte[], byte[]> GetFriendHistoryMethod = UnaryMethod("GetFriendHistory");
    public static readonly Method<byte[], byte[]> BreakUpFriendsMethod = UnaryMethod("BreakUpFriends");

    /// <summary>
    /// With no arguments there is nothing to pack, so the shared EmptyBody goes out. The request
    /// body therefore does not say whose chat state is wanted.
    /// </summary>
    public UnaryResult<ChatInfoResponse> GetChatContextAsync() =>
        Call<ChatInfoResponse>(GetChatContextAsyncMethod, EmptyBody);

    public UnaryResult<UserInfoListItemResponse[]> GetRecommendedUsersAsync() =>
        Call<UserInfoListItemResponse[]>(GetRecommendedUsersAsyncMethod, EmptyBody);

    /// <summary>
    /// X and Y are both long, so exchanging them in Pack would compile and address a different
    /// room.
    /// </summary>
    public UnaryResult<ChatRoomUpdateResponse> LeaveRoomAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType roomIdType) =>
        Call<ChatRoomUpdateResponse>(LeaveRoomAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, roomIdType));

    /// <summary>
    /// All six values go out on every call, including those the caller does not mean to change. To
    /// change just the icon, pass the room's present name and flags along with it.
    /// </summary>
    public UnaryResult<ChatRoomUpdateResponse> UpdateRoomStatusAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType roomIdType,
        string name,
        int icon,
        ChatRoomFlags flags) =>
        Call<ChatRoomUpdateResponse>(UpdateRoomStatusAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, roomIdType, name, icon, flags));

    /// <summary>
    /// The chat room is given by X, Y and type; questRoomId is a separate string id for the quest
    /// room and cannot stand in for them.
    /// </summary>
    public UnaryResult<ChatRoomUpdateResponse> UpdateQuestJoiningStatusAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType roomIdType,
        string questRoomId,
        int questId,
        QuestDifficulty difficulty) =>
        Call<ChatRoomUpdateResponse>(UpdateQuestJoiningStatusAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, roomIdType, questRoomId, questId, difficulty));

    /// <summary>
    /// roomId is packed as a single ChatRoomId value, so the body has five arguments. Spreading it
    /// into X, Y and type would shift the position of everything after it.
    /// </summary>
    public UnaryResult<ChatRoomUpdateResponse> SendLobbyInvitationAsync(
        ChatRoomId roomId,
        string questRoomId,
        PlayerPosition playerPosition,
        string message,
        bool isNotification) =>
        Call<ChatRoomUpdateResponse>(SendLobbyInvitationMethod, Pack(roomId, questRoomId, playerPosition, message, isNotification));

    public UnaryResult<ChatRoomUpdateResponse> ShareNewsAsync(ChatRoomId roomId, int newsId) =>
        Call<ChatRoomUpdateResponse>(ShareNewsMethod, Pack(roomId, newsId));

    /// <summary>
    /// The ids travel as two columns, not as pairs. For rooms (1, 2) and (3, 4) the caller passes
    /// {1, 3} and {2, 4}, followed by the one hide flag.
    /// </summary>
    public UnaryResult<Unit> UpdateRoomVisibilityAsync(long[] chatRoomIdXs, long[] chatRoomIdYs, bool hide) =>
        Call<Unit>(UpdateRoomVisibilityAsyncMethod, Pack(chatRoomIdXs, chatRoomIdYs, hide));

    public UnaryResult<FriendSearchResponse> FriendSearchByIdExecuteAsync(uint targetUid) =>
        Call<FriendSearchResponse>(FriendSearchByIdExecuteAsyncMethod, Pack(targetUid));

    public UnaryResult<SendFriendRequestResponse> SendFriendRequestAsync(uint targetUid) =>
        Call<SendFriendRequestResponse>(SendFriendRequestAsyncMethod, Pack(targetUid));

    public UnaryResult<AllFriendRequestResponse> GetAllFriendRequestsAsync() =>
        Call<AllFriendRequestResponse>(GetAllFriendRequestsAsyncMethod, EmptyBody);

    /// <summary>
    /// requestUid is the user who sent the request, as found in ApprovalPendingUsers. Ids from
    /// RequestingUsers belong to CancelRequestAsync instead.
    /// </summary>
    public UnaryResult<SendFriendRequestResponse> ApproveRequestAsync(uint requestUid) =>
        Call<SendFriendRequestResponse>(ApproveRequestAsyncMethod, Pack(requestUid));

    /// <summary>
    /// The body names no request, so the server's own list decides what is approved. That can
    /// differ from the list the caller last loaded; the ChatInfo in the reply shows the state
    /// afterwards.
    /// </summary>
    public UnaryResult<FriendApproveAllResponse> ApproveAllRequestAsync() =>
        Call<FriendApproveAllResponse>(ApproveAllRequestAsyncMethod, EmptyBody);

    public UnaryResult<SendFriendRequestResponse> RejectRequestAsync(uint requestUid) =>
        Call<SendFriendRequestResponse>(RejectRequestAsyncMethod, Pack(requestUid));

    /// <summary>
    /// The reply is a bare enum value, so the enum itself is the type argument of Call, with no
    /// response object around it.
    /// </summary>
    public UnaryResult<FriendAllRequestResultType> RejectAllRequestAsync() =>
        Call<FriendAllRequestResultType>(RejectAllRequestAsyncMethod, EmptyBody);

    /// <summary>
    /// targetUid is the same id that was given to SendFriendRequestAsync, the receiver of the
    /// request and not its sender.
    /// </summary>
    public UnaryResult<SendFriendRequestResponse> CancelRequestAsync(uint targetUid) =>
        Call<SendFriendRequestResponse>(CancelRequestAsyncMethod, Pack(targetUid));

    public UnaryResult<SendFriendRequestResponse> BreakUpFriendAsync(uint targetUid) =>
        Call<SendFriendRequestResponse>(BreakUpFriendAsyncMethod, Pack(targetUid));

    /// <summary>
    /// Defaults are sent like any other value: a call for room (1, 2) of type Group packs 1, 2,
    /// Group, 0, 20. They are repeated from IChat and must stay equal to it, because C# takes the
    /// default from the static type of the variable, interface or class.
    /// </summary>
    public UnaryResult<NoteTopicResponse[]> GetNoteTopicsAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, int from = 0, int count = 20) =>
        Call<NoteTopicResponse[]>(GetNoteTopicsAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, from, count));

    /// <summary>
    /// topicId sits between the room type and the window, so topic 7 with defaults ends the body
    /// with 7, 0, 20.
    /// </summary>
    public UnaryResult<NoteTopicDetailResponse> GetNoteTopicWithCommentsAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        int from = 0,
        int count = 20) =>
        Call<NoteTopicDetailResponse>(GetNoteTopicWithCommentsAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, topicId, from, count));

    /// <summary>
    /// There is no topicId, as the topic does not exist before the call. stampId is a plain int and
    /// cannot be left out, so a topic with text alone still sends a number for it.
    /// </summary>
    public UnaryResult<NoteTopicDetailResponse> AddNoteTopicAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType chatRoomIdType,
        string message,
        int stampId,
        int from = 0,
        int count = 20) =>
        Call<NoteTopicDetailResponse>(AddNoteTopicAsyncMethod, Pack(roomIdX, roomIdY, chatRoomIdType, message, stampId, from, count));

    public UnaryResult<NoteTopicDetailResponse> UpdateNoteTopicAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        string message,
        int stampId,
        int from = 0,
        int count = 20) =>
        Call<NoteTopicDetailResponse>(UpdateNoteTopicAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, topicId, message, stampId, from, count));

    /// <summary>
    /// stampId, from and count are three ints in a row. Ending a positional call with 0, 20 means
    /// stamp 0 and from 20, not from 0 and count 20; name the arguments when only the window is
    /// meant.
    /// </summary>
    public UnaryResult<NoteTopicDetailResponse> AddNoteTopicCommentAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        string message,
        int stampId,
        int from = 0,
        int count = 20) =>
        Call<NoteTopicDetailResponse>(AddNoteTopicCommentAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, topicId, message, stampId, from, count));

    /// <summary>
    /// The topic comes first and then the comment's messageId, the opposite of
    /// DeleteNoteTopicCommentAsync below.
    /// </summary>
    public UnaryResult<NoteTopicDetailResponse> UpdateNoteTopicCommentAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        long messageId,
        string message,
        int stampId,
        int from = 0,
        int count = 20) =>
        Call<NoteTopicDetailResponse>(UpdateNoteTopicCommentAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, topicId, messageId, message, stampId, from, count));

    /// <summary>
    /// Pack keeps this method's own order, messageId and then topicId. Aligning it with the update
    /// call would have to happen in IChat, here and on the server at once, as the body would still
    /// decode with the two ids exchanged.
    /// </summary>
    public UnaryResult<NoteTopicDetailResponse> DeleteNoteTopicCommentAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long messageId,
        long topicId,
        int from = 0,
        int count = 20) =>
        Call<NoteTopicDetailResponse>(DeleteNoteTopicCommentAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, messageId, topicId, from, count));

    public UnaryResult<NoteTopicResponse[]> DeleteNoteTopicAsync(
        long roomIdX,
        long roomIdY,
        ChatRoomIdType roomIdType,
        long topicId,
        int from = 0,
        int count = 20) =>
        Call<NoteTopicResponse[]>(DeleteNoteTopicAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, topicId, from, count));

    /// <summary>
    /// Unit carries no data, so success shows only in the call completing without an error. A
    /// caller that ignores the result also misses a failure.
    /// </summary>
    public UnaryResult<Unit> AddLikeToNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId) =>
        Call<Unit>(AddLikeToNoteTopicAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, topicId));

    public UnaryResult<Unit> CancelLikeToNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId) =>
        Call<Unit>(CancelLikeToNoteTopicAsyncMethod, Pack(roomIdX, roomIdY, roomIdType, topicId));

    /// <summary>
    /// The reply is keyed by user id, so match entries by key and not by their position in uids.
    /// </summary>
    public UnaryResult<Dictionary<uint, string>> GetUserSummaryAsync(uint[] uids) =>
        Call<Dictionary<uint, string>>(GetUserSummaryAsyncMethod, Pack(uids));

    /// <summary>
    /// For two rooms each of the three arrays has two entries, in the same room order. withMembers
    /// is a single flag for the whole request and cannot differ between rooms.
    /// </summary>
    public UnaryResult<ChatRoomStatusResponse[]> GetRoomStatusesAsync(
        long[] chatRoomIdXs,
        long[] chatRoomIdYs,
        ChatRoomIdType[] chatRoomIdTypes,
        bool withMembers) =>
        Call<ChatRoomStatusResponse[]>(GetRoomStatusesAsyncMethod, Pack(chatRoomIdXs, chatRoomIdYs, chatRoomIdTypes, withMembers));

    /// <summary>
    /// originId is a long and count an int, so exchanging those two variables in a call does not
    /// compile, unlike exchanging X and Y.
    /// </summary>
    public UnaryResult<ChatMessageResponse[]> GetChatMessagesAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType chatRoomIdType,
        long originId,
        int count) =>
        Call<ChatMessageResponse[]>(GetChatMessagesAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, chatRoomIdType, originId, count));

    public UnaryResult<ChatMessageResponse[]> GetLatestMessagesAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType chatRoomIdType,
        long originId,
        int count) =>
        Call<ChatMessageResponse[]>(GetLatestMessagesAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, chatRoomIdType, originId, count));

    public UnaryResult<bool> UpdateAlreadyReadMessageCountAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, int count) =>
        Call<bool>(UpdateAlreadyReadMessageCountAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, chatRoomIdType, count));

    /// <summary>
    /// Arguments and reply type equal those of SubmitEmphaticTextAsync. The descriptor alone
    /// decides which of the two kinds of message is sent, so check it when copying either method.
    /// </summary>
    public UnaryResult<ChatMessageSendResponse> SubmitTextAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, string text) =>
        Call<ChatMessageSendResponse>(SubmitTextAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, chatRoomIdType, text));

    public UnaryResult<ChatMessageSendResponse> SubmitStampAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType chatRoomIdType,
        int stampId,
        bool withShoutIfEnabled) =>
        Call<ChatMessageSendResponse>(SubmitStampAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, chatRoomIdType, stampId, withShoutIfEnabled));

    /// <summary>
    /// The lobby's string id is the only room address here; no X, Y or ChatRoomIdType is sent.
    /// </summary>
    public UnaryResult<ChatMessageSendResponse> SubmitLobbyStoryPlayingAsync(string lobbyRoomId, int questId, QuestDifficulty difficulty) =>
        Call<ChatMessageSendResponse>(SubmitLobbyStoryPlayingAsyncMethod, Pack(lobbyRoomId, questId, difficulty));

    /// <summary>
    /// objectId and num are both int and stand side by side. Exchanged, a present of 5 pieces of
    /// object 100 would go out as 100 pieces of object 5, and the compiler would not object.
    /// </summary>
    public UnaryResult<GeneralBooleanResponse> SubmitPresentAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType roomIdType,
        uint receiverUid,
        ObjectCategory objectCategory,
        int objectId,
        int num) =>
        Call<GeneralBooleanResponse>(SubmitPresentAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, roomIdType, receiverUid, objectCategory, objectId, num));

    public UnaryResult<int> GetCanRecieveCountAsync(uint receiverUid, AccessoryRank rank) =>
        Call<int>(GetCanRecieveCountAsyncMethod, Pack(receiverUid, rank));

    public UnaryResult<ChatMessageSendResponse> SubmitEmphaticTextAsync(
        long chatRoomIdX,
        long chatRoomIdY,
        ChatRoomIdType chatRoomIdType,
        string text) =>
        Call<ChatMessageSendResponse>(SubmitEmphaticTextAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, chatRoomIdType, text));

    /// <summary>
    /// The room is given by X and Y without its type, so the body is two longs and the list of
    /// users.
    /// </summary>
    public UnaryResult<ChatRoomUpdateResponse> RemoveMembersAsync(long chatRoomIdX, long chatRoomIdY, uint[] uids) =>
        Call<ChatRoomUpdateResponse>(RemoveMembersAsyncMethod, Pack(chatRoomIdX, chatRoomIdY, uids));

    /// <summary>
    /// No room id is packed, because the room has none yet; the caller learns it from ChatRoomIdX
    /// and ChatRoomIdY in the reply.
    /// </summary>
    public UnaryResult<ChatRoomUpdateResponse> CreateGroupRoomAsync(string name, int icon, ChatRoomFlags flags, uint[] uids) =>
        Call<ChatRoomUpdateResponse>(CreateGroupRoomAsyncMethod, Pack(name, icon, flags, uids));

    public UnaryResult<ChatRoomUpdateResponse> SendGroupInviteAsync(ChatRoomId roomId, uint[] uids) =>
        Call<ChatRoomUpdateResponse>(SendGroupInviteAsyncMethod, Pack(roomId, uids));

    /// <summary>
    /// Unlike sending or deleting an invitation, approving returns the full room status, so the
    /// caller can show the room without a further GetRoomStatusesAsync call.
    /// </summary>
    public UnaryResult<ChatRoomStatusResponse> ApproveGroupInviteAsync(ChatRoomId roomId) =>
        Call<ChatRoomStatusResponse>(ApproveGroupInviteAsyncMethod, Pack(roomId));

    public UnaryResult<ChatRoomUpdateResponse> DeleteGroupInviteAsync(ChatRoomId roomId) =>
        Call<ChatRoomUpdateResponse>(DeleteGroupInviteAsyncMethod, Pack(roomId));

    /// <summary>
    /// The request holds no wanted state, so switching on and switching off send the same bytes.
    /// After a lost reply, a blind retry looks just like a second toggle; reload the state before
    /// repeating it.
    /// </summary>
    public UnaryResult<bool> ToggleFavoriteAsync(long chatRoomIdX, long chatRoomIdY) =>
        Call<bool>(ToggleFavoriteAsyncMethod, Pack(chatRoomIdX, chatRoomIdY));

    /// <summary>
    /// Three columns describe the stamps. Putting stamp 50 at position 2 of page 1 adds 1 to pages,
    /// 2 to orderInPages and 50 to stampIds, all at the same index.
    /// </summary>
    public UnaryResult<UserStampResponse> UpdateUserStampInfoAsync(int[] pages, int[] orderInPages, int[] stampIds) =>
        Call<UserStampResponse>(UpdateUserStampInfoAsyncMethod, Pack(pages, orderInPages, stampIds));

    public UnaryResult<FriendMeterResponse> GetFriendMeterAsync(uint friendUid) =>
        Call<FriendMeterResponse>(GetFriendMeterMethod, Pack(friendUid));

    /// <summary>
    /// currentPage is the page wanted; the reply repeats the page it holds and gives
    /// TotalPageCount, which tells the caller when to stop paging.
    /// </summary>
    public UnaryResult<FriendHistoryResponse> GetFriendHistoryAsync(int currentPage) =>
        Call<FriendHistoryResponse>(GetFriendHistoryMethod, Pack(currentPage));

    /// <summary>
    /// The flag is the whole request, so take the affected friends from BreakupTargetUserIds in the
    /// reply rather than working them out locally.
    /// </summary>
    public UnaryResult<BreakupFriendsResponse> BreakUpFriendsAsync(bool doesDeleteFavorites) =>
        Call<BreakupFriendsResponse>(BreakUpFriendsMethod, Pack(doesDeleteFavorites));
}
