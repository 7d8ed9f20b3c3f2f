using System.Collections.Concurrent;

namespace Engine;

/// <summary>All game code runs on one thread; others hand their results over here.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posts = new();
    private static Thread? thread;

    public static bool IsCurrent => thread is null || Thread.CurrentThread == thread;

    /// <summary>Runs the action on a later step, never inside this call. Any thread may post.</summary>
    public static void Post(Action action) => Posts.Enqueue(action);

    internal static void RunPosts()
    {
        thread = Thread.CurrentThread;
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
    }
}
