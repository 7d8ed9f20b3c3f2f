/*
 * Pushes colours held in stored properties to rendering on update: one component writes a mesh
 * renderer's property block only when its colour differs from the last one written, the other
 * assigns its colour to the skeleton below it each time.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Lets clips add light to a mesh.</summary>
public sealed class AdditiveColorSetter : ScriptComponent
{
    private readonly MaterialPropertyBlock overrides = new();
    /// <summary>
    /// Null until the first write, so even the default black is sent once.
    /// </summary>
    private Color? written;

    [Stored]
    public Color AdditiveColor { get; set; } = Color.Black;

    private MeshRenderer? Renderer => field ??= GetComponent<MeshRenderer>();

    protected override void OnUpdate()
    {
        if (written != AdditiveColor && Renderer.Alive() is { } renderer)
        {
            written = AdditiveColor;
            overrides.SetColor("_AdditiveColor", AdditiveColor);
            renderer.SetPropertyBlock(overrides);
        }
    }
}

/// <summary>Colours the figure below it.</summary>
public sealed class SkeletonColorSetter : ScriptComponent
{
    [Stored]
    public Color color { get; set; } = Color.White;

    private SkeletonAnimator? Figure => field = field.Alive() ?? SceneObject.GetComponentInChildren<SkeletonAnimator>(true);

    protected override void OnUpdate()
    {
        if (Figure?.Skeleton is { } skeleton)
        {
            skeleton.Color = color;
        }
    }
}
