/*
 * Measures children without limits, then gives each a slot of the panel's own size.
 */
namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Lays its children over each other and lets each be as large as it likes.</summary>
public sealed class UnclippedPanel : Panel
{
    protected override Size MeasureOverride(Size constraint, MeasureContext context) =>
        base.MeasureOverride(new(float.PositiveInfinity, float.PositiveInfinity), context);

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        foreach (var child in InternalChildren)
        {
            // A centered child that is too large would otherwise overflow from the slot's start.
            // Moving the slot back by half the excess spreads it evenly: 300 in a width of 200
            // starts at -50. Other alignments, and children that fit, start at 0.
            var excess = (Width: child.DesiredSize.Value.Width - arrangeSize.Width, Height: child.DesiredSize.Value.Height - arrangeSize.Height);
            var x = excess.Width > 0 && child.HorizontalAlignment.Value == UI.HorizontalAlignment.Center ? excess.Width * -0.5f : 0;
            var y = excess.Height > 0 && child.VerticalAlignment.Value == UI.VerticalAlignment.Center ? excess.Height * -0.5f : 0;
            child.Arrange(new(new(x, y), arrangeSize), context);
        }

        return arrangeSize;
    }
}
