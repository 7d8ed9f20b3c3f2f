using System.Collections;

namespace Solvane.Quorin.Data;

/// <summary>Rows of a master table by a key that several of them share.</summary>
internal sealed class TableLookup<TKey, TRow>(SortedRows<TKey, TRow> rows) : ILookup<TKey, TRow>
{
    public int Count => Enumerable.Count(this);

    public IEnumerable<TRow> this[TKey key] => rows.Find(key);

    public bool Contains(TKey key) => rows.TryFind(key, out _);

    public IEnumerator<IGrouping<TKey, TRow>> GetEnumerator()
    {
        for (var position = 0; position < rows.All.Length;)
        {
            var key = rows.KeyAt(position);
            var group = rows.Find(key);
            yield return new Group(key, group);
            position += group.Count;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private sealed class Group(TKey key, IEnumerable<TRow> rows) : IGrouping<TKey, TRow>
    {
        public TKey Key => key;

        public IEnumerator<TRow> GetEnumerator() => rows.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
