/*
 * Looks values up without throwing when a key is missing. The overloads for tuple keys take the
 * parts as separate arguments, build the tuple in the same order and ask the dictionary once. They
 * only read; GetOrAdd is the one method here that changes a dictionary.
 */
namespace Talmet.Extensions;

/// <summary>Shorter ways to ask dictionaries, also those whose keys are tuples.</summary>
public static class DictionaryExtensions
{
    /// <summary>The standard operation of this name, for dictionaries known by their writable interface.</summary>
    public static TValue GetValueOrDefault<TKey, TValue>(IDictionary<TKey, TValue> dictionary, TKey key, TValue defaultValue = default!) =>
        dictionary.TryGetValue(key, out var value) ? value : defaultValue;

    /// <summary>The stored value, or a new one that is stored first.</summary>
    public static TValue GetOrAdd<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key, Func<TKey, TValue> valueFactory)
    {
        // The factory runs only for a missing key; a key stored with a null value counts as
        // present.
        if (!dictionary.TryGetValue(key, out var value))
        {
            value = valueFactory(key);
            // Add comes after the factory, so nothing is stored if that throws. It throws itself
            // if the factory has already added the same key.
            dictionary.Add(key, value);
        }

        return value;
    }

    /// <summary>
    /// Without a default, a missing key gives 0 for int and null for classes, just like a stored 0
    /// or null; pass a distinct default to tell them apart.
    /// </summary>
    public static TValue GetValueOrDefault<TKey1, TKey2, TValue>(
        this IReadOnlyDictionary<(TKey1, TKey2), TValue> dictionary, TKey1 tKey1, TKey2 tKey2, TValue defaultValue = default!) =>
        dictionary.TryGetValue((tKey1, tKey2), out var value) ? value : defaultValue;

    /// <summary>
    /// The dictionary's key type decides what the arguments mean. With int keys and values, (1, 2,
    /// 3) asks a two-part dictionary for (1, 2) with 3 as default, but a three-part one for (1, 2,
    /// 3).
    /// </summary>
    public static TValue GetValueOrDefault<TKey1, TKey2, TKey3, TValue>(
        this IReadOnlyDictionary<(TKey1, TKey2, TKey3), TValue> dictionary, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TValue defaultValue = default!) =>
        dictionary.TryGetValue((tKey1, tKey2, tKey3), out var value) ? value : defaultValue;

    public static TValue GetValueOrDefault<TKey1, TKey2, TKey3, TKey4, TValue>(
        this IReadOnlyDictionary<(TKey1, TKey2, TKey3, TKey4), TValue> dictionary, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TKey4 tKey4, TValue defaultValue = default!) =>
        dictionary.TryGetValue((tKey1, tKey2, tKey3, tKey4), out var value) ? value : defaultValue;

    /// <summary>
    /// The default is an ordinary argument, so the caller computes it even when the key is found.
    /// </summary>
    public static TValue GetValueOrDefault<TKey1, TKey2, TKey3, TKey4, TKey5, TValue>(
        this IReadOnlyDictionary<(TKey1, TKey2, TKey3, TKey4, TKey5), TValue> dictionary, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TKey4 tKey4, TKey5 tKey5, TValue defaultValue = default!) =>
        dictionary.TryGetValue((tKey1, tKey2, tKey3, tKey4, tKey5), out var value) ? value : defaultValue;

    public static TValue GetValueOrDefault<TKey1, TKey2, TKey3, TKey4, TKey5, TKey6, TValue>(
        this IReadOnlyDictionary<(TKey1, TKey2, TKey3, TKey4, TKey5, TKey6), TValue> dictionary, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TKey4 tKey4, TKey5 tKey5, TKey6 tKey6, TValue defaultValue = default!) =>
        dictionary.TryGetValue((tKey1, tKey2, tKey3, tKey4, tKey5, tKey6), out var value) ? value : defaultValue;

    /// <summary>
    /// Seven parts is the longest key served here.
    /// </summary>
    public static TValue GetValueOrDefault<TKey1, TKey2, TKey3, TKey4, TKey5, TKey6, TKey7, TValue>(
        this IReadOnlyDictionary<(TKey1, TKey2, TKey3, TKey4, TKey5, TKey6, TKey7), TValue> dictionary, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TKey4 tKey4, TKey5 tKey5, TKey6 tKey6, TKey7 tKey7, TValue defaultValue = default!) =>
        dictionary.TryGetValue((tKey1, tKey2, tKey3, tKey4, tKey5, tKey6, tKey7), out var value) ? value : defaultValue;
}
