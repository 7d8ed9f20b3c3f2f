/*
 * A dictionary keeps one list of elements for each key, and the indexer, the groupings and
 * ReturnInnerDictionary give out these very objects, not snapshots. Build returns the builder
 * itself, so it closes nothing and later additions still show.
 */
using System.Collections;

namespace Solvane;

/// <summary>A lookup that can still grow. What it has handed out grows with it.</summary>
public sealed class LookupBuilder<TKey, TElement>(IEqualityComparer<TKey>? comparer = null) : ILookup<TKey, TElement>
    where TKey : notnull
{
    private readonly Dictionary<TKey, List<TElement>> dictionary = new(comparer);

    public int Count => dictionary.Count;

    /// <summary>
    /// An unknown key gives an empty sequence that is not stored, so one fetched before the key's
    /// first Add stays empty.
    /// </summary>
    public IEnumerable<TElement> this[TKey key] => dictionary.GetValueOrDefault(key) ?? [];

    public void Add(TKey key, TElement value) => AddRange(key, [value]);

    public void AddRange(TKey key, IEnumerable<TElement> values)
    {
        if (!dictionary.TryGetValue(key, out var list))
        {
            // The key is entered even if values is empty: Contains is then true and Count has gone
            // up by one.
            dictionary.Add(key, list = []);
        }

        list.AddRange(values);
    }

    public bool Contains(TKey key) => dictionary.ContainsKey(key);

    public ILookup<TKey, TElement> Build() => this;

    public Dictionary<TKey, List<TElement>> ReturnInnerDictionary() => dictionary;

    public IEnumerator<IGrouping<TKey, TElement>> GetEnumerator() => dictionary.Select(entry => new Grouping(entry.Key, entry.Value)).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private sealed class Grouping(TKey key, List<TElement> list) : IGrouping<TKey, TElement>
    {
        public TKey Key => key;

        public IEnumerator<TElement> GetEnumerator() => list.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
