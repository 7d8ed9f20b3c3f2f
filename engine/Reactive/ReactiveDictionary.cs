/*
 * Wraps a dictionary and tells observers about its changes through separate streams. Writes reach
 * the inner dictionary through the indexer, Add, Remove and Clear, and the explicit interface
 * members lead back to these. The change is made before the notice, so observers read the new
 * state, and a changed count is told last.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A dictionary that publishes its changes after they are made. Each stream completes when the dictionary is disposed.</summary>
public interface IReadOnlyReactiveDictionary<TKey, TValue> : IReadOnlyDictionary<TKey, TValue>
{
    /// <summary>
    /// Also fires when the indexer sets a key that was missing.
    /// </summary>
    IObservable<DictionaryAddEvent<TKey, TValue>> ObserveAdd();

    /// <summary>The count after each change of it, and if asked the present count first.</summary>
    IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false);

    /// <summary>
    /// Clearing doesn't fire this, not even for the entries it drops; watch the reset stream as
    /// well to follow the content.
    /// </summary>
    IObservable<DictionaryRemoveEvent<TKey, TValue>> ObserveRemove();

    /// <summary>
    /// Fires on assignment to a present key, even if the new value equals the old one. The count
    /// stream stays silent then.
    /// </summary>
    IObservable<DictionaryReplaceEvent<TKey, TValue>> ObserveReplace();

    /// <summary>Told when the whole content goes at once.</summary>
    IObservable<Unit> ObserveReset();
}

/// <inheritdoc cref="IReadOnlyReactiveDictionary{TKey, TValue}"/>
public sealed class ReactiveDictionary<TKey, TValue>(IEqualityComparer<TKey>? comparer = null)
    : IReadOnlyReactiveDictionary<TKey, TValue>, IDictionary<TKey, TValue>, IDisposable
    where TKey : notnull
{
    /// <summary>
    /// A null comparer means the default equality of the key type.
    /// </summary>
    private readonly Dictionary<TKey, TValue> items = new(comparer);
    private LazySubject<DictionaryAddEvent<TKey, TValue>> added;
    private LazySubject<DictionaryRemoveEvent<TKey, TValue>> removed;
    private LazySubject<DictionaryReplaceEvent<TKey, TValue>> replaced;
    private LazySubject<Unit> reset;
    private LazySubject<int> counted;

    public int Count => items.Count;

    public ICollection<TKey> Keys => items.Keys;

    public ICollection<TValue> Values => items.Values;

    bool ICollection<KeyValuePair<TKey, TValue>>.IsReadOnly => false;

    IEnumerable<TKey> IReadOnlyDictionary<TKey, TValue>.Keys => items.Keys;

    IEnumerable<TValue> IReadOnlyDictionary<TKey, TValue>.Values => items.Values;

    public TValue this[TKey key]
    {
        get => items[key];
        set
        {
            // A missing key goes through Add: with two entries, setting a third key gives an add
            // event and then the count 3. A present key gives only a replace event, with the value
            // read here before it is overwritten.
            if (!items.TryGetValue(key, out var old))
            {
                Add(key, value);
                return;
            }

            items[key] = value;
            replaced.OnNext(new(key, old, value));
        }
    }

    public void Add(TKey key, TValue value)
    {
        // Throws on a duplicate key, before any observer is told.
        items.Add(key, value);
        added.OnNext(new(key, value));
        counted.OnNext(Count);
    }

    public bool Remove(TKey key)
    {
        // A missing key returns false and notifies nobody. The removed value is fetched in the
        // same lookup because the event carries it.
        if (!items.Remove(key, out var value))
        {
            return false;
        }

        removed.OnNext(new(key, value));
        counted.OnNext(Count);
        return true;
    }

    public void Clear()
    {
        // Must be read before clearing. An already empty dictionary still gives a reset, but no
        // count, as that hasn't changed.
        var hadItems = Count > 0;
        items.Clear();
        reset.OnNext(Unit.Default);
        if (hadItems)
        {
            counted.OnNext(0);
        }
    }

    public bool ContainsKey(TKey key) => items.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => items.TryGetValue(key, out value);

    /// <summary>
    /// Returns the struct enumerator, so a foreach over the class itself allocates none; the
    /// interface forms below box it.
    /// </summary>
    public Dictionary<TKey, TValue>.Enumerator GetEnumerator() => items.GetEnumerator();

    public IObservable<DictionaryAddEvent<TKey, TValue>> ObserveAdd() => added.Observe();

    /// <summary>
    /// Deferred, so the first count is the one at subscription time.
    /// </summary>
    public IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false) =>
        notifyCurrentCount ? Observable.Defer(() => counted.Observe().StartWith(Count)) : counted.Observe();

    public IObservable<DictionaryRemoveEvent<TKey, TValue>> ObserveRemove() => removed.Observe();

    public IObservable<DictionaryReplaceEvent<TKey, TValue>> ObserveReplace() => replaced.Observe();

    public IObservable<Unit> ObserveReset() => reset.Observe();

    /// <summary>
    /// Ends the streams only; the entries stay and can still be read.
    /// </summary>
    public void Dispose()
    {
        reset.OnCompleted();
        added.OnCompleted();
        removed.OnCompleted();
        replaced.OnCompleted();
        counted.OnCompleted();
    }

    void ICollection<KeyValuePair<TKey, TValue>>.Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    bool ICollection<KeyValuePair<TKey, TValue>>.Contains(KeyValuePair<TKey, TValue> item) =>
        ((ICollection<KeyValuePair<TKey, TValue>>)items).Contains(item);

    void ICollection<KeyValuePair<TKey, TValue>>.CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) =>
        ((ICollection<KeyValuePair<TKey, TValue>>)items).CopyTo(array, arrayIndex);

    /// <summary>
    /// Removes only if key and value both match: with a = 1 stored, removing (a, 2) returns false.
    /// The public Remove then does the work, so observers are told.
    /// </summary>
    bool ICollection<KeyValuePair<TKey, TValue>>.Remove(KeyValuePair<TKey, TValue> item) =>
        ((ICollection<KeyValuePair<TKey, TValue>>)this).Contains(item) && Remove(item.Key);

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}
