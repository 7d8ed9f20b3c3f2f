/*
 * Lists the requests to join the player's guild, with one button to accept and one to decline.
 * Both answers go through GuildModel, which is handed RequestSearch, and then have the footer's
 * badges renewed. The list is also loaded again when the player returns to it.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class JoinRequestsSceneArgs() : SceneArgsBase(SceneNames.JoinRequetsScene);

/// <summary>Who has asked to join the player's guild. Managers answer them.</summary>
public sealed class JoinRequestsScene : GuildListSceneBase<GuildJoinRequestResponse>
{
    protected override Enum EmptyText => Term.Guild.NotFoundJoinRequestUsers;

    protected override bool ReloadsOnReturn => true;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        CaptionMembers();
    }

    /// <summary>
    /// The reply holds no page number, so it is passed on as page 1 whatever number asks for.
    /// </summary>
    protected override IObservable<(GuildJoinRequestResponse[] Items, int Page)> FetchAsync(int number) => new SolvaneClient().Guild.JoinRequestsAsync().Select(static requests => (requests, 1));

    /// <summary>
    /// Whether the buttons look enabled is decided for each row from the guild record that came
    /// with the request: the current player must be among its users as a manager.
    /// </summary>
    protected override void AddRow(GuildJoinRequestResponse item) => AddCard(
        new()
        {
            ViewUser = item.UserResponse,
            LeadsToProfile = true,
            ActionTitle = Term.Guild.AcceptJoinRequest,
            NagativeTitle = Term.Guild.DeclineJoinRequest,
            Button = item.Guild.Users.Any(static user => user.Uid == ApplicationContext.Current.Uid && user.IsManager()) ? ButtonSetting.Both : ButtonSetting.BothAndDisableColor,
            ButtonDisable = true,
        },
        () => GuildModel.AcceptJoinRequest(item.UserResponse, RequestSearch).SelectMany(static _ => Footer.Instance.RenewBadgesAsync()),
        () => GuildModel.DeclineJoinRequest(item.UserResponse, RequestSearch).SelectMany(static _ => Footer.Instance.RenewBadgesAsync()));

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);
}
