/*
 * Wraps Easing objects in delegates that map a time and a duration to progress. The static fields
 * are built once, when the class is initialised, and can be shared because callers pass in the
 * time and duration. Methods with parameters build a delegate for the given values, and some hand
 * out the shared one when the values are the defaults. All of them end in the last From overload,
 * which fixes the range at 0 to 1.
 */
namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>The progress at a time: 0 at the start, 1 at the duration.</summary>
public delegate float EasingFunction(float time, float duration);

/// <summary>Easings as functions. Those without parameters are shared.</summary>
public static class EasingFunctions
{
    /// <summary>
    /// These constants are also default arguments, which are compiled into the callers, so a
    /// changed value reaches other assemblies only when they are rebuilt.
    /// </summary>
    public const float DefaultOvershoot = 1.70158f;
    public const float DefaultAmplitude = 1.70158f;
    public const float DefaultPeriod = 0;
    public const float PiDivide2 = MathF.PI / 2;
    public const float PiMultiply2 = MathF.PI * 2;

    /// <summary>
    /// Also the result of AnimationCurve for a curve without keys.
    /// </summary>
    public static readonly EasingFunction Linear = From(Easing.Linear);
    public static readonly EasingFunction EaseInSine = From(EasingFamily.Sine, EasingSide.In);
    public static readonly EasingFunction EaseOutSine = From(EasingFamily.Sine, EasingSide.Out);
    public static readonly EasingFunction EaseInOutSine = From(EasingFamily.Sine, EasingSide.InOut);
    public static readonly EasingFunction EaseInQuad = From(EasingFamily.Quadratic, EasingSide.In);
    public static readonly EasingFunction EaseOutQuad = From(EasingFamily.Quadratic, EasingSide.Out);
    public static readonly EasingFunction EaseInOutQuad = From(EasingFamily.Quadratic, EasingSide.InOut);
    public static readonly EasingFunction EaseInCubic = From(EasingFamily.Cubic, EasingSide.In);
    public static readonly EasingFunction EaseOutCubic = From(EasingFamily.Cubic, EasingSide.Out);
    public static readonly EasingFunction EaseInOutCubic = From(EasingFamily.Cubic, EasingSide.InOut);
    public static readonly EasingFunction EaseInQuart = From(EasingFamily.Quartic, EasingSide.In);
    public static readonly EasingFunction EaseOutQuart = From(EasingFamily.Quartic, EasingSide.Out);
    public static readonly EasingFunction EaseInOutQuart = From(EasingFamily.Quartic, EasingSide.InOut);
    public static readonly EasingFunction EaseInQuint = From(EasingFamily.Quintic, EasingSide.In);
    public static readonly EasingFunction EaseOutQuint = From(EasingFamily.Quintic, EasingSide.Out);
    public static readonly EasingFunction EaseInOutQuint = From(EasingFamily.Quintic, EasingSide.InOut);
    public static readonly EasingFunction EaseInExpo = From(EasingFamily.Exponential, EasingSide.In);
    public static readonly EasingFunction EaseOutExpo = From(EasingFamily.Exponential, EasingSide.Out);
    public static readonly EasingFunction EaseInOutExpo = From(EasingFamily.Exponential, EasingSide.InOut);
    public static readonly EasingFunction EaseInCirc = From(EasingFamily.Circular, EasingSide.In);
    public static readonly EasingFunction EaseOutCirc = From(EasingFamily.Circular, EasingSide.Out);
    public static readonly EasingFunction EaseInOutCirc = From(EasingFamily.Circular, EasingSide.InOut);
    public static readonly EasingFunction EaseInBounce = From(EasingFamily.Bounce, EasingSide.In);
    public static readonly EasingFunction EaseOutBounce = From(EasingFamily.Bounce, EasingSide.Out);
    public static readonly EasingFunction EaseInOutBounce = From(EasingFamily.Bounce, EasingSide.InOut);
    /// <summary>
    /// Calling the method is possible here because EaseInBack builds a new delegate and reads no
    /// shared field.
    /// </summary>
    public static readonly EasingFunction defaultEaseInBack = EaseInBack();
    public static readonly EasingFunction defaultEaseOutBack = EaseOutBack();
    /// <summary>
    /// Built directly, since EaseInOutBack() would return this very field while it is still null.
    /// The same goes for the three elastic fields below, whose methods also hand out the shared
    /// delegate. The overshoot is left to Easing.Back.
    /// </summary>
    public static readonly EasingFunction defaultEaseInOutBack = From(Easing.Back(EasingSide.InOut));
    public static readonly EasingFunction defaultEaseInElastic = From(Easing.Elastic(EasingSide.In, DefaultAmplitude));
    public static readonly EasingFunction defaultEaseOutElastic = From(Easing.Elastic(EasingSide.Out, DefaultAmplitude));
    public static readonly EasingFunction defaultEaseInOutElastic = From(Easing.Elastic(EasingSide.InOut, DefaultAmplitude));

