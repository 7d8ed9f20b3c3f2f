using System.Runtime.CompilerServices;
using Solvane.Quorin.Core;

namespace Client.Tests.Assets;

public sealed class MemoryCleaningTests
{
    [Fact]
    public void Memory_of_pictures_that_nobody_shows_is_freed()
    {
        var shown = Resources.Load<Sprite>("Backgrounds/TownLanternStreet");
        var before = MeasureMemory();
        LookAtPictures();
        var growth = MeasureMemory() - before;
        Assert.InRange(growth, 4_000_000, long.MaxValue);

        MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
        MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);

        Assert.InRange(MeasureMemory() - before, long.MinValue, growth / 2);
        Assert.Same(shown, Resources.Load<Sprite>("Backgrounds/TownLanternStreet"));
    }

    /// <summary>Sprites have a finalizer, and are only gone after a second round.</summary>
    private static long MeasureMemory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    /// <summary>Whoever asks a sprite for its shape makes it remember a byte for each pixel.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void LookAtPictures()
    {
        foreach (var path in Resources.Folder.PathsFor(typeof(Sprite), "Backgrounds").Where(path => path != "Backgrounds/TownLanternStreet"))
        {
            Resources.Load<Sprite>(path)!.AlphaAt(default);
        }
    }
}
