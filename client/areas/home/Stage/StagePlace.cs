namespace Solvane.Quorin.Features.Home;

/// <summary>Where a character stands before the camera of the home screen.</summary>
/// <param name="Offset">From the place of the chosen one.</param>
internal readonly record struct StagePlace(Vector3 Offset, bool IsVisible)
{
    /// <summary>How far the two beside the chosen one stand from it: their faces are clear of the buttons at the edges.</summary>
    private const float NeighbourDistance = 2.55f;

    private const float NeighbourDepth = 3.6f;

    /// <summary>How far each further one stands from them: beyond the edge of the screen.</summary>
    private const float FurtherDistance = 8;

    /// <summary>Lets them stand clear of what is written below them.</summary>
    private const float Lift = 0.12f;

    /// <summary>A character is out of sight from here on.</summary>
    private const float LastVisible = 1.7f;

    /// <param name="distance">Places in the row from the camera to the character.</param>
    /// <param name="count">The length of the row. In a short one nobody can stand on both sides, so only the chosen one is seen.</param>
    public static StagePlace At(float distance, int count)
    {
        var way = MathF.Abs(distance);
        if (count < 3)
        {
            return new(new(distance * HomeSpectacles.CharacterWorldPositionXDistance, Lift, 0), way < 1);
        }

        var near = MathF.Min(way, 1);
        var x = (near * NeighbourDistance) + ((way - near) * FurtherDistance);
        return new(new(MathF.CopySign(x, distance), Lift, near * NeighbourDepth), way < LastVisible);
    }
}
