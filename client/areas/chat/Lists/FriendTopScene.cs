using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>The chat's first screen: the player's rooms, and the ways to new friends and groups.</summary>
public sealed class FriendTopScene : ChatRoomListSceneBase
{
    private const int HelpArticle = 1000010;

    private readonly FriendRequestApprove requests = new();

    [Stored]
    public Button AddFriendButton { get; set; } = null!;

    /// <summary>There while any request is open.</summary>
    [Stored]
    public Button FriendRequestListButton { get; set; } = null!;

    [Stored]
    public UIElement BadgeBase { get; set; } = null!;

    [Stored]
    public TextElement BadgeText { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Chat;

    protected override SceneArgsBase WayOut => new HomeSceneArgs();

    protected override IReadOnlyReactiveCollection<ChatRoom> Rooms => Chat.ChatRooms.RecentAndInvitedRooms;

    protected override FriendTabType FirstTab => ApplicationContext.Current.User.LastOpenFriendTabType ?? base.FirstTab;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        ApplicationContext.Current.User.LastOpenChatRoomId = null;
        return options.HasFlag(NavigationOptions.NavigateBack) || RawArg is not FriendTopSceneArgs { ResourceCleaner: { } clean }
            ? base.Enter(options)
            : base.Enter(options).SelectMany(_ => clean());
    }

    protected override IObservable<Unit> RenewAsync() => requests.UpdateRequests();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => requests.OnConnectObservable().SelectMany(_ => Observable.WhenAll(requests.UpdateRequests(), Chat.Refresh(isForceRefresh: true)));

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        if (arrival == Arrival.Anew)
        {
            FilterSet.CurrentFilterType.Value = FirstTab;
        }
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        HelpPromptButtonPresenter.Initialize(HelpArticle, SceneShared);
        BindClick(AddFriendButton, static () => Navigation.NavigateAsync(new AddFriendSceneArgs()));
        BindClick(FriendRequestListButton, static () => Navigation.NavigateAsync(new FriendRequestListSceneArgs()));
        requests.ApprovalPendingUsers.CombineLatest(requests.RequestingUsers, static (waiting, sent) => waiting.Length + sent.Length > 0)
            .SubscribeToShow(FriendRequestListButton)
            .AddTo(LifetimeDisposables);
        requests.ApprovalPendingUsers.Select(static waiting => waiting.Length).SubscribeToBadge(BadgeBase, BadgeText, int.MaxValue).AddTo(LifetimeDisposables);
    }

    protected override bool CanGlobalBackCore() => ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true } && base.CanGlobalBackCore();
}
