using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class RecommendFriendCollectionPresenter : RowListPresenter<UserInfoListItemResponse, FriendRequestPanelPresenter>;

/// <summary>Where the player finds new friends, and the id by which others find them.</summary>
public sealed class AddFriendScene : ChatPageSceneBase
{
    private readonly ReactiveCollection<UserInfoListItemResponse> recommended = [];
    private readonly FriendRequestApprove requests = new();

    private bool isFilled;

    [Stored]
    public RecommendFriendCollectionPresenter CollectionPresenter { get; set; } = null!;

    [Stored]
    public Button AddGroupButton { get; set; } = null!;

    [Stored]
    public Button FriendSearchButton { get; set; } = null!;

    [Stored]
    public TextElement MyIdText { get; set; } = null!;

    [Stored]
    public TextElement FriendCountText { get; set; } = null!;

    [Stored]
    public Button UidCopyButton { get; set; } = null!;

    /// <summary>Nobody new is recommended as long as the screen stays loaded.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => isFilled
        ? requests.UpdateRequests()
        : Observable.WhenAll(new SolvaneClient().Chat.GetRecommendedUsersAsync().Do(recommended.ReplaceAll).ToUnit(), Chat.Refresh(isForceRefresh: true), requests.UpdateRequests())
            .Do(_ => isFilled = true);

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override void Fill(Arrival arrival)
    {
        DropFriends();
        MarkRequested();
    }

    protected override void InitializeCore()
    {
        var uid = ApplicationContext.Current.Uid;
        CollectionPresenter.Initialize(recommended, SceneShared);
        MyIdText.Text = Term.Chat.MyID.GetTermFormat(uid);
        Chat.Members.ObserveFriendCount().Subscribe(_ => FriendCountText.Text = Friend.CountText).AddTo(LifetimeDisposables);
        Chat.Members.ObserveFriendCount().Where(_ => Navigation.CurrentScene.Value == this).Subscribe(_ => DropFriends()).AddTo(LifetimeDisposables);
        BindClick(AddGroupButton, static () => Navigation.NavigateAsync(new CreateGroupPopupSceneArgs(), keepCurrentScene: true));
        BindClick(FriendSearchButton, static () => Observable.FromRoutine(FriendSearch.BeginStepsSearchByUid));
        BindClick(UidCopyButton, () =>
        {
            Clipboard.Text = $"{uid}";
            return Navigation.TellAsync(Term.Other.CopyUidResultTitle, Term.Other.CopyUidResultBody);
        });
    }

    /// <summary>Whoever has accepted leaves the list.</summary>
    private void DropFriends()
    {
        foreach (var friend in recommended.Where(static user => Chat.Members.IsFriend(user.User.Uid)).ToArray())
        {
            recommended.Remove(friend);
        }
    }

    /// <summary>The player may have asked somebody on the list by their id.</summary>
    private void MarkRequested()
    {
        foreach (var row in CollectionPresenter.GetComponentsInChildren<FriendRequestPanelPresenter>(true))
        {
            row.UpdateIsRequested(requests.RequestingUsers.Value.Any(user => user.User.Uid == row.Model.User.Uid));
        }
    }
}
