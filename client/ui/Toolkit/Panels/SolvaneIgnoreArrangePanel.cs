namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Leaves its children where they stand and only gives them their size.</summary>
public class SolvaneIgnoreArrangePanel : PanelBase
{
    /// <summary>The panel's width whatever its children want, unless automatic.</summary>
    [Stored]
    public FiniteLengthReactiveProperty SpecificWidth { get; } = new(Length.Auto);

    /// <summary>The panel's height whatever its children want, unless automatic.</summary>
    [Stored]
    public FiniteLengthReactiveProperty SpecificHeight { get; } = new(Length.Auto);

    /// <summary>The room that the last measure offered.</summary>
    public Size ConstraintSize { get; private set; }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SpecificWidth.SubscribeAndForget(this);
        SpecificHeight.SubscribeAndForget(this);
    }

    protected override Size MeasureOverride(Size availableSize, MeasureContext context)
    {
        ConstraintSize = availableSize;
        var desired = MeasureChildren(availableSize, context);
        return new(
            SpecificWidth.Value.IsAuto ? desired.Width : Absolute(SpecificWidth, context.RenderValueBasis.Width),
            SpecificHeight.Value.IsAuto ? desired.Height : Absolute(SpecificHeight, context.RenderValueBasis.Height));
    }

    protected override Size ArrangeOverride(Size finalSize, ArrangeContext context)
    {
        foreach (var child in InternalChildren)
        {
            var place = child.RectTransform;
            var margin = Absolute(child.Margin, context.RenderValueBasis);
            var x = place.AnchoredPosition.X - (place.SizeDelta.X * place.Pivot.X) - margin.Left;
            var y = -place.AnchoredPosition.Y - (place.SizeDelta.Y * place.Pivot.Y) - margin.Top;
            child.Arrange(new(new(x, y), child.DesiredSize.Value), context);
        }

        return finalSize;
    }
}
