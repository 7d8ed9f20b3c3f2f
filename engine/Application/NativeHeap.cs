using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory that the garbage collector doesn't see, such as that of pictures.</summary>
public static partial class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int TopPad = -2;
    private const int MmapThreshold = -3;
    private const int LargeBlock = 256 << 10;
    private const int Reserve = 12 << 20;
    private const int Step = 4 << 20;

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
    /// would hold on to all that was ever in use. Linux alone does so only until the first large block is freed. The heap itself keeps
    /// a reserve: what a frame is drawn from would be given back and asked for again each time. Call it first of all.
    /// </summary>
    public static void Arrange()
    {
        if (OperatingSystem.IsLinux())
        {
            try
            {
                SetOption(MmapThreshold, LargeBlock);
                SetOption(TrimThreshold, Reserve);
                SetOption(TopPad, Step);
            }
            catch (EntryPointNotFoundException)
            {
                // Smaller C libraries always keep them apart, and have no reserve.
            }
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimHeap(nint pad);
}
