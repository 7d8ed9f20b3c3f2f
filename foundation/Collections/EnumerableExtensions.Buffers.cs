namespace Talmet.Extensions;

public static partial class EnumerableExtensions
{
    /// <summary>Arrays of so many elements; the last one may be shorter.</summary>
    public static IEnumerable<T[]> Buffer<T>(this IEnumerable<T> source, int count)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(count);
        return source.Chunk(count);
    }

    /// <summary>Runs of neighbours that belong together, as the predicate says of each two.</summary>
    public static IEnumerable<IEnumerable<T>> BufferDuringBy<T>(this IEnumerable<T> source, Func<T, T, bool> predicate)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(predicate);
        return BufferDuringByCore(source, static element => element, static element => element, predicate);
    }

    /// <summary>Runs of neighbours with equal keys.</summary>
    public static IEnumerable<IGrouping<TKey, T>> BufferDuringSameValue<T, TKey>(this IEnumerable<T> source, Func<T, TKey> keySelector) =>
        source.BufferDuringSameValue(keySelector, static element => element);

    /// <inheritdoc cref="BufferDuringSameValue{T, TKey}(IEnumerable{T}, Func{T, TKey})"/>
    public static IEnumerable<IGrouping<TKey, TElement>> BufferDuringSameValue<T, TKey, TElement>(
        this IEnumerable<T> source, Func<T, TKey> keySelector, Func<T, TElement> elementSelector) =>
        source.BufferDuringSameValue(keySelector, elementSelector, EqualityComparer<TKey>.Default);

    /// <inheritdoc cref="BufferDuringSameValue{T, TKey}(IEnumerable{T}, Func{T, TKey})"/>
    public static IEnumerable<IGrouping<TKey, TElement>> BufferDuringSameValue<T, TKey, TElement>(
        this IEnumerable<T> source, Func<T, TKey> keySelector, Func<T, TElement> elementSelector, IEqualityComparer<TKey> comparer)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(keySelector);
        ArgumentNullException.ThrowIfNull(elementSelector);
        ArgumentNullException.ThrowIfNull(comparer);
        return BufferDuringByCore(source, keySelector, elementSelector, comparer.Equals);
    }

    /// <summary>What the selector makes of each two neighbours.</summary>
    public static IEnumerable<R> Pairwise<T, R>(this IEnumerable<T> source, Func<T, T, R> selector)
    {
        using var elements = source.GetEnumerator();
        if (!elements.MoveNext())
        {
            yield break;
        }

        for (var previous = elements.Current; elements.MoveNext(); previous = elements.Current)
        {
            yield return selector(previous, elements.Current);
        }
    }

    /// <summary>The same, with a value that stands before the first element.</summary>
    public static IEnumerable<R> PairwiseWithEmpty<T, R>(this IEnumerable<T> source, T emptyValue, Func<T, T, R> selector) =>
        Enumerable.Concat([emptyValue], source).Pairwise(selector);

    /// <summary>The first element, then each result of adding the next one to the last result.</summary>
    public static IEnumerable<T> Scan<T>(this IEnumerable<T> source, Func<T, T, T> func)
    {
        using var elements = source.GetEnumerator();
        if (!elements.MoveNext())
        {
            yield break;
        }

        var sum = elements.Current;
        yield return sum;
        while (elements.MoveNext())
        {
            yield return sum = func(sum, elements.Current);
        }
    }

    /// <summary>The seed, then each result of adding the next element to the last result.</summary>
    public static IEnumerable<TA> Scan<T, TA>(this IEnumerable<T> source, TA seed, Func<TA, T, TA> func) =>
        source.Scan(seed, func, static sum => sum);

    /// <inheritdoc cref="Scan{T, TA}(IEnumerable{T}, TA, Func{TA, T, TA})"/>
    public static IEnumerable<TR> Scan<T, TA, TR>(this IEnumerable<T> source, TA seed, Func<TA, T, TA> func, Func<TA, TR> resultSelector)
    {
        yield return resultSelector(seed);
        foreach (var element in source)
        {
            seed = func(seed, element);
            yield return resultSelector(seed);
        }
    }

    /// <summary>The key of a run is that of its last element, with which the next one is compared.</summary>
    private static IEnumerable<Grouping<TKey, TElement>> BufferDuringByCore<T, TKey, TElement>(
        IEnumerable<T> source, Func<T, TKey> keySelector, Func<T, TElement> elementSelector, Func<TKey, TKey, bool> predicate)
    {
        var run = new List<TElement>();
        TKey last = default!;
        foreach (var element in source)
        {
            var key = keySelector(element);
            if (run.Count > 0 && !predicate(last, key))
            {
                yield return new(last, run);
                run = [];
            }

            run.Add(elementSelector(element));
            last = key;
        }

        if (run.Count > 0)
        {
            yield return new(last, run);
        }
    }
}
