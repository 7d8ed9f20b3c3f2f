using System.Diagnostics;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Plays by looking and tapping, and keeps a picture and a line of each screen.</summary>
internal sealed class Traveller(Surface surface, string folder)
{
    /// <summary>Popups and pages have come to rest by then.</summary>
    private const float SettleSeconds = 0.6f;

    private readonly long start = Stopwatch.GetTimestamp();
    private int pictures;

    private static SolvaneSceneBase? Current => NavigationService.Current?.CurrentScene.Value as SolvaneSceneBase;

    /// <summary>Waits for a scene that takes taps, and saves its picture.</summary>
    public void See(string scene, float longest = 30)
    {
        if (!Player.Play(() => Current?.SceneName == scene && !SolvaneSceneBase.OnNavigation.Value, longest))
        {
            SavePicture("lost");
            throw new TimeoutException($"{scene} didn't come; the player sees {Current?.SceneName ?? "nothing"}.");
        }

        Note(scene);
        Player.Play(SettleSeconds);
        SavePicture(scene);
    }

    /// <summary>Saves a picture of a scene that leads on by itself.</summary>
    public void Pass(string scene)
    {
        if (!Player.Play(() => Current?.SceneName == scene && !SceneChangeLoadingDisplay.IsVisible))
        {
            throw new TimeoutException($"{scene} didn't come.");
        }

        Note(scene);
        SavePicture(scene);
    }

    /// <summary>Saves a picture of what can be seen after a while.</summary>
    public void Watch(string name, float seconds)
    {
        Player.Play(seconds);
        Note(name);
        SavePicture(name);
    }

    /// <summary>Taps the middle of a button of the present scene.</summary>
    public void Tap(string name)
    {
        Finger.Tap(Current!, name);
        Player.Play(0.2f);
    }

    private void Note(string what) => Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds,6:0.00} s  {what}");

    private void SavePicture(string name)
    {
        Loop.Step(0);
        surface.SavePicture(Path.Combine(folder, $"{++pictures:00}-{name}.png"));
    }
}
