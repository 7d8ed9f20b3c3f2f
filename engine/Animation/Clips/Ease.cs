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

internal static class Easing
{
    /// <summary>The share of the way that is done after a share of the time.</summary>
    public static float Apply(Ease ease, float time) => ease switch
    {
        Ease.Step => time < 1 ? 0 : 1,
        Ease.In => time * time,
        Ease.Out => time * (2 - time),
        Ease.Back => Overshoot(time - 1),
        Ease.Bounce => Bounce(time),
        Ease.Spring => time <= 0 ? 0 : 1 - (MathF.Exp(-6 * time) * MathF.Cos(14 * time) * (1 - time)),
        _ => time,
    };

    private static float Overshoot(float left) => 1 + (left * left * ((2.70158f * left) + 1.70158f));

    private static float Bounce(float time)
    {
        const float Height = 7.5625f;
        const float Width = 2.75f;
        return time switch
        {
            < 1 / Width => Height * time * time,
            < 2 / Width => (Height * (time -= 1.5f / Width) * time) + 0.75f,
            < 2.5f / Width => (Height * (time -= 2.25f / Width) * time) + 0.9375f,
            _ => (Height * (time -= 2.625f / Width) * time) + 0.984375f,
        };
    }
}
