/*
 * Turns the start and end of a finger's movement into one of eight directions, or None if it was
 * too short. It keeps no state, so the caller must remember where the finger went down.
 */
namespace Solvane.Quorin.Features.Input;

public enum FlickType
{
    None,
    Upper,
    UpperLeft,
    Left,
    LowerLeft,
    Lower,
    LowerRight,
    Right,
    UpperRight,
}

/// <summary>Tells in which of eight directions a finger moved.</summary>
public static class FlickInput
{
    private const float Sector = 45;

    /// <summary>Counter-clockwise from the right.</summary>
    private static readonly FlickType[] Sectors =
    [
        FlickType.Right, FlickType.UpperRight, FlickType.Upper, FlickType.UpperLeft,
        FlickType.Left, FlickType.LowerLeft, FlickType.Lower, FlickType.LowerRight,
    ];

    /// <param name="flickDirection">The least distance that counts, in pixels.</param>
    public static FlickType IsFlick(Vector2 startPosition, Vector2 endPosition, float flickDirection)
    {
        var way = endPosition - startPosition;
        // With a least distance of 0, a finger that didn't move passes this check and counts as
        // Right, since Atan2(0, 0) is 0.
        if (way.Length() < flickDirection)
        {
            return FlickType.None;
        }

        var angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        // Each sector is centred on its direction, so Right reaches from -22.5 to 22.5 degrees.
        // Straight down is -90: (-90 - 22.5) / 45 = -2.5, rounded up to -2.
        var sector = (int)MathF.Ceiling((angle - (Sector / 2)) / Sector);
        // The sector runs from -4 to 4. Adding 8 before the remainder keeps the index from being
        // negative: -2 becomes 6, Lower, and both -4 and 4 become Left.
        return Sectors[(sector + Sectors.Length) % Sectors.Length];
    }
}
