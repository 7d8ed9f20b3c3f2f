namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>The way that the player takes where a board divides.</summary>
public enum JobBoardNextJobRouteType
{
    Cancel = 0,
    Left = 1,
    Right = 2,
}
