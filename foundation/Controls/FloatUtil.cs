/*
 * Compares floats with a tolerance that grows with their size.
 */
namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Compares numbers that went through rounding.</summary>
public static class FloatUtil
{
    public const float FltEpsilon = 1.1920928955078125e-07f;

    /// <summary>
    /// The tolerance is about 1.2e-6 near 0 and 2.4e-4 near 1000; equal infinities pass by the
    /// first test.
    /// </summary>
    public static bool AreClose(float value1, float value2) =>
        value1 == value2 || MathF.Abs(value1 - value2) < (MathF.Abs(value1) + MathF.Abs(value2) + 10) * FltEpsilon;

    public static bool GreaterThan(float value1, float value2) => value1 > value2 && !AreClose(value1, value2);
}
