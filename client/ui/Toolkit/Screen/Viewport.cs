namespace Solvane.Quorin.Features.UI;

/// <summary>The part of the screen in which the player sees a panel, as it was when this was made.</summary>
public sealed class Viewport(PanelBase panel)
{
    private readonly Transform _transform = panel.GetUISystem()!.Transform;
    private readonly Rect _rect = ((RectTransform)panel.Transform.Parent!).RelativeTo(panel.GetUISystem()!.Transform);

    /// <summary>False for an element that only touches the edge.</summary>
    public bool Overlaps(UIElement element) => _rect.Overlaps(element.RectTransform.RelativeTo(_transform));
}
