namespace Talmet.Mathematics;

/// <summary>Items with weights, to draw from at random. It never changes; <see cref="CopyAdd"/> makes a larger one.</summary>
public class WeightedSampleSeed<T>
{
    /// <summary>From this size on, small batches are drawn one by one instead of sorting everything.</summary>
    private const int LargeSeed = 500;
    private const double SmallShare = 0.05;
    private const int MaxRetries = 1000;

    private readonly List<T> items;
    private readonly List<int> weightBounds;
    private readonly List<int> originalWeights;

    /// <summary>Takes the items whose weight is above 0.</summary>
    public WeightedSampleSeed(IEnumerable<T> source, Func<T, int> weightSelector)
        : this(null, source, weightSelector)
    {
    }

    private WeightedSampleSeed(WeightedSampleSeed<T>? copyFrom, IEnumerable<T> concatSource, Func<T, int> weightSelector)
    {
        items = [.. copyFrom?.items ?? []];
        weightBounds = [.. copyFrom?.weightBounds ?? []];
        originalWeights = [.. copyFrom?.originalWeights ?? []];
        TotalWeight = copyFrom?.TotalWeight ?? 0;
        foreach (var item in concatSource)
        {
            var weight = weightSelector(item);
            if (weight > 0)
            {
                TotalWeight = checked(TotalWeight + weight);
                items.Add(item);
                weightBounds.Add(TotalWeight);
                originalWeights.Add(weight);
            }
        }

        ItemsCount = items.Count > 0 ? items.Count : throw new ArgumentException("基となるシーケンスの要素数の合計が0です");
    }

    public int TotalWeight { get; private set; }

    public int ItemsCount { get; private set; }

    public WeightedSampleSeed<T> CopyAdd(IEnumerable<T> concatSource, Func<T, int> weightSelector) => new(this, concatSource, weightSelector);

    public T Sample() => Sample(RandomUtil.ThreadRandom);

    public T Sample(Random random)
    {
        // The largest possible total leaves no room for the exclusive bound above it.
        var place = TotalWeight == int.MaxValue ? random.Next(0, TotalWeight) + 1 : random.Next(1, TotalWeight + 1);
        var index = weightBounds.BinarySearch(place);
        return items[index < 0 ? ~index : index];
    }

    /// <summary>Draws so many items as the result is read; the same one can come again.</summary>
    public IEnumerable<T> SampleMany(int count)
    {
        Check(count);
        return SampleManyCore(count, RandomUtil.RandomFactory());
    }

    public IEnumerable<T> SampleMany(int count, Random random)
    {
        Check(count);
        return SampleManyCore(count, random).ToArray();
    }

    /// <summary>Draws so many different items as the result is read.</summary>
    public IEnumerable<T> SampleManyWithoutReplacement(int count)
    {
        Check(count);
        var random = RandomUtil.RandomFactory();
        return count == 1 ? [Sample(random)] : SampleManyWithoutReplacementCore(count, random);
    }

    public IEnumerable<T> SampleManyWithoutReplacement(int count, Random random)
    {
        Check(count);
        return count == 1 ? [Sample(random)] : SampleManyWithoutReplacementCore(count, random).ToArray();
    }

    private static void Check(int count)
    {
        if (count < 1)
        {
            throw new ArgumentException("count <= 0");
        }
    }

    private IEnumerable<T> SampleManyCore(int count, Random random)
    {
        for (var i = 0; i < count; i++)
        {
            yield return Sample(random);
        }
    }

    private IEnumerable<T> SampleManyWithoutReplacementCore(int count, Random random) =>
        ItemsCount >= LargeSeed && (double)count / ItemsCount <= SmallShare ? DrawUntilDifferent(count, random) : DrawByKeys(count, random);

    /// <summary>Draws again what came before.</summary>
    private IEnumerable<T> DrawUntilDifferent(int count, Random random)
    {
        var drawn = new HashSet<T>();
        var retries = 0;
        while (drawn.Count < count)
        {
            var item = Sample(random);
            if (drawn.Add(item))
            {
                retries = 0;
                yield return item;
            }
            else if (++retries == MaxRetries)
            {
                throw new InvalidOperationException("リトライ試行回数が1000を超えています");
            }
        }
    }

    /// <summary>Gives each item a random key, higher for a higher weight, and takes the highest (Efraimidis and Spirakis).</summary>
    private IEnumerable<T> DrawByKeys(int count, Random random)
    {
        var keys = new double[ItemsCount];
        for (var i = 0; i < keys.Length; i++)
        {
            keys[i] = -Math.Pow(random.NextDouble(), (double)TotalWeight / originalWeights[i]);
        }

        var drawn = items.ToArray();
        Array.Sort(keys, drawn);
        for (var i = 0; i < count; i++)
        {
            yield return drawn[i];
        }
    }
}
