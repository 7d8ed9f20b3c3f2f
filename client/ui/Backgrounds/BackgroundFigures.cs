namespace Solvane.Quorin.Features.Render;

/// <summary>What stands in a background is only seen once that has been drawn.</summary>
[RequiresComponent(typeof(CanvasGroup))]
public sealed class BackgroundFigures : ScriptComponent
{
    protected override void OnUpdate() => GetComponent<CanvasGroup>()!.Alpha = BackgroundManager.IsDrawn ? 1 : 0;
}
