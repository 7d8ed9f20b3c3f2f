namespace Solvane.Share.Enums;

public static class PowerSavingModeExtension
{
    public static bool IsPowerSavingMode(this PowerSavingMode value) => value == PowerSavingMode.Saving;
}
