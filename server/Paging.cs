namespace Solvane.Server;

/// <summary>One page of a list, counted from 1. An empty list has one page.</summary>
internal readonly record struct Page<T>(T[] Items, int Number, int PageCount, int ItemCount);

internal static class Paging
{
    /// <summary>The nearest page that there is.</summary>
    public static Page<T> Page<T>(this IEnumerable<T> list, int number, int size)
    {
        var items = list.ToArray();
        var pages = Math.Max(1, (items.Length + size - 1) / size);
        var page = Math.Clamp(number, 1, pages);
        return new([.. items.Skip((page - 1) * size).Take(size)], page, pages, items.Length);
    }
}
