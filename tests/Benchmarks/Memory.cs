using Solvane.Quorin.Core;

namespace Benchmarks;

/// <summary>What the main thread pays when memory is cleaned between two screens.</summary>
internal static class Memory
{
    [Benchmark("Memory: let go of what nobody has asked for")]
    private static Action Clean()
    {
        var templates = Resources.Folder.PathsFor(typeof(SceneObject), "Shared").Select(Resources.Load<SceneObject>).ToArray();
        return () =>
        {
            MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
            GC.KeepAlive(templates);
        };
    }
}
