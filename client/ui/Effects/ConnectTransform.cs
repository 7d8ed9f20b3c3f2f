/// <summary>Tells the material of the particles beside it where they are, and how far the curves of their shader have come.</summary>
[RequiresComponent(typeof(ParticleSystem))]
public sealed class ConnectTransform : ScriptComponent
{
    private static readonly AnimationCurve zero = new(new CurveKey(0, 0), new CurveKey(1, 0));
    private static readonly AnimationCurve one = new(new CurveKey(0, 1), new CurveKey(1, 1));

    [Stored]
    public AnimationCurve OffsetX { get; set; } = zero;

    [Stored]
    public AnimationCurve OffsetY { get; set; } = zero;

    [Stored]
    public AnimationCurve PivotX { get; set; } = zero;

    [Stored]
    public AnimationCurve PivotY { get; set; } = zero;

    [Stored]
    public AnimationCurve Rotate { get; set; } = zero;

    [Stored]
    public AnimationCurve ScaleX { get; set; } = one;

    [Stored]
    public AnimationCurve ScaleY { get; set; } = one;

    [Stored]
    public bool UseStartRotation { get; set; }

    private ParticleSystem Particles => field ??= GetComponent<ParticleSystem>()!;

    protected override void OnEnabled() => Particles.Renderer.WillRender += Tell;

    protected override void OnDisabled() => Particles.Renderer.WillRender -= Tell;

    private void Tell()
    {
        var (material, time) = (Particles.Renderer.Material, Particles.Elapsed);
        material.SetVector("_Center", new(Transform.Position, 0));
        material.SetVector("_PScale", new(Transform.LossyScale, 0));
        material.SetFloat("_OffsetX", OffsetX.Evaluate(time));
        material.SetFloat("_OffsetY", OffsetY.Evaluate(time));
        material.SetFloat("_PivotX", PivotX.Evaluate(time));
        material.SetFloat("_PivotY", PivotY.Evaluate(time));
        material.SetFloat("_Rotate", Rotate.Evaluate(time));
        material.SetFloat("_ScaleX", ScaleX.Evaluate(time));
        material.SetFloat("_ScaleY", ScaleY.Evaluate(time));
        if (UseStartRotation)
        {
            material.SetFloat("_SRotate", Particles.StartRotation);
        }
    }
}
