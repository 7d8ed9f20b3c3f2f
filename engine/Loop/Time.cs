namespace Engine;

/// <summary>The engine's clock. It moves only in <see cref="Loop.Step"/>, so that tests decide how fast time passes.</summary>
public static class Time
{
    private static double missedBefore;

    /// <summary>Seconds since the last frame, scaled.</summary>
    public static float DeltaTime { get; private set; }

    public static float UnscaledDeltaTime { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Unscaled seconds since the start.</summary>
    public static double RealtimeSinceStartup { get; private set; }

    /// <summary>Seconds that have passed without the engine: no frame plays more than a tenth, and none plays while the computer sleeps.</summary>
    public static double SecondsMissed { get; private set; }

    /// <summary>Those of them that passed since the last frame.</summary>
    public static float DeltaMissed { get; private set; }

    public static int FrameCount { get; private set; }

    /// <summary>0 stands still, 1 is natural.</summary>
    public static float TimeScale { get; set; } = 1;

    /// <summary>Of one step. The game counts in them what shall take as long in a window that draws more frames.</summary>
    public static float FixedDeltaTime { get; set; } = 1 / 30f;

    /// <summary>Steps since the last frame, with their fractions.</summary>
    public static float DeltaSteps => DeltaTime / FixedDeltaTime;

    internal static void Advance(float delta)
    {
        UnscaledDeltaTime = delta;
        DeltaTime = delta * TimeScale;
        RealtimeSinceStartup += delta;
        Now += DeltaTime;
        FrameCount++;
        (DeltaMissed, missedBefore) = ((float)(SecondsMissed - missedBefore), SecondsMissed);
    }

    internal static void Miss(double seconds) => SecondsMissed += seconds;
}
