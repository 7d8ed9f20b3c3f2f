namespace Talmet.Extensions;

public static partial class EnumerableExtensions
{
    /// <summary>Each node, then all below it. The selector gives a node's children; there must be no circles.</summary>
    public static IEnumerable<T> TraverseDepthFirst<T>(this IEnumerable<T> source, Func<T, IEnumerable<T>> selector) =>
        source.TraverseDepthFirst(selector, static (node, _) => node);

    /// <inheritdoc cref="TraverseDepthFirst{T}(IEnumerable{T}, Func{T, IEnumerable{T}})"/>
    public static IEnumerable<R> TraverseDepthFirst<T, R>(this IEnumerable<T> source, Func<T, IEnumerable<T>> selector, Func<T, R> resultSelector) =>
        source.TraverseDepthFirst(selector, (node, _) => resultSelector(node));

    /// <summary>The result selector also gets the depth, 0 for the elements of the source.</summary>
    public static IEnumerable<R> TraverseDepthFirst<T, R>(
        this IEnumerable<T> source, Func<T, IEnumerable<T>> selector, Func<T, int, R> resultSelector) =>
        DepthFirstSearch(source, selector, 0).Select(found => resultSelector(found.Key, found.Value));

    /// <summary>All nodes of a level, then those of the next. The selector gives a node's children; there must be no circles.</summary>
    public static IEnumerable<T> TraverseBreadthFirst<T>(this IEnumerable<T> source, Func<T, IEnumerable<T>> selector) =>
        source.TraverseBreadthFirst(selector, static (node, _) => node);

    /// <inheritdoc cref="TraverseBreadthFirst{T}(IEnumerable{T}, Func{T, IEnumerable{T}})"/>
    public static IEnumerable<R> TraverseBreadthFirst<T, R>(this IEnumerable<T> source, Func<T, IEnumerable<T>> selector, Func<T, R> resultSelector) =>
        source.TraverseBreadthFirst(selector, (node, _) => resultSelector(node));

    /// <summary>The result selector also gets the depth, 0 for the elements of the source.</summary>
    public static IEnumerable<R> TraverseBreadthFirst<T, R>(
        this IEnumerable<T> source, Func<T, IEnumerable<T>> selector, Func<T, int, R> resultSelector)
    {
        var level = source.ToArray();
        for (var depth = 0; level.Length > 0; depth++)
        {
            foreach (var node in level)
            {
                yield return resultSelector(node, depth);
            }

            level = [.. level.SelectMany(selector)];
        }
    }

    private static IEnumerable<KeyValuePair<T, int>> DepthFirstSearch<T>(IEnumerable<T> source, Func<T, IEnumerable<T>> selector, int depth)
    {
        foreach (var node in source)
        {
            yield return new(node, depth);
            foreach (var below in DepthFirstSearch(selector(node), selector, depth + 1))
            {
                yield return below;
            }
        }
    }
}
