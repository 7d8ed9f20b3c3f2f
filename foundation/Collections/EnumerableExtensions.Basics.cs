using System.Collections;

namespace Talmet.Extensions;

public static partial class EnumerableExtensions
{
    public static bool IsEmpty<T>(this IEnumerable<T> source) => !source.Any();

    /// <summary>The standard operation of this name.</summary>
    public static HashSet<T> ToHashSet<T>(IEnumerable<T> source) => new(source);

    /// <inheritdoc cref="ToHashSet{T}(IEnumerable{T})"/>
    public static HashSet<T> ToHashSet<T>(IEnumerable<T> source, IEqualityComparer<T> comparer) => new(source, comparer);

    /// <summary>The first element of each key.</summary>
    public static HashSet<T> ToHashSet<T, TKey>(this IEnumerable<T> source, Func<T, TKey> comparerKeySelector)
        where TKey : notnull => new(source, EqualityComparer<T>.Create(
            (x, y) => ReferenceEquals(x, y) || (x is not null && y is not null && comparerKeySelector(x).Equals(comparerKeySelector(y))),
            element => element is null ? 0 : comparerKeySelector(element).GetHashCode()));

    /// <summary>Elements that the action adds to a list are visited too.</summary>
    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        switch (source)
        {
            case T[] array:
                Array.ForEach(array, action);
                break;
            case List<T> list:
                ArgumentNullException.ThrowIfNull(action);
                for (var i = 0; i < list.Count; i++)
                {
                    action(list[i]);
                }

                break;
            default:
                foreach (var element in source)
                {
                    action(element);
                }

                break;
        }
    }

    /// <summary>Tells the action the place of each element, from 0.</summary>
    public static void ForEach<T>(this IEnumerable<T> source, Action<T, int> action)
    {
        var index = 0;
        foreach (var element in source)
        {
            action(element, index++);
        }
    }

    public static string ToJoinedString<T>(this IEnumerable<T> source, string separator = "")
    {
        ArgumentNullException.ThrowIfNull(source);
        return string.Join(separator, source);
    }

    /// <summary>The same elements in a form that can be read many times; collections are that already.</summary>
    public static IEnumerable<T> Materialize<T>(this IEnumerable<T>? source, bool nullToEmpty = true) => source switch
    {
        null => nullToEmpty ? [] : throw new ArgumentNullException(null, "sourceがnullです"),
        ICollection<T> or IReadOnlyCollection<T> => source,
        _ => source.ToArray(),
    };

    /// <summary>A key with its elements, read from their source each time.</summary>
    public class Grouping<TKey, TElement>(TKey key, IEnumerable<TElement> source) : IGrouping<TKey, TElement>
    {
        public TKey Key { get; private set; } = key;

        public IEnumerator<TElement> GetEnumerator() => source.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
