using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>A picture at the foot of a list, there as long as the rows leave it room.</summary>
public sealed class ListCompany : ScriptComponent
{
    private UIElement Picture => field ??= GetComponent<UIElement>()!;

    [Stored]
    public ScrollContentHost Host { get; set; } = null!;

    protected override void OnLateUpdate() =>
        Picture.ShowInPlace(Host.Content is not { } rows || rows.DesiredSize.Value.Height + Picture.DesiredSize.Value.Height <= Host.RectTransform.GetHeight());
}
