namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Lays its children over each other; each gets the whole room.</summary>
public class Panel : PanelBase
{
    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        var (width, height) = (0f, 0f);
        foreach (var child in InternalChildren)
        {
            child.Measure(constraint, context);
            var desired = child.DesiredSize.Value;
            (width, height) = (Math.Max(width, desired.Width), Math.Max(height, desired.Height));
        }

        return new(width, height);
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        foreach (var child in InternalChildren)
        {
            child.Arrange(new(arrangeSize), context);
        }

        return arrangeSize;
    }
}
