/*
 * Keeps a box as its lowest and highest corner and derives centre, size, unions and transformed
 * boxes from these two.
 */
namespace Engine;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    /// <summary>The box around this one after a transformation.</summary>
    public Bounds Transform(in Matrix4x4 matrix)
    {
        var extents = Size / 2;
        var center = Vector3.Transform(Center, matrix);
        // The absolute matrix rows, weighted by the half sides, give the farthest reach along each
        // axis: half sides of 1, turned 45 degrees about z, reach 1.41 in x and y.
        var reach = (Vector3.Abs(new(matrix.M11, matrix.M12, matrix.M13)) * extents.X)
            + (Vector3.Abs(new(matrix.M21, matrix.M22, matrix.M23)) * extents.Y)
            + (Vector3.Abs(new(matrix.M31, matrix.M32, matrix.M33)) * extents.Z);
        return new(center - reach, center + reach);
    }

    public Bounds Union(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));
}
