namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>A figure on the stage: a character, or the sign beside its head.</summary>
public sealed class SpineStagePlacementObject : StagePlacementObject
{
    private const float BalloonDepth = 90;

    public ScriptingSpineModel ScriptingSpineModel => GetComponent<ScriptingSpineModel>()!;

    public Skeleton Skeleton => ScriptingSpineModel.SkeletonAnimation.Skeleton!;

    public override float Alpha
    {
        get => Skeleton.Color.A;
        set => Skeleton.Color = Skeleton.Color.WithAlpha(value);
    }

    /// <param name="noWait">Without it, the figure stays unseen for two frames, in which it takes its pose.</param>
    public static IObservable<SpineStagePlacementObject> CreateFromInstanceAsync(StageLayer parentLayer, string name, ScriptingSpineModel instance, bool noWait)
    {
        var placed = instance.SceneObject.AddComponent<SpineStagePlacementObject>();
        placed.Alpha = 0;
        return (noWait ? Observable.ReturnUnit() : Observable.TimerFrames(2)).Select(_ =>
        {
            placed.Initialize(parentLayer, name);
            return placed;
        });
    }

    public override void Initialize(StageLayer parentLayer, string name)
    {
        base.Initialize(parentLayer, name);
        BindLook(color => Skeleton.Color = color);
    }

    public void UpdatePositionByBone(StagePlacementObject target, Bone bone) =>
        Transform.Position = (target.Transform.Position + (new Vector3(bone.WorldX, bone.WorldY, 0) * target.Transform.LocalScale)) with { Z = BalloonDepth };
}
