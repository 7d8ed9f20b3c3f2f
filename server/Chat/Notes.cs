/*
 * Keeps the notes on a room's board with their comments and likes, and answers the calls that read
 * and change them. Reading and deleting get the room through Room; writing and liking get it
 * through Board. Changes to an existing note go through Change, which finds it, runs the given
 * action and then calls talk.Renew. WithNote builds a reply around that, with a note marked as
 * deleted if none is found, while Judge refuses instead. Adding and deleting a note work on the
 * store directly.
 */
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>What a note or a comment says.</summary>
internal sealed record NotePost(long Id, uint Uid, string Text, int StampId, DateTimeOffset Created)
{
    /// <summary>Tells of a note.</summary>
    public NoteMessage ToMessage() => new(Text, StampId, Id);
}

/// <summary>A note on a room's board.</summary>
internal sealed class TalkNote : IIndexed
{
    /// <summary>
    /// The note has no id of its own. Notes and comments both draw theirs from
    /// NextId&lt;NotePost&gt;.
    /// </summary>
    public long Id => Post.Id;

    public required ChatRoomId RoomId { get; init; }

    /// <summary>
    /// A replacement must keep the Id, because the note's own Id is read from here. Rewritten does
    /// so by copying the record.
    /// </summary>
    public required NotePost Post { get; set; }

    public List<NotePost> Comments { get; init; } = [];

    /// <summary>
    /// From a player's uid to how often that player has liked the note.
    /// </summary>
    public Dictionary<uint, int> Likes { get; init; } = [];

    /// <summary>
    /// The boards look notes up by this key. RoomId can't change after creation, so the key stays
    /// true.
    /// </summary>
    public IEnumerable<object> Keys => [RoomId];

    public void Like(uint uid) => Likes[uid] = Likes.GetValueOrDefault(uid) + 1;
}

