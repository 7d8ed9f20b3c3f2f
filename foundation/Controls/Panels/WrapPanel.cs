namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Places its children in lines that break where the room ends. Settings are read with the next layout; changing one
/// asks for none.
/// </summary>
public class WrapPanel : PanelBase, IWrapMeasure
{
    /// <summary>The width of every child's slot; automatic to go by the child.</summary>
    [Stored]
    public FiniteLengthReactiveProperty ItemWidth { get; } = new(Length.Auto);

    /// <summary>The height of every child's slot; automatic to go by the child.</summary>
    [Stored]
    public FiniteLengthReactiveProperty ItemHeight { get; } = new(Length.Auto);

    /// <summary>The way in which a line fills.</summary>
    [Stored]
    public OrientationReactiveProperty Orientation { get; } = new(UI.Orientation.Horizontal);

    float IWrapMeasure.ItemWidth => ItemWidth.Value.Resolve(Basis.Width);

    float IWrapMeasure.ItemHeight => ItemHeight.Value.Resolve(Basis.Height);

    Orientation IWrapMeasure.Orientation => Orientation.Value;

    ReadOnlySpan<ILayoutable> IWrapMeasure.InternalChildren => InternalChildren;

    private Size Basis => LastMeasureContext?.RenderValueBasis ?? UIScreen.Size;

    internal static Size GetChildConstraint(float itemWidth, float itemHeight, Size constraint) =>
        new(float.IsNaN(itemWidth) ? constraint.Width : itemWidth, float.IsNaN(itemHeight) ? constraint.Height : itemHeight);

    internal static Size WrapMeasureHelper(IWrapMeasure measureElement, Size constraint, MeasureContext context, bool isDocked = false)
    {
        var childConstraint = GetChildConstraint(measureElement.ItemWidth, measureElement.ItemHeight, constraint);
        foreach (var child in measureElement.InternalChildren)
        {
            child.Measure(childConstraint, context);
        }

        var panel = new UVSize(measureElement.Orientation);
        for (var lines = new WrapLines(measureElement, constraint, isDocked); lines.MoveNext();)
        {
            panel.U = Math.Max(panel.U, lines.Extent.U);
            panel.V += lines.Extent.V;
        }

        return new(panel.Width, panel.Height);
    }

    /// <summary>Notes the lines in the result if there is one.</summary>
    internal static void WrapArrangeHelper(IWrapMeasure arrangeElement, Size arrangeSize, ArrangeContext context, WrapArrangeResult? result = null)
    {
        var v = 0f;
        for (var lines = new WrapLines(arrangeElement, arrangeSize, false); lines.MoveNext();)
        {
            var (u, extent) = (0f, lines.Extent.V);
            foreach (var child in lines.Line)
            {
                var length = lines.GetSlot(child).U;
                child.Arrange(GetSlot(lines.Orientation, u, v, length, extent), context);
                u += length;
            }

            result?.Add(lines.Line.Length, extent);
            v += extent;
        }
    }

    /// <summary>The rectangle that starts at u along and v across the lines.</summary>
    internal static Rectangle GetSlot(Orientation orientation, float u, float v, float length, float extent) =>
        orientation == UI.Orientation.Horizontal ? new(u, v, length, extent) : new(v, u, extent, length);

    protected override Size MeasureOverride(Size constraint, MeasureContext context) => WrapMeasureHelper(this, constraint, context);

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        WrapArrangeHelper(this, arrangeSize, context);
        return arrangeSize;
    }
}
