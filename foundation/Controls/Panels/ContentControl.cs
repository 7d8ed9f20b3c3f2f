/*
 * Wraps the padding around a single element and leaves the rest of the layout to it. Measuring
 * takes the padding off the room and adds it back to what the content wants; arranging places the
 * content at the padding's top left corner. The content is looked up on demand and kept until the
 * child objects change.
 */
using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Hosts one element, the first among its child objects, inside a padding.</summary>
public class ContentControl : UIElement
{
    private UIElement? content;

    /// <summary>Read with the next layout; changing it asks for none.</summary>
    [Stored]
    public ThicknessReactiveProperty Padding { get; } = new(Thickness.RelativeZero);

    /// <summary>
    /// Looked up again when the kept element is no longer alive.
    /// </summary>
    public UIElement? Content => content.Alive() ?? (content = Transform.FirstChild<UIElement>());

    public virtual void OnTransformChildrenChanged()
    {
        // Needed although Content checks for life: a living element may no longer be the first
        // child. Overrides should call the base, or the old content stays.
        content = null;
        InvalidateMeasure();
    }

    public override void ConvertForChildren(ConvertContext parentContext) =>
        Content?.Convert(parentContext with { ParentScale = Scale.Value });

    protected sealed override void OnChildrenChanged() => OnTransformChildrenChanged();

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        // Without content the padding doesn't count either.
        if (Content is not { } inner)
        {
            return Size.Zero;
        }

        var padding = Absolute(Padding, context.RenderValueBasis);
        inner.Measure(Inside(constraint, padding), context);
        var desired = inner.DesiredSize.Value;
        return new(padding.Left + padding.Right + desired.Width, padding.Top + padding.Bottom + desired.Height);
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        if (Content is { } inner)
        {
            var padding = Absolute(Padding, context.RenderValueBasis);
            inner.Arrange(new(new(padding.Left, padding.Top), Inside(arrangeSize, padding)), context);
        }

        return arrangeSize;
    }

    /// <summary>
    /// Each side stops at 0: a width of 100 less 30 and 30 leaves 40, a width of 50 leaves 0.
    /// </summary>
    private static Size Inside(Size size, Thickness padding) =>
        new(Rest(size.Width, padding.Left + padding.Right), Rest(size.Height, padding.Top + padding.Bottom));

    /// <summary>Nothing, too, where endless padding meets endless room.</summary>
    private static float Rest(float room, float taken) => room - taken > 0 ? room - taken : 0;
}