/// <summary>
/// The boards of rooms. All members read, like and comment; only authors change and delete. Nobody turns pages there, so that a reply
/// has all notes or comments, however few are asked for.
/// </summary>
internal sealed class Notes(Session session, Store store, TalkRooms rooms, Talk talk, StampPalette stamps, Players players, PlayerRecords records, TimeProvider time)
    : IAnswers<IChat>
{
    public NoteTopicResponse[] GetNoteTopicsAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, int from, int count)
    {
        var room = Room(roomIdX, roomIdY, roomIdType);
        // Reversed before skipping, so that from counts back from the end of the store's order.
        // With 5 notes and from at 2, the last two are left out and three are given.
        return [.. store.With<TalkNote>(room.RoomId).Reverse().Skip(from).Select(note => ToRecord(room, note))];
    }

    /// <summary>
    /// Without an action WithNote only reads, and nothing is renewed. Here from leaves out the
    /// newest comments: with 5 of them and from at 2, the oldest three are given.
    /// </summary>
    public NoteTopicDetailResponse GetNoteTopicWithCommentsAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId, int from, int count) =>
        WithNote(Room(roomIdX, roomIdY, roomIdType), topicId, from);

    public NoteTopicDetailResponse AddNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType chatRoomIdType, string message, int stampId, int from, int count)
    {
        var room = Board(roomIdX, roomIdY, chatRoomIdType);
        // Checked before the post is made, and counted for this room alone.
        Refusal.Unless(store.With<TalkNote>(room.RoomId).Count < GameRules.MostNotes, "這裡的記事已經滿了。\n刪掉舊的記事，就能再寫新的。");
        var post = NewPost(message, stampId, TextLimits.Note);
        // Stored before the message goes out, because the message carries the note's id and
        // WithNote has to find the note afterwards.
        store.Add(new TalkNote { RoomId = room.RoomId, Post = post });
        talk.Post(room.RoomId, session.Player, post.ToMessage());
        return WithNote(room, post.Id, from);
    }

    /// <summary>
    /// Own runs before the new text is checked, so another player is refused as a non-author
    /// whatever the text. The id, author and time of creation stay.
    /// </summary>
    public NoteTopicDetailResponse UpdateNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId, string message, int stampId, int from, int count) =>
        WithNote(Board(roomIdX, roomIdY, roomIdType), topicId, from, note => note.Post = Rewritten(Own(note.Post), message, stampId, TextLimits.Note));

    public NoteTopicResponse[] DeleteNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId, int from, int count)
    {
        // A note that is already gone is no error: the reply is the current list either way.
        if (Find(Room(roomIdX, roomIdY, roomIdType), topicId) is { } note)
        {
            // Called for its refusal alone, and so it has to come before the removal.
            Own(note.Post);
            store.Remove(note);
            talk.Renew(note);
        }

        return GetNoteTopicsAsync(roomIdX, roomIdY, roomIdType, from, count);
    }

    public NoteTopicDetailResponse AddNoteTopicCommentAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId, string message, int stampId, int from, int count) =>
        WithNote(Board(roomIdX, roomIdY, roomIdType), topicId, from, note =>
        {
            // The same limit as for notes on a board, here counted for one note. A refusal inside
            // the action leaves the note unchanged and skips Renew.
            Refusal.Unless(note.Comments.Count < GameRules.MostNotes, "這則記事的留言已經滿了。");
            note.Comments.Add(NewPost(message, stampId, TextLimits.NoteComment));
        });

    public NoteTopicDetailResponse UpdateNoteTopicCommentAsync(
        long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId, long messageId, string message, int stampId, int from, int count) =>
        WithNote(Board(roomIdX, roomIdY, roomIdType), topicId, from, note =>
        {
            var index = note.Comments.FindIndex(comment => comment.Id == messageId);
            // Editing a comment that is gone is refused, since the text would be lost silently.
            // Deleting one that is gone is let pass.
            Refusal.Unless(index >= 0, "這則留言已經刪除了。");
            note.Comments[index] = Rewritten(Own(note.Comments[index]), message, stampId, TextLimits.NoteComment);
        });

    /// <summary>
    /// Here messageId comes before topicId, the other way round than in
    /// UpdateNoteTopicCommentAsync. Both are long, so the compiler won't notice a swap.
    /// </summary>
    public NoteTopicDetailResponse DeleteNoteTopicCommentAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long messageId, long topicId, int from, int count) =>
        WithNote(Room(roomIdX, roomIdY, roomIdType), topicId, from, note =>
        {
            if (note.Comments.Find(comment => comment.Id == messageId) is { } comment)
            {
                // Records compare by value, and the Id is part of that, so Remove finds this very
                // comment.
                note.Comments.Remove(Own(comment));
            }
        });

    public void AddLikeToNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId) =>
        Judge(Board(roomIdX, roomIdY, roomIdType), topicId, note => note.Like(session.Uid));

    /// <summary>
    /// Takes away the player's whole entry: after three likes, one cancel leaves none. Without a
    /// like nothing is removed, and that isn't refused.
    /// </summary>
    public void CancelLikeToNoteTopicAsync(long roomIdX, long roomIdY, ChatRoomIdType roomIdType, long topicId) =>
        Judge(Board(roomIdX, roomIdY, roomIdType), topicId, note => note.Likes.Remove(session.Uid));

    private TalkRoom Room(long x, long y, ChatRoomIdType type) => rooms.PeekAs(session.Uid, new(x, y, type));

    /// <summary>The room of a note that is to be written.</summary>
    private TalkRoom Board(long x, long y, ChatRoomIdType type) => talk.OpenTo(session.Player, new(x, y, type));

    /// <summary>
    /// A note of another room counts as missing. The topicId comes from the client, and access was
    /// checked for this room alone.
    /// </summary>
    private TalkNote? Find(TalkRoom room, long topicId) => store.Find<TalkNote>(topicId) is { } note && note.RoomId == room.RoomId ? note : null;

    private NotePost Own(NotePost post) => post.Uid == session.Uid ? post : throw Refusal.Because("只有作者可以修改或刪除。");

    /// <summary>
    /// Starts from a blank post and lets Rewritten fill it, so that new and edited posts obey the
    /// same rules.
    /// </summary>
    private NotePost NewPost(string text, int stampId, int limit) => Rewritten(new(store.NextId<NotePost>(), session.Uid, "", 0, time.GetUtcNow()), text, stampId, limit);

    private NotePost Rewritten(NotePost post, string text, int stampId, int limit)
    {
        // A stamp id below zero becomes 0, which stands for no stamp, so that -5 with an empty
        // text is refused by the next check.
        var rewritten = post with { Text = PlayerText.Cut(text, limit, keepsLines: true), StampId = Math.Max(0, stampId) };
        Refusal.Unless(rewritten.StampId > 0 || rewritten.Text.Length > 0, "沒有文字也沒有貼圖，無法發佈。");
        // Ownership is asked about only for an id above zero, where stampId and the limited value
        // are the same.
        Refusal.Unless(rewritten.StampId == 0 || stamps.Owns(session.Player, stampId));
        return rewritten;
    }

    /// <summary>Gives a note with its comments, the oldest first, after it has been changed.</summary>
    private NoteTopicDetailResponse WithNote(TalkRoom room, long topicId, int from, Action<TalkNote>? change = null) =>
        (change is null ? Find(room, topicId) : Change(room, topicId, change)) is { } note
            ? new() { Topic = ToRecord(room, note), Comments = [.. note.Comments.SkipLast(from).Select(comment => ToRecord(room, note, comment))] }
            : new() { Topic = new() { RoomId = room.RoomId, RoomName = NameOf(room), TopicId = topicId, Deleted = true, LikeUidDictionary = [] }, Comments = [] };

    /// <summary>The reply has no word for a note that is gone.</summary>
    private void Judge(TalkRoom room, long topicId, Action<TalkNote> change) => Refusal.Unless(Change(room, topicId, change) is not null, "這則記事已經刪除了。");

    /// <summary>
    /// Renew runs after the action, so that it gets the changed note, and not at all if the action
    /// throws or the note is missing.
    /// </summary>
    private TalkNote? Change(TalkRoom room, long topicId, Action<TalkNote> change)
    {
        var note = Find(room, topicId);
        if (note is not null)
        {
            change(note);
            talk.Renew(note);
        }

        return note;
    }

    /// <summary>
    /// A peer room goes by the other member's name, so its two members see different names. First
    /// throws if there is no other member.
    /// </summary>
    private string NameOf(TalkRoom room) => room.Type == ChatRoomType.Peer ? players.Peek(room.Uids.First(uid => uid != session.Uid))!.Name : room.Name;

    private NoteTopicResponse ToRecord(TalkRoom room, TalkNote note)
    {
        // Looked up for each reply, so an old note shows its author's present name and avatar. The
        // author must still be found.
        var author = records.User(players.Peek(note.Post.Uid)!);
        // The likes are copied, so that the reply doesn't share the dictionary that Like changes.
        return new()
        {
            RoomId = room.RoomId,
            RoomName = NameOf(room),
            TopicId = note.Id,
            Uid = author.Uid,
            UserName = author.Name,
            DisplayJobId = author.DisplayJobId,
            AvatarInfo = author.AvatarInfo,
            Message = note.Post.Text,
            StampId = note.Post.StampId,
            CreatedDate = time.ToLocal(note.Post.Created),
            CommentCount = note.Comments.Count,
            LikeUidDictionary = new(note.Likes),
        };
    }

    /// <summary>
    /// TopicId is the note's and MessageId the comment's, which is the pair that the calls on
    /// comments take.
    /// </summary>
    private NoteTopicCommentResponse ToRecord(TalkRoom room, TalkNote note, NotePost comment)
    {
        var author = records.User(players.Peek(comment.Uid)!);
        return new()
        {
            RoomId = room.RoomId,
            RoomName = NameOf(room),
            TopicId = note.Id,
            MessageId = comment.Id,
            Uid = author.Uid,
            UserName = author.Name,
            DisplayJobId = author.DisplayJobId,
            AvatarInfo = author.AvatarInfo,
            Comment = comment.Text,
            StampId = comment.StampId,
            CreatedDate = time.ToLocal(comment.Created),
        };
    }
}
