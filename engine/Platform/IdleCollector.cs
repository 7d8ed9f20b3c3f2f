namespace Engine;

/// <summary>
/// Collects garbage after frames that had little to do. Left to itself the collector would come in the frames that
/// allocate most, which are the longest anyway.
/// </summary>
public static class IdleCollector
{
    private const long WorthCollecting = 3 << 20;

    /// <summary>So much more than after the last compaction has to be in use before the next is worth its time.</summary>
    private const long WorthCompacting = 8 << 20;

    /// <summary>After so many light frames in a row the game has come to rest.</summary>
    private const int FramesOfRest = 30;

    private static readonly TimeSpan LightFrame = TimeSpan.FromMilliseconds(20);
    private static readonly TimeSpan LightestFrame = TimeSpan.FromMilliseconds(10);

    /// <summary>With each frame that passes, a thorough collection makes do with one that has so much more to do.</summary>
    private static readonly TimeSpan Impatience = TimeSpan.FromMilliseconds(0.2);

    private static long collectedAt;
    private static long leastInUse;
    private static TimeSpan? lightEnough;
    private static int lightFrames;
    private static bool mayCompact;

    /// <summary>Collects all garbage soon, mostly on another thread.</summary>
    /// <param name="compacts">
    /// Also gives its room back to the machine, which ordinary collections keep, if that is worth it: the picture stands still meanwhile, for some 35 ms.
    /// </param>
    public static void CollectAllSoon(bool compacts)
    {
        lightEnough ??= LightestFrame;
        mayCompact |= compacts;
    }

    internal static void After(TimeSpan frame)
    {
        lightEnough += Impatience;
        lightFrames = frame < lightEnough ? lightFrames + 1 : 0;
        if (lightFrames > FramesOfRest)
        {
            CollectAll();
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

    private static void CollectAll()
    {
        GC.WaitForPendingFinalizers();
        if (mayCompact && InUse() > leastInUse + WorthCompacting)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            leastInUse = InUse();
        }
        else
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }

        (lightEnough, mayCompact) = (null, false);
    }

    private static long InUse() => GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes;
}
