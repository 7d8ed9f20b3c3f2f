namespace Engine;

public sealed class LocalXTween : FloatTween<LocalXTween>
{
    public override float value
    {
        get => Transform.LocalPosition.X;
        set => Transform.LocalPosition = Transform.LocalPosition with { X = value };
    }
}

public sealed class LocalYTween : FloatTween<LocalYTween>
{
    public override float value
    {
        get => Transform.LocalPosition.Y;
        set => Transform.LocalPosition = Transform.LocalPosition with { Y = value };
    }
}

public sealed class LocalZTween : FloatTween<LocalZTween>
{
    public override float value
    {
        get => Transform.LocalPosition.Z;
        set => Transform.LocalPosition = Transform.LocalPosition with { Z = value };
    }
}

/// <summary>Leaves z alone.</summary>
public sealed class LocalXYTween : Vector2Tween<LocalXYTween>
{
    public override Vector2 value
    {
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set => Transform.LocalPosition = new(value, Transform.LocalPosition.Z);
    }
}

public sealed class WorldXTween : FloatTween<WorldXTween>
{
    public override float value
    {
        get => Transform.Position.X;
        set => Transform.Position = Transform.Position with { X = value };
    }
}

public sealed class WorldYTween : FloatTween<WorldYTween>
{
    public override float value
    {
        get => Transform.Position.Y;
        set => Transform.Position = Transform.Position with { Y = value };
    }
}

public sealed class ScaleXTween : FloatTween<ScaleXTween>
{
    public override float value
    {
        get => Transform.LocalScale.X;
        set => Transform.LocalScale = Transform.LocalScale with { X = value };
    }
}

public sealed class ScaleYTween : FloatTween<ScaleYTween>
{
    public override float value
    {
        get => Transform.LocalScale.Y;
        set => Transform.LocalScale = Transform.LocalScale with { Y = value };
    }
}

/// <summary>Leaves z alone.</summary>
public sealed class ScaleXYTween : Vector2Tween<ScaleXYTween>
{
    public override Vector2 value
    {
        get => new(Transform.LocalScale.X, Transform.LocalScale.Y);
        set => Transform.LocalScale = new(value, Transform.LocalScale.Z);
    }
}

/// <summary>Turns around the z axis, in degrees, counter-clockwise, the way the numbers go.</summary>
public sealed class RotationTween : FloatTween<RotationTween>
{
    public override float value
    {
        get => Transform.LocalEulerAngles.Z;
        set => Transform.LocalEulerAngles = Transform.LocalEulerAngles with { Z = value };
    }
}
