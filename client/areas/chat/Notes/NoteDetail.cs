using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts.Note;

/// <summary>A note with its comments.</summary>
public sealed class NoteDetail(NoteTopicDetailResponse response) : Note(response.Topic)
{
    /// <summary>The newest first.</summary>
    public NoteComment[] Comments { get; } = [.. response.Comments.Select(static comment => new NoteComment(comment)).OrderByDescending(static comment => comment.CreatedDate)];

    public bool Deleted { get; } = response.Topic.Deleted;

    public static IObservable<NoteDetail> GetDetail(ChatRoomId chatRoomId, long topicId) =>
        AsDetail(Api.GetNoteTopicWithCommentsAsync(chatRoomId.X, chatRoomId.Y, chatRoomId.ChatRoomIdType, topicId));

    /// <summary>Fetches a note and opens it. Gives false, after a popup, if it was deleted.</summary>
    public static IObservable<bool> NavigateToNoteDetail(ChatRoomId roomId, long topicId, bool isDirectComment) =>
        GetDetail(roomId, topicId).SelectMany(note => note.NavigateToNoteDetail(isDirectComment, SceneStackOperation.Push));

    public static IObservable<bool> ShowDeletedPopup() => NavigationService.Current.ShowMessagePopUpAsync(Term.Chat.NoteNotFound.GetTerm(), Term.Chat.NoteDeleted.GetTerm());

    public IObservable<NoteDetail> AddComment(string message) => Comment(message, 0);

    public IObservable<NoteDetail> AddStampComment(int stampId) => Comment("", stampId);

    /// <summary>Gives false, after a popup, if the note was deleted.</summary>
    public IObservable<bool> NavigateToNoteDetail(bool isDirectComment, SceneStackOperation sceneStackOperation) => Deleted
        ? ShowDeletedPopup().Select(static _ => false)
        : NavigationService.Current.NavigateAsync(new NoteDetailSceneArgs(this) { IsDirectComment = isDirectComment }, sceneStackOperation).Select(static _ => true);

    /// <summary>Takes the place of the note on the screen. If it was deleted meanwhile, the player is told so and goes back.</summary>
    public IObservable<Unit> ShowInOrLeave(ReactiveProperty<NoteDetail> shown)
    {
        if (Deleted)
        {
            return ShowDeletedPopup().SelectMany(static _ => NavigationService.Current.NavigateBackAsync(Unit.Default)).ToUnit();
        }

        shown.Value = this;
        return Observable.ReturnUnit();
    }

    private IObservable<NoteDetail> Comment(string message, int stampId) => AsDetail(Api.AddNoteTopicCommentAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, TopicId, message, stampId));
}
