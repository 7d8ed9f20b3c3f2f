using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts.Note;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <param name="Shown">The note on the screen, which a deletion replaces.</param>
public sealed record NoteCommentPanelPresenterArgs(NoteComment Comment, ReactiveProperty<NoteDetail> Shown);

public sealed class NoteDetailListPresenter : RecycledRowListPresenter<NoteCommentPanelPresenterArgs, NoteCommentPanelPresenter>;

public sealed class NoteCommentPanelPresenter : NotePostPresenterBase<NoteCommentPanelPresenterArgs>
{
    public override void ReplaceModel(NoteCommentPanelPresenterArgs model)
    {
        base.ReplaceModel(model);
        var comment = model.Comment;
        ShowPost(comment, comment.CommentBody);
        EditButton.Show(comment is { IsOwn: true, StampId: 0 });
        DeleteButton.Show(comment.IsOwn);
        Bind(EditButton, () => Navigation.NavigateAsync(new NoteEditSceneArgs(comment.RoomId, comment.TopicId, comment)));
        Bind(DeleteButton, () => Ask(Term.Chat.DeleteCommentConfirm.GetTerm())
            .SelectMany(_ => comment.DeleteComment())
            .SelectMany(note => note.ShowInOrLeave(model.Shown).SelectMany(_ => note.Deleted ? Observable.ReturnUnit() : Tell(Term.Chat.DeletedComment))));
    }
}
