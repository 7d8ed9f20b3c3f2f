using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reactive.Concurrency;

namespace Engine;

/// <summary>All game code runs on one thread; others hand their results over here.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posts = new();
    private static readonly ClockScheduler Scaled = new(static () => (long)(Time.Now * TimeSpan.TicksPerSecond));
    private static readonly ClockScheduler Unscaled = new(UnscaledTicks);
    private static readonly ClockScheduler Early = new(UnscaledTicks);
    private static readonly ClockScheduler Frames = new(static () => Time.FrameCount);
    private static Thread? thread;
    private static volatile bool hasMail;

    public static bool IsCurrent => thread is null || Thread.CurrentThread == thread;

    /// <summary>Runs the work of streams on this thread, by the scaled clock.</summary>
    public static IScheduler Scheduler => Scaled;

    /// <summary>Runs the work of streams on this thread, by the clock that ignores the time scale.</summary>
    public static IScheduler UnscaledScheduler => Unscaled;

    /// <summary>
    /// As <see cref="UnscaledScheduler"/>, but at the start of a frame: routines that wait for what another thread brings go on in the same frame.
    /// </summary>
    public static IScheduler EarlyScheduler => Early;

    /// <summary>Whether the next step brings something from another thread, also if that was there before the game had asked.</summary>
    internal static bool HasMail => hasMail || Early.HasArrivals;

    /// <summary>Counts in frames: a time span of n ticks is n frames.</summary>
    internal static IScheduler FrameScheduler => Frames;

    /// <summary>Runs the action on a later step, never inside this call. Any thread may post.</summary>
    public static void Post(Action action)
    {
        Posts.Enqueue(action);
        NoteMail();
    }

    /// <summary>Lets other threads go on for a moment while the engine's time stands still, so that only the wall's clock can end it.</summary>
    [SuppressMessage("ApiDesign", "RS0030")]
    internal static void Rest() => Thread.Sleep(1);

    internal static void NoteMail()
    {
        if (!IsCurrent)
        {
            hasMail = true;
        }
    }

    internal static void RunPosts()
    {
        thread = Thread.CurrentThread;
        hasMail = false;
        for (var left = Posts.Count; left > 0 && Posts.TryDequeue(out var action); left--)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }

        Early.Run();
    }

    internal static void RunScheduled()
    {
        Scaled.Run();
        Unscaled.Run();
        Frames.Run();
    }

    private static long UnscaledTicks() => (long)(Time.RealtimeSinceStartup * TimeSpan.TicksPerSecond);
}
