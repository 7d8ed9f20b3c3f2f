/*
 * Works out whether the open room is a talk with a stranger, and binds the buttons for that case
 * and for an invitation. BindMenus runs from Initialize, after args is set. Each change of room,
 * friend count or friend request asks FindStranger again, and its answer is kept in stranger and
 * decides whether NotFriendMenuPanel shows. The buttons for invitations go by the focused room of
 * ChatContext instead.
 */
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <remarks>What the player is offered in a room with a stranger, and in a group that has invited them.</remarks>
public sealed partial class ChatPanelPresenter
{
    private readonly Subject<Unit> friendshipMayHaveChanged = new();
    /// <summary>
    /// Null whenever NotFriendMenuPanel is hidden. The blacklist and friend buttons read it without
    /// a check, so they may be clickable only while that panel shows.
    /// </summary>
    private UserProfileResponse? stranger;

    [Stored]
    public UIElement NotFriendMenuPanel { get; set; } = null!;

    [Stored]
    public Button LeaveButton { get; set; } = null!;

    [Stored]
    public Button BlackListButton { get; set; } = null!;

    [Stored]
    public Button AddFriendButton { get; set; } = null!;

    [Stored]
    public UIElement InviteMenuPanel { get; set; } = null!;

    [Stored]
    public Button ApproveInviteButton { get; set; } = null!;

    [Stored]
    public Button DeleteInviteButton { get; set; } = null!;

    [Stored]
    public Button MemberForInviteButton { get; set; } = null!;

    private static ChatContext Chat => ChatContext.Instance;

    private static INavigationService Navigation => NavigationService.Current;

    public void UpdateInvitedRoomMenu(bool isInvited) => InviteMenuPanel.Show(isInvited);

    /// <summary>
    /// Completes without doing anything if no room is in focus, so the buttons need no check of
    /// their own.
    /// </summary>
    private static IObservable<Unit> WithInvitation(Func<ChatRoomId, IObservable<Unit>> answer) =>
        Chat.FocusedChatRoomId.Value is { } id ? answer(id) : Observable.ReturnUnit();

    private void BindMenus(SceneSharedParameters sceneShared)
    {
        var friendships = Chat.Members.ObserveFriendCount().Skip(1).ToUnit();
        // Switch drops a look-up that is still under way when a newer cause arrives, so a late
        // answer for the room before can't replace the stranger of this one.
        Client.Room.ToUnit().Merge(friendshipMayHaveChanged).Merge(friendships).Select(_ => FindStranger()).Switch().Subscribe(profile =>
        {
            stranger = profile;
            NotFriendMenuPanel.Show(profile is not null);
            AddFriendButton.GetComponentInChildren<TextElement>(true)!.Text =
                (profile?.FriendApproveType == FriendApproveType.Requesting ? Term.Chat.WithdrawOfferConfirmShort : Term.Chat.AddFriendByRoom).GetTerm();
        }).AddTo(LifetimeDisposables);
        Bind(LeaveButton, static () => Navigation.NavigateBackAsync(true).ToUnit());
        Bind(BlackListButton, () => BlackList.NavigateAddBlackListPopup(stranger!, isAutoNavigateBackOnEnd: true).ToUnit());
        // Asks for the profile again afterwards, because a request that was just made or withdrawn
        // changes the button's text.
        Bind(AddFriendButton, () => Friend.NavigateFriendRequestPopup(stranger!, stranger!.FriendApproveType).ToUnit().Do(friendshipMayHaveChanged.OnNext));
        // The order matters: the room is opened after the approval has gone through, and the
        // invitation's panel goes after that. If either call fails, the panel stays.
        Bind(ApproveInviteButton, () => WithInvitation(id => Chat.ApproveGroupRoomInvite(id)
            .SelectMany(_ => Client.SwitchRoomAsync(id, withMember: true, forceLatest: false))
            .Do(_ => UpdateInvitedRoomMenu(false))
            .ToUnit()));
        Bind(DeleteInviteButton, static () => WithInvitation(static id => Chat.DeleteGroupRoomInvite(id).SelectMany(static _ => Navigation.NavigateBackAsync(Unit.Default)).ToUnit()));
        Bind(MemberForInviteButton, static () => Chat.FocusedChatRoom is { } room ? Navigation.NavigateAsync(new TalkRoomMemberListSceneArgs(room)) : Observable.ReturnUnit());

        void Bind(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(sceneShared.CanUserInput, action).AddTo(LifetimeDisposables);
    }

    /// <summary>Gives none unless the player talks alone with somebody who is no friend.</summary>
    private IObservable<UserProfileResponse?> FindStranger()
    {
        if (args.ChatPanelType == ChatPanelType.TalkRoom && Client.Room.Value is { IsNotFriendChat: true } room)
        {
            // The error is caught inside the look-up, as it would otherwise end the subscription
            // in BindMenus and later rooms would get no answer. The cache is passed over because
            // the state of a friend request may just have changed.
            return room.GetMemberUserProfile(room.GetPeerMember().Uid, noCache: true).Catch<UserProfileResponse?, Exception>(static error =>
            {
                logger.Warning(error);
                return Observable.Return<UserProfileResponse?>(null);
            });
        }

        Client.RemoveNotFriendMessage();
        return Observable.Return<UserProfileResponse?>(null);
    }
}
