/*
 * Follows the player from HomeSceneArgs through HomeScene to HomeMainScene and checks what the
 * server is asked about login bonuses on the way. The constructor prepares a day on which bonuses
 * are due and answers their calls before Begin() starts the hub; tests then replace single
 * answers. GoHome steps the game until the home screen is reached, so for some tests arriving is
 * the whole check.
 */
using Client.Tests.Data;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.LoginBonus;
using Talmet.Core;
using Talmet.Quorin.Scene;

namespace Client.Tests.Home;

/// <summary>The way home from anywhere, past the day's login bonuses.</summary>
public sealed class HomeSceneTests : HubSceneTest
{
    public HomeSceneTests()
    {
        // With the next automatic showing a day away, the news doesn't come between the player and
        // home.
        NewsModel.NextAutoViewDatetime = SystemClock.Now.AddDays(1);
        // A remembered next update would make the bonuses not yet due, and UnlockBonuses wouldn't
        // be called.
        HomeLoginBonusModel.DeleteNextUpdate();
        Server.AnswerHome(1);
        Server.Answer("GetAllBonuses", Array.Empty<HomeLoginBonusResponse>());
        Server.Answer("UnlockBonuses", new LoginBonusResponse());
        Begin();
    }

    [Fact]
    public void A_player_without_new_bonuses_comes_straight_home()
    {
        var cleanings = 0;
        // The count rises when the cleaner's observable is subscribed to, so 1 means that it was
        // run, and run once.
        GoHome(() => Observable.ReturnUnit().Do(_ => cleanings++));
        Assert.Equal((0, 1), (Service.SceneStack.Count, cleanings));
        Assert.DoesNotContain("Home", SceneManager.Scenes.Select(static scene => scene.Name));
        Assert.Equal(1, Server.Calls.Count(static call => call == "GetAllBonuses"));
    }

    [Fact]
    public void Bonuses_that_cant_be_fetched_dont_keep_the_player_from_home()
    {
        // The answer is a function, so the task fails only when the call is made, as a broken
        // connection would.
        Server.Answer("UnlockBonuses", static () => Task.FromException<Unit>(new IOException("the line is dead")));
        GoHome(null);
    }

    [Fact]
    public void Who_is_still_learning_gets_no_bonuses()
    {
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = MainTutorialStatus.CharacterGrow;
        GoHome(null);
        Assert.Empty(Server.Calls.Intersect(["UnlockBonuses", "GetAllBonuses"]));
    }

    [Fact]
    public void Neither_a_message_nor_a_detour_keeps_the_player_from_home()
    {
        // An unfinished answer holds the player in HomeScene, which leaves time for the popup and
        // the detour.
        var bonuses = new TaskCompletionSource<LoginBonusResponse>();
        Server.Answer("UnlockBonuses", () => bonuses.Task);
        Service.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear).Subscribe();
        StepUntil(static () => Service.CurrentScene.Value is HomeScene && !SolvaneSceneBase.OnNavigation.Value);
        Service.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();
        // The box can't be closed by going back before CanGlobalBack is true.
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        Finish(Service.NavigateBackAsync(true));
        Finish(Service.NavigateAsync(new Args("Start")));
        // The bonuses arrive while Start is in front. Half a second later the player must still be
        // there and not have been pulled home.
        bonuses.SetResult(new());
        Play(0.5f);
        Assert.Equal("Start", Service.CurrentScene.Value!.SceneName);
        Finish(Service.NavigateBackAsync());
        StepUntil(static () => Service.CurrentScene.Value is HomeMainScene && !SolvaneSceneBase.OnNavigation.Value && !SceneChangeLoadingDisplay.IsVisible);
        // Coming back goes on from the answer already received; the bonuses aren't unlocked a
        // second time.
        Assert.Single(Server.Calls, static call => call == "UnlockBonuses");
    }

    [Fact]
    public void A_way_back_leads_home_too()
    {
        Finish(Service.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear, behaveAsBack: true));
        StepUntil(static () => Service.CurrentScene.Value is HomeMainScene && !SolvaneSceneBase.OnNavigation.Value);
    }

    private static void GoHome(Func<IObservable<Unit>>? cleaner)
    {
        Service.NavigateAsync(new HomeSceneArgs(cleaner), SceneStackOperation.Clear).Subscribe();
        // HomeMainScene is current before the change is complete, so the end of navigation and of
        // the loading display is awaited too.
        StepUntil(static () => Service.CurrentScene.Value is HomeMainScene && !SolvaneSceneBase.OnNavigation.Value && !SceneChangeLoadingDisplay.IsVisible);
        Play(0.5f);
    }
}
