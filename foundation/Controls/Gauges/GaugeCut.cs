namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Cuts a mesh off across one direction. Corners beyond the cut move onto it, and their texture coordinate to what the
/// picture has there, so that nothing is squeezed.
/// </summary>
internal readonly struct GaugeCut(Direction direction, Rect rect, float ratio)
{
    private readonly bool isVertical = direction is Direction.BottomToTop or Direction.TopToBottom;
    private readonly bool keepsStart = direction is Direction.LeftToRight or Direction.BottomToTop;

    public void Apply(VertexHelper helper)
    {
        var (start, length) = isVertical ? (rect.Y, rect.Height) : (rect.X, rect.Width);
        var target = start + (length * (keepsStart ? ratio : 1 - ratio));
        var (lower, upper) = FindColumns(helper, target);
        if (float.IsInfinity(keepsStart ? upper.Place : lower.Place))
        {
            return;
        }

        if (float.IsInfinity(keepsStart ? lower.Place : upper.Place))
        {
            // The picture is smaller than the rectangle, and the gauge isn't filled as far as it begins.
            helper.Clear();
            return;
        }

        var share = upper.Place == lower.Place ? 0 : (target - lower.Place) / (upper.Place - lower.Place);
        var coordinate = lower.Coordinate + ((upper.Coordinate - lower.Coordinate) * share);
        for (var i = 0; i < helper.VertexCount; i++)
        {
            var vertex = helper[i];
            var place = Read(vertex).Place;
            if (keepsStart ? place > target : place < target)
            {
                helper[i] = isVertical
                    ? vertex with { Position = vertex.Position with { Y = target }, Uv0 = vertex.Uv0 with { Y = coordinate } }
                    : vertex with { Position = vertex.Position with { X = target }, Uv0 = vertex.Uv0 with { X = coordinate } };
            }
        }
    }

    /// <summary>Finds the nearest corners on both sides of the cut; an infinite place stands for none.</summary>
    private ((float Place, float Coordinate) Lower, (float Place, float Coordinate) Upper) FindColumns(VertexHelper helper, float target)
    {
        var (lower, upper) = ((Place: float.NegativeInfinity, Coordinate: 0f), (Place: float.PositiveInfinity, Coordinate: 0f));
        for (var i = 0; i < helper.VertexCount; i++)
        {
            var column = Read(helper[i]);
            lower = column.Place <= target && column.Place > lower.Place ? column : lower;
            upper = column.Place >= target && column.Place < upper.Place ? column : upper;
        }

        return (lower, upper);
    }

    private (float Place, float Coordinate) Read(in Vertex vertex) =>
        isVertical ? (vertex.Position.Y, vertex.Uv0.Y) : (vertex.Position.X, vertex.Uv0.X);
}
