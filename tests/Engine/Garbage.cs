namespace Engine.Tests;

/// <summary>Measures what code allocates on the thread that runs it.</summary>
internal static class Garbage
{
    private const int MostRuns = 20;

    /// <summary>Bytes that the action allocates every time. What it needs only at first, such as a cache or a longer list, doesn't count.</summary>
    public static long Of(Action action)
    {
        var least = long.MaxValue;
        for (var i = 0; i < MostRuns && least > 0; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
