using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>One note in full, with its comments.</summary>
public sealed class NoteDetailScene : ChatPageSceneBase
{
    private readonly ReactiveProperty<NoteDetail> note = new();
    private readonly ReactiveCollection<NoteCommentPanelPresenterArgs> comments = [];
    private NoteDetail fetched = null!;

    [Stored]
    public TextElement RoomNameText { get; set; } = null!;

    [Stored]
    public NotePanelPresenter NotePanelPresenter { get; set; } = null!;

    [Stored]
    public NoteDetailListPresenter NoteDetailListPresenter { get; set; } = null!;

    [Stored]
    public NoteFooterPanelPresenter NoteFooterPresenter { get; set; } = null!;

    private NoteDetailSceneArgs Args => (NoteDetailSceneArgs)RawArg!;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew
        ? Observable.ReturnUnit()
        : (Args.NoteDetail is { } known ? Observable.Return(known) : NoteDetail.GetDetail(Args.RoomId, Args.TopicId)).Do(found => fetched = found).ToUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            NoteFooterPresenter.SetVisibility(Args.IsDirectComment);
            comments.Clear();
            note.SetValueAndForceNotify(fetched);
        }
    }

    protected override void InitializeCore()
    {
        NoteDetailListPresenter.Initialize(comments, SceneShared);
        NoteFooterPresenter.Initialize(note, SceneShared);
        note.Skip(1).Subscribe(Show).AddTo(LifetimeDisposables);
        Chat.ObserveMessageReceived()
            .Where(message => IsActive && message.Type == ChatMessageType.Note && NoteMessage.Read(message.RawText)?.TopicId == Args.TopicId)
            .Select(_ => NoteDetail.GetDetail(Args.RoomId, Args.TopicId).OrNothing())
            .Switch()
            .Where(static found => !found.Deleted)
            .Subscribe(found => note.Value = found)
            .AddTo(LifetimeDisposables);
        NotePanelPresenter.OnCommentWanted.Do(_ => NoteFooterPresenter.Show(true)).DelayFrames(1)
            .Subscribe(_ => NoteFooterPresenter.MessageInput.Select())
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Comments that are as they were keep their rows.</summary>
    private void Show(NoteDetail shown)
    {
        RoomNameText.Text = Chat.ChatRooms.GetValueOrDefault(Args.RoomId)?.TitleText ?? shown.RoomName;
        NotePanelPresenter.Initialize(new(shown, true), SceneShared);
        comments.ReplaceAll(
            [.. shown.Comments.Select(comment => new NoteCommentPanelPresenterArgs(comment, note))],
            static row => (row.Comment.MessageId, row.Comment.CommentBody),
            publishReplaceToSameItem: false);
    }
}
