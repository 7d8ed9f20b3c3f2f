using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts.Note;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>One note in full, with its comments.</summary>
public sealed class NoteDetailScene : ChatPageSceneBase
{
    private readonly ReactiveProperty<NoteDetail> note = new();
    private readonly ReactiveCollection<NoteCommentPanelPresenterArgs> comments = [];

    [Stored]
    public TextElement RoomNameText { get; set; } = null!;

    [Stored]
    public NotePanelPresenter NotePanelPresenter { get; set; } = null!;

    [Stored]
    public NoteDetailListPresenter NoteDetailListPresenter { get; set; } = null!;

    [Stored]
    public UIElement NoCommentText { get; set; } = null!;

    [Stored]
    public NoteFooterPanelPresenter NoteFooterPresenter { get; set; } = null!;

    private NoteDetailSceneArgs Args => (NoteDetailSceneArgs)RawArg!;

    /// <summary>A player may come back here from another note, so the one on the screen has to be the one that they left.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew && note.Value?.TopicId == Args.TopicId)
        {
            return Observable.ReturnUnit();
        }

        NoteFooterPresenter.SetVisibility(Args.IsDirectComment);
        return (Args.NoteDetail is { } known ? Observable.Return(known) : NoteDetail.GetDetail(Args.ChatRoomClient.RoomId.Value, Args.TopicId))
            .Do(note.SetValueAndForceNotify)
            .ToUnit();
    }

    protected override void InitializeCore()
    {
        NotePanelPresenter.Initialize(new(note.Value, true, Args.ChatRoomClient), SceneShared);
        NoteDetailListPresenter.Initialize(comments, SceneShared);
        NoteFooterPresenter.Initialize(new(Args.ChatRoomClient, note), SceneShared);
        comments.SubscribeToEmptyNotice(NoCommentText).AddTo(LifetimeDisposables);
        note.Subscribe(Show).AddTo(LifetimeDisposables);
        NotePanelPresenter.OnCommentWanted.Do(_ => NoteFooterPresenter.SetVisibility(true)).DelayFrames(1)
            .Subscribe(_ => NoteFooterPresenter.MessageInput.Select())
            .AddTo(LifetimeDisposables);
    }

    private void Show(NoteDetail shown)
    {
        RoomNameText.Text = Args.ChatRoomClient.Room.Value?.TitleText ?? shown.RoomName;
        NotePanelPresenter.ReplaceModel(new(shown, true, Args.ChatRoomClient));
        comments.ReplaceAll([.. shown.Comments.Select(comment => new NoteCommentPanelPresenterArgs(comment, Args.ChatRoomClient, note))]);
    }
}
