namespace Engine;

/// <summary>How a value gets to a key from the one before.</summary>
public enum Ease
{
    /// <summary>Without a jolt at any key, and never beyond the values of the keys.</summary>
    Smooth,

    Linear,

    /// <summary>Keeps the old value until the time of the key.</summary>
    Step,

    /// <summary>Starts slowly.</summary>
    In,

    /// <summary>Ends slowly.</summary>
    Out,

    /// <summary>Shoots a little past the key and comes back.</summary>
    Back,

    Bounce,

    /// <summary>Swings around the key until it rests.</summary>
    Spring,
}

internal static class EaseExtensions
{
    /// <summary>The share of the way that is done after a share of the time.</summary>
    public static float Apply(this Ease ease, float time) => ease switch
    {
        Ease.Step => time < 1 ? 0 : 1,
        Ease.In => time * time,
        Ease.Out => time * (2 - time),
        Ease.Back => Easing.Of(EasingFamily.Back, EasingSide.Out).Calculate(time, 0, 1, 1),
        Ease.Bounce => Easing.Of(EasingFamily.Bounce, EasingSide.Out).Calculate(time, 0, 1, 1),
        Ease.Spring => time <= 0 ? 0 : 1 - (MathF.Exp(-6 * time) * MathF.Cos(14 * time) * (1 - time)),
        _ => time,
    };
}
