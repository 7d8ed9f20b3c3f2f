/*
 * Plays seeded random sequences of navigation, messages and loading covers, and checks after each
 * round that the player is not stuck. Act turns a number into one request and does not wait for
 * it, so requests overlap. After the last one the test only lets time pass and answers messages
 * until IsFree holds. To chooses the cover of a page, and CoveredPage is the counterpart that
 * removes the one of Battle.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Scene;

namespace Client.Tests.Navigation;

/// <summary>Whatever opens, closes and leads on at the same time, the player can read what there is to read, and ends on a free screen.</summary>
public sealed class RoughGameNavigationTests : GameSceneTest
{
    private static readonly string[] pages = ["Start", "Shop", "Town", "Battle"];

    private static OkCancelPopUpScene? Message => Service.Messages.Box.Value;

    /// <summary>
    /// Visible joins the names of all open scenes but Background, so it equals the current scene's
    /// name only when nothing else is open: "Town" can be free, "OkCancelPopUp Town" can't.
    /// </summary>
    private static bool IsFree => SolvaneSceneBase.IsUserInputEnabled && !SolvaneSceneBase.OnNavigation.Value && !SceneChangeLoadingDisplay.IsVisible
        && Visible == Service.CurrentScene.Value!.SceneName && pages.Contains(Visible);

    [Theory]
    [InlineData(50)]
    [InlineData(76)]
    [InlineData(239)]
    [InlineData(286)]
    [InlineData(1054)]
    [InlineData(2212)]
    public void No_mixture_of_screens_popups_and_covers_ends_on_a_dead_screen(int seed)
    {
        Write("Battle", "", nameof(CoveredPage));
        Begin("Shop", "Town");
        var random = new Random(seed);
        for (var round = 0; round < 10; round++)
        {
            for (var step = random.Next(3, 9); step > 0; step--)
            {
                // Arguments are drawn from left to right, the choice before the page; another
                // order would give each seed another course.
                Act(random.Next(14), pages[random.Next(pages.Length)]);
                // Waits from 0 to 11/30 of a second, so that a request can meet one that is still
                // under way.
                Play(random.Next(12) / 30f);
            }

            Play(1);
            for (var tries = 0; tries < 12 && !IsFree; tries++)
            {
                Play(1.5f);
                Message?.OkButton.OnClick.Invoke();
            }

            // A free screen must also last, so a popup or cover that comes late still fails the
            // round.
            Play(1);
            Assert.True(IsFree, $"Round {round}: the player sees {Visible}, covered: {SceneChangeLoadingDisplay.IsVisible}, and can act: {SolvaneSceneBase.IsUserInputEnabled}.");
        }
    }

    private static void Act(int choice, string page)
    {
        // The cases are tried in order, so their upper bounds share out the numbers 0 to 13: going
        // back gets 3 and 4, for instance.
        switch (choice)
        {
            case < 2:
                Service.NavigateAsync(To(page));
                break;
            case 2:
                Service.NavigateAsync(To(page), SceneStackOperation.Clear);
                break;
            case < 5:
                Service.NavigateBackAsync();
                break;
            case < 7:
                Service.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();
                break;
            case < 9:
                Service.OverlapMessagePopUpAsync("燈會", "今晚不開放", null, ignoreIfRepeatedly: choice == 7).Subscribe();
                break;
            case 9:
                Service.ForceNavigateAsync(To(page));
                break;
            case 10:
                Service.NavigateAsPopupAsync<Unit>(To(page)).Subscribe();
                break;
            case 11:
                LoadingDisplay.GetSceneChange().Show()
                    .SelectMany(static _ => Service.ForceNavigateWithUnloadSelfAsync(new EmptySceneArgs { ActualSceneArgs = To("Battle"), UnloadAllScene = true }))
                    .Subscribe();
                break;
            case 12:
                Message?.OkButton.OnClick.Invoke();
                break;
            default:
                Service.UnloadAllAsync().Subscribe();
                break;
        }
    }

    private static Args To(string page)
    {
        var args = new Args(page);
        if (page is "Town" or "Battle")
        {
            args.LoadingDisplay = LoadingDisplay.GetSceneChange();
            // Battle's cover stays until CoveredPage hides it, 0.2 seconds after the page is
            // ready; until then IsFree is false.
            args.LoadingDisplay.HideNavigationLoadingTiming = page == "Town" ? HideNavigationLoadingTiming.AfterOperate : HideNavigationLoadingTiming.Manual;
        }

        return args;
    }
}

/// <summary>Takes its cover away itself, some time after it is ready.</summary>
public sealed class CoveredPage : SolvaneSceneBase
{
    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        Observable.Timer(0.2f).Subscribe(static _ => LoadingDisplay.GetSceneChange().Hide().Subscribe()).AddTo(LifetimeDisposables);
    }

    protected override void InitializeCore()
    {
    }
}
