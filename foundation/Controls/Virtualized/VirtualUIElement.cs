using Talmet.Quorin.Reactive;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Stands in a virtualized panel for an item, which has a real element only while it is in view.</summary>
public sealed class VirtualUIElement(Size desiredSize) : ILayoutable
{
    public static VirtualUIElement Zero { get; } = new(Size.Zero);

    public Visibility Visibility => Visibility.Visible;

    /// <summary>An estimate at first, then the size of the element that last showed the item.</summary>
    public SizeReactiveProperty DesiredSize { get; } = new(desiredSize);

    /// <summary>Whether the size is that of an element which has shown the item.</summary>
    public bool IsMeasured { get; internal set; }

    /// <summary>Whether one of the panel's real elements shows the item.</summary>
    public NonThreadSafeReactivePropertySlim<bool> IsAssignedInstance { get; } = new(false);

    /// <summary>Which one; without a number it is the next that nobody names.</summary>
    public NonThreadSafeReactivePropertySlim<int?> AssignedInstanceIndex { get; } = new(null);

    /// <summary>The line in which the last arrange placed the item.</summary>
    public int LineIndex { get; internal set; }

    public void Measure(Size availableSize, MeasureContext parentContext)
    {
    }

    public void Arrange(Rectangle finalRect, ArrangeContext parentContext)
    {
    }

    public void Convert(ConvertContext parentContext)
    {
    }

    public T? GetProperty<T>(Func<T> factory)
        where T : UIProperty => null;
}
