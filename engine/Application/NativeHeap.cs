using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory that the garbage collector doesn't see, such as that of pictures.</summary>
public static partial class NativeHeap
{
    private const int MmapThreshold = -3;
    private const int LargeBlock = 256 << 10;

    /// <summary>Gives what is free back to the machine, off the main thread. Linux alone would keep it for the game.</summary>
    public static void Trim()
    {
        if (OperatingSystem.IsLinux())
        {
            Task.Run(static () =>
            {
                try
                {
                    TrimHeap(0);
                }
                catch (EntryPointNotFoundException)
                {
                    // Smaller C libraries have no such function, and keep less.
                }
            });
        }
    }

    /// <summary>
    /// Keeps large blocks, such as textures drawn by the processor, out of the common heap: there the small ones that are left behind
    /// would hold on to all that was ever in use. Linux alone does so only until the first large block is freed. Call it first of all.
    /// </summary>
    public static void KeepLargeBlocksApart()
    {
        if (OperatingSystem.IsLinux())
        {
            try
            {
                SetOption(MmapThreshold, LargeBlock);
            }
            catch (EntryPointNotFoundException)
            {
                // Smaller C libraries always keep them apart.
            }
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimHeap(nint pad);
}
