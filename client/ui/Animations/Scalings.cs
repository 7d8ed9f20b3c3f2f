using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

public enum ScalingOrientation
{
    Horizontal,
    Vertical,
    Both,
}

/// <summary>Scales an element about a point of it, which then stays its pivot.</summary>
public abstract class ScalingAnimationBase : CampAnimationBase
{
    [Stored]
    public ScalingOrientation Orientation { get; set; } = ScalingOrientation.Both;

    [Stored]
    public Vector Pivot { get; set; } = new(0.5f, 0.5f);

    /// <summary>A scale; none ("NaN") leaves it to the kind of animation.</summary>
    [Stored]
    public float From { get; set; }

    /// <inheritdoc cref="From"/>
    [Stored]
    public float To { get; set; } = 1;

    protected abstract Tween CreateTween(UIElement target, IAnimationSettings settings, ScalingOrientation orientation);

    protected override IObservable<Unit> PlayCore(UIElement target, IAnimationSettings settings, int order)
    {
        if (target.VisualParent is null)
        {
            return Observable.Empty<Unit>();
        }

        target.Pivot.Value = Pivot;
        return SetUp(CreateTween(target, settings, Orientation), settings, order).OnCompleteAsObservable();
    }

    protected static Tween CreateTweenCore(UIElement target, IAnimationSettings settings, ScalingOrientation orientation, float from, float to)
    {
        switch (orientation)
        {
            case ScalingOrientation.Horizontal:
                var wide = ScaleXTween.Add(target.SceneObject, settings.Duration, to);
                wide.From = from;
                return wide;
            case ScalingOrientation.Vertical:
                var high = ScaleYTween.Add(target.SceneObject, settings.Duration, to);
                high.From = from;
                return high;
            case ScalingOrientation.Both:
                var both = ScaleXYTween.Add(target.SceneObject, settings.Duration, new(to));
                both.From = new(from);
                return both;
            default:
                throw new ArgumentException($"Orientation value '{orientation}' is not supported.");
        }
    }
}

public class EnlargeAnimation : ScalingAnimationBase
{
    protected override Tween CreateTween(UIElement target, IAnimationSettings settings, ScalingOrientation orientation) =>
        CreateTweenCore(target, settings, orientation, float.IsNaN(From) ? 0 : From, float.IsNaN(To) ? 1 : To);
}

public class ReduceAnimation : ScalingAnimationBase
{
    protected override Tween CreateTween(UIElement target, IAnimationSettings settings, ScalingOrientation orientation) =>
        CreateTweenCore(target, settings, orientation, float.IsNaN(From) ? 1 : From, float.IsNaN(To) ? 0 : To);
}
