using System.Security.Cryptography;

namespace Talmet.Mathematics;

/// <summary>A random generator for each thread, and tests of chances.</summary>
public static class RandomUtil
{
    [ThreadStatic]
    private static Random? random;

    /// <summary>Makes new generators. Threads that already have theirs keep it.</summary>
    public static Func<Random> RandomFactory { get; set; } = static () => new(BitConverter.ToInt32(RandomNumberGenerator.GetBytes(sizeof(int))));

    /// <summary>The calling thread's own generator.</summary>
    public static Random ThreadRandom => random ??= RandomFactory();

    public static bool IsHitPer100(int percentage) => IsHitPer100(percentage, ThreadRandom);

    public static bool IsHitPer100(int percentage, Random random) => random.Next(0, 100) < percentage;

    public static bool IsHitPer1000(int percentage) => IsHitPer1000(percentage, ThreadRandom);

    public static bool IsHitPer1000(int percentage, Random random) => random.Next(0, 1000) < percentage;

    public static bool IsHitPer10000(int percentage) => IsHitPer10000(percentage, ThreadRandom);

    public static bool IsHitPer10000(int percentage, Random random) => random.Next(0, 10000) < percentage;
}
