/*
 * Keeps four corners, given one by one or worked out from a middle and a size, and derives the
 * centre, the side lengths and a hit test from them, which hold for turned rectangles too.
 */
namespace Solvane.Quorin.Features.Numerics;

/// <summary>Four corners, clockwise. The upper side may lie anywhere when the rectangle is turned.</summary>
public sealed class Rectangle2D(Vector2 topLeft, Vector2 topRight, Vector2 bottomRight, Vector2 bottomLeft)
{
    /// <param name="pos">The middle.</param>
    public Rectangle2D(Vector2 pos, float width, float height)
        : this(
            pos + (new Vector2(-width, height) / 2),
            pos + (new Vector2(width, height) / 2),
            pos + (new Vector2(width, -height) / 2),
            pos + (new Vector2(-width, -height) / 2))
    {
    }

    public Vector2 topLeft { get; } = topLeft;

    public Vector2 topRight { get; } = topRight;

    public Vector2 bottomRight { get; } = bottomRight;

    public Vector2 bottomLeft { get; } = bottomLeft;

    public Vector2 center => (topLeft + bottomRight) / 2;

    public float width => Vector2.Distance(topLeft, topRight);

    public float height => Vector2.Distance(topLeft, bottomLeft);

    /// <summary>
    /// This and the next three read a single corner, so they are the bounds only of a level
    /// rectangle.
    /// </summary>
    public float xMin => topLeft.X;

    public float xMax => topRight.X;

    public float yMin => bottomLeft.Y;

    public float yMax => topLeft.Y;

    /// <summary>Also true for a point on an edge.</summary>
    public bool Contains(Vector2 target)
    {
        return IsInside(topLeft, topRight) && IsInside(topRight, bottomRight) && IsInside(bottomRight, bottomLeft) && IsInside(bottomLeft, topLeft);

        bool IsInside(Vector2 from, Vector2 to)
        {
            // A cross product of at most 0 means right of the edge or on it, which is inside for
            // clockwise corners. From (0, 2) to (2, 2), the point (1, 1) gives 2 * -1 - 1 * 0 =
            // -2.
            var (edge, way) = (to - from, target - from);
            return (edge.X * way.Y) - (way.X * edge.Y) <= 0;
        }
    }
}
