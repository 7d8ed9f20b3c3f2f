namespace Engine;

/// <summary>
/// Counts the work that goes on outside the engine's clock: file loads, downloads, requests.
/// While there is some, tests let real time pass between two steps.
/// </summary>
public static class InFlight
{
    private static int count;

    public static int Count => Volatile.Read(ref count);

    /// <summary>Counts one piece of work until the result is disposed.</summary>
    public static IDisposable Track()
    {
        Interlocked.Increment(ref count);
        return Disposable.Create(static () => Interlocked.Decrement(ref count));
    }

    /// <summary>Has another thread do the work, and counts it until the task itself is over.</summary>
    public static Task<T> Run<T>(Func<T> work)
    {
        var tracked = Track();
        var task = Task.Run(work);
        task.ContinueWith(_ => tracked.Dispose(), TaskContinuationOptions.ExecuteSynchronously);
        return task;
    }
}
