/*
 * Shows a room's notes, newest first, or a panel inviting the first one if there are none. Notes
 * come from the args or the server on arrival, and again from the server when a note message for
 * this room is received. Both ways end in Show, which replaces the whole list and switches between
 * the two layouts.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts.Note;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>A room's board of notes.</summary>
public sealed class NoteTopScene : ChatPageSceneBase
{
    private const int MascotStampId = 201260;

    private readonly ReactiveCollection<NotePanelPresenterArgs> notes = [];

    [Stored]
    public TextElement RoomNameText { get; set; } = null!;

    [Stored]
    public TextElement NoteTopTitle { get; set; } = null!;

    [Stored]
    public NoteListPresenter NoteListPresenter { get; set; } = null!;

    /// <summary>There while the board has notes.</summary>
    [Stored]
    public Button HeaderPostNoteButton { get; set; } = null!;

    /// <summary>Stands on an empty board, with the mascot and a button of its own.</summary>
    [Stored]
    public UIElement InitPanel { get; set; } = null!;

    [Stored]
    public ImageElement DidezuImage { get; set; } = null!;

    [Stored]
    public Button PostNoteButton { get; set; } = null!;

    private NoteTopSceneArgs Args => (NoteTopSceneArgs)RawArg!;

    /// <summary>
    /// Notes from the args serve only a new arrival. On any other the board is asked for again,
    /// since the player may have just written, changed or deleted a note.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => (arrival == Arrival.Anew && Args.Notes is { } known ? Observable.Return(known) : Note.GetNotes(Args.RoomId)).Do(Show).ToUnit();

    protected override void InitializeCore()
    {
        NoteListPresenter.Initialize(notes, SceneShared);
        DidezuImage.ShowStamp(MascotStampId).AddTo(LifetimeDisposables);
        // Only messages that come while this screen is active count. Switch drops an unfinished
        // request when a newer message starts another, so an older answer can't overwrite a later
        // one.
        Chat.ObserveMessageReceived()
            .Where(message => IsActive && message.Type == ChatMessageType.Note && message.RoomId == Args.RoomId)
            .Select(_ => Note.GetNotes(Args.RoomId).OrNothing())
            .Switch()
            .Subscribe(Show)
            .AddTo(LifetimeDisposables);
        // Without a topic and a comment, the edit screen writes a new note.
        Array.ForEach([HeaderPostNoteButton, PostNoteButton], button => BindClick(button, () => Navigation.NavigateAsync(new NoteEditSceneArgs(Args.RoomId, null, null))));
    }

    private void Show(Note[] board)
    {
        notes.ReplaceAll([.. board.OrderByDescending(static note => note.CreatedDate).Select(note => new NotePanelPresenterArgs(note, false))]);
        // A room that the chat doesn't know gets an empty name.
        RoomNameText.Text = Chat.ChatRooms.GetValueOrDefault(Args.RoomId)?.TitleText ?? "";
        NoteTopTitle.Text = board.Length == 0 ? Term.Chat.CommandNote.GetTerm() : Term.Chat.NoteTitle.GetTermFormat(board.Length);
        // Exactly one of the panel and the header button is wanted: the panel at 0 notes, the
        // header button from 1 on.
        InitPanel.Show(board.Length == 0);
        HeaderPostNoteButton.ShowInPlace(board.Length > 0);
    }
}
