namespace Talmet.Extensions;

/// <summary>A step of a loop: an element and where it stands, a separator between two, or the sign that there are none.</summary>
public readonly struct LoopItem<T>(
    bool isEmpty = false, bool isSeparator = false, bool isElement = false, bool isFirst = false, bool isLast = false, int index = 0, T item = default!)
{
    public readonly bool IsEmpty = isEmpty;
    public readonly bool IsSeparator = isSeparator;
    public readonly bool IsElement = isElement;
    public readonly bool IsFirst = isFirst;
    public readonly bool IsLast = isLast;

    /// <summary>The place of the element, or of the one before a separator.</summary>
    public readonly int Index = index;

    public readonly T Item = item;

    public override string ToString() => IsEmpty ? "Empty" : IsSeparator ? "Separator" : $"{Index}:{Item}";
}

public static class LoopItemExtensions
{
    /// <summary>Tells of each element where it stands, with separators and a placeholder for an empty sequence if wanted.</summary>
    public static IEnumerable<LoopItem<T>> ToLoopItem<T>(
        this IEnumerable<T>? source, bool withEmpty = false, bool withSeparator = false, int startIndex = 0)
    {
        using var elements = (source ?? []).GetEnumerator();
        var hasNext = elements.MoveNext();
        if (!hasNext && withEmpty)
        {
            yield return new(isEmpty: true);
        }

        for (var index = startIndex; hasNext; index++)
        {
            var element = elements.Current;
            hasNext = elements.MoveNext();
            yield return new(isElement: true, isFirst: index == startIndex, isLast: !hasNext, index: index, item: element);
            if (hasNext && withSeparator)
            {
                yield return new(isSeparator: true, index: index);
            }
        }
    }
}
