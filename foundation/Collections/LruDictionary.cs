using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Talmet.Collections;

/// <summary>A dictionary that forgets its least recently used entries when it grows beyond a number.</summary>
/// <param name="purgeThreshold">How many entries it keeps.</param>
/// <param name="onPurge">Told of each entry before it goes.</param>
/// <param name="canPurge">Asked before an entry goes; false keeps it.</param>
/// <param name="longLiveAsFresh">Whether a kept entry counts as just used, so that others are asked first next time.</param>
public class LruDictionary<TKey, TValue>(
    int purgeThreshold = 10, Action<TKey, TValue>? onPurge = null, Func<TKey, TValue, bool>? canPurge = null, bool longLiveAsFresh = true)
    : IDictionary<TKey, TValue>
    where TKey : notnull
{
    private readonly Dictionary<TKey, LinkedListNode<KeyValuePair<TKey, TValue>>> entries = new(purgeThreshold);

    /// <summary>The most recently used entry is the first.</summary>
    private readonly LinkedList<KeyValuePair<TKey, TValue>> byUse = [];

    public int Count => entries.Count;

    public bool IsReadOnly => false;

    /// <summary>The most recently used one first.</summary>
    public IEnumerable<TKey> Keys => byUse.Select(static entry => entry.Key);

    /// <inheritdoc cref="Keys"/>
    public IEnumerable<TValue> Values => byUse.Select(static entry => entry.Value);

    ICollection<TKey> IDictionary<TKey, TValue>.Keys => [.. Keys];

    ICollection<TValue> IDictionary<TKey, TValue>.Values => [.. Values];

    public TValue this[TKey key]
    {
        get => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException($"The given key '{key}' was not present in the dictionary.");
        set => Set(key, value);
    }

    public TValue GetValueOrDefault(TKey key, TValue defaultValue = default!) => TryGetValue(key, out var value) ? value : defaultValue;

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        if (!entries.TryGetValue(key, out var node))
        {
            value = default;
            return false;
        }

        MoveToFirst(node);
        value = node.Value.Value;
        return true;
    }

    /// <summary>Adds an entry or replaces it.</summary>
    public void Set(TKey key, TValue value)
    {
        // A replaced key still counts while room is made, so that a full dictionary offers another entry.
        if (entries.TryGetValue(key, out var old))
        {
            byUse.Remove(old);
        }

        Ensure();
        entries[key] = byUse.AddFirst(new KeyValuePair<TKey, TValue>(key, value));
    }

    public void Add(TKey key, TValue value)
    {
        if (ContainsKey(key))
        {
            throw new ArgumentException("An item with the same key has already been added.");
        }

        Set(key, value);
    }

    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    public bool Remove(TKey key)
    {
        if (!entries.Remove(key, out var node))
        {
            return false;
        }

        byUse.Remove(node);
        return true;
    }

    /// <summary>Removes the key, whatever its value.</summary>
    public bool Remove(KeyValuePair<TKey, TValue> item) => Remove(item.Key);

    public void Clear()
    {
        entries.Clear();
        byUse.Clear();
    }

    /// <summary>Asking doesn't count as a use.</summary>
    public bool ContainsKey(TKey key) => entries.ContainsKey(key);

    /// <inheritdoc cref="ContainsKey"/>
    public bool Contains(KeyValuePair<TKey, TValue> item) =>
        entries.TryGetValue(item.Key, out var node) && EqualityComparer<TValue>.Default.Equals(node.Value.Value, item.Value);

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => throw new NotImplementedException();

    /// <summary>The most recently used entry first.</summary>
    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => byUse.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Makes room for one more entry.</summary>
    private void Ensure()
    {
        var surplus = entries.Count + 1 - purgeThreshold;
        if (surplus <= 0)
        {
            return;
        }

        for (var node = byUse.Last; node is not null && surplus > 0; surplus--)
        {
            var (key, value) = node.Value;
            node = node.Previous;
            if (canPurge?.Invoke(key, value) != false)
            {
                onPurge?.Invoke(key, value);
                Remove(key);
            }
        }

        if (longLiveAsFresh)
        {
            RefreshKept();
        }
    }

    /// <summary>Moves the entries that were kept at the end to the front, in their order.</summary>
    private void RefreshKept()
    {
        var node = byUse.Last;
        for (var kept = entries.Count - purgeThreshold + 1; node is not null && kept > 0; kept--)
        {
            var previous = node.Previous;
            MoveToFirst(node);
            node = previous;
        }
    }

    private void MoveToFirst(LinkedListNode<KeyValuePair<TKey, TValue>> node)
    {
        byUse.Remove(node);
        byUse.AddFirst(node);
    }
}
