/*
 * Leads to the friend list, the search by uid and two invitation pages outside the game. The list
 * is a scene, the search is a routine of several steps, and both invitation buttons share
 * OpenInvitationAsync, which gets a guid from the server before it opens the page.
 */
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class MenuFriendSceneArgs() : SceneArgsBase(SceneNames.MenuFriend);

/// <summary>The ways to see, find and invite friends.</summary>
public sealed class MenuFriendScene : MenuPageSceneBase
{
    [Stored]
    public Button FriendListButton { get; set; } = null!;

    [Stored]
    public Button FriendSearchButton { get; set; } = null!;

    [Stored]
    public Button FriendInviteButton { get; set; } = null!;

    [Stored]
    public Button FriendInvitationReceiveButton { get; set; } = null!;

    protected override SceneArgsBase WayOut => new MenuSceneArgs();

    protected override void InitializeCore()
    {
        BindClick(FriendListButton, static () => NavigationService.Current.NavigateAsync(new FriendListSceneArgs()));
        // The search is written as a routine, so it is wrapped into an observable to fit the click
        // binding.
        BindClick(FriendSearchButton, static () => Observable.FromRoutine(FriendSearch.BeginStepsSearchByUid));
        BindClick(FriendInviteButton, static () => OpenInvitationAsync("Index"));
        BindClick(FriendInvitationReceiveButton, static () => OpenInvitationAsync("ReceiveInvitation"));
    }

    /// <summary>
    /// Only a fresh arrival refreshes the chat data; any other kind finishes at once without a
    /// request.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? ChatContext.Instance.Refresh(true).ToUnit() : Observable.ReturnUnit();

    /// <summary>
    /// Sends the guid held so far, if there is one, and keeps the one that comes back for the next
    /// call. With Index as the page, the address ends in /Invitation/Index?guid= and the guid,
    /// escaped so that no character of it can break the query.
    /// </summary>
    private static IObservable<Unit> OpenInvitationAsync(string page) => new SolvaneClient().Invitation.GetGuidAsync(ApplicationContext.Current.InvitationGUID ?? "").SelectMany(guid =>
    {
        ApplicationContext.Current.InvitationGUID = guid;
        return OutsidePage.OpenAsync($"{ApplicationContext.Current.ApiEndPoint}/Invitation/{page}?guid={Uri.EscapeDataString(guid)}");
    });
}
