namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Wraps its children into lines. Those docked to the far end (right, or bottom of a vertical line) are placed from
/// there, and the line ends after them.
/// </summary>
public sealed class DockedWrapPanel : WrapPanel, IDockPanel
{
    internal static bool IsOpposite(Orientation orientation, Dock dock) =>
        (orientation, dock) is (UI.Orientation.Horizontal, Dock.Right) or (UI.Orientation.Vertical, Dock.Bottom);

    internal static void DockedWrapArrangeHelper(IWrapMeasure arrangeElement, Size arrangeSize, ArrangeContext context)
    {
        var length = new UVSize(arrangeElement.Orientation, arrangeSize.Width, arrangeSize.Height).U;
        var v = 0f;
        for (var lines = new WrapLines(arrangeElement, arrangeSize, true); lines.MoveNext();)
        {
            ArrangeLine(lines, length, v, context);
            v += lines.Extent.V;
        }
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context) =>
        WrapMeasureHelper(this, constraint, context, isDocked: true);

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        DockedWrapArrangeHelper(this, arrangeSize, context);
        return arrangeSize;
    }

    private static void ArrangeLine(WrapLines lines, float lineU, float v, ArrangeContext context)
    {
        var (near, far) = (0f, 0f);
        foreach (var child in lines.Line)
        {
            // A set item size widens the slot, but the next child follows the child itself.
            var desired = child.DesiredSize.Value;
            var extent = new UVSize(lines.Orientation, desired.Width, desired.Height).U;
            var isOpposite = IsOpposite(lines.Orientation, DockPanel.GetDock(child));
            far += isOpposite ? extent : 0;
            var u = isOpposite ? Math.Max(0, lineU - far) : near;
            near += isOpposite ? 0 : extent;
            child.Arrange(GetSlot(lines.Orientation, u, v, lines.GetSlot(child).U, lines.Extent.V), context);
        }
    }
}
