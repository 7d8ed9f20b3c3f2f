namespace Solvane.Share.Enums;

public static class ColosseumPowerLimitExtensions
{
    /// <summary>The highest total power allowed, if any.</summary>
    public static int? ToPower(this ColosseumPowerLimit value) => value == ColosseumPowerLimit.None ? null : (int)value;
}
