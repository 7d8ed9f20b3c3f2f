using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A room in a list, with its latest message, what is unread and the star of a favourite.</summary>
public abstract class ChatRoomRowPresenterBase : RecycledRowPresenter<ChatRoom>
{
    [Stored]
    public ObservableLongPointerDownTrigger BaseButton { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement LastMessageText { get; set; } = null!;

    [Stored]
    public UIElement BadgePanel { get; set; } = null!;

    [Stored]
    public TextElement BadgeText { get; set; } = null!;

    [Stored]
    public Button FavoriteButton { get; set; } = null!;

    [Stored]
    public ImageElement FavoriteImage { get; set; } = null!;

    [Stored]
    public Sprite FavoriteOn { get; set; } = null!;

    [Stored]
    public Sprite FavoriteOff { get; set; } = null!;

    /// <summary>What a tap does in place of opening the room.</summary>
    public Func<ChatRoom, IObservable<Unit>>? Choose { get; set; }

    /// <summary>Whether holding the row shows who is in the room.</summary>
    public bool ShowsMembers { get; set; } = true;

    /// <summary>How much of the latest message is shown.</summary>
    protected abstract int MessageLength { get; }

    public override void ReplaceModel(ChatRoom model)
    {
        base.ReplaceModel(model);
        new CompositeDisposable(
            model.Name.Select(static name => name ?? "").SubscribeToText(NameText),
            model.LatestMessage.Select(latest => latest?.GetShortText(MessageLength) ?? "").SubscribeToText(LastMessageText),
            model.UnreadCount.SubscribeToBadge(BadgePanel, BadgeText),
            ChatContext.Instance.FavoriteRoomIdList.ObserveCountChanged(true).Select(_ => model.IsFavorite ? FavoriteOn : FavoriteOff).SubscribeToImage(FavoriteImage)).AddTo(ModelDependentDisposables);
        Bind(BaseButton, () => Choose?.Invoke(model) ?? ChatContext.Instance.NavigateToTalkRoom(model.RoomId));
        BindHold(BaseButton, () => ShowsMembers ? OnLongTapAsync(model) : Observable.ReturnUnit());
        Bind(FavoriteButton, () => ToggleFavorite(model));
    }

    protected virtual IObservable<Unit> ToggleFavorite(ChatRoom model) => model.ToggleFavorite();

    protected abstract IObservable<Unit> OnLongTapAsync(ChatRoom model);
}
