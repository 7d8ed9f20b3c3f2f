namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

/// <summary>For numbers that stand on the night sky.</summary>
internal static class GrowColors
{
    public static readonly Color Rising = new Color32(143, 240, 138);
    public static readonly Color Highest = new Color32(255, 212, 94);
    public static readonly Color Lacking = new Color32(255, 140, 130);
}
