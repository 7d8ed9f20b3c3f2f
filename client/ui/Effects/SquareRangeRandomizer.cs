namespace Solvane.Quorin.Features.Mathematics;

/// <summary>Scattered points in a rectangle, each in another quarter than the last one and away from it.</summary>
public sealed class SquareRangeRandomizer
{
    private Rect range;
    private Vector2 previous;
    private Quadrant quadrant;

    public SquareRangeRandomizer(Rect range, Vector2 initialPosition) => Reset(range, initialPosition);

    private enum Quadrant
    {
        UpperRight,
        UpperLeft,
        LowerLeft,
        LowerRight,
    }

    /// <summary>The least way from one point to the next.</summary>
    private Vector2 Step => range.Size / 4;

    /// <summary>Around the middle there are no points.</summary>
    private Vector2 Gap => range.Size / 8;

    /// <summary>Begins anew after a first point. One in the middle counts to either side.</summary>
    public void Reset(Rect range, Vector2 initialPosition)
    {
        (this.range, previous) = (range, initialPosition);
        var (isRight, isUpper) = (IsBeyond(initialPosition.X, range.Center.X), IsBeyond(initialPosition.Y, range.Center.Y));
        quadrant = (isRight, isUpper) switch
        {
            (true, true) => Quadrant.UpperRight,
            (false, true) => Quadrant.UpperLeft,
            (false, false) => Quadrant.LowerLeft,
            _ => Quadrant.LowerRight,
        };
    }

    public Vector2 Next()
    {
        (quadrant, previous) = quadrant switch
        {
            Quadrant.UpperRight => (Quadrant.LowerLeft, new Vector2(Below(0), Below(1))),
            Quadrant.UpperLeft => (Quadrant.UpperRight, new(Above(0), Chance.Range(range.Center.Y + Gap.Y, range.Max.Y))),
            Quadrant.LowerLeft => (Quadrant.LowerRight, new(Above(0), Chance.Range(range.Y, range.Center.Y - Gap.Y))),
            _ => (Quadrant.UpperLeft, new(Below(0), Above(1))),
        };
        return previous;
    }

    private static bool IsBeyond(float place, float middle) => place > middle || (place == middle && Chance.Range(0, 2) == 0);

    private float Below(int axis)
    {
        var limit = previous[axis] - Step[axis];
        return Chance.Range(MathF.Min(range.Min[axis], limit), MathF.Min(range.Center[axis] - Gap[axis], limit));
    }

    private float Above(int axis)
    {
        var limit = previous[axis] + Step[axis];
        return Chance.Range(MathF.Max(range.Center[axis] + Gap[axis], limit), MathF.Max(range.Max[axis], limit));
    }
}
