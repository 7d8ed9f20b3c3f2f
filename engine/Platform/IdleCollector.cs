namespace Engine.Platform;

/// <summary>
/// Collects garbage after frames that had little to do. Left to itself the collector would come in the frames that
/// allocate most, which are the longest anyway.
/// </summary>
public static class IdleCollector
{
    private const long WorthCollecting = 3 << 20;

    /// <summary>So much more than after the last compaction has to be in use before the next is worth its time.</summary>
    private const long WorthCompacting = 8 << 20;

    private static readonly TimeSpan LightFrame = TimeSpan.FromMilliseconds(20);
    private static readonly TimeSpan LightestFrame = TimeSpan.FromMilliseconds(10);

    /// <summary>With each frame that passes, a compaction makes do with one that has so much more to do.</summary>
    private static readonly TimeSpan Impatience = TimeSpan.FromMilliseconds(0.2);

    private static long collectedAt;
    private static long leastInUse;
    private static TimeSpan? lightEnoughToCompact;

    /// <summary>
    /// Soon gives the room of all garbage back to the machine, which ordinary collections keep. The picture stands still meanwhile,
    /// for some 35 ms. False if it isn't worth that.
    /// </summary>
    public static bool TryCompact()
    {
        if (InUse() <= leastInUse + WorthCompacting)
        {
            return false;
        }

        lightEnoughToCompact ??= LightestFrame;
        return true;
    }

    internal static void After(TimeSpan frame)
    {
        lightEnoughToCompact += Impatience;
        if (frame < lightEnoughToCompact)
        {
            lightEnoughToCompact = null;
            GC.WaitForPendingFinalizers();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            leastInUse = InUse();
        }
        else if (frame < LightFrame && GC.GetTotalAllocatedBytes() - collectedAt > WorthCollecting)
        {
            GC.Collect(1, GCCollectionMode.Forced, blocking: false);
        }
        else
        {
            return;
        }

        collectedAt = GC.GetTotalAllocatedBytes();
    }

    private static long InUse() => GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes;
}
