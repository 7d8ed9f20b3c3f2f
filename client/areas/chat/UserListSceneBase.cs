/*
 * Fills a page of user cards from whatever FetchUsers of the subclass returns. Each arrival
 * replaces the content of Users, and the card list and the empty notice, both bound in
 * InitializeCore, follow that collection.
 */
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>A page of players' cards, fetched anew whenever it comes into view.</summary>
public abstract class UserListSceneBase : ChatPageSceneBase
{
    [Stored]
    public UserInfoPanelVirtualizedListPresenter UserListPresenter { get; set; } = null!;

    [Stored]
    public UIElement ListEmptyPanel { get; set; } = null!;

    protected ReactiveCollection<UserInfoListItemResponse> Users { get; } = [];

    protected abstract IObservable<UserInfoListItemResponse[]> FetchUsers();

    /// <summary>
    /// The former cards stay until the answer comes, and also if the fetch fails.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => FetchUsers().Do(Users.ReplaceAll).ToUnit();

    protected override void InitializeCore()
    {
        UserListPresenter.Initialize(Users, SceneShared);
        Users.SubscribeToEmptyNotice(ListEmptyPanel).AddTo(LifetimeDisposables);
    }
}
