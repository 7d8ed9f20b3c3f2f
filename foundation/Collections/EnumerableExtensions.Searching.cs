/*
 * Merges key-ordered sequences and finds elements or their positions. The merging overloads check
 * their arguments, bring the comparison into the form of an IComparer and end in one two-way
 * iterator, which the many-sequence form chains. Merged elements are read lazily, while the
 * searches run at once. The merges and the binary search rely on ascending input and don't verify
 * it; the position searches work on any order.
 */
namespace Talmet.Extensions;

public static partial class EnumerableExtensions
{
    /// <summary>Merges two sequences that are ordered by a key into one. Of equal keys the first sequence's comes first.</summary>
    public static IEnumerable<T> OrderingInterleave<T, TKey>(this IEnumerable<T> first, IEnumerable<T> second, Func<T, TKey> keySelector) =>
        first.OrderingInterleave(second, keySelector, Comparer<TKey>.Default);

    /// <inheritdoc cref="OrderingInterleave{T, TKey}(IEnumerable{T}, IEnumerable{T}, Func{T, TKey})"/>
    public static IEnumerable<T> OrderingInterleave<T, TKey>(
        this IEnumerable<T> first, IEnumerable<T> second, Func<T, TKey> keySelector, IComparer<TKey> comparer)
    {
        ArgumentNullException.ThrowIfNull(first);
        ArgumentNullException.ThrowIfNull(second);
        ArgumentNullException.ThrowIfNull(keySelector);
        ArgumentNullException.ThrowIfNull(comparer);
        return OrderingInterleaveCore(first, second, keySelector, comparer);
    }

    /// <inheritdoc cref="OrderingInterleave{T, TKey}(IEnumerable{T}, IEnumerable{T}, Func{T, TKey})"/>
    public static IEnumerable<T> OrderingInterleave<T, TKey>(
        this IEnumerable<T> first, IEnumerable<T> second, Func<T, TKey> keySelector, Func<TKey, TKey, int> compare)
    {
        ArgumentNullException.ThrowIfNull(first);
        ArgumentNullException.ThrowIfNull(second);
        ArgumentNullException.ThrowIfNull(keySelector);
        ArgumentNullException.ThrowIfNull(compare);
        // Comparer.Create takes a Comparison, another delegate type than Func, hence the new
        // delegate made from Invoke.
        return OrderingInterleaveCore(first, second, keySelector, Comparer<TKey>.Create(compare.Invoke));
    }

    /// <summary>Merges any number of ordered sequences. Of equal keys the earlier sequence's comes first.</summary>
    public static IEnumerable<T> OrderingInterleave<T, TKey>(this IEnumerable<IEnumerable<T>> sources, Func<T, TKey> keySelector) =>
        sources.OrderingInterleave(keySelector, Comparer<TKey>.Default);

    /// <inheritdoc cref="OrderingInterleave{T, TKey}(IEnumerable{IEnumerable{T}}, Func{T, TKey})"/>
    public static IEnumerable<T> OrderingInterleave<T, TKey>(
        this IEnumerable<IEnumerable<T>> sources, Func<T, TKey> keySelector, IComparer<TKey> comparer)
    {
        ArgumentNullException.ThrowIfNull(sources);
        ArgumentNullException.ThrowIfNull(keySelector);
        ArgumentNullException.ThrowIfNull(comparer);
        return OrderingInterleaveMultiSequenceCore(sources, keySelector, comparer);
    }

    /// <inheritdoc cref="OrderingInterleave{T, TKey}(IEnumerable{IEnumerable{T}}, Func{T, TKey})"/>
    public static IEnumerable<T> OrderingInterleave<T, TKey>(
        this IEnumerable<IEnumerable<T>> sources, Func<T, TKey> keySelector, Func<TKey, TKey, int> compare)
    {
        ArgumentNullException.ThrowIfNull(sources);
        ArgumentNullException.ThrowIfNull(keySelector);
        ArgumentNullException.ThrowIfNull(compare);
        return OrderingInterleaveMultiSequenceCore(sources, keySelector, Comparer<TKey>.Create(compare.Invoke));
    }

