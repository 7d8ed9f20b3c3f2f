namespace Solvane.Share.Logics;

/// <summary>Arithmetic with rates in basis points. No rate means no change.</summary>
public static class RateUtil
{
    private const int One = 10000;

    public static double ToDouble(int rate) => rate / 10000.0;

    /// <summary>Rounds toward zero.</summary>
    public static int Multiplication(int value, int? rate) =>
        rate is null or One ? value : unchecked((int)((long)value * rate.Value / One));

    public static double Multiplication(double value, int? rate) =>
        rate is null or One ? value : rate.Value * value / 10000.0;

    /// <summary>Rounds up.</summary>
    public static int CalculateCeiling(int value, int? rate) =>
        rate is null ? value : (int)Math.Ceiling((long)value * rate.Value / 10000.0);

    public static float GenerateParamIntToFloat(int value) => value / 10000f;
}
