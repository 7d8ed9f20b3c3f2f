/*
 * Spreads children along a row by turning the width they leave over into equal gaps. Measuring
 * reports the bare sum of their widths; only arranging knows the final width, so FindGaps works
 * out there how large a gap is and whether one stands before the first child.
 */
namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Which side of the panel the row touches: one, neither (centre) or both (none).</summary>
public enum JustificationHoriontalAlignment
{
    Left,
    Center,
    Right,
    None,
}

public sealed class JustificationHoriontalAlignmentReactiveProperty(JustificationHoriontalAlignment initialValue)
    : StoredReactiveProperty<JustificationHoriontalAlignment>(initialValue)
{
    public JustificationHoriontalAlignmentReactiveProperty()
        : this(Controls.JustificationHoriontalAlignment.None)
    {
    }
}

/// <summary>Puts its children in a row over its whole width, with equal gaps. Children without a width take no gap.</summary>
public class JustifiedPanel : PanelBase
{
    [Stored]
    public JustificationHoriontalAlignmentReactiveProperty JustificationHoriontalAlignment { get; } = new();

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SubscribeToMeasure(JustificationHoriontalAlignment);
    }

    protected override Size MeasureOverride(Size availableSize, MeasureContext context)
    {
        var height = MeasureChildren(availableSize, context).Height;
        return new(InternalChildren.Sum(static child => child.DesiredSize.Value.Width), height);
    }

    protected override Size ArrangeOverride(Size finalSize, ArrangeContext context)
    {
        var (gap, beginsWithGap) = FindGaps(finalSize.Width);
        var x = 0f;
        foreach (var child in InternalChildren)
        {
            var desired = child.DesiredSize.Value;
            // A child without width is still arranged, at the current x, but doesn't move the ones
            // after it.
            if (desired.Width > 0 && (beginsWithGap || child != InternalChildren[0]))
            {
                x += gap;
            }

            child.Arrange(new(new(x, 0), desired), context);
            x += desired.Width;
        }

        return finalSize;
    }

    private (float Gap, bool BeginsWithGap) FindGaps(float room)
    {
        // For a room of 160 and widths of 20, 30 and 50, the rest is 60. Left gives gaps of 20 and
        // x = 0, 40, 90; Right gives 20 and x = 20, 60, 110; None gives 30 and x = 0, 50, 110;
        // Center gives 15 and x = 15, 50, 95. A single child under None is centred, which also
        // avoids dividing by zero. If the children are wider than the room, the gap is negative
        // and they overlap.
        var count = InternalChildren.Count(static child => child.DesiredSize.Value.Width > 0);
        var rest = room - InternalChildren.Sum(static child => child.DesiredSize.Value.Width);
        return JustificationHoriontalAlignment.Value switch
        {
            Controls.JustificationHoriontalAlignment.Left => (rest / count, false),
            Controls.JustificationHoriontalAlignment.Right => (rest / count, true),
            Controls.JustificationHoriontalAlignment.None when count != 1 => (rest / (count - 1), false),
            _ => (rest / (count + 1), true),
        };
    }
}
