/*
 * Shows players found by the condition in the scene's arguments, either by name or by wishes.
 * FetchAsync picks the request on each page load, and AddRow gives each player a card that sends a
 * GuildInvitation. Once that is settled, the row is removed locally without another search.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>A name, or without one what players are to wish for.</summary>
public sealed record InviteSearchCondition(GuildSearchCondition Wish, string Name)
{
    public bool IsNameSearch => Name.Length > 0;
}

public sealed class InviteSearchSceneArgs(InviteSearchCondition condition) : SceneArgsBase(SceneNames.InviteSearchScene)
{
    public InviteSearchCondition Condition => condition;
}

/// <summary>Players who can be invited. Who has been leaves the list.</summary>
public sealed class InviteSearchScene : GuildListSceneBase<UserResponse>
{
    private static readonly GuildInvitation invitation = new(Term.Guild.InviteMessageTitle, Term.Guild.ConfirmInviteMessage, Term.Guild.InvitedMessage);

    protected override Enum EmptyText => Term.Guild.NotFoundSearchResultPlayers;

    /// <summary>
    /// False while no status is loaded, for plain members, and when the guild is full: with a
    /// maximum of 30, 29 members give true and 30 give false. AddRow reads it as each card is made.
    /// </summary>
    private static bool CanInvite => OwnGuild.GuildStatus.Value is { IsManager: true } status && status.Users.Value.Length < status.MaxMemberNum;

    protected override IObservable<(UserResponse[] Items, int Page)> FetchAsync(int number)
    {
        var (condition, guilds) = (((InviteSearchSceneArgs)RawArg!).Condition, new SolvaneClient().Guild);
        var wish = condition.Wish;
        // A name search ignores Wish altogether; the two are not combined.
        var search = condition.IsNameSearch
            ? guilds.SearchInviteUsersByNameAsync(condition.Name, number)
            : guilds.SearchInviteUserAsync(
                wish.BattleEntryId1, wish.BattleEntryId2, wish.Atmosphere, wish.Experience, wish.AutoJoin, number, wish.IsRecruitFighter, wish.IsRecruitSorcerer, wish.IsRecruitHunter, wish.IsRecruitHealer);
        return search.Select(static reply => (reply.UserResponsies, reply.Page));
    }

    protected override void AddRow(UserResponse item) => AddCard(
        new() { ViewUser = item, LeadsToProfile = true, ActionTitle = Term.Guild.InviteButton, Button = CanInvite ? ButtonSetting.Default : ButtonSetting.DefaultAndDisableColor, ButtonDisable = true },
        () => invitation.Send(item, () => Remove(user => user.Uid == item.Uid)));
}
