/*
 * Each method reads one group out of a lookup through its indexer, so a key without a group gives
 * an empty sequence and no exception. The overloads differ in how many key parts they take: they
 * pack two to seven separate arguments into one tuple, so that callers need not build it.
 */
namespace Talmet.Extensions;

/// <summary>The group of a key, empty if there is none, also for keys that are tuples.</summary>
public static class LookupExtensions
{
    /// <summary>
    /// Takes the key whole, so a caller that already holds a tuple can pass it here as it is.
    /// </summary>
    public static IEnumerable<TValue> Get<TKey, TValue>(this ILookup<TKey, TValue> lookup, TKey key) => lookup[key];

    /// <summary>
    /// The order of the parts counts: Get(1, 2) asks for the key (1, 2), not (2, 1), and the
    /// compiler can't notice a swap of parts that share a type.
    /// </summary>
    public static IEnumerable<TValue> Get<TKey1, TKey2, TValue>(
        this ILookup<(TKey1, TKey2), TValue> lookup, TKey1 tKey1, TKey2 tKey2) => lookup[(tKey1, tKey2)];

    public static IEnumerable<TValue> Get<TKey1, TKey2, TKey3, TValue>(
        this ILookup<(TKey1, TKey2, TKey3), TValue> lookup, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3) => lookup[(tKey1, tKey2, tKey3)];

    public static IEnumerable<TValue> Get<TKey1, TKey2, TKey3, TKey4, TValue>(
        this ILookup<(TKey1, TKey2, TKey3, TKey4), TValue> lookup, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TKey4 tKey4) => lookup[(tKey1, tKey2, tKey3, tKey4)];

    public static IEnumerable<TValue> Get<TKey1, TKey2, TKey3, TKey4, TKey5, TValue>(
        this ILookup<(TKey1, TKey2, TKey3, TKey4, TKey5), TValue> lookup, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TKey4 tKey4, TKey5 tKey5) => lookup[(tKey1, tKey2, tKey3, tKey4, tKey5)];

    public static IEnumerable<TValue> Get<TKey1, TKey2, TKey3, TKey4, TKey5, TKey6, TValue>(
        this ILookup<(TKey1, TKey2, TKey3, TKey4, TKey5, TKey6), TValue> lookup, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TKey4 tKey4, TKey5 tKey5, TKey6 tKey6) => lookup[(tKey1, tKey2, tKey3, tKey4, tKey5, tKey6)];

    public static IEnumerable<TValue> Get<TKey1, TKey2, TKey3, TKey4, TKey5, TKey6, TKey7, TValue>(
        this ILookup<(TKey1, TKey2, TKey3, TKey4, TKey5, TKey6, TKey7), TValue> lookup, TKey1 tKey1, TKey2 tKey2, TKey3 tKey3, TKey4 tKey4, TKey5 tKey5, TKey6 tKey6, TKey7 tKey7) => lookup[(tKey1, tKey2, tKey3, tKey4, tKey5, tKey6, tKey7)];
}
