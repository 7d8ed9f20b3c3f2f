using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;
using Engine.Platform;

namespace Engine;

/// <summary>Drives the engine on a surface: in real time for a window, as fast as it goes for tests and pictures.</summary>
public static class Player
{
    private const float LongestFrame = 0.1f;

    /// <summary>By which the device's clock has to run ahead of the time that was measured for the computer to have slept.</summary>
    private const double ShortestSleep = 1;

    private static readonly TimeSpan TimeForLoading = TimeSpan.FromMilliseconds(12);
    private static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(5);
    private static readonly ManualResetEventSlim Ended = new();

    private static long lastFrame;
    private static DateTimeOffset lastDate;

    /// <summary>Tells what each frame of <see cref="Run"/> took, without the wait for the next.</summary>
    public static event Action<TimeSpan>? FramePlayed;

    /// <summary>Plays until the window is closed, the game quits, or the system or a terminal asks the program to end.</summary>
    public static void Run(Surface surface)
    {
        using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitOrderly);
        using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitOrderly);
        using var closedTerminal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitOrderly);
        if (OperatingSystem.IsWindows())
        {
            WindowsDesktop.HearSessionEnd(QuitOrderly);
        }

        SoundEngine.Current.OpenDevice();
        FrameBudget.Limit = TimeForLoading;
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        (lastFrame, lastDate) = (Stopwatch.GetTimestamp(), TimeProvider.System.GetUtcNow());
        while (!Application.IsQuitRequested)
        {
            surface.ReadEvents();
            PlayFrame(surface);
            Sleep(lastFrame, FramePace.Choose());
        }

        Loop.Quit();
        Ended.Set();
    }

    /// <summary>Plays that much game time.</summary>
    public static void Play(float seconds)
    {
        var end = Time.RealtimeSinceStartup + seconds;
        Play(() => Time.RealtimeSinceStartup >= end, seconds * 2);
    }

    /// <summary>
    /// Plays until the condition holds; false if it doesn't within the given game time. While files or requests are
    /// on their way, the game's time passes no faster than theirs.
    /// </summary>
    public static bool Play(Func<bool> until, float longest = 30)
    {
        var end = Time.RealtimeSinceStartup + longest;
        for (var last = Stopwatch.GetTimestamp(); !until(); last = Stopwatch.GetTimestamp())
        {
            if (Time.RealtimeSinceStartup >= end)
            {
                return false;
            }

            Surface.Current?.ReadEvents();
            Loop.Step(1f / Loop.TargetFrameRate);
            Surface.Current?.Present();
            AwaitWork(last);
        }

        return true;
    }

    /// <summary>Plays the time since the last frame.</summary>
    internal static void PlayFrame(Surface surface)
    {
        var (delta, date) = (Stopwatch.GetElapsedTime(lastFrame).TotalSeconds, TimeProvider.System.GetUtcNow());
        var asleep = (date - lastDate).TotalSeconds - delta;
        (lastFrame, lastDate) = (Stopwatch.GetTimestamp(), date);
        Time.Miss(Math.Max(delta - LongestFrame, 0) + (asleep > ShortestSleep ? asleep : 0));
        Loop.Step((float)Math.Min(delta, LongestFrame));
        surface.Present();
        IdleCollector.After(Stopwatch.GetElapsedTime(lastFrame));
        FramePlayed?.Invoke(Stopwatch.GetElapsedTime(lastFrame));
    }

    private static void QuitOrderly(PosixSignalContext signal)
    {
        signal.Cancel = true;
        QuitOrderly();
    }

    /// <summary>Returns at the end, since Windows ends the program of a closed console or session as soon as it has an answer.</summary>
    private static void QuitOrderly()
    {
        Application.Quit();
        Ended.Wait(LongestEnd);
    }

    /// <summary>Waits until something that is on its way arrives, but not beyond the frame that began at the time stamp.</summary>
    private static void AwaitWork(long frameStart)
    {
        while (InFlight.Count > 0 && !MainThread.HasMail && Stopwatch.GetElapsedTime(frameStart).TotalSeconds < 1.0 / Loop.TargetFrameRate)
        {
            MainThread.Rest();
        }
    }

    /// <summary>Waits for the rest of the frame that began at the time stamp.</summary>
    private static void Sleep(long frameStart, int frameRate)
    {
        var rest = TimeSpan.FromSeconds(1.0 / frameRate) - Stopwatch.GetElapsedTime(frameStart);
        if (rest > TimeSpan.Zero)
        {
            Surface.Wait(rest);
        }
    }
}
