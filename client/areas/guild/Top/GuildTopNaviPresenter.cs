/*
 * Leads from the guild's office to the screens for inviting, recruiting and searching, and shows
 * what waits there. Initialize takes the player's own GuildModel, binds the badges and gives each
 * button either a Link to a scene or a Refuse with a dialog. ShowRole swaps the parts meant for
 * managers with those for other members.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>The guild's office: the ways to find members, and other guilds.</summary>
public sealed class GuildTopNaviPresenter : SolvanePresenterBase<Unit>
{
    private const int ArticleId = 600030;

    [Stored]
    public Button InviteRequest { get; set; } = null!;

    [Stored]
    public Button RecruitSetting { get; set; } = null!;

    [Stored]
    public Button JoinRequestList { get; set; } = null!;

    [Stored]
    public Button InviteList { get; set; } = null!;

    [Stored]
    public Button RecruitGuildList { get; set; } = null!;

    [Stored]
    public Button FriendGuild { get; set; } = null!;

    [Stored]
    public Button InviteFriend { get; set; } = null!;

    /// <summary>
    /// Seen only by members who are not managers; a tap gives a refusal, not a scene.
    /// </summary>
    [Stored]
    public Button ForMemberRecruit { get; set; } = null!;

    [Stored]
    public Button ForMemberCreate { get; set; } = null!;

    /// <summary>The clerk's word to a manager.</summary>
    [Stored]
    public UIElement MasterImage { get; set; } = null!;

    [Stored]
    public UIElement MemberImage { get; set; } = null!;

    [Stored]
    public UIElement RecruitBadge { get; set; } = null!;

    [Stored]
    public UIElement JoinRequestBadge { get; set; } = null!;

    /// <summary>
    /// Bound together with JoinRequestBadge to the count of requests still to answer.
    /// </summary>
    [Stored]
    public TextElement JoinRequestNum { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        var guild = GuildModel.Instance();
        // The role is read again whenever the users change, so a member who becomes a manager with
        // a new user list gets the manager's parts without opening the office anew.
        new CompositeDisposable(
            guild.Follow(static status => status.Users.Select(_ => status.IsManager)).Subscribe(ShowRole),
            guild.Follow(static status => status.JoinRequestsToAnswer).SubscribeToBadge(JoinRequestBadge, JoinRequestNum),
            guild.Follow(static status => status.IsRecruit).SubscribeToShow(RecruitBadge),
            Link(InviteRequest, static () => new InviteSerachConditionSceneArgs()),
            Link(RecruitSetting, static () => new RequestMemberSettingSceneArgs()),
            Link(JoinRequestList, static () => new JoinRequestsSceneArgs()),
            Link(InviteList, static () => new InviteListSceneArgs()),
            Link(RecruitGuildList, static () => new GuildSearchConditionSceneArgs()),
            Link(FriendGuild, static () => new FriendGuildsSceneArgs()),
            Link(InviteFriend, static () => new InviteFriendSceneArgs()),
            Refuse(ForMemberRecruit, Term.Guild.ExecuteRequestInviteGuild),
            Refuse(ForMemberCreate, Term.Guild.CreateGuildButton))
            .AddTo(LifetimeDisposables);
        HelpPromptButtonPresenter.Initialize(ArticleId, sceneShared);

        // Takes a function, not the arguments themselves, so that each click navigates with new
        // arguments and none are shared between visits.
        IDisposable Link(Button button, Func<SceneArgsBase> scene) =>
            button.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(scene(), SceneStackOperation.Push));

        // Stays on this screen: the title names what was tapped, and the text is the same for both
        // buttons.
        IDisposable Refuse(Button button, Term.Guild title) => button.SubscribeClick(sceneShared.CanUserInput, () => GuildDialogs.Tell(title, Term.Guild.NotAllowUsedByGuildMember));
    }

    /// <summary>
    /// Runs once the users are known and at their later changes. Buttons not named here, such as
    /// JoinRequestList, are left as they are for both roles.
    /// </summary>
    private void ShowRole(bool isManager)
    {
        // The type is given because the array mixes an image and a button, which have only a base
        // class in common.
        Array.ForEach<Component>([MasterImage, RecruitSetting], part => part.Show(isManager));
        // The exact opposite of the line above, so one of the two clerk images is shown at a time.
        Array.ForEach<Component>([MemberImage, ForMemberRecruit, ForMemberCreate], part => part.Show(!isManager));
    }
}