    /// <summary>
    /// The element of an ordered list whose key equals the target, else the nearest below it, or above it if the lower one
    /// isn't wanted. Beyond the ends it is the element at the end.
    /// </summary>
    public static T BinaryRangeSearch<T, U>(this IList<T> orderedList, Func<T, U> compareSelector, U targetValue, bool selectLower = true)
        where U : IComparable<U>
    {
        // With no elements the final index would be 0 or -1, both outside the list.
        if (orderedList.Count == 0)
        {
            throw new ArgumentOutOfRangeException(null, "要素が0件のシーケンスは検索できません");
        }

        // Both bounds start just outside the list. Keys at or below lower are less than the
        // target, and keys at or above upper are greater. For keys 10, 20, 30 and target 25 the
        // bounds go from (-1, 3) to (1, 3) to (1, 2), which leaves 20 as the lower neighbour and
        // 30 as the upper.
        var (lower, upper) = (-1, orderedList.Count);
        while (upper - lower > 1)
        {
            // The gap is at least 2 here, so middle lies strictly between the bounds: it is a
            // valid index, and each step narrows the range.
            var middle = lower + ((upper - lower) / 2);
            var order = compareSelector(orderedList[middle]).CompareTo(targetValue);
            // Among equal keys the one probed first wins, not necessarily the first in the list:
            // of three equal keys it is the middle one.
            if (order == 0)
            {
                return orderedList[middle];
            }

            (lower, upper) = order < 0 ? (middle, upper) : (lower, middle);
        }

        // A bound that never moved is still outside the list and is clamped: target 5 in 10, 20,
        // 30 ends at (-1, 0) and gives 10 either way.
        return orderedList[selectLower ? Math.Max(lower, 0) : Math.Min(upper, orderedList.Count - 1)];
    }

    /// <summary>The place of the first equal element, or -1.</summary>
    public static int IndexOf<T>(this IEnumerable<T> source, T value) => source.IndexOf(value, EqualityComparer<T>.Default);

    /// <inheritdoc cref="IndexOf{T}(IEnumerable{T}, T)"/>
    public static int IndexOf<T>(this IEnumerable<T> source, T value, IEqualityComparer<T> comparer)
    {
        var index = 0;
        foreach (var element in source)
        {
            // Returning at the first match leaves the rest unread, so an endless sequence works if
            // it has a match.
            if (comparer.Equals(value, element))
            {
                return index;
            }

            index++;
        }

        return -1;
    }

    /// <summary>The place of the last equal element, or -1.</summary>
    public static int LastIndexOf<T>(this IEnumerable<T> source, T value) => source.LastIndexOf(value, EqualityComparer<T>.Default);

    /// <inheritdoc cref="LastIndexOf{T}(IEnumerable{T}, T)"/>
    public static int LastIndexOf<T>(this IEnumerable<T> source, T value, IEqualityComparer<T> comparer)
    {
        var (index, last) = (0, -1);
        foreach (var element in source)
        {
            // A later match overwrites an earlier one, so the whole sequence has to be read.
            last = comparer.Equals(value, element) ? index : last;
            index++;
        }

        return last;
    }

    private static IEnumerable<T> OrderingInterleaveCore<T, TKey>(
        IEnumerable<T> first, IEnumerable<T> second, Func<T, TKey> keySelector, IComparer<TKey> comparer)
    {
        using var left = first.GetEnumerator();
        using var right = second.GetEnumerator();
        // Each flag says whether its enumerator's Current is valid. Both sequences are advanced
        // once before anything is returned.
        var (hasLeft, hasRight) = (left.MoveNext(), right.MoveNext());
        while (hasLeft || hasRight)
        {
            // The flags are tested first so that no key is taken from an ended sequence. The <=
            // makes the left side win ties, on which the many-sequence merge depends too. Keys
            // aren't kept, so the selector can run several times for one element.
            if (hasLeft && (!hasRight || comparer.Compare(keySelector(left.Current), keySelector(right.Current)) <= 0))
            {
                yield return left.Current;
                hasLeft = left.MoveNext();
            }
            else
            {
                yield return right.Current;
                hasRight = right.MoveNext();
            }
        }
    }

    /// <summary>
    /// No iterator itself: the outer sequence is read in full at the call, the inner ones during
    /// enumeration.
    /// </summary>
    private static IEnumerable<T> OrderingInterleaveMultiSequenceCore<T, TKey>(
        IEnumerable<IEnumerable<T>> sources, Func<T, TKey> keySelector, IComparer<TKey> comparer)
    {
        IEnumerable<T>? merged = null;
        foreach (var source in sources)
        {
            // The earlier sequences stay on the left, which keeps their precedence on ties. Each
            // further sequence adds a layer: with A, B, C the result is (A+B)+C, and an element of
            // A passes through two merges.
            merged = merged is null ? source : OrderingInterleaveCore(merged, source, keySelector, comparer);
        }

        // No sequences give an empty result; a single one is returned as it is, without a merge.
        return merged ?? [];
    }
}
