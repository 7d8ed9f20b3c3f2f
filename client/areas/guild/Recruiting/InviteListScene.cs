/*
 * Lists the open invitations of the player's guild and lets each be withdrawn. AddRow ties a
 * card's button to CancelInviteRequest, which asks, sends the request and then pushes
 * RequestSearch, so the list is fetched again instead of being edited in place.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class InviteListSceneArgs() : SceneArgsBase(SceneNames.InviteListScene);

/// <summary>Whom the player's guild has invited.</summary>
public sealed class InviteListScene : GuildListSceneBase<GuildInviteRequestResponse>
{
    protected override Enum EmptyText => Term.Guild.NotFoundInvitedUsers;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        CaptionMembers();
    }

    /// <summary>
    /// The request takes no page, so number goes unused and the reply is passed on as page 1.
    /// </summary>
    protected override IObservable<(GuildInviteRequestResponse[] Items, int Page)> FetchAsync(int number) => new SolvaneClient().Guild.GetInvitesAsync().Select(static invitations => (invitations, 1));

    protected override void AddRow(GuildInviteRequestResponse item) =>
        AddCard(new() { ViewUser = item.UserResponse, LeadsToProfile = true, ActionTitle = Term.Guild.CancelInviteButton, Button = ButtonSetting.Nagative }, () => CancelInviteRequest(item.UserResponse));

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);

    /// <summary>
    /// A refusal reloads the list too, since the row may no longer match what the server holds.
    /// After a success the reload waits until the report has been told.
    /// </summary>
    private IObservable<Unit> CancelInviteRequest(UserResponse guest) => GuildDialogs
        .Confirm(Term.Guild.InvitedListTitle, Term.Guild.ConfirmCancelInviteMessage, guest.Name, () => new SolvaneClient(false).Guild.CancelInviteAsync(guest.Uid))
        .TellRefusal(Term.Guild.InvitedListTitle, _ => RequestSearch.OnNext(Unit.Default))
        .ThenTell(Term.Guild.InvitedListTitle, Term.Guild.CanceledInviteMessage, guest.Name)
        .Do(RequestSearch.OnNext);
}
