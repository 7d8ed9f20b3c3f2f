using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Feature.UI;

/// <summary>Gives something that lays itself out a fixed place in the layout, and the scale of the screen.</summary>
[ExcludeFromStyle]
public class QuorinUIInteropElement : UIElement
{
    protected override Size MeasureOverride(Size availableSize, MeasureContext context) => new(Width.Value.Value, Height.Value.Value);

    protected override Size ArrangeOverride(Size finalSize, ArrangeContext context) => finalSize;

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext) =>
        ToRectTransformSettings() with { ScaleX = UIScreen.PixelRatio, ScaleY = UIScreen.PixelRatio };
}
