using Solvane.Quorin.Features.Numerics;

namespace Solvane.Quorin.Features.Mesh2D;

/// <summary>One rectangle of a mesh, and the part of the texture that it shows.</summary>
public sealed class ManagedMeshInfo2D
{
    /// <summary>The middle.</summary>
    public Vector2 pos;

    /// <summary>The depth of all corners.</summary>
    public float zOrder;

    /// <summary>In degrees, counter-clockwise around the middle.</summary>
    public float angle;

    public Vector2 size = new(100);
    public Color color = Color.White;

    /// <summary>What the left edge shows.</summary>
    public float u0;

    /// <summary>What the right edge shows.</summary>
    public float u1 = 1;

    /// <summary>What the lower edge shows.</summary>
    public float v0 = 1;

    /// <summary>What the upper edge shows.</summary>
    public float v1;

    public ManagedMeshInfo2D()
    {
    }

    /// <summary>Takes over everything but the part of the texture.</summary>
    public ManagedMeshInfo2D(ManagedMeshInfo2D source) =>
        (pos, zOrder, angle, size, color) = (source.pos, source.zOrder, source.angle, source.size, source.color);

    /// <summary>Turns a point around another one by so many degrees.</summary>
    public static Vector2 CalcScaleRotate(Vector2 origin, Vector2 point, float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        var way = point - origin;
        return origin + new Vector2((way.X * cos) - (way.Y * sin), (way.X * sin) + (way.Y * cos));
    }

    public Rectangle2D ToMeshRectangle()
    {
        var level = new Rectangle2D(pos, size.X, size.Y);
        return angle == 0 ? level : new(Turn(level.topLeft), Turn(level.topRight), Turn(level.bottomRight), Turn(level.bottomLeft));

        Vector2 Turn(Vector2 corner) => CalcScaleRotate(pos, corner, angle);
    }
}
