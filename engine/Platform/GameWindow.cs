using System.Diagnostics;
using Engine.Platform;

namespace Engine;

/// <summary>Plays the game in a window until the player leaves.</summary>
public static class GameWindow
{
    /// <summary>After a pause of the whole program, such as a moved window, the game goes on where it was instead of leaping.</summary>
    private const double LongestStep = 0.25;

    /// <summary>Opens the window, calls <paramref name="begin"/> once and plays frame after frame in real time.</summary>
    public static void Run(string title, Action begin)
    {
        using var surface = Surface.OpenWindow(title);
        PlatformEvents.PauseChanged += Loop.SetPaused;
        PlatformEvents.QuitRequested += Application.Quit;
        try
        {
            begin();
            PlayFrames(surface);
        }
        finally
        {
            PlatformEvents.PauseChanged -= Loop.SetPaused;
            PlatformEvents.QuitRequested -= Application.Quit;
            Loop.Quit();
            Application.End();
        }
    }

    private static void PlayFrames(Surface surface)
    {
        var last = Stopwatch.GetTimestamp();
        while (!Application.IsQuitRequested)
        {
            surface.ReadEvents();
            var now = Stopwatch.GetTimestamp();
            var passed = (float)Math.Min(Stopwatch.GetElapsedTime(last, now).TotalSeconds, LongestStep);
            last = now;
            Loop.Step(passed);
            Application.Step(passed);
            surface.Present();
            WaitForNextFrame(now);
        }
    }

    private static void WaitForNextFrame(long started)
    {
        var left = TimeSpan.FromSeconds(1.0 / Math.Max(1, Loop.TargetFrameRate)) - Stopwatch.GetElapsedTime(started);
        if (left > TimeSpan.Zero)
        {
            Surface.Wait(left);
        }
    }
}
