/*
 * Turns an easing function into a cold stream. Each subscription sends 0 at once, then hands an
 * ObservableTween to TweenEngine, which steps it once per update until it reaches the duration,
 * fails or is cancelled. The named methods only choose an easing and pass it to Create, so how the
 * streams behave is settled there and in the tween. Subscriber and tween share a
 * BooleanDisposable: unsubscribing sets it, and the tween looks at it on its next step.
 */
namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>Eased progress as a stream: 0 at once, then a value each frame up to 1, then the end. Durations are in seconds.</summary>
public static class ObservableEasing
{
    /// <summary>
    /// A constant, since the optional parameters below need one. Callers compile the number in, so
    /// they must be rebuilt when it changes.
    /// </summary>
    public const float DefaultOvershoot = EasingFunctions.DefaultOvershoot;
    public const float DefaultAmplitude = EasingFunctions.DefaultAmplitude;
    public const float DefaultPeriod = EasingFunctions.DefaultPeriod;

    /// <summary>
    /// Nothing runs until somebody subscribes, and two subscribers get two tweens with clocks of
    /// their own. The easing is called with the elapsed time and the duration, and its result is
    /// sent on without a clamp.
    /// </summary>
    public static IObservable<float> Create(EasingFunction easing, float duration, bool ignoreTimeScale = false) =>
        Observable.Create<float>(observer =>
        {
            // Sent before the tween is queued, so a subscriber has its starting value within the
            // same call and not a frame later.
            observer.OnNext(0);
            var cancellation = new BooleanDisposable();
            // The engine takes queued tweens over at the start of a run, so this call makes no
            // step itself.
            TweenEngine.AddTween(new ObservableTween(observer, cancellation, easing, ignoreTimeScale, duration));
            return cancellation;
        });

    public static IObservable<float> Linear(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.Linear, duration, ignoreTimeScale);

    public static IObservable<float> EaseInSine(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInSine, duration, ignoreTimeScale);

    public static IObservable<float> EaseOutSine(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutSine, duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutSine(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutSine, duration, ignoreTimeScale);

    public static IObservable<float> EaseInQuad(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInQuad, duration, ignoreTimeScale);

    public static IObservable<float> EaseOutQuad(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutQuad, duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutQuad(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutQuad, duration, ignoreTimeScale);

    public static IObservable<float> EaseInCubic(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInCubic, duration, ignoreTimeScale);

    public static IObservable<float> EaseOutCubic(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutCubic, duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutCubic(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutCubic, duration, ignoreTimeScale);

    public static IObservable<float> EaseInQuart(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInQuart, duration, ignoreTimeScale);

    public static IObservable<float> EaseOutQuart(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutQuart, duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutQuart(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutQuart, duration, ignoreTimeScale);

    public static IObservable<float> EaseInQuint(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInQuint, duration, ignoreTimeScale);

    public static IObservable<float> EaseOutQuint(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutQuint, duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutQuint(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutQuint, duration, ignoreTimeScale);

    public static IObservable<float> EaseInExpo(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInExpo, duration, ignoreTimeScale);

    public static IObservable<float> EaseOutExpo(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutExpo, duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutExpo(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutExpo, duration, ignoreTimeScale);

    public static IObservable<float> EaseInCirc(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInCirc, duration, ignoreTimeScale);

    public static IObservable<float> EaseOutCirc(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutCirc, duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutCirc(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutCirc, duration, ignoreTimeScale);

    public static IObservable<float> EaseInBounce(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInBounce, duration, ignoreTimeScale);

    public static IObservable<float> EaseOutBounce(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutBounce, duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutBounce(float duration, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutBounce, duration, ignoreTimeScale);

    /// <summary>
    /// The overshoot goes into the function when the stream is made, so its subscriptions share it.
    /// It stands before ignoreTimeScale, which must therefore be named when the overshoot is left
    /// out: EaseInBack(1, ignoreTimeScale: true).
    /// </summary>
    public static IObservable<float> EaseInBack(float duration, float overshoot = DefaultOvershoot, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInBack(overshoot), duration, ignoreTimeScale);

    public static IObservable<float> EaseOutBack(float duration, float overshoot = DefaultOvershoot, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutBack(overshoot), duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutBack(float duration, float overshoot = DefaultOvershoot, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutBack(overshoot), duration, ignoreTimeScale);

    public static IObservable<float> EaseInElastic(
        float duration, float amplitude = DefaultAmplitude, float period = DefaultPeriod, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInElastic(amplitude, period), duration, ignoreTimeScale);

    public static IObservable<float> EaseOutElastic(
        float duration, float amplitude = DefaultAmplitude, float period = DefaultPeriod, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseOutElastic(amplitude, period), duration, ignoreTimeScale);

    public static IObservable<float> EaseInOutElastic(
        float duration, float amplitude = DefaultAmplitude, float period = DefaultPeriod, bool ignoreTimeScale = false) =>
        Create(EasingFunctions.EaseInOutElastic(amplitude, period), duration, ignoreTimeScale);

    /// <summary>
    /// The run of one subscription. MoveNext answers true to stay in the engine and false to be
    /// dropped. If the easing or the observer throws, the engine logs it and drops the tween, and
    /// this class sends neither OnError nor OnCompleted.
    /// </summary>
    private sealed class ObservableTween(
        IObserver<float> observer, BooleanDisposable cancellation, EasingFunction easing, bool ignoreTimeScale, float duration) : ITween
    {
        private float currentTime;

        public bool MoveNext(float deltaTime, float unscaledDeltaTime)
        {
            // Asked before anything is sent, so that after unsubscribing a step brings neither a
            // value nor the end.
            if (cancellation.IsDisposed)
            {
                return false;
            }

            // Unscaled time lets the stream go on while the game's time is slowed or stopped.
            var step = ignoreTimeScale ? unscaledDeltaTime : deltaTime;
            // A step of 0, as when scaled time stands still, sends nothing instead of repeating
            // the last value, and the tween waits in the engine.
            if (step == 0)
            {
                return true;
            }

            // The cap makes the last value the easing's at exactly the duration. With a duration
            // of 1 and steps of 0.4 the times are 0.4, 0.8 and 1, not 1.2. With a duration of 0
            // the first step above 0 is also the last.
            currentTime = Math.Min(currentTime + step, duration);
            observer.OnNext(easing(currentTime, duration));
            if (currentTime < duration)
            {
                return true;
            }

            // Comes in the same step as the last value, so no frame lies between them.
            observer.OnCompleted();
            return false;
        }
    }
}
