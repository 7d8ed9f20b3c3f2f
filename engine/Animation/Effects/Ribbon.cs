/*
 * Rebuilds its mesh at each Build, with two vertices for each point, one to either side of the
 * line, and two triangles back to the pair before. Fewer than two points leave the mesh empty.
 */
namespace Engine;

/// <summary>Builds a band along points that always shows its full width to the camera.</summary>
internal sealed class Ribbon
{
    public Mesh Mesh { get; } = new();

    /// <param name="points">In the world.</param>
    public void Build(View view, ReadOnlySpan<Vector3> points, (float Start, float End) width, (Color Start, Color End) color, Rect uv)
    {
        Mesh.Clear();
        if (points.Length < 2)
        {
            return;
        }

        Matrix4x4.Invert(view.FromWorld, out var toWorld);
        var forward = new Vector3(toWorld.M31, toWorld.M32, toWorld.M33);
        for (var i = 0; i < points.Length; i++)
        {
            var share = i / (float)(points.Length - 1);
            // Runs from the previous point to the next, so a bend gets a middle direction; the
            // ends use themselves for the missing neighbour.
            var way = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var side = Vector3.Cross(way, forward);
            // Half the width goes to each side. Where the way has no length or runs along the
            // view, the cross product is zero, and the lower limit prevents a division by zero.
            side *= float.Lerp(width.Start, width.End, share) / 2 / MathF.Max(side.Length(), 0.00001f);
            var tint = Color.Lerp(color.Start, color.End, share);
            Mesh.Add(new(points[i] + side, tint, new(uv.X + (uv.Width * share), uv.Y)));
            Mesh.Add(new(points[i] - side, tint, new(uv.X + (uv.Width * share), uv.Max.Y)));
            if (i > 0)
            {
                // Point i owns vertices 2i and 2i + 1, so the pair before starts at 2i - 2.
                Mesh.AddTriangle((2 * i) - 2, (2 * i) - 1, (2 * i) + 1);
                Mesh.AddTriangle((2 * i) + 1, 2 * i, (2 * i) - 2);
            }
        }
    }
}
