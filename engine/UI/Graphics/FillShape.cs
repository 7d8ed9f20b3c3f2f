namespace Engine;

/// <summary>How a filled image grows. The fill origin counts as told for each.</summary>
public enum FillMethod
{
    /// <summary>From 0 left or 1 right.</summary>
    Horizontal = 0,

    /// <summary>From 0 bottom or 1 top.</summary>
    Vertical = 1,

    /// <summary>Around a corner: 0 lower left, 1 upper left, 2 upper right, 3 lower right.</summary>
    Radial90 = 2,

    /// <summary>Around the middle of an edge: 0 bottom, 1 left, 2 top, 3 right.</summary>
    Radial180 = 3,

    /// <summary>Around the middle, from 0 bottom, 1 right, 2 top or 3 left.</summary>
    Radial360 = 4,
}

internal readonly record struct Fill(FillMethod Method, int Origin, float Amount, bool IsClockwise);

/// <summary>Draws the part of a rectangle that a fill covers.</summary>
internal static class FillShape
{
    /// <summary>The corners of the unit square against the clock, from the right end of the bottom edge.</summary>
    private static readonly Vector2[] Corners = [new(1, 0), new(1, 1), new(0, 1), new(0, 0)];

    public static void Add(VertexHelper helper, Rect place, Rect uv, Color32 color, Fill fill)
    {
        if (fill.Amount <= 0)
        {
            return;
        }

        switch (fill.Method)
        {
            case FillMethod.Horizontal:
                AddPart(helper, place, uv, color, new(fill.Origin == 1 ? 1 - fill.Amount : 0, 0, fill.Amount, 1));
                break;
            case FillMethod.Vertical:
                AddPart(helper, place, uv, color, new(0, fill.Origin == 1 ? 1 - fill.Amount : 0, 1, fill.Amount));
                break;
            default:
                AddSector(helper, place, uv, color, fill);
                break;
        }
    }

    private static void AddPart(VertexHelper helper, Rect place, Rect uv, Color32 color, Rect part) =>
        helper.AddRect(Inside(place, part), Inside(uv, part), color);

    private static Rect Inside(Rect whole, Rect part) =>
        new(whole.X + (part.X * whole.Width), whole.Y + (part.Y * whole.Height), part.Width * whole.Width, part.Height * whole.Height);

    /// <summary>Adds a fan around the centre, in a unit square that is then stretched over the rectangle.</summary>
    private static void AddSector(VertexHelper helper, Rect place, Rect uv, Color32 color, Fill fill)
    {
        var (center, low, sweep) = Describe(fill);
        var width = sweep * fill.Amount;
        var from = fill.IsClockwise ? low + sweep - width : low;
        AddCorner(center);
        AddCorner(EdgeAt(center, from));
        var first = 0;
        for (var i = 1; i < Corners.Length; i++)
        {
            first = TurnTo(Corners[i]) < TurnTo(Corners[first]) ? i : first;
        }

        for (var i = 0; i < Corners.Length; i++)
        {
            var corner = Corners[(first + i) % Corners.Length];
            if (corner != center && TurnTo(corner) is > 0.001f and var turn && turn < width - 0.001f)
            {
                AddCorner(corner);
            }
        }

        AddCorner(EdgeAt(center, from + width));
        for (var i = 2; i < helper.VertexCount; i++)
        {
            helper.AddTriangle(0, i - 1, i);
        }

        void AddCorner(Vector2 point) => helper.AddVertex(new(new(place.Min + (point * place.Size), 0), color, uv.Min + (point * uv.Size)));

        float TurnTo(Vector2 corner)
        {
            var turn = MathF.Atan2(corner.Y - center.Y, corner.X - center.X) - from;
            return turn - (MathF.Tau * MathF.Floor(turn / MathF.Tau));
        }
    }

    /// <summary>The point to turn around, and the angles, against the clock from the right, between which the rectangle lies.</summary>
    private static (Vector2 Center, float Low, float Sweep) Describe(Fill fill)
    {
        const float quarter = MathF.PI / 2;
        return (fill.Method, fill.Origin) switch
        {
            (FillMethod.Radial90, 0) => (new(0, 0), 0, quarter),
            (FillMethod.Radial90, 1) => (new(0, 1), -quarter, quarter),
            (FillMethod.Radial90, 2) => (new(1, 1), 2 * quarter, quarter),
            (FillMethod.Radial90, _) => (new(1, 0), quarter, quarter),
            (FillMethod.Radial180, 0) => (new(0.5f, 0), 0, MathF.PI),
            (FillMethod.Radial180, 1) => (new(0, 0.5f), -quarter, MathF.PI),
            (FillMethod.Radial180, 2) => (new(0.5f, 1), 2 * quarter, MathF.PI),
            (FillMethod.Radial180, _) => (new(1, 0.5f), quarter, MathF.PI),
            var (_, origin) => (new(0.5f), (origin - 1) * quarter, MathF.Tau),
        };
    }

    /// <summary>Where a line from the centre leaves the unit square.</summary>
    private static Vector2 EdgeAt(Vector2 center, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var reach = Math.Min(ReachOf(center.X, cos), ReachOf(center.Y, sin));
        return Vector2.Clamp(center + (new Vector2(cos, sin) * reach), Vector2.Zero, Vector2.One);

        static float ReachOf(float start, float slope) => MathF.Abs(slope) < 0.00001f ? float.MaxValue : ((slope > 0 ? 1 : 0) - start) / slope;
    }
}
