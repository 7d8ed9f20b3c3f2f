using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>The friend requests that wait for the player's answer, and those that the player has sent.</summary>
public sealed class FriendRequestListScene : ChatPageSceneBase
{
    private const int ReceivedTab = 0;

    private readonly FriendRequestApprove requests = new();
    private readonly ReactiveCollection<UserInfoListItemResponse> users = [];

    [Stored]
    public TabGroupPresenter TabGroup { get; set; } = null!;

    [Stored]
    public FriendApproveListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public Button AllApproveButton { get; set; } = null!;

    [Stored]
    public Button AllRejectButton { get; set; } = null!;

    [Stored]
    public UIElement AllApproveOrRejectButtonsBase { get; set; } = null!;

    [Stored]
    public TextElement FriendCountText { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter ListEmptyPanel { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            TabGroup.SelectedTabIndex.Value = ReceivedTab;
        }

        return requests.OnConnectObservable().SelectMany(_ => Reload());
    }

    protected override void InitializeCore()
    {
        TabGroup.Initialize(ReceivedTab, SceneShared);
        ListPresenter.Initialize(users, SceneShared);
        HelpPromptButtonPresenter.Initialize(FriendTopScrollHeaderPanelPresenter.FriendsArticle, SceneShared);
        users.SubscribeToEmptyNotice(ListEmptyPanel).AddTo(LifetimeDisposables);
        Chat.Members.ObserveFriendCount().Subscribe(_ => FriendCountText.Text = Friend.CountText).AddTo(LifetimeDisposables);
        TabGroup.SelectedTabIndex.CombineLatest(requests.ApprovalPendingUsers, requests.RequestingUsers).Subscribe(state =>
        {
            var isReceived = ListPresenter.IsApprovalPendingsView.Value = state.First == ReceivedTab;
            users.ReplaceAll(isReceived ? state.Second : state.Third);
            AllApproveOrRejectButtonsBase.Show(isReceived);
            AllApproveButton.Interactable = AllRejectButton.Interactable = users.Count > 0;
            ListEmptyPanel.SetDescription((isReceived ? Term.Chat.EmptyListApproval : Term.Chat.EmptyListRequesting).GetTerm());
        }).AddTo(LifetimeDisposables);
        TabGroup.SelectedTabIndex.Skip(1).Subscribe(_ => ListPresenter.ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);
        Chat.ObserveFriendRequestReceived().Where(_ => IsActive).Select(_ => Reload().OrNothing()).Switch().Subscribe().AddTo(LifetimeDisposables);
        BindClick(AllApproveButton, ApproveAll);
        BindClick(AllRejectButton, () => new SolvaneClient().Chat.RejectAllRequestAsync().SelectMany(result =>
            result is FriendAllRequestResultType.PartlyRejected or FriendAllRequestResultType.AllFailed
                ? Navigation.PopupAsync<bool>(new OkCancelPopUpSceneArgs
                {
                    Title = Term.Chat.AllRejectFriendLimitTitle.GetTerm(),
                    Body = Term.Chat.AllRejectFriendLimitBody.GetTerm(),
                    CancelButtonText = Term.Shared.Close.GetTerm(),
                }).ToUnit()
                : Reload()));
    }

    private IObservable<Unit> Reload() =>
        Observable.WhenAll(requests.UpdateRequests(), Footer.Instance.RenewBadgesAsync());

    private IObservable<Unit> ApproveAll() => users is [var only]
        ? FriendConfirmPopupScene.TakeStep(FriendSearchType.Approve, new() { UserInfo = only }).ToUnit()
        : new SolvaneClient().Chat.ApproveAllRequestAsync().SelectMany(reply =>
        {
            if (reply.ChatInfo is { } info)
            {
                Chat.RefreshChatInfo(info);
            }

            return reply.FriendAllRequestResultType switch
            {
                FriendAllRequestResultType.OwnFriendLimit => Navigation.TellAsync(Term.Chat.AllApproveFriendLimitTitle, Term.Chat.AllApproveFriendLimitBody),
                FriendAllRequestResultType.PartlyBefriended or FriendAllRequestResultType.AllFailed =>
                    Navigation.TellAsync(Term.Chat.AllApproveFriendLimitTitle, "有些玩家的好友人數已達上限，無法成為好友。"),
                _ => Reload(),
            };
        });
}
