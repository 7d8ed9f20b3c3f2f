using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>A screen on which the player picks one of their rooms.</summary>
public abstract class ChatRoomListSceneBase : ChatPageSceneBase
{
    [Stored]
    public ChatRoomFilterTabGroupPresenter FilterTabGroup { get; set; } = null!;

    protected ChatRoomFilterSet FilterSet => field ??= new ChatRoomFilterSet(Rooms, FirstTab, isPaging: true).AddTo(LifetimeDisposables);

    protected virtual IReadOnlyReactiveCollection<ChatRoom> Rooms => Chat.ChatRooms.RecentRooms;

    protected virtual FriendTabType FirstTab => FriendTabType.Favorites;

    /// <summary>The rows stay as they are while the screen is away. If the next screen can't be shown, they go on at once.</summary>
    public override IObservable<bool> Leaving(bool keepCurrentScene)
    {
        FilterSet.PendingUpdate.Value = true;
        SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().Where(_ => IsActive).Subscribe(_ => FilterSet.PendingUpdate.Value = false).AddTo(LifetimeDisposables);
        return base.Leaving(keepCurrentScene);
    }

    protected override void Fill(Arrival arrival) => FilterSet.Reset();

    protected override void InitializeCore() => FilterTabGroup.Initialize(FilterSet, SceneShared);
}
