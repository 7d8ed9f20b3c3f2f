namespace Talmet.Extensions;

/// <summary>An element with its place in a ranking, counted from 1.</summary>
public readonly struct RankValuePair<T>(int rank, T value)
{
    public int Rank { get; } = rank;

    public T Value { get; } = value;
}

public static partial class EnumerableExtensions
{
    /// <summary>Ranks elements that are already in order. Equal scores share a rank, as in 1, 2, 2, 4.</summary>
    public static IEnumerable<RankValuePair<TSource>> RankWith<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> scoreSelector) =>
        source.RankWith(scoreSelector, static (element, rank) => new RankValuePair<TSource>(rank, element));

    /// <inheritdoc cref="RankWith{TSource, TKey}(IEnumerable{TSource}, Func{TSource, TKey})"/>
    public static IEnumerable<TResult> RankWith<TSource, TKey, TResult>(
        this IEnumerable<TSource> source, Func<TSource, TKey> scoreSelector, Func<TSource, int, TResult> resultSelector)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(scoreSelector);
        ArgumentNullException.ThrowIfNull(resultSelector);
        return RankWithCore(source, scoreSelector, resultSelector);
    }

    /// <summary>
    /// So many neighbouring elements with the first matching one in the middle, or nothing if none matches.
    /// With an even count the extra element comes before the match, or after it if the upper side isn't first.
    /// </summary>
    public static IEnumerable<T> TakeAround<T>(this IEnumerable<T> source, Func<T, bool> targetSelector, int takeCount, bool upperFirst = true)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(targetSelector);
        if (takeCount < 1)
        {
            throw new ArgumentOutOfRangeException(null, $"takeCountが0以下:{takeCount}です。1以上の必要があります。");
        }

        var fromTarget = takeCount % 2 == 0 && upperFirst ? takeCount / 2 : (takeCount / 2) + 1;
        var window = new Queue<T>();
        int? left = null;
        foreach (var element in source)
        {
            if (left is null && targetSelector(element))
            {
                left = window.Count >= fromTarget ? fromTarget : takeCount - window.Count;
            }

            if (window.Count == takeCount)
            {
                window.Dequeue();
            }

            window.Enqueue(element);
            if (--left == 0)
            {
                break;
            }
        }

        return left is null ? [] : window;
    }

    /// <inheritdoc cref="TakeAround{T}(IEnumerable{T}, Func{T, bool}, int, bool)"/>
    public static IEnumerable<T> TakeAround<T>(
        this IEnumerable<T> source, T target, int takeCount, bool upperFirst = true, IEqualityComparer<T>? comparer = null)
    {
        comparer ??= EqualityComparer<T>.Default;
        return source.TakeAround(element => comparer.Equals(element, target), takeCount, upperFirst);
    }

    private static IEnumerable<TResult> RankWithCore<TSource, TKey, TResult>(
        IEnumerable<TSource> source, Func<TSource, TKey> scoreSelector, Func<TSource, int, TResult> resultSelector)
    {
        var (index, rank) = (0, 1);
        TKey? previous = default;
        foreach (var element in source)
        {
            var key = scoreSelector(element);
            if (index == 0 || !EqualityComparer<TKey>.Default.Equals(previous, key))
            {
                (previous, rank) = (key, index + 1);
            }

            yield return resultSelector(element, rank);
            index++;
        }
    }
}
