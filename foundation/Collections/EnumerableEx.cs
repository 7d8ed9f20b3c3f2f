namespace Talmet.Extensions;

/// <summary>Makes sequences. Nothing is computed before it is read, and each reading starts afresh.</summary>
public static class EnumerableEx
{
    /// <summary>Counts up without end.</summary>
    public static IEnumerable<int> ToInfinity(int start = 0, int step = 1)
    {
        for (var value = start; ; value += step)
        {
            yield return value;
        }
    }

    /// <summary>Counts down without end.</summary>
    public static IEnumerable<int> ToNegativeInfinity(int start = 0, int step = 1) => ToInfinity(start, -step);

    public static IEnumerable<int> Range(int start, int count, int step = 1) => ToInfinity(start, step).Take(count);

    public static IEnumerable<int> RangeDown(int start, int count, int step = 1) => ToInfinity(start, -step).Take(count);

    /// <summary>Counts up or down, whichever way the end lies, as far as the steps reach.</summary>
    public static IEnumerable<int> RangeTo(int from, int to, int step = 1) => from < to
        ? ToInfinity(from, step).TakeWhile(value => value <= to)
        : ToInfinity(from, -step).TakeWhile(value => value >= to);

    /// <summary>The same value without end.</summary>
    public static IEnumerable<T> Repeat<T>(T value)
    {
        while (true)
        {
            yield return value;
        }
    }

    public static IEnumerable<T> Return<T>(T value)
    {
        yield return value;
    }

    /// <summary>One element, made each time the sequence is read.</summary>
    public static IEnumerable<T> ReturnDefer<T>(Func<T> elementValueFactory)
    {
        ArgumentNullException.ThrowIfNull(elementValueFactory);
        return Defer(() => Return(elementValueFactory()));
    }

    /// <summary>A sequence that is made each time it is read.</summary>
    public static IEnumerable<T> Defer<T>(Func<IEnumerable<T>> enumerableFactory)
    {
        ArgumentNullException.ThrowIfNull(enumerableFactory);
        return DeferCore(enumerableFactory);
    }

    /// <summary>The seed, then without end what the function makes of the last value.</summary>
    public static IEnumerable<T> Unfold<T>(T seed, Func<T, T> func)
    {
        for (var value = seed; ; value = func(value))
        {
            yield return value;
        }
    }

    public static IEnumerable<T> Concat<T>(IEnumerable<IEnumerable<T>> source)
    {
        foreach (var inner in source)
        {
            foreach (var element in inner)
            {
                yield return element;
            }
        }
    }

    public static IEnumerable<T> Concat<T>(params IEnumerable<T>[] source) => Concat(source.AsEnumerable());

    private static IEnumerable<T> DeferCore<T>(Func<IEnumerable<T>> enumerableFactory)
    {
        foreach (var element in enumerableFactory())
        {
            yield return element;
        }
    }
}
