/*
 * Edits the text and stamp of a note, or the text alone of a comment. The args choose the case: no
 * TopicId is a new note, a TopicId without a Comment is an existing note, and a Comment is that
 * comment. On a new arrival ArriveAsync gets the note, Fill copies it to the input field and to
 * stampId, which the footer presenter shares, and Save reads both back.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Writes a note, or changes a note or a comment.</summary>
public sealed class NoteEditScene : ChatPageSceneBase
{
    private readonly ReactiveProperty<int> stampId = new();
    private Note note = new();

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public InputField InputText { get; set; } = null!;

    [Stored]
    public TextElement LengthText { get; set; } = null!;

    [Stored]
    public Button PostNoteButton { get; set; } = null!;

    [Stored]
    public NoteEditFooterPresenter NoteEditFooterPresenter { get; set; } = null!;

    private NoteEditSceneArgs Args => (NoteEditSceneArgs)RawArg!;

    private int LongestText => Args.Comment is null ? TextLimits.Note : TextLimits.NoteComment;

    /// <summary>
    /// Only a new arrival loads a note. On other arrivals the one at hand stays, and Fill likewise
    /// leaves the typed text and the chosen stamp alone.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew
        ? Observable.ReturnUnit()
        : (Args.TopicId is { } id ? NoteDetail.GetDetail(Args.RoomId, id) : Observable.Return(new Note())).Do(edited => note = edited).ToUnit();

    protected override void InitializeCore()
    {
        NoteEditFooterPresenter.Initialize(stampId, SceneShared);
        InputText.CutOnEndEdit(() => LongestText).AddTo(LifetimeDisposables);
        // The first value is skipped, as Fill calls ShowLength itself once the text is in.
        InputText.OnValueChangedAsObservable().Skip(1).Subscribe(_ => ShowLength()).AddTo(LifetimeDisposables);
        BindClick(PostNoteButton, Save);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return;
        }

        InputText.Text = Args.Comment?.CommentBody ?? note.NoteBody;
        // Notifies even if the value is the same, as with 0 on a new note, so the footer's
        // subscribers hear of each fill.
        stampId.SetValueAndForceNotify(Args.Comment is null ? note.StampId : 0);
        TitleText.Text = (Args.TopicId is null ? Term.Chat.Posting : Term.Chat.Edit).GetTerm();
        ShowLength();
        NoteEditFooterPresenter.Close();
        NoteEditFooterPresenter.Show(Args.Comment is null);
    }

    private void ShowLength() => LengthText.Text = $"{InputText.Text.Length}/{LongestText}";

    /// <summary>A changed note gets a new screen in place of the one that led here.</summary>
    private IObservable<Unit> Save()
    {
        if (Args.TopicId is null)
        {
            return Note.PostNote(Args.RoomId, InputText.Text, stampId.Value).SelectMany(_ => Back());
        }

        // A comment is sent with 0, since only notes carry a stamp here. If the saved note's
        // screen isn't shown, the player goes back instead.
        return (Args.Comment is { } comment ? comment.UpdateComment(comment.MessageId, InputText.Text, 0) : note.UpdateNote(InputText.Text, stampId.Value))
            .SelectMany(saved => saved.NavigateToNoteDetail(isDirectComment: false, SceneStackOperation.None))
            .Do(static _ => Navigation.Forget(static place => place is NoteDetailSceneArgs))
            .SelectMany(isShown => isShown ? Observable.ReturnUnit() : Back());
    }
}
