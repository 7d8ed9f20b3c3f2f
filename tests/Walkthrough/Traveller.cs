using System.Diagnostics;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI.Loadings;

namespace Walkthrough;

/// <summary>Plays by looking and tapping, and keeps a picture and a line of each screen.</summary>
internal sealed class Traveller(Surface surface, string folder)
{
    private readonly long start = Stopwatch.GetTimestamp();
    private int pictures;

    /// <summary>Waits for a scene that takes taps, and saves its picture.</summary>
    public void See(string scene, float longest = 30)
    {
        if (!Eyes.See(scene, longest))
        {
            SavePicture("lost");
            throw new TimeoutException($"{scene} didn't come; the player sees {Eyes.Scene?.SceneName ?? "nothing"}.");
        }

        Note(scene);
        SavePicture(scene);
    }

    /// <summary>Saves a picture of a scene that leads on by itself.</summary>
    public void Pass(string scene)
    {
        if (!Player.Play(() => Eyes.Scene?.SceneName == scene && !SceneChangeLoadingDisplay.IsVisible))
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
        Finger.Tap(Eyes.Scene!, name);
        Player.Play(0.2f);
    }

    /// <summary>Taps the middle of the screen.</summary>
    public void TapAnywhere()
    {
        Finger.TapAnywhere();
        Player.Play(0.2f);
    }

    /// <summary>Taps a button of the footer.</summary>
    public void TapFooter(string name)
    {
        Finger.Tap(CampCommonScene.Instance!.Footer, name);
        Player.Play(0.2f);
    }

    /// <summary>Swipes over what takes swipes on the present scene.</summary>
    /// <param name="way">In pixels; less than 0 to the left.</param>
    public void Swipe(float way) => Finger.Swipe(Eyes.Scene!.GetComponentInChildren<SwipeInput>()!, way);

    private void Note(string what) => Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds,6:0.00} s  {what}");

    private void SavePicture(string name)
    {
        Loop.Step(0);
        surface.SavePicture(Path.Combine(folder, $"{++pictures:00}-{name}.png"));
    }
}
