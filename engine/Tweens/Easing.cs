namespace Engine;

/// <summary>The families of easing, each named after how it sets in.</summary>
public enum EasingFamily
{
    Back,
    Bounce,
    Circular,
    Cubic,
    Elastic,
    Exponential,
    Quadratic,
    Quartic,
    Quintic,
    Sine,
}

/// <summary>Where a movement is gentle: at its start, at both ends, at its end, or in the middle.</summary>
public enum EasingSide
{
    In,
    InOut,
    Out,
    OutIn,
}

/// <summary>How a value moves from its start to its end.</summary>
public abstract class Easing
{
    public const float DefaultOvershoot = 1.70158f;

    public static readonly Easing Linear = new Shape(static progress => progress);

    private static readonly Easing[] Shared =
    [
        .. Enum.GetValues<EasingFamily>().SelectMany(static family => Enum.GetValues<EasingSide>().Select(side => Create(family, side))),
    ];

    /// <summary>The value at a time from 0 to the duration.</summary>
    public abstract float Calculate(float time, float beginningValue, float valueDelta, float duration);

    /// <summary>The shared easing of a family.</summary>
    public static Easing Of(EasingFamily family, EasingSide side) => Shared[((int)family * 4) + (int)side];

    /// <summary>An easing that goes past its end by the overshoot.</summary>
    public static Easing Back(EasingSide side, float overshoot = DefaultOvershoot)
    {
        var strength = side == EasingSide.InOut ? overshoot * 1.525f : overshoot;
        return new Shape(Turn(progress => progress * progress * (((strength + 1) * progress) - strength), side));
    }

    /// <summary>An easing that swings. Without a period, in seconds, it fits one to the duration; an amplitude below 1 is 1.</summary>
    public static Easing Elastic(EasingSide side, float amplitude = 0, float period = 0) => new ElasticEasing(side, amplitude, period);

    private static Easing Create(EasingFamily family, EasingSide side) => family switch
    {
        EasingFamily.Back => Back(side),
        EasingFamily.Elastic => Elastic(side),
        _ => new Shape(Turn(SetIn(family), side)),
    };

    private static Func<float, float> SetIn(EasingFamily family) => family switch
    {
        EasingFamily.Bounce => static progress => 1 - Bounce(1 - progress),
        EasingFamily.Circular => static progress => 1 - MathF.Sqrt(1 - (progress * progress)),
        EasingFamily.Cubic => static progress => progress * progress * progress,
        EasingFamily.Exponential => static progress => progress == 0 ? 0 : MathF.Pow(2, 10 * (progress - 1)),
        EasingFamily.Quadratic => static progress => progress * progress,
        EasingFamily.Quartic => static progress => progress * progress * progress * progress,
        EasingFamily.Quintic => static progress => progress * progress * progress * progress * progress,
        _ => static progress => 1 - MathF.Cos(progress * MathF.PI / 2),
    };

    /// <summary>Mirrors and joins what sets in, so that it sets in elsewhere.</summary>
    private static Func<float, float> Turn(Func<float, float> setIn, EasingSide side) => side switch
    {
        EasingSide.Out => progress => 1 - setIn(1 - progress),
        EasingSide.InOut => progress => progress < 0.5f ? setIn(2 * progress) / 2 : 1 - (setIn(2 - (2 * progress)) / 2),
        EasingSide.OutIn => progress => progress < 0.5f ? (1 - setIn(1 - (2 * progress))) / 2 : (1 + setIn((2 * progress) - 1)) / 2,
        _ => setIn,
    };

    private static float Bounce(float progress)
    {
        var (middle, height) = progress switch
        {
            < 1 / 2.75f => (0, 0),
            < 2 / 2.75f => (1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => (2.25f / 2.75f, 0.9375f),
            _ => (2.625f / 2.75f, 0.984375f),
        };
        return (7.5625f * (progress - middle) * (progress - middle)) + height;
    }

    /// <summary>An easing that depends only on the share of the time that has passed.</summary>
    private sealed class Shape(Func<float, float> shape) : Easing
    {
        public override float Calculate(float time, float beginningValue, float valueDelta, float duration) =>
            beginningValue + (valueDelta * shape(duration > 0 ? time / duration : 1));
    }
}
