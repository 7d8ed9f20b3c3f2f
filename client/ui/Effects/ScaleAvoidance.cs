namespace Solvane.Quorin.Features.Effect;

/// <summary>Keeps an object from being shown the other way round by those above it.</summary>
public sealed class NegativeScaleAvoidance : ScriptComponent
{
    protected override void OnUpdate()
    {
        var world = Transform.LossyScale;
        Transform.LocalScale *= new Vector3(world.X < 0 ? -1 : 1, world.Y < 0 ? -1 : 1, world.Z < 0 ? -1 : 1);
    }
}

/// <summary>Keeps the size that an object has at first, whatever those above it do.</summary>
public sealed class ParentScaleAvoidance : ScriptComponent
{
    private Vector3 size = Vector3.One;

    protected override void OnStart() => size = Transform.LossyScale;

    protected override void OnUpdate()
    {
        var (own, world) = (Transform.LocalScale, Transform.LossyScale);
        Transform.LocalScale = new(Keep(size.X, own.X, world.X), Keep(size.Y, own.Y, world.Y), Keep(size.Z, own.Z, world.Z));
    }

    /// <summary>An axis that others have flattened stays as it is until they raise it again.</summary>
    private static float Keep(float size, float own, float world) => world == 0 ? own : size * own / world;
}
