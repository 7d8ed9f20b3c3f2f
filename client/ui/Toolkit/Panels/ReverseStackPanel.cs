/*
 * Reverses the arrangement of a stack panel by walking a position back from the far end, while
 * measuring stays with the base class.
 */
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Stacks its children from the far end: the first one stands at the bottom or on the right.</summary>
[UnstyledMembers(nameof(Padding))]
public class ReverseStackPanel : StackPanel
{
    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var isVertical = Orientation.Value == Talmet.Quorin.Components.UI.Orientation.Vertical;
        var spacing = Absolute(Spacing, isVertical ? context.RenderValueBasis.Height : context.RenderValueBasis.Width);
        var end = isVertical ? arrangeSize.Height : arrangeSize.Width;
        foreach (var child in InternalChildren)
        {
            // At a height of 100 with a spacing of 10, children 20 and 30 high start at 80 and 40.
            // Children that need more than the panel has run past its near edge into negative
            // positions.
            var desired = child.DesiredSize.Value;
            end -= isVertical ? desired.Height : desired.Width;
            child.Arrange(
                isVertical
                    ? new(0, end, Math.Max(arrangeSize.Width, desired.Width), desired.Height)
                    : new(end, 0, desired.Width, Math.Max(arrangeSize.Height, desired.Height)),
                context);
            end -= spacing;
        }

        return arrangeSize;
    }
}
