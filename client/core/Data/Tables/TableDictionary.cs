using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Solvane.Quorin.Data;

/// <summary>Rows of a master table by a key that no two of them share.</summary>
internal sealed class TableDictionary<TKey, TRow>(SortedRows<TKey, TRow> rows) : IReadOnlyDictionary<TKey, TRow>
{
    public int Count => rows.All.Length;

    public IEnumerable<TKey> Keys => Enumerable.Range(0, Count).Select(rows.KeyAt);

    public IEnumerable<TRow> Values => rows.All;

    public TRow this[TKey key] => rows.TryFind(key, out var row)
        ? row
        : throw new KeyNotFoundException($"NotFound Key:{key} ({typeof(TRow).Name})");

    public bool ContainsKey(TKey key) => rows.TryFind(key, out _);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TRow value) => rows.TryFind(key, out value);

    public IEnumerator<KeyValuePair<TKey, TRow>> GetEnumerator() =>
        Enumerable.Range(0, Count).Select(position => KeyValuePair.Create(rows.KeyAt(position), rows.All[position])).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
