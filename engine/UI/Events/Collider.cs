namespace Engine;

/// <summary>Gives an object of the world a shape that fingers and mouse can hit.</summary>
public abstract class Collider : Behaviour
{
    private static readonly List<Collider> Enabled = [];

    /// <summary>All that can be hit now.</summary>
    internal static IReadOnlyList<Collider> All => Enabled;

    internal abstract BlockingObjects Dimensions { get; }

    /// <summary>The middle of the box, in the space of the object.</summary>
    private protected abstract Vector3 BoxCenter { get; }

    private protected abstract Vector3 BoxSize { get; }

    /// <summary>How far away the nearest collider of these kinds is, or infinity.</summary>
    internal static float FindNearest(in ScreenRay ray, BlockingObjects kinds)
    {
        var nearest = float.PositiveInfinity;
        foreach (var collider in Enabled)
        {
            if ((collider.Dimensions & kinds) != 0 && collider.TryHit(ray, out var distance))
            {
                nearest = Math.Min(nearest, distance);
            }
        }

        return nearest;
    }

    /// <summary>Whether the line goes through the box, and how far away it enters. A box may be flat, even by its object's scale.</summary>
    internal bool TryHit(in ScreenRay ray, out float distance)
    {
        var world = Transform.LocalToWorld;
        var right = new Vector3(world.M11, world.M12, world.M13);
        var up = new Vector3(world.M21, world.M22, world.M23);
        var forward = new Vector3(world.M31, world.M32, world.M33);
        var toCenter = Vector3.Transform(BoxCenter, world) - ray.Origin;
        var half = BoxSize / 2;
        var (enter, leave) = (float.NegativeInfinity, float.PositiveInfinity);
        var isHit = right != Vector3.Zero && up != Vector3.Zero
            && Narrow(right, half.X * right.Length(), toCenter, ray.Direction, ref enter, ref leave)
            && Narrow(up, half.Y * up.Length(), toCenter, ray.Direction, ref enter, ref leave)
            && Narrow(Vector3.Cross(right, up), half.Z * forward.Length(), toCenter, ray.Direction, ref enter, ref leave);
        distance = Math.Max(enter, 0);
        return isHit && leave >= 0;
    }

    protected override void OnEnabled() => Enabled.Add(this);

    protected override void OnDisabled() => Enabled.Remove(this);

    /// <summary>Keeps the part of the line that lies between two sides of the box.</summary>
    private static bool Narrow(Vector3 axis, float half, Vector3 toCenter, Vector3 direction, ref float enter, ref float leave)
    {
        axis = Vector3.Normalize(axis);
        var (way, slope) = (Vector3.Dot(axis, toCenter), Vector3.Dot(axis, direction));
        if (MathF.Abs(slope) < 1e-6f)
        {
            return MathF.Abs(way) <= half;
        }

        var (first, second) = ((way - half) / slope, (way + half) / slope);
        enter = Math.Max(enter, Math.Min(first, second));
        leave = Math.Min(leave, Math.Max(first, second));
        return enter <= leave;
    }
}

/// <summary>A box around an object of the world.</summary>
public sealed class BoxCollider : Collider
{
    [Stored]
    public Vector3 Center { get; set; }

    [Stored]
    public Vector3 Size { get; set; } = Vector3.One;

    internal override BlockingObjects Dimensions => BlockingObjects.ThreeD;

    private protected override Vector3 BoxCenter => Center;

    private protected override Vector3 BoxSize => Size;
}

/// <summary>A flat box, for figures and pictures.</summary>
public sealed class BoxCollider2D : Collider
{
    [Stored]
    public Vector2 Offset { get; set; }

    [Stored]
    public Vector2 Size { get; set; } = Vector2.One;

    internal override BlockingObjects Dimensions => BlockingObjects.TwoD;

    private protected override Vector3 BoxCenter => new(Offset, 0);

    private protected override Vector3 BoxSize => new(Size, 0);
}
