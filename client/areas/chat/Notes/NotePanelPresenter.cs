/*
 * Shows one note, either as a row of the board or at full length on its own screen; IsDetailScene
 * decides which. ReplaceModel fills the texts, sets what can be seen and pressed, and binds the
 * buttons to the note at hand. From the board, taps lead to the note's screen; there, the author
 * can edit and delete, and a wish to comment is passed on through OnCommentWanted.
 */
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <param name="IsDetailScene">The note stands on its own screen, not on the board.</param>
public sealed record NotePanelPresenterArgs(Note Note, bool IsDetailScene);

public sealed class NoteListPresenter : RecycledRowListPresenter<NotePanelPresenterArgs, NotePanelPresenter>;

/// <summary>A note with its likes and the number of its comments. On the board, only the beginning of a long one can be seen.</summary>
public sealed class NotePanelPresenter : NotePostPresenterBase<NotePanelPresenterArgs>
{
    private const float HighestPreview = 330;

    private readonly Subject<Unit> onCommentWanted = new();

    /// <summary>The note's words and stamp.</summary>
    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public UIElement Body { get; set; } = null!;

    [Stored]
    public UIElement MoreText { get; set; } = null!;

    [Stored]
    public Button LikeButton { get; set; } = null!;

    [Stored]
    public Button LikeListButton { get; set; } = null!;

    [Stored]
    public TextElement LikeCountText { get; set; } = null!;

    [Stored]
    public Button CommentButton { get; set; } = null!;

    [Stored]
    public Button CommentListButton { get; set; } = null!;

    [Stored]
    public TextElement CommentCountText { get; set; } = null!;

    /// <summary>On the note's own screen.</summary>
    public IObservable<Unit> OnCommentWanted => onCommentWanted;

    /// <summary>
    /// Rows are reused, so everything that depends on the note must be set here, for both values of
    /// IsDetailScene. The handlers capture this note and have to be bound again with each model.
    /// </summary>
    public override void ReplaceModel(NotePanelPresenterArgs model)
    {
        base.ReplaceModel(model);
        var (note, isDetail) = model;
        ShowPost(note, note.NoteBody);
        // The limit must be lifted for the detail screen, not just left unset, because Body keeps
        // its last value.
        Body.MaxHeight.Value = isDetail ? Length.PositiveInfinity : Length.FromAbsolute(HighestPreview);
        MoreText.Show(!isDetail);
        (LikeCountText.Text, CommentCountText.Text) = (note.LikeCountString, $"{note.CommentCount}");
        EditButton.Show(isDetail && note.IsOwn);
        DeleteButton.Show(isDetail && note.IsOwn);
        (DetailButton.Interactable, CommentListButton.Interactable) = (!isDetail || note.IsOwn, !isDetail);
        BindHold(AvatarIconPresenter, () => Navigation.NavigateAsync(new UserProfileSceneArgs(note.Uid)));
        // On the note's own screen a tap edits. Others than the author don't get there, as the
        // button is not interactable for them.
        Bind(DetailButton, () => isDetail ? Edit() : Open(isDirectComment: false));
        Bind(EditButton, Edit);
        Bind(DeleteButton, () => Delete(note));
        // The count is read again from the same note, so it has to wait until AddLike has yielded.
        Bind(LikeButton, () => note.AddLike().Do(_ => LikeCountText.Text = note.LikeCountString));
        // With no likes there is no list to open, and the tap does nothing.
        Bind(LikeListButton, () => note.LikeUidDictionary.Count > 0 ? Navigation.NavigateAsync(new NoteLikeSceneArgs(note)) : Observable.ReturnUnit());
        Bind(CommentListButton, () => Open(isDirectComment: false));
        // On its own screen the panel only raises the event and leaves the answer to its
        // subscribers. From the board it opens that screen with the comment bar wanted at once.
        Bind(CommentButton, () => isDetail ? Observable.ReturnUnit().Do(onCommentWanted.OnNext) : Open(isDirectComment: true));

        IObservable<Unit> Open(bool isDirectComment) => NoteDetail.NavigateToNoteDetail(note.RoomId, note.TopicId, isDirectComment).ToUnit();

        IObservable<Unit> Edit() => Navigation.NavigateAsync(new NoteEditSceneArgs(note.RoomId, note.TopicId, null));
    }

    /// <summary>
    /// Each step waits for the one before: a refusal ends the chain before DeleteNote, and the way
    /// back opens only after the player has been told. Going back fits because the delete button
    /// shows only on the note's own screen.
    /// </summary>
    private static IObservable<Unit> Delete(Note note) => Ask(Term.Chat.DeleteNoteConfirm.GetTermFormat(SolvaneColor.ConvertColorCode(SolvaneColor.UIFontColor.WarningForLight)))
        .SelectMany(_ => note.DeleteNote())
        .SelectMany(static _ => Tell(Term.Chat.DeletedNote))
        .SelectMany(static _ => Navigation.NavigateBackAsync())
        .ToUnit();
}
