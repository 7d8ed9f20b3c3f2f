namespace Engine;

/// <summary>How many frames a second a window shows: what the game asks for, more while the player moves something, fewer while they look elsewhere.</summary>
public static class FramePace
{
    private const int Smooth = 60;

    /// <summary>A list that was let go comes to rest within it.</summary>
    private const double Aftermath = 1;

    private static double smoothUntil;

    /// <summary>Whether the game saves power, and moves no smoother than it asks for.</summary>
    public static bool IsSaving { get; set; }

    /// <summary>Something moves by the player's hand.</summary>
    internal static void Notice() => smoothUntil = Time.RealtimeSinceStartup + Aftermath;

    internal static int Choose() =>
        Time.RealtimeSinceStartup < smoothUntil && !IsSaving ? Math.Max(Smooth, Loop.TargetFrameRate)
        : Device.IsWatched ? Loop.TargetFrameRate
        : Loop.TargetFrameRate / 2;
}
