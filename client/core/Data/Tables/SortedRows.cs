/*
 * Answers lookups from one sorted array. FirstFrom finds where a key starts or would stand, and
 * Holds tells whether it is there; TryFind, Find and ClosestBelow combine the two. The array must
 * not be reordered afterwards.
 */
namespace Solvane.Quorin.Data;

/// <summary>Rows in ascending order of a key, found by halving. Keys of several parts compare part by part, text by its characters.</summary>
internal sealed class SortedRows<TKey, TRow>
{
    /// <summary>
    /// The cast succeeds only for string keys, which would otherwise compare by culture.
    /// </summary>
    private static readonly IComparer<TKey> order = StringComparer.Ordinal as IComparer<TKey> ?? Comparer<TKey>.Default;

    private readonly Func<TRow, TKey> keyOf;

    public SortedRows(TRow[] rows, Func<TRow, TKey> keyOf)
    {
        // Sorted input is kept as the same array; otherwise a copy is made in which rows of equal
        // keys keep their order.
        All = IsSorted(rows, keyOf) ? rows : [.. rows.OrderBy(keyOf, order)];
        this.keyOf = keyOf;
        Unique = new TableDictionary<TKey, TRow>(this);
        Groups = new TableLookup<TKey, TRow>(this);
    }

    public TRow[] All { get; }

    public IReadOnlyDictionary<TKey, TRow> Unique { get; }

    public ILookup<TKey, TRow> Groups { get; }

    public TKey KeyAt(int position) => keyOf(All[position]);

    public bool TryFind(TKey key, out TRow row)
    {
        var position = FirstFrom(key);
        var isFound = Holds(position, key);
        row = isFound ? All[position] : default!;
        return isFound;
    }

    public ArraySegment<TRow> Find(TKey key)
    {
        var start = FirstFrom(key);
        var end = start;
        while (Holds(end, key))
        {
            end++;
        }

        return new(All, start, end - start);
    }

    /// <summary>The row of the key, else of the next lower one, else the first row.</summary>
    public TRow ClosestBelow(TKey key)
    {
        // With keys 2, 5, 5, 9, key 7 gives position 3 and so the row before it, a 5; key 1 gives
        // position 0 and stays there. At least one row is needed.
        var position = FirstFrom(key);
        return All[Holds(position, key) ? position : Math.Max(position - 1, 0)];
    }

    private static bool IsSorted(TRow[] rows, Func<TRow, TKey> keyOf)
    {
        for (var i = 1; i < rows.Length; i++)
        {
            if (order.Compare(keyOf(rows[i - 1]), keyOf(rows[i])) > 0)
            {
                return false;
            }
        }

        return true;
    }

    private bool Holds(int position, TKey key) => position < All.Length && order.Compare(KeyAt(position), key) == 0;

    /// <summary>
    /// The first position whose key is not lower, or All.Length. Equal keys move high down, so 5 in
    /// 2, 5, 5, 9 gives 1.
    /// </summary>
    private int FirstFrom(TKey key)
    {
        var (low, high) = (0, All.Length);
        while (low < high)
        {
            var middle = (low + high) >>> 1;
            if (order.Compare(KeyAt(middle), key) < 0)
            {
                low = middle + 1;
            }
            else
            {
                high = middle;
            }
        }

        return low;
    }
}
