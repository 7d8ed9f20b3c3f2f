/*
 * Shows a paged list of friends, each with the guild the friend is in, if any. FetchAsync turns a
 * reply into rows and the page number the server reports, and AddRow makes a card for each. An
 * invitation runs through the shared GuildInvitation, which calls back through RequestSearch so
 * that the list is fetched again.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class InviteFriendSceneArgs() : SceneArgsBase(SceneNames.InviteFriend);

/// <summary>The player's friends with their guilds. Those without one can be invited.</summary>
public sealed class InviteFriendScene : GuildListSceneBase<FriendGuildResponse>
{
    private static readonly GuildInvitation invitation = new(Term.Guild.InviteFriendGuildPopupTitle, Term.Guild.InviteFriendGuildPopupDesc, Term.Guild.InvitedGuild);

    protected override Enum EmptyText => Term.Chat.EmptyListFriends;

    protected override IObservable<(FriendGuildResponse[] Items, int Page)> FetchAsync(int number) =>
        new SolvaneClient().Guild.FriendGuildsWithIndependentAsync(number).Select(static reply => (reply.Guilds, reply.PageNo));

    /// <summary>
    /// Three cases: a friend in a guild or already invited gets a greyed button whose tap explains
    /// why, and the rest get a real invitation. The guild is tested first, so it outweighs
    /// IsInvited.
    /// </summary>
    protected override void AddRow(FriendGuildResponse item) => AddCard(
        new()
        {
            Model = item.Guild,
            ViewUser = item.Friend,
            TalksToViewUser = true,
            ActionTitle = item is { Guild: null, IsInvited: true } ? Term.Guild.Invited : Term.Guild.Invite,
            Button = item is { Guild: null, IsInvited: false } ? ButtonSetting.Default : ButtonSetting.DefaultAndDisableColor,
        },
        () => item.Guild is not null ? GuildDialogs.Tell(Term.Guild.JoinedGuildFriendPopupTitle, Term.Guild.JoinedGuildFriendPopupDesc)
            : item.IsInvited ? GuildDialogs.Tell(Term.Guild.InvitedFriendGuildPopupTitle, Term.Guild.InvitedFriendGuildPopupDesc, item.Friend.Name)
            : invitation.Send(item.Friend, () => RequestSearch.OnNext(Unit.Default)));

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);
}
