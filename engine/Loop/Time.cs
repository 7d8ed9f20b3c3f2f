namespace Engine;

/// <summary>The engine's clock. It moves only in <see cref="Loop.Step"/>, so that tests decide how fast time passes.</summary>
public static class Time
{
    /// <summary>Seconds since the last frame, scaled.</summary>
    public static float DeltaTime { get; private set; }

    public static float UnscaledDeltaTime { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Unscaled seconds since the start.</summary>
    public static double RealtimeSinceStartup { get; private set; }

    public static int FrameCount { get; private set; }

    /// <summary>0 stands still, 1 is natural.</summary>
    public static float TimeScale { get; set; } = 1;

    public static float FixedDeltaTime { get; set; } = 1 / 30f;

    internal static void Advance(float delta)
    {
        UnscaledDeltaTime = delta;
        DeltaTime = delta * TimeScale;
        RealtimeSinceStartup += delta;
        Now += DeltaTime;
        FrameCount++;
    }
}
