namespace Solvane.Quorin.Features.Render;

/// <summary>Who stands in a background appears with it, and goes when the screen's paper hides their face.</summary>
[RequiresComponent(typeof(CanvasGroup))]
public sealed class BackgroundFigures : ScriptComponent
{
    /// <summary>How much of them the paper may cover, from above.</summary>
    private const float HatShare = 0.2f;

    [Stored]
    public UIElement Paper { get; set; } = null!;

    protected override void OnUpdate() => GetComponent<CanvasGroup>()!.Alpha = IsCovered() ? 0 : BackgroundManager.Presence;

    private bool IsCovered()
    {
        var (own, paper) = (SpanOf(this), SpanOf(Paper));
        return paper.Bottom < own.Top - (HatShare * (own.Top - own.Bottom));
    }

    private static (float Bottom, float Top) SpanOf(Component element)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetComponent<RectTransform>()!.GetWorldCorners(corners);
        return (corners[0].Y, corners[1].Y);
    }
}
