namespace Engine.Drawing;

/// <summary>Cuts triangles at the edges of an upright rectangle of the screen.</summary>
internal sealed class Clipper
{
    // A triangle gains at most one corner at each of four edges.
    private Corner[] polygon = new Corner[7];
    private Corner[] cut = new Corner[7];

    /// <summary>What is left of a triangle: a polygon whose corners go round.</summary>
    public ReadOnlySpan<Corner> Cut(in Corner first, in Corner second, in Corner third, in ScreenBox box)
    {
        polygon[0] = first;
        polygon[1] = second;
        polygon[2] = third;
        var count = CutEdge(3, new(1, 0, 0, -box.Min.X));
        count = CutEdge(count, new(-1, 0, 0, box.Max.X));
        count = CutEdge(count, new(0, 1, 0, -box.Min.Y));
        count = CutEdge(count, new(0, -1, 0, box.Max.Y));
        return polygon.AsSpan(0, count);
    }

    private int CutEdge(int count, Vector4 edge)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref var from = ref polygon[i];
            ref var to = ref polygon[i + 1 == count ? 0 : i + 1];
            var start = Vector4.Dot(from.Position, edge);
            var end = Vector4.Dot(to.Position, edge);
            if (start >= 0)
            {
                cut[kept++] = from;
            }

            if (start >= 0 != end >= 0)
            {
                cut[kept++] = Corner.Between(from, to, start / (start - end));
            }
        }

        (polygon, cut) = (cut, polygon);
        return kept;
    }
}
