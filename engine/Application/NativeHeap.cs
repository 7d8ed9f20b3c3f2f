using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory that the garbage collector doesn't see, such as that of pictures.</summary>
public static partial class NativeHeap
{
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

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimHeap(nint pad);
}
