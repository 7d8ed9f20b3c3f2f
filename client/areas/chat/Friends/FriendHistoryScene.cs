using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class FriendHistoryListPresenter : RowListPresenter<UserInfoListItemResponse, FriendHistoryPanelPresenter>
{
    /// <summary>Those whom the player has asked again.</summary>
    public uint[] RequestedUids { get; set; } = [];

    protected override void Fill(FriendHistoryPanelPresenter row, UserInfoListItemResponse model)
    {
        row.UpdateIsRequested(RequestedUids.Contains(model.User.Uid));
        base.Fill(row, model);
    }
}

/// <summary>Those who were the player's friends once. The server cuts the pages.</summary>
public sealed class FriendHistoryScene : ChatPageSceneBase
{
    private readonly ReactiveCollection<UserInfoListItemResponse> oldFriends = [];
    private readonly ReactiveProperty<int> currentPage = new(1);
    private readonly ReactiveProperty<int> totalPageCount = new(1);

    [Stored]
    public FriendHistoryListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public PageNumberPresenter PageViewPresenter { get; set; } = null!;

    [Stored]
    public UIElement ListEmptyPanel { get; set; } = null!;

    public override bool HasFooter => true;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return Observable.ReturnUnit();
        }

        currentPage.Value = 1;
        return GetCurrentPage();
    }

    protected override void InitializeCore()
    {
        PageViewPresenter.Initialize((currentPage, totalPageCount), SceneShared);
        ListPresenter.Initialize(oldFriends, SceneShared);
        oldFriends.SubscribeToEmptyNotice(ListEmptyPanel).AddTo(LifetimeDisposables);
        currentPage.Skip(1).Select(_ => GetCurrentPage().OrNothing()).Switch().Subscribe().AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> Back() => Navigation.NavigateBackWithUnloadSelfAsync(Unit.Default);

    private IObservable<Unit> GetCurrentPage() => FriendHistory.GetFriendHistory(currentPage.Value).Do(history =>
    {
        (ListPresenter.RequestedUids, totalPageCount.Value) = (history.ApplicatedUids ?? [], history.TotalPageCount);
        oldFriends.ReplaceAll([.. (history.OldFriends ?? []).OrderByDescending(static friend => friend.User.LastLoginDate)]);
    }).ToUnit();
}