    /// <summary>
    /// Builds a new delegate at each call, even for the default overshoot; defaultEaseInBack is the
    /// shared one.
    /// </summary>
    public static EasingFunction EaseInBack(float overshoot = DefaultOvershoot) => From(Easing.Back(EasingSide.In, overshoot));

    public static EasingFunction EaseOutBack(float overshoot = DefaultOvershoot) => From(Easing.Back(EasingSide.Out, overshoot));

    /// <summary>
    /// The comparison is exact, so only the very value of DefaultOvershoot gets the shared
    /// delegate; 1.7 builds a new one.
    /// </summary>
    public static EasingFunction EaseInOutBack(float overshoot = DefaultOvershoot) =>
        overshoot == DefaultOvershoot ? defaultEaseInOutBack : From(Easing.Back(EasingSide.InOut, overshoot));

    public static EasingFunction EaseInElastic(float amplitude = DefaultAmplitude, float period = DefaultPeriod) =>
        Elastic(defaultEaseInElastic, EasingSide.In, amplitude, period);

    public static EasingFunction EaseOutElastic(float amplitude = DefaultAmplitude, float period = DefaultPeriod) =>
        Elastic(defaultEaseOutElastic, EasingSide.Out, amplitude, period);

    public static EasingFunction EaseInOutElastic(float amplitude = DefaultAmplitude, float period = DefaultPeriod) =>
        Elastic(defaultEaseInOutElastic, EasingSide.InOut, amplitude, period);

    /// <summary>Follows a curve from time 0 to its last key; linear without keys.</summary>
    public static EasingFunction AnimationCurve(AnimationCurve curve)
    {
        // Fails at the call, not later when the tween runs.
        ArgumentNullException.ThrowIfNull(curve);
        // The choice is made once: a curve that is empty now stays linear, even if keys are added
        // afterwards.
        return curve.Keys.Length == 0 ? Linear : From(new FreeCurveEaseNone(curve));
    }

    /// <summary>
    /// Both values must equal the defaults: the default amplitude with a period of 0.3 builds a new
    /// easing. The shared delegate is passed in by the caller, so it must belong to the same side.
    /// </summary>
    private static EasingFunction Elastic(EasingFunction shared, EasingSide side, float amplitude, float period) =>
        amplitude == DefaultAmplitude && period == DefaultPeriod ? shared : From(Easing.Elastic(side, amplitude, period));

    private static EasingFunction From(EasingFamily family, EasingSide side) => From(Easing.Of(family, side));

    /// <summary>
    /// The closure keeps the easing, so it is looked up once and not at each frame. The fixed 0 and
    /// 1 make the result a progress, which callers scale to their own values.
    /// </summary>
    private static EasingFunction From(Easing easing) => (time, duration) => easing.Calculate(time, 0, 1, duration);
}
