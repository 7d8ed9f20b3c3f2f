/*
 * Checks the footer's model and buttons without a scene: their badges, their locks during the
 * tutorial, what is left for the next player, and the swipe that leads back. Begin() ends the
 * former run before it takes Footer.Instance, so counts and locks of one test don't reach the
 * next. Badge tests then give the footer the unread messages and the server's status and compare
 * the text from Read, which lists town, chat and guild in this order.
 */
using Client.Tests.Data;
using Client.Tests.Server;
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Scene;

namespace Client.Tests.Hub;

public sealed class FooterTests : LoadedGame
{
    private static readonly Vector2 screen = new(640, 1000);

    /// <summary>
    /// The chat badge is a sum: 2 notifications and 3 unread messages give 5. While the unread
    /// count is null, the chat shows 0 even with 2 notifications. For the guild a notification
    /// beats the number of requests, so "!" replaces 4.
    /// </summary>
    public static TheoryData<FooterBadgeStatusResponse, int?, string> Badges => new()
    {
        { new() { HasMyTownNotification = true }, 0, "! 0 0" },
        { new() { TalkNotificationCount = 2 }, 3, "0 5 0" },
        { new() { TalkNotificationCount = 2 }, null, "0 0 0" },
        { new() { GuildInvitedRequestNum = 4 }, 0, "0 0 4" },
        { new() { GuildInvitedRequestNum = 4, HasGuildNotification = true }, 0, "0 0 !" },
    };

    [Theory]
    [MemberData(nameof(Badges))]
    public void Badges_tell_what_the_server_says(FooterBadgeStatusResponse status, int? unreadMessages, string expected)
    {
        var footer = Begin();
        footer.ChatUnreadCount = unreadMessages;
        footer.UpdateBadges(status);
        Assert.Equal(expected, Read(footer));
    }

    [Fact]
    public void Locked_buttons_have_no_badge()
    {
        var footer = Begin();
        // The cast gives the list a type, since the three buttons share only their base class.
        // They are locked before the counts arrive, and the counts must then not show through.
        foreach (var button in (FooterButton[])[footer.TownButton, footer.ChatButton, footer.GuildButton])
        {
            button.IsLocked.Value = true;
        }

        footer.ChatUnreadCount = 3;
        footer.UpdateBadges(new() { HasMyTownNotification = true, HasGuildNotification = true });
        Assert.Equal("0 0 0", Read(footer));
    }

    [Fact]
    public void Another_friend_request_counts_once_there_are_badges()
    {
        var footer = Begin();
        footer.ChatUnreadCount = 1;
        footer.IncrementTalkNotificationCount();
        Assert.Equal("0 0 0", Read(footer));

        // The first increment comes before any status and is lost. After the status, 1 unread
        // message and 1 new request give 2; had the first been kept, it would be 3.
        footer.UpdateBadges(new());
        footer.IncrementTalkNotificationCount();
        Assert.Equal("0 2 0", Read(footer));
    }

    /// <summary>
    /// Both values decide. CharacterGrow with Gather opens the town, while End with Guild opens
    /// chat, guild and menu but leaves the town locked, although the main tutorial is over.
    /// </summary>
    [Theory]
    [InlineData(MainTutorialStatus.Battle4, TutorialOpenFunctionStatus.None, "")]
    [InlineData(MainTutorialStatus.FirstGacha, TutorialOpenFunctionStatus.None, "Home")]
    [InlineData(MainTutorialStatus.CharacterGrow, TutorialOpenFunctionStatus.Gather, "Home CardJob Town")]
    [InlineData(MainTutorialStatus.End, TutorialOpenFunctionStatus.Guild, "Home CardJob Chat Guild Menu")]
    public void The_tutorial_opens_one_button_after_the_other(MainTutorialStatus status, TutorialOpenFunctionStatus functions, string expected)
    {
        var tutorial = ApplicationContext.Current.Tutorial!;
        (tutorial.MainTutorialStatus, tutorial.OpenFunctionStatus) = (status, functions);
        FooterButton[] buttons = [new HomeButton(), new CardJobButton(), new TownButton(), new ChatButton(), new GuildButton(), new MenuButton()];
        // The buttons read the tutorial at this call, so the status has to be set before it.
        Array.ForEach(buttons, static button => button.UpdateLockedState());
        Assert.Equal(expected, string.Join(' ', buttons.Where(static button => !button.IsLocked.Value).Select(static button => button.TopLevelScene)));
    }

