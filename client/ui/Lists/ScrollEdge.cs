using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Shades the lower edge of a list for as long as there is more below it.</summary>
public sealed class ScrollEdge : ScriptComponent
{
    private Image Shade => field ??= GetComponent<Image>()!;

    [Stored]
    public ScrollContentHost Host { get; set; } = null!;

    protected override void OnLateUpdate() =>
        Shade.enabled = Host.Content is { } content && content.RectTransform.GetHeight() > Host.RectTransform.GetHeight() + 1 && Host.ScrollRect.VerticalNormalizedPosition > 0.005f;
}
