using System.Collections;
using System.Diagnostics;

namespace Engine;

/// <summary>Spreads work that can wait over several frames, so that the picture keeps moving while something loads.</summary>
public static class FrameBudget
{
    private static readonly Queue<Action> Waiting = new();
    private static readonly Backlog Turns = new(static () => Waiting.Count > 0, static () => Waiting.Dequeue()());
    private static long frameStart;

    /// <summary>How far into a frame such work may go on. None unless the game runs in real time, so that tests are the same in every run.</summary>
    public static TimeSpan? Limit { get; set; }

    /// <summary>Whether what can wait should wait for another frame.</summary>
    public static bool IsSpent => Stopwatch.GetElapsedTime(frameStart) >= Limit;

    /// <summary>The same for work that has begun at a time stamp: it gets a small share even of a full frame, or it might never end.</summary>
    internal static bool IsSpentSince(long start) => IsSpent && Stopwatch.GetElapsedTime(start) >= Limit / 4;

    /// <summary>A routine that takes as many of the steps in each frame as there is time for.</summary>
    internal static IEnumerator Spread(IEnumerable steps)
    {
        var start = Stopwatch.GetTimestamp();
        foreach (var _ in steps)
        {
            if (IsSpentSince(start))
            {
                yield return null;
                start = Stopwatch.GetTimestamp();
            }
        }
    }

    /// <summary>Runs an action at once if there is time, else in a later frame, after those that wait already.</summary>
    internal static void TakeTurn(Action action)
    {
        if (IsSpent || Waiting.Count > 0)
        {
            Waiting.Enqueue(action);
        }
        else
        {
            action();
        }
    }

    internal static void BeginFrame() => frameStart = Stopwatch.GetTimestamp();

    internal static void RunTurns() => Turns.Work();
}
