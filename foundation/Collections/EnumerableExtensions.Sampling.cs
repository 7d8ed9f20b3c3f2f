using Talmet.Mathematics;

namespace Talmet.Extensions;

/// <summary>
/// Operations on sequences that the standard library lacks. The few that it has by now under the same name are here for
/// their argument errors; they are no extensions, so that calls mean the standard ones.
/// </summary>
public static partial class EnumerableExtensions
{
    /// <summary>Draws so many elements; the same one can come again.</summary>
    public static IEnumerable<T> Sample<T>(this IEnumerable<T> source, int sampleCount)
    {
        Check(source, sampleCount);
        return SampleCore(source, sampleCount, RandomUtil.ThreadRandom);
    }

    /// <inheritdoc cref="Sample{T}(IEnumerable{T}, int)"/>
    public static IEnumerable<T> Sample<T>(this IEnumerable<T> source, int sampleCount, Random random)
    {
        Check(source, sampleCount);
        ArgumentNullException.ThrowIfNull(random);
        return SampleCore(source, sampleCount, random);
    }

    /// <summary>One element, or the type's default if there is none.</summary>
    public static T? SampleOne<T>(this IEnumerable<T> source) => source.Sample(1).FirstOrDefault();

    /// <inheritdoc cref="SampleOne{T}(IEnumerable{T})"/>
    public static T? SampleOne<T>(this IEnumerable<T> source, Random random) => source.Sample(1, random).FirstOrDefault();

    /// <summary>All elements in a random order.</summary>
    public static IEnumerable<T> Shuffle<T>(IEnumerable<T> source) => source.Shuffle(RandomUtil.ThreadRandom);

    /// <inheritdoc cref="Shuffle{T}(IEnumerable{T})"/>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source, Random random)
    {
        ArgumentNullException.ThrowIfNull(source);
        return ShuffleCore(source, random);
    }

    public static WeightedSampleSeed<T> ToWeightedSampleSeed<T>(this IEnumerable<T> source, Func<T, int> weightSelector) =>
        new(source, weightSelector);

    private static void Check<T>(IEnumerable<T> source, int sampleCount)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(sampleCount);
    }

    private static IEnumerable<T> SampleCore<T>(IEnumerable<T> source, int sampleCount, Random random)
    {
        var list = source as IList<T> ?? [.. source];
        var length = list.Count;
        for (var i = 0; i < sampleCount && length > 0; i++)
        {
            yield return list[random.Next(0, length)];
        }
    }

    private static IEnumerable<T> ShuffleCore<T>(IEnumerable<T> source, Random random)
    {
        var left = source.ToArray();
        for (var last = left.Length - 1; last > 0; last--)
        {
            var index = random.Next(0, last + 1);
            yield return left[index];
            left[index] = left[last];
        }

        if (left.Length > 0)
        {
            yield return left[0];
        }
    }
}
