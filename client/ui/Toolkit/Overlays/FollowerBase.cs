using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>
/// Lays its content around an element elsewhere, usually of another layout. It lies in the right place if the
/// layouts of both begin in the same corner of the screen.
/// </summary>
public abstract class FollowerBase : ContentControl
{
    private Vector _placedOffset;
    private Size _renderedSize;

    /// <summary>What the content is laid around; none to take no room.</summary>
    private protected abstract UIElement? Surrounded { get; }

    /// <summary>Whether the content may be as large as the element with its margin, not only as the element.</summary>
    private protected abstract bool ContentTakesMargin { get; }

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        if (Surrounded is not { } element)
        {
            return Size.Zero;
        }

        var outer = GetOuterPlace(element, context.RenderValueBasis).Size;
        Content?.Measure(ContentTakesMargin ? outer : _renderedSize, context);
        return outer;
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        if (Surrounded is not { } element)
        {
            return Size.Zero;
        }

        Content?.Arrange(GetOuterPlace(element, context.RenderValueBasis), context);
        return _renderedSize;
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        var settings = base.ConvertOverride(parentContext);
        var (width, height) = (settings.OffsetMaxX - settings.OffsetMinX, settings.OffsetMaxY - settings.OffsetMinY);
        (settings.OffsetMinX, settings.OffsetMaxX) = (_placedOffset.X, _placedOffset.X + width);
        (settings.OffsetMinY, settings.OffsetMaxY) = (-_placedOffset.Y - height, -_placedOffset.Y);
        return settings;
    }

    /// <summary>The element that really is where the given one seems to be.</summary>
    private protected virtual UIElement Resolve(UIElement element) =>
        element is Placeholder { SourceName: { } name } ? GetElement(name).Alive() ?? element : element;

    /// <summary>Notes where the element is and how large; false if that is known already.</summary>
    private protected bool UpdateOffsetAndSize(UIElement element)
    {
        var (offset, size) = (GetOffset(element), element.RenderSize.Value);
        if (offset == _placedOffset && size == _renderedSize)
        {
            return false;
        }

        (_placedOffset, _renderedSize) = (offset, size);
        InvalidateConvert();
        return true;
    }

    /// <summary>From the corner of the layout's root to that of the element.</summary>
    private Vector GetOffset(UIElement element)
    {
        var sum = Vector.Zero;
        for (var level = element; level is not null; level = level.VisualParent)
        {
            level = Resolve(level);

            // What scrolls is where the player moved it, not where the layout put it.
            var place = level.ToRectTransformSettings();
            sum += level.VisualParent is ScrollContentHost ? level.Offset : new(place.OffsetMinX, -place.OffsetMaxY);
        }

        return sum;
    }

    private Rectangle GetOuterPlace(UIElement element, Size basis)
    {
        var margin = Absolute(element.Margin, basis);
        return new(
            -margin.Left, -margin.Top, _renderedSize.Width + margin.Left + margin.Right, _renderedSize.Height + margin.Top + margin.Bottom);
    }
}
