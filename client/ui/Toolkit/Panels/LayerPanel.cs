/*
 * Overlays its children in one shared area, asking for all the offered room in a direction where
 * it is stretched and for what the children want in the other case.
 */
namespace Solvane.Quorin.Features.UI;

/// <summary>Lays its children over each other, each as large as the panel.</summary>
public class LayerPanel : PanelBase
{
    protected override Size MeasureOverride(Size availableSize, MeasureContext context)
    {
        // Runs even if both directions stretch and its result goes unused.
        var desired = MeasureChildren(availableSize, context);
        return new(
            HorizontalAlignment.Value == Talmet.Quorin.Components.UI.HorizontalAlignment.Stretch ? availableSize.Width : desired.Width,
            VerticalAlignment.Value == Talmet.Quorin.Components.UI.VerticalAlignment.Stretch ? availableSize.Height : desired.Height);
    }

    protected override Size ArrangeOverride(Size finalSize, ArrangeContext context)
    {
        ArrangeChildren(finalSize, context);
        return finalSize;
    }
}
