namespace Talmet.Extensions;

public static partial class EnumerableExtensions
{
    /// <summary>The first element with the greatest key. The standard operation of this name, with the library's errors.</summary>
    public static TSource? MaxBy<TSource, TKey>(IEnumerable<TSource> source, Func<TSource, TKey> keySelector) =>
        MaxBy(source, keySelector, Comparer<TKey>.Default);

    /// <inheritdoc cref="MaxBy{TSource, TKey}(IEnumerable{TSource}, Func{TSource, TKey})"/>
    public static TSource? MaxBy<TSource, TKey>(IEnumerable<TSource> source, Func<TSource, TKey> keySelector, IComparer<TKey> comparer)
    {
        Check(source, keySelector, comparer);
        return ExtremaBy(source, keySelector, comparer.Compare);
    }

    /// <summary>The first element whose key the comparison puts last.</summary>
    public static TSource? MaxBy<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector, Func<TKey, TKey, int> comparer)
    {
        Check(source, keySelector, comparer);
        return ExtremaBy(source, keySelector, comparer);
    }

    /// <summary>The first element with the smallest key. The standard operation of this name, with the library's errors.</summary>
    public static TSource? MinBy<TSource, TKey>(IEnumerable<TSource> source, Func<TSource, TKey> keySelector) =>
        MinBy(source, keySelector, Comparer<TKey>.Default);

    /// <inheritdoc cref="MinBy{TSource, TKey}(IEnumerable{TSource}, Func{TSource, TKey})"/>
    public static TSource? MinBy<TSource, TKey>(IEnumerable<TSource> source, Func<TSource, TKey> keySelector, IComparer<TKey> comparer)
    {
        Check(source, keySelector, comparer);
        return ExtremaBy(source, keySelector, (current, candidate) => -comparer.Compare(current, candidate));
    }

    /// <summary>The first element whose key the comparison puts first.</summary>
    public static TSource? MinBy<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector, Func<TKey, TKey, int> comparer)
    {
        Check(source, keySelector, comparer);
        return ExtremaBy(source, keySelector, (current, candidate) => -comparer(current, candidate));
    }

    /// <summary>All elements that share the greatest key.</summary>
    public static IList<TSource> MaxByAll<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector) =>
        source.MaxByAll(keySelector, Comparer<TKey>.Default);

    /// <inheritdoc cref="MaxByAll{TSource, TKey}(IEnumerable{TSource}, Func{TSource, TKey})"/>
    public static IList<TSource> MaxByAll<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector, IComparer<TKey> comparer)
    {
        Check(source, keySelector, comparer);
        return ExtremaByAll(source, keySelector, comparer.Compare);
    }

    /// <inheritdoc cref="MaxByAll{TSource, TKey}(IEnumerable{TSource}, Func{TSource, TKey})"/>
    public static IList<TSource> MaxByAll<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector, Func<TKey, TKey, int> comparer)
    {
        Check(source, keySelector, comparer);
        return ExtremaByAll(source, keySelector, comparer);
    }

    /// <summary>All elements that share the smallest key.</summary>
    public static IList<TSource> MinByAll<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector) =>
        source.MinByAll(keySelector, Comparer<TKey>.Default);

    /// <inheritdoc cref="MinByAll{TSource, TKey}(IEnumerable{TSource}, Func{TSource, TKey})"/>
    public static IList<TSource> MinByAll<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector, IComparer<TKey> comparer)
    {
        Check(source, keySelector, comparer);
        return ExtremaByAll(source, keySelector, (current, candidate) => -comparer.Compare(current, candidate));
    }

    /// <inheritdoc cref="MinByAll{TSource, TKey}(IEnumerable{TSource}, Func{TSource, TKey})"/>
    public static IList<TSource> MinByAll<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector, Func<TKey, TKey, int> comparer)
    {
        Check(source, keySelector, comparer);
        return ExtremaByAll(source, keySelector, (current, candidate) => -comparer(current, candidate));
    }

    private static void Check(object source, object keySelector, object comparer)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(keySelector);
        ArgumentNullException.ThrowIfNull(comparer);
    }

    /// <summary>The comparison is negative when the second key, the candidate's, is better.</summary>
    private static TSource? ExtremaBy<TSource, TKey>(IEnumerable<TSource> source, Func<TSource, TKey> keySelector, Func<TKey, TKey, int> comparer)
    {
        using var elements = source.GetEnumerator();
        if (!elements.MoveNext())
        {
            return default(TSource) is null ? default : throw new InvalidOperationException("シーケンスに要素が含まれていません");
        }

        var best = elements.Current;
        var bestKey = keySelector(best);
        while (elements.MoveNext())
        {
            var key = keySelector(elements.Current);
            if (comparer(bestKey, key) < 0)
            {
                (best, bestKey) = (elements.Current, key);
            }
        }

        return best;
    }

    /// <inheritdoc cref="ExtremaBy"/>
    private static List<TSource> ExtremaByAll<TSource, TKey>(IEnumerable<TSource> source, Func<TSource, TKey> keySelector, Func<TKey, TKey, int> comparer)
    {
        var best = new List<TSource>();
        TKey bestKey = default!;
        foreach (var element in source)
        {
            var key = keySelector(element);
            var order = best.Count == 0 ? -1 : comparer(bestKey, key);
            if (order < 0)
            {
                best.Clear();
                bestKey = key;
            }

            if (order <= 0)
            {
                best.Add(element);
            }
        }

        return best;
    }
}
