namespace Engine;

/// <summary>The engine's random numbers. With a seed, every run draws the same ones.</summary>
public static class Chance
{
    private static Random random = new();

    /// <summary>From 0 to 1.</summary>
    public static float Value => Range(0f, 1f);

    public static void Seed(int seed) => random = new(seed);

    /// <summary>A whole number below the upper limit.</summary>
    public static int Range(int from, int below) => from + (int)(random.NextDouble() * (below - from));

    /// <summary>A number up to and including the upper limit.</summary>
    public static float Range(float from, float to) => from + ((to - from) * (random.Next(0x1000001) / (float)0x1000000));
}
