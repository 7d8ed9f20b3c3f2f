namespace Talmet.Quorin.Components.UI.Animation;

public static class TweenExtensions
{
    public static T SetEasing<T>(this T tween, Easing easing)
        where T : Tween
    {
        tween.Easing = easing;
        return tween;
    }

    /// <summary>Gives one value when the tween completes. Unsubscribing before that cancels it.</summary>
    public static IObservable<Unit> OnCompleteAsObservable(this Tween tween) => tween.OnCompletion();
}
