/*
 * Checks how the home screen refreshes its parts from many server calls. Each test starts with
 * answers of 1, and Parts reads what each part shows, keyed by the call behind it. Where a second
 * round of answers with 2 follows, a part that still shows 1 wasn't refreshed. Reset runs one full
 * refresh and waits for its end.
 */
using Client.Tests.Data;
using Client.Tests.Server;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data.Quest;
using Talmet.Quorin.Scene;

namespace Client.Tests.Home;

public sealed class HomeMainTests : LoadedGame
{
    private readonly HomeMain home;

    public HomeMainTests()
    {
        RecordedNavigation.Install();
        home = new();
        Server.AnswerHome(1);
    }

    public static TheoryData<string> Calls => new(HomeAnswers.Calls);

    /// <summary>What each part shows, by the call that it comes from.</summary>
    private Dictionary<string, string> Parts => new()
    {
        ["GetEventQuests"] = $"{home.Event.AdventIcons.Value?.Length}",
        ["GetCountOfFriendPlayingBattle"] = $"{home.Joining.JoinableCount.Value}",
        ["GetEventBannerResponses"] = $"{home.EventClosedBanner.Banners.Count}",
        ["GetUnreadCount"] = $"{ApplicationContext.Current.NewsUnreadCount.Value}",
        ["GetHomeMission"] = $"{home.Mission.HomeMissionResponse.Value.AchievedCount}",
        ["GetCountNotice"] = $"{home.Bazaar.ViewCount.Value}",
        ["GetHomeInfo"] = $"{home.Colosseum.DailyBattleInfo.Value?.DailyRewardGetCount}",
        ["GetGachaFestivalInfo"] = $"{home.Gacha.GachaFestival.Value?.GachaId}",
        ["GetHomePanelMission"] = $"{home.PanelMission.BadgeNum.Value}",
        ["GetPagedUserGifts"] = $"{home.Gift.UnopenedCount.Value}",
    };

    public override void Dispose()
    {
        // The screen goes before the base class clears up the game that it was made in.
        home.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Some of the calls have no entry in Parts. For those the test shows only that their failure
    /// leaves the listed parts to reach 2.
    /// </summary>
    [Theory]
    [MemberData(nameof(Calls))]
    public void A_part_that_cant_be_refreshed_keeps_what_it_showed_and_the_others_go_on(string call)
    {
        Reset(NavigationOptions.None);
        Assert.All(Parts, static part => Assert.Equal("1", part.Value));

        Server.AnswerHome(2);
        // This has to follow AnswerHome, which would otherwise replace the failure with a normal
        // answer.
        Server.Answer(call, static () => Task.FromException<Unit>(new IOException("the line is dead")));
        Reset(NavigationOptions.None);

        // Banners go before new ones are asked for.
        var former = call == "GetEventBannerResponses" ? "0" : "1";
        Assert.All(Parts, part => Assert.Equal(part.Key == call ? former : "2", part.Value));
    }

    [Fact]
    public void A_part_that_gets_no_answer_doesnt_keep_the_player()
    {
        // The task is never completed, so neither an answer nor an error comes. The refresh has to
        // end by itself within the eleven seconds stepped below, with the mission still at 0 and
        // the gifts shown.
        Server.Answer("GetHomeMission", static () => new TaskCompletionSource<Unit>().Task);
        var isOver = false;
        home.ResetAsync(new HomeMainSceneArgs(), NavigationOptions.None).Subscribe(_ => isOver = true);
        Waiting.WaitUntil(() => Parts["GetHomePanelMission"] == "1");
        for (var seconds = 0; seconds < 11; seconds++)
        {
            Loop.Step(1);
        }

        Waiting.WaitUntil(() => isOver);
        Assert.Equal(("0", "1"), (Parts["GetHomeMission"], Parts["GetPagedUserGifts"]));
    }

    [Fact]
    public void Who_comes_back_sees_what_may_have_changed()
    {
        Reset(NavigationOptions.None);
        Server.AnswerHome(2);
        Reset(NavigationOptions.NavigateBack);
        // The names come in the order of the entries in Parts, so moving an entry there changes
        // this text.
        Assert.Equal(
            "GetEventQuests GetEventBannerResponses GetHomeMission GetHomePanelMission GetPagedUserGifts",
            string.Join(' ', Parts.Where(static part => part.Value == "2").Select(static part => part.Key)));
    }

    /// <summary>
    /// Nothing subscribes to the result, so the exception has to come from the call itself.
    /// </summary>
    [Fact]
    public void The_home_screen_needs_its_own_arguments() => Assert.Throws<ArgumentNullException>(() => home.ResetAsync(null!, NavigationOptions.None));

    /// <summary>
    /// The clock is set past the refresh time on each call; otherwise a second Reset could show the
    /// remembered events, and GetEventQuests would stay at 1.
    /// </summary>
    private void Reset(NavigationOptions options)
    {
        // The events of a minute are remembered, also from other tests.
        Now = EventAndTicketQuestGroupCache.RequireRefreshTime.AddMinutes(1);
        home.ResetAsync(new HomeMainSceneArgs(), options).Await();
    }
}
