using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Shows a picture at the foot of a list for as long as the rows leave it room.</summary>
public sealed class ListCompany : ScriptComponent
{
    [Stored]
    public ScrollContentHost Host { get; set; } = null!;

    [Stored]
    public UIElement Picture { get; set; } = null!;

    protected override void OnLateUpdate() =>
        Picture.ShowInPlace(Host.Content is not { } rows || rows.DesiredSize.Value.Height + Picture.RectTransform.GetHeight() <= Host.RectTransform.GetHeight());
}
