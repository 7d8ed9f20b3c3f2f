namespace Engine.Platform;

/// <summary>
/// Collects young garbage after frames that had little to do. Left to itself the collector would come in the frames that
/// allocate most, which are the longest anyway.
/// </summary>
internal sealed class IdleCollector
{
    private const long WorthCollecting = 3 << 20;

    private static readonly TimeSpan LightFrame = TimeSpan.FromMilliseconds(20);

    private long collectedAt;

    public void After(TimeSpan frame)
    {
        if (frame < LightFrame && GC.GetTotalAllocatedBytes() - collectedAt > WorthCollecting)
        {
            GC.Collect(1, GCCollectionMode.Forced, blocking: false);
            collectedAt = GC.GetTotalAllocatedBytes();
        }
    }
}