    [Fact]
    public void The_next_player_on_the_computer_finds_nothing_of_the_former()
    {
        var footer = Begin();
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = MainTutorialStatus.End;
        // Show brings the locks in line with the tutorial, so it has to run again after the
        // tutorial is replaced below.
        footer.Show(default, NavigationOptions.None).Subscribe();
        User.PrevTotalPowerAnimationValue = 500;
        User.HoldTotalPowerChange();
        Assert.False(footer.MenuButton.IsLocked.Value);

        ApplicationContext.Current.Tutorial = new(SampleGame.User.UserTutorialResponse) { MainTutorialStatus = MainTutorialStatus.FirstGacha };
        User.Initial(SampleGame.User);
        // The same player loaded again keeps the 500 last shown, but the hold on the animation is
        // gone.
        Assert.Equal((500, false), (User.PrevTotalPowerAnimationValue, User.IsForceTotalPowerAnimationStopper));
        var next = SampleGame.User;
        // Another Uid makes this another player. Now the remembered 500 has to fall to 0, and the
        // menu is locked again because FirstGacha doesn't open it.
        next.UserResponse.Uid++;
        User.Initial(next);
        footer.Show(default, NavigationOptions.None).Subscribe();
        Assert.Equal((true, 0), (footer.MenuButton.IsLocked.Value, User.PrevTotalPowerAnimationValue));
    }

    [Fact]
    public void Only_a_locked_button_shows_that_it_opens()
    {
        var button = new TownButton();
        var effects = 0;
        button.TriggerBroker.Register(FooterButton.Unlock, () => Observable.ReturnUnit().Do(_ => effects++));
        // A new button starts unlocked, so there is nothing to open and the registered effect must
        // stay out.
        button.UnlockAsync().Subscribe();
        Assert.Equal(0, effects);

        button.IsLocked.Value = true;
        button.UnlockAsync().Subscribe();
        // Unlocking a locked button plays the effect once and also takes the lock away.
        Assert.Equal((1, false), (effects, button.IsLocked.Value));
    }

    /// <summary>
    /// Only the first row meets all conditions: it starts low, at 50, and goes 256 to the right
    /// with a rise of 30. Each of the others breaks one: a start at 200 is too high, 160 is too
    /// short, 120 up or down is too steep, and -256 goes left. On a screen 640 wide the needed way
    /// thus lies between a quarter and two fifths.
    /// </summary>
    [Theory]
    [InlineData(50, 256, 30, true)]
    [InlineData(200, 256, 30, false)]
    [InlineData(50, 160, 30, false)]
    [InlineData(50, 256, 120, false)]
    [InlineData(50, 256, -120, false)]
    [InlineData(50, -256, 0, false)]
    public void A_swipe_to_the_right_along_the_footer_leads_back(float height, float way, float rise, bool expected) =>
        Assert.Equal(expected, FooterPresenter.IsSwipeBack(new(100, height), new(100 + way, height + rise), screen));

    /// <summary>Each run of the game has a footer of its own.</summary>
    private static Footer Begin()
    {
        // The order matters: an instance taken before the end of the former run would still carry
        // that run's counts.
        TalmetSceneBase.EndApplication();
        RecordedNavigation.Install();
        return Footer.Instance;
    }

    /// <summary>
    /// An exclamation mark is read as "!", anything else as its number, so a button without a badge
    /// gives 0.
    /// </summary>
    private static string Read(Footer footer) => string.Join(' ', new[] { footer.TownButton, footer.ChatButton, (FooterButton)footer.GuildButton }
        .Select(static button => button.Badge.Value == BadgeValue.ExclamationMark ? "!" : $"{button.Badge.Value.Value}"));
}
