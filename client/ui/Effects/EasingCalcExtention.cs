namespace Solvane.Quorin.Areas.Shared.Components;

public enum EasingType
{
    Liner,
    CubicEaseInOut,
    ExponentialEaseIn,
    ExponentialEaseOut,
}

/// <summary>The easings that effects choose by name, for a time from 0 to 1.</summary>
public static class EasingCalcExtention
{
    public static float Easing(float t, EasingType easingType) => easingType switch
    {
        EasingType.CubicEaseInOut => CubicEaseInOut(t),
        EasingType.ExponentialEaseIn => ExponentialEaseIn(t),
        EasingType.ExponentialEaseOut => ExponentialEaseOut(t),
        _ => t,
    };

    public static float CubicEaseInOut(float t) => t < 0.5f ? MathF.Pow(2 * t, 3) / 2 : (2 - MathF.Pow(2 - (2 * t), 3)) / 2;

    public static float ExponentialEaseIn(float t) => MathF.Pow(2, 10 * (t - 1));

    public static float ExponentialEaseOut(float t) => 1 - MathF.Pow(2, -10 * t);
}
