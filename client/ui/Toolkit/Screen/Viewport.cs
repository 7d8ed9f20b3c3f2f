using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;

namespace Solvane.Quorin.Features.UI;

/// <summary>The part of the screen in which the player sees a panel, as it was when this was made.</summary>
public sealed class Viewport(PanelBase panel)
{
    private readonly Transform _transform = panel.GetUISystem()!.Transform;
    private readonly Rect _rect = Locate((RectTransform)panel.Transform.Parent!, panel.GetUISystem()!.Transform);

    /// <summary>False for an element that only touches the edge.</summary>
    public bool Overlaps(UIElement element) => _rect.Overlaps(Locate(element.RectTransform, _transform));

    private static Rect Locate(RectTransform area, Transform space)
    {
        var rect = area.Rect;
        var (corner, opposite) = (Map(rect.Min), Map(rect.Max));
        return Rect.FromMinMax(Vector2.Min(corner, opposite), Vector2.Max(corner, opposite));

        Vector2 Map(Vector2 point) => space.InverseTransformPoint(area.TransformPoint(new(point, 0))).ToVector2();
    }
}
