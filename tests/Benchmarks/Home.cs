using Walkthrough;

namespace Benchmarks;

internal static class Home
{
    /// <summary>With everybody on stage and everything moving.</summary>
    [Benchmark("Home: a frame")]
    private static Action Frame()
    {
        LocalServer.Offer();
        Surface.OpenOffscreen();
        SceneManager.LoadAsync("Initial");
        Eyes.See("TitleWithUsePolicy");
        Finger.Tap(Eyes.Scene!, "approve");
        Finger.TakeLoginBonuses("News");
        Finger.Tap(Eyes.Scene!, "close");
        Eyes.See("HomeMain");
        Player.Play(3);
        return static () =>
        {
            Loop.Step(1 / 30f);
            Surface.Current!.Present();
        };
    }
}
