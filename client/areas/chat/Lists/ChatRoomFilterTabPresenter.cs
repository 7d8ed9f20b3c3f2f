using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A tab of a list of rooms, with how much under it is unread.</summary>
public sealed class ChatRoomFilterTabPresenter : SolvanePresenterBase<ChatRoomFilterSet>
{
    [Stored]
    public FriendTabType FilterType { get; set; }

    [Stored]
    public UIElement UnreadCountBadgePanel { get; set; } = null!;

    [Stored]
    public TextElement UnreadCountBadgeText { get; set; } = null!;

    public override void Initialize(ChatRoomFilterSet argument, SceneSharedParameters sceneShared)
    {
        var tab = GetComponent<TabElementPresenter>()!;
        tab.Initialize(false, sceneShared);
        argument.CurrentFilterType.Subscribe(type => tab.IsActive.Value = type == FilterType).AddTo(LifetimeDisposables);
        tab.Button.SubscribeTap(sceneShared.CanUserInput, () => (argument.CurrentFilterType.Value, argument.Page.Value) = (FilterType, 1)).AddTo(LifetimeDisposables);
        ChatContext.Instance.OnUpdateUnreadCount.ThrottleFrames(1).StartWith(Unit.Default)
            .Select(_ => argument.CountUnread(FilterType))
            .SubscribeToBadge(UnreadCountBadgePanel, UnreadCountBadgeText)
            .AddTo(LifetimeDisposables);
    }
}
