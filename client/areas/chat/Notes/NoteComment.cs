using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts.Note;

/// <summary>Words or a stamp below a note.</summary>
public sealed class NoteComment : NotePost
{
    public NoteComment(NoteTopicCommentResponse response)
    {
        (RoomId, TopicId, MessageId, CommentBody, StampId) = (response.RoomId, response.TopicId, response.MessageId, response.Comment, response.StampId);
        (Uid, UserName, DisplayJobId, AvatarInfo, CreatedDate) = (response.Uid, response.UserName, response.DisplayJobId, response.AvatarInfo, response.CreatedDate ?? default);
    }

    public long MessageId { get; }

    public string CommentBody { get; }

    public IObservable<NoteDetail> UpdateComment(long messageId, string message, int stampId) =>
        AsDetail(Api.UpdateNoteTopicCommentAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, TopicId, messageId, message, stampId));

    public IObservable<NoteDetail> DeleteComment() => AsDetail(Api.DeleteNoteTopicCommentAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, MessageId, TopicId));
}
