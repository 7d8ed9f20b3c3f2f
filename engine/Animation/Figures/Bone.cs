namespace Engine;

/// <summary>A joint of a figure. Its own values lie within its parent; the world of a bone is the figure.</summary>
public sealed class Bone(Skeleton skeleton, BoneData data, Bone? parent)
{
    private Matrix3x2 toFigure = Matrix3x2.Identity;

    public Skeleton Skeleton { get; } = skeleton;

    public BoneData Data { get; } = data;

    public Bone? Parent { get; } = parent;

    public float X { get; set; }

    public float Y { get; set; }

    /// <summary>In degrees, against the clock.</summary>
    public float Rotation { get; set; }

    public float ScaleX { get; set; } = 1;

    public float ScaleY { get; set; } = 1;

    public float WorldX => Skeleton.FlipX ? -toFigure.M31 : toFigure.M31;

    public float WorldY => Skeleton.FlipY ? -toFigure.M32 : toFigure.M32;

    /// <summary>In degrees, as if the figure weren't flipped.</summary>
    public float WorldRotation => float.RadiansToDegrees(MathF.Atan2(toFigure.M12, toFigure.M11));

    /// <summary>Where a point of the bone's space is in the figure, flips left out.</summary>
    internal Vector2 ToFigure(Vector2 point) => Vector2.Transform(point, toFigure);

    internal void Reset()
    {
        (X, Y, Rotation) = (Data.Position.X, Data.Position.Y, 0);
        ScaleX = ScaleY = 1;
    }

    internal void Update()
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Rotation));
        var local = new Matrix3x2(cosine * ScaleX, sine * ScaleX, -sine * ScaleY, cosine * ScaleY, X, Y);
        toFigure = Parent is null ? local : local * Parent.toFigure;
    }
}
