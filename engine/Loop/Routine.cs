/*
 * Runs iterators step by step on the game's loop. Starting a routine takes its first step at once;
 * what is left goes into a shared list, which the loop walks twice a frame: after the components'
 * updates, and after drawing for those that wait for the frame's end. A stack holds nested
 * sequences, and only the innermost moves. An empty stack means the routine is over, whether it
 * finished, failed or was stopped, which lets another routine wait for it.
 */
using System.Collections;

namespace Engine;

/// <summary>Something a routine can wait for by yielding it.</summary>
public abstract class Wait
{
    /// <summary>The end of the frame, after drawing.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();

    public abstract bool IsOver { get; }

    /// <summary>Waits by the scaled clock.</summary>
    public static Wait Seconds(float seconds)
    {
        // Fixed here, not when the wait is yielded: made at 10 with 2 seconds, it is over from 12
        // on.
        var end = Time.Now + seconds;
        return Until(() => Time.Now >= end);
    }

    public static Wait Frames(int frames)
    {
        // Made and yielded in frame 7, 3 goes on in frame 10; 0 still goes on in 8, as a routine
        // takes one ordinary step a frame.
        var end = Time.FrameCount + frames;
        return Until(() => Time.FrameCount >= end);
    }

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    internal sealed class FrameEnd : Wait
    {
        /// <summary>
        /// IsDue knows this wait by its type and holds it for the pass after drawing; nothing else
        /// is left to wait for.
        /// </summary>
        public override bool IsOver => true;
    }

    private sealed class Condition(Func<bool> isMet) : Wait
    {
        public override bool IsOver => isMet();
    }
}

/// <summary>
/// Work in steps, one a frame. Yielding nothing waits for the next frame; a <see cref="Wait"/>, another sequence
/// or another routine is waited for.
/// </summary>
public sealed class Routine : Wait, IDisposable
{
    private static readonly List<Routine> Running = [];

    private readonly Stack<IEnumerator> steps = new();
    private readonly Component? owner;
    private readonly Action<Exception?>? ended;
    private Wait? wait;
    /// <summary>
    /// Keeps a routine started during the updates from stepping again in the pass that follows in
    /// the same frame.
    /// </summary>
    private int lastFrame;

    private Routine(IEnumerator first, Component? owner, Action<Exception?>? ended)
    {
        steps.Push(first);
        this.owner = owner;
        this.ended = ended;
    }

    public override bool IsOver => steps.Count == 0;

    /// <summary>What ended the routine early, if anything did.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Starts a routine and takes its first step. It ends with its owner, if it has one.</summary>
    public static Routine Start(IEnumerator steps, Component? owner = null) => Start(steps, owner, null);

    /// <summary>Starts a routine that reports its end, with what went wrong if anything did. A stopped one reports nothing.</summary>
    internal static Routine Start(IEnumerator steps, Component? owner, Action<Exception?>? ended)
    {
        var routine = new Routine(steps, owner, ended);
        routine.Step();
        // The first step may have destroyed the owner, and StopAll can't find a routine that isn't
        // in the list yet.
        if (owner is { IsAlive: false })
        {
            routine.Stop();
        }

        if (!routine.IsOver)
        {
            Running.Add(routine);
        }

        return routine;
    }

    public void Stop()
    {
        while (steps.TryPop(out var step))
        {
            try
            {
                (step as IDisposable)?.Dispose();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, owner);
            }
        }
    }

    public void Dispose() => Stop();

    internal static void StopAll(Component owner)
    {
        // Stopped routines stay in the list, as this may run inside the loop of StepAll, which
        // removes them afterwards.
        for (var i = 0; i < Running.Count; i++)
        {
            if (ReferenceEquals(Running[i].owner, owner))
            {
                Running[i].Stop();
            }
        }
    }

    internal static void StepAll(bool endOfFrame)
    {
        var isAnyOver = false;
        // Routines started by these steps land behind the count and wait for a later pass.
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            var routine = Running[i];
            if (routine.IsDue(endOfFrame))
            {
                routine.Step();
            }

            isAnyOver |= routine.IsOver;
        }

        if (isAnyOver)
        {
            Running.RemoveAll(static routine => routine.IsOver);
        }
    }

    private bool IsDue(bool endOfFrame)
    {
        if (IsOver || wait is FrameEnd != endOfFrame || (!endOfFrame && lastFrame == Time.FrameCount))
        {
            return false;
        }

        try
        {
            return wait is not { IsOver: false };
        }
        catch (Exception exception)
        {
            Fail(exception);
            return false;
        }
    }

    private void Step()
    {
        wait = null;
        lastFrame = Time.FrameCount;
        var isDone = false;
        while (steps.TryPeek(out var step))
        {
            try
            {
                if (!step.MoveNext())
                {
                    (step as IDisposable)?.Dispose();
                    // False if the step stopped the routine while it ran: the stack is already
                    // empty, and no end is reported.
                    isDone = steps.TryPop(out _);
                    continue;
                }
            }
            catch (Exception exception)
            {
                Fail(exception);
                return;
            }

            // The step stopped its own routine; pushing what it yielded would revive it.
            if (steps.Count == 0)
            {
                return;
            }

            switch (step.Current)
            {
                case IEnumerator nested:
                    // The nested sequence takes its first step in this same call, and when it ends
                    // the outer one goes on without losing a frame.
                    steps.Push(nested);
                    continue;
                case Wait next:
                    wait = next;
                    return;
                default:
                    return;
            }
        }

        if (isDone)
        {
            Report(null);
        }
    }

    private void Fail(Exception exception)
    {
        // Set before the stack empties, so that whoever sees the routine over finds the error too.
        Error = exception;
        Stop();
        Report(exception);
    }

    private void Report(Exception? error)
    {
        if (ended is null)
        {
            if (error is not null)
            {
                Log.Exception(error, owner);
            }

            return;
        }

        try
        {
            ended(error);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, owner);
        }
    }
}
