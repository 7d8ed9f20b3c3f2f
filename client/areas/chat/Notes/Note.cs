using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts.Note;

/// <summary>A note on a room's board, as the server last told it. A change gives a new one; only likes count in place.</summary>
public class Note : NotePost
{
    public const int MaxCount = 99;
    public const string MaxCountString = "99+";

    public Note()
    {
    }

    public Note(NoteTopicResponse response)
    {
        (RoomId, TopicId, Uid, UserName, DisplayJobId, AvatarInfo) = (response.RoomId, response.TopicId, response.Uid, response.UserName, response.DisplayJobId, response.AvatarInfo);
        (RoomName, NoteBody, StampId, CreatedDate) = (response.RoomName, response.Message, response.StampId, response.CreatedDate ?? default);
        (CommentCount, LikeUidDictionary) = (response.CommentCount, response.LikeUidDictionary ?? []);
    }

    public string RoomName { get; } = "";

    public string NoteBody { get; } = "";

    public int CommentCount { get; }

    /// <summary>Who has liked it, and how often.</summary>
    public Dictionary<uint, int> LikeUidDictionary { get; } = [];

    public bool HasLiked => LikeUidDictionary.ContainsKey(OwnUid);

    public string LikeCountString => LikeUidDictionary.Values.Sum() is var likes and <= MaxCount ? $"{likes}" : MaxCountString;

    public static IObservable<Note[]> GetNotes(ChatRoomId chatRoomId) => AsNotes(Api.GetNoteTopicsAsync(chatRoomId.X, chatRoomId.Y, chatRoomId.ChatRoomIdType));

    public static IObservable<NoteDetail> PostNote(ChatRoomId roomId, string message, int stampId) =>
        AsDetail(Api.AddNoteTopicAsync(roomId.X, roomId.Y, roomId.ChatRoomIdType, message, stampId));

    public IObservable<NoteDetail> UpdateNote(string message, int stampId) =>
        AsDetail(Api.UpdateNoteTopicAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, TopicId, message, stampId));

    /// <summary>Gives the notes that are left.</summary>
    public IObservable<Note[]> DeleteNote() => AsNotes(Api.DeleteNoteTopicAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, TopicId));

    public IObservable<Unit> AddLike() => Api.AddLikeToNoteTopicAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, TopicId)
        .Do(_ => LikeUidDictionary[OwnUid] = LikeUidDictionary.GetValueOrDefault(OwnUid) + 1);

    /// <summary>Takes back all of the player's likes.</summary>
    public IObservable<Unit> CancelLike() => Api.CancelLikeToNoteTopicAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, TopicId).Do(_ => LikeUidDictionary.Remove(OwnUid));

    public IObservable<UserInfoListItemResponse[]> GetLikedUsersInfo() => new SolvaneClient().User.GetUserDataListByUidsAsync([.. LikeUidDictionary.Keys], true);

    private static IObservable<Note[]> AsNotes(IObservable<NoteTopicResponse[]> call) => call.Select(static reply => Array.ConvertAll(reply, static topic => new Note(topic)));
}
