using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Core;

/// <summary>What to let go of.</summary>
[Flags]
public enum MemoryCleaningMethod : ulong
{
    GC = 1,
    AssetBundle = 2,

    /// <summary>Counts only together with <see cref="GC"/>.</summary>
    UnusedAssetsWithoutGC = 4,

    /// <summary>Pictures, sounds, templates and other assets that nobody has asked for since the last time and that nobody refers to.</summary>
    UnusedAssets = GC | UnusedAssetsWithoutGC,
    AsyncSpriteCache = 8,

    /// <summary>Texts keep no register of themselves, so there is nothing to clean.</summary>
    FontUpdateTracker = 16,
    IconResources = 32,
    HeavyGC = 64,

    /// <summary>Collects garbage before anything else too.</summary>
    Paranoid = 1UL << 31,
    All = GC | AssetBundle | UnusedAssetsWithoutGC | AsyncSpriteCache | FontUpdateTracker,
    AllParanoid = All | Paranoid,
}

/// <summary>Frees memory at moments when the player waits anyway.</summary>
public static class MemoryCleaning
{
    private const int HeavyRounds = 10;

    /// <summary>By then the garbage collector has let go of pictures, and the graphics card of their textures.</summary>
    private const float SecondsToFree = 1;

    private static readonly Logger logger = new("MemoryCleaning");

    public static void Clean(MemoryCleaningMethod flags)
    {
        logger.VerboseFormat("MemoryCleaning: {0}", flags);
        if (flags.HasFlag(MemoryCleaningMethod.Paranoid))
        {
            GC.WaitForPendingFinalizers();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }

        if (flags.HasFlag(MemoryCleaningMethod.IconResources))
        {
            IconResources.UnloadAll();
        }

        if (flags.HasFlag(MemoryCleaningMethod.AsyncSpriteCache))
        {
            AsyncSpriteCache.UnloadAll();
        }

        if (flags.HasFlag(MemoryCleaningMethod.AssetBundle))
        {
            ObservableAssetBundle.UnloadAll();
        }

        if (flags.HasFlag(MemoryCleaningMethod.UnusedAssets))
        {
            Resources.Folder.ReleaseUnused();
            ObservableAssetBundle.ReleaseUnused();
            SoundEngine.Current.ReleaseUnheard();
            NativeHeap.Trim();
            Observable.Timer(SecondsToFree).Subscribe(static _ => NativeHeap.Trim());
        }

        for (var round = 0; round < HeavyRounds && flags.HasFlag(MemoryCleaningMethod.HeavyGC); round++)
        {
            GC.Collect();
        }

        if (flags.HasFlag(MemoryCleaningMethod.GC))
        {
            IdleCollector.CollectAllSoon(compacts: flags.HasFlag(MemoryCleaningMethod.UnusedAssets));
        }

        TelemetryRecorder.Current.AddEvent(TelemetryEventType.GarbageCollect, null);
    }
}
