/*
 * Joins, interleaves and pairs sequences without buffering them. The public methods check their
 * sequence arguments and hand over to private iterators, which read elements as the caller asks
 * for them. Zip passes straight on to the standard operator.
 */
namespace Talmet.Extensions;

public static partial class EnumerableExtensions
{
    /// <summary>The sequence, then the values.</summary>
    public static IEnumerable<TSource> Concat<TSource>(this IEnumerable<TSource> source, params TSource[] values)
    {
        // The check stands outside the iterator, whose body doesn't run before the first MoveNext;
        // a null source thus fails at the call.
        ArgumentNullException.ThrowIfNull(source);
        return ConcatCore(source, values);
    }

    /// <summary>The values, then the sequence.</summary>
    public static IEnumerable<TSource> StartWith<TSource>(this IEnumerable<TSource> source, params TSource[] values)
    {
        ArgumentNullException.ThrowIfNull(source);
        // Swapping the arguments lets the one iterator serve both orders.
        return ConcatCore(values, source);
    }

    /// <summary>The standard operation of this name.</summary>
    public static IEnumerable<TResult> Zip<TFirst, TSecond, TResult>(
        IEnumerable<TFirst> first, IEnumerable<TSecond> second, Func<TFirst, TSecond, TResult> resultSelector) =>
        Enumerable.Zip(first, second, resultSelector);

    /// <summary>One element of each in turn; what is left of the longer one follows.</summary>
    public static IEnumerable<T> Merge<T>(this IEnumerable<T> first, IEnumerable<T> second)
    {
        ArgumentNullException.ThrowIfNull(first);
        ArgumentNullException.ThrowIfNull(second);
        return MergeCore(first, second);
    }

    private static IEnumerable<T> ConcatCore<T>(IEnumerable<T> first, IEnumerable<T> second)
    {
        foreach (var element in first)
        {
            yield return element;
        }

        foreach (var element in second)
        {
            yield return element;
        }
    }

    private static IEnumerable<T> MergeCore<T>(IEnumerable<T> first, IEnumerable<T> second)
    {
        using var left = first.GetEnumerator();
        using var right = second.GetEnumerator();
        var hasRight = true;
        while (left.MoveNext())
        {
            yield return left.Current;
            // Remembers that the second sequence has ended, so that it isn't advanced again: 1, 2,
            // 3 with 9 gives 1, 9, 2, 3.
            if (hasRight && (hasRight = right.MoveNext()))
            {
                yield return right.Current;
            }
        }

        // Runs on when the first sequence was shorter: 1 with 7, 8, 9 gives 1, 7 above and 8, 9
        // here.
        while (hasRight && right.MoveNext())
        {
            yield return right.Current;
        }
    }
}
