namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>An easing drawn as a curve, read from time 0 to its last key.</summary>
public class FreeCurveEaseNone(AnimationCurve curve) : Easing
{
    public AnimationCurve Curve { get; private set; } = curve;

    public override float Calculate(float time, float beginningValue, float valueDelta, float duration)
    {
        if (Curve.Keys.Length == 0)
        {
            return beginningValue + valueDelta;
        }

        var moment = duration <= 0 ? Curve.Length : Math.Clamp(Curve.Length * time / duration, 0, Curve.Length);
        return (Curve.Evaluate(moment) * valueDelta) + beginningValue;
    }
}
