using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>The player's friends with their meters.</summary>
public sealed class FriendListScene : ChatPageSceneBase
{
    private readonly ReactiveCollection<Friend> friends = [];
    private readonly ReactiveProperty<int> page = new(1);
    private readonly ReactiveProperty<int> lastPage = new(1);

    [Stored]
    public FriendListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public PageNumberPresenter PagingPresenter { get; set; } = null!;

    [Stored]
    public Button BreakUpButton { get; set; } = null!;

    [Stored]
    public Button ToFriendHistoryButton { get; set; } = null!;

    [Stored]
    public UIElement ListEmptyPanel { get; set; } = null!;

    [Stored]
    public TextElement FriendCountText { get; set; } = null!;

    public override bool HasFooter => true;

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    /// <summary>Battles have filled the meters meanwhile. If the server doesn't tell, the friends are shown as they were.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            RefreshList();
            return Observable.ReturnUnit();
        }

        friends.Clear();
        page.Value = 1;
        return Chat.RefreshChatInfo().OrNothing().DefaultIfEmpty().Do(_ => RefreshList());
    }

    protected override void InitializeCore()
    {
        PagingPresenter.Initialize((page, lastPage), SceneShared);
        ListPresenter.Initialize(friends, SceneShared);
        friends.SubscribeToEmptyNotice(ListEmptyPanel).AddTo(LifetimeDisposables);
        page.Skip(1).Subscribe(_ => RefreshList()).AddTo(LifetimeDisposables);
        BindClick(ToFriendHistoryButton, static () => Navigation.NavigateAsync(new FriendHistorySceneArgs()));
        BindClick(BreakUpButton, BreakUp);
    }

    private IObservable<Unit> BreakUp() => Navigation.PopupExAsync(new BreakupFriendsPopupSceneArgs())
        .Where(static first => !first.IsCanceled)
        .SelectMany(static first => Navigation.PopupExAsync(new BreakupFriendsConfirmationPopupSceneArgs(first.Value)))
        .Where(static second => !second.IsCanceled)
        .SelectMany(static second => FriendHistory.BreakupFriends(second.Value))
        .Do(reply =>
        {
            Array.ForEach(reply.BreakupTargetUserIds ?? [], static uid => Chat.Members.Remove(uid));
            RefreshList();
        })
        .ToUnit();

    private void RefreshList()
    {
        friends.ReplaceAll(Pages.Cut([.. Chat.Members.Values.OfType<Friend>().Where(static friend => friend.UserInfoResponse is not null)], page, lastPage));
        (BreakUpButton.Interactable, FriendCountText.Text) = (friends.Count > 0, Friend.CountText);
    }
}
