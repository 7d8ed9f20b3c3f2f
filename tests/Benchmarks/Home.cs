using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Loadings;
using Walkthrough;

namespace Benchmarks;

internal static class Home
{
    /// <summary>With everybody on stage and everything moving.</summary>
    [Benchmark("Home: a frame")]
    private static Action Frame()
    {
        LocalServer.Offer();
        ComeIn();
        Player.Play(3);
        return PlayFrame;
    }

    /// <summary>With finds at all places and a visitor in the street.</summary>
    [Benchmark("Town: a frame")]
    private static Action TownFrame()
    {
        LocalServer.Offer();
        ComeIn();
        Go("town", "MyTownTop");
        Player.Play(3);
        return PlayFrame;
    }

    /// <summary>From each tap until the player can tap again. The server's answers take their time.</summary>
    [Benchmark("Home: to the menu and back")]
    private static Action Return()
    {
        LocalServer.Offer();
        ComeIn();
        return static () =>
        {
            Go("menu", "Menu");
            Go("home", "HomeMain");
        };
    }

    public static void PlayFrame()
    {
        Loop.Step(1 / 30f);
        Surface.Current!.Present();
    }

    /// <summary>On the server that is offered.</summary>
    public static void ComeIn()
    {
        Surface.OpenOffscreen();
        SceneManager.LoadAsync("Initial");
        Eyes.See("TitleWithUsePolicy");
        Finger.Tap(Eyes.Scene!, "approve");
        Finger.TakeLoginBonuses("News");
        Finger.Tap(Eyes.Scene!, "close");
        Eyes.See("HomeMain");
    }

    private static void Go(string button, string scene)
    {
        Finger.Tap(CampCommonScene.Instance!.Footer, button);
        Player.Play(() => Eyes.Scene?.SceneName == scene && !SolvaneSceneBase.OnNavigation.Value && !SceneChangeLoadingDisplay.IsVisible);
    }
}
