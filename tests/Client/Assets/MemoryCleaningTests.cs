using System.Runtime.CompilerServices;
using Solvane.Quorin.Core;

namespace Client.Tests.Assets;

public sealed class MemoryCleaningTests
{
    [Fact]
    public void Memory_of_pictures_that_nobody_shows_is_freed()
    {
        var shown = Resources.Load<Sprite>("Backgrounds/TownLanternStreet");
        var before = GC.GetTotalMemory(forceFullCollection: true);
        LookAtPictures();
        var growth = GC.GetTotalMemory(forceFullCollection: true) - before;
        Assert.InRange(growth, 4_000_000, long.MaxValue);

        MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
        MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);

        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, long.MinValue, growth / 2);
        Assert.Same(shown, Resources.Load<Sprite>("Backgrounds/TownLanternStreet"));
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
