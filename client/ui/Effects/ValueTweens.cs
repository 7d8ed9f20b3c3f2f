/*
 * Adapts single values to the float tween base, which reaches them through the value property. One
 * tween works on any getter and setter, the others on the alpha of a skeleton's colour.
 */
namespace Solvane.Quorin.Features.Animation;

/// <summary>Moves any number.</summary>
public sealed class TweenFuncFloat : FloatTween<TweenFuncFloat>
{
    /// <summary>
    /// Until Add has supplied its own pair, reading gives 0 and writing does nothing.
    /// </summary>
    private Func<float> getter = static () => 0;
    private Action<float> setter = static _ => { };

    public override float value
    {
        get => getter();
        set => setter(value);
    }

    public static TweenFuncFloat Add(SceneObject g, float duration, float to, Func<float> getter, Action<float> setter)
    {
        // A component already on the object is reused, so a second call takes the getter and
        // setter away from the first. They are stored before the base's Add is called, so that it
        // finds the new ones.
        var tween = g.GetOrAddComponent<TweenFuncFloat>();
        (tween.getter, tween.setter) = (getter, setter);
        return Add(g, duration, to);
    }
}

/// <summary>Fades a figure that plays by names.</summary>
public sealed class TweenSkeletonAnimationAlpha : FloatTween<TweenSkeletonAnimationAlpha>
{
    public override float value
    {
        get => Skeleton.Color.A;
        set => Skeleton.Color = Skeleton.Color with { A = value };
    }

    /// <summary>
    /// Looked up anew at each access, so a skeleton that has been replaced is found. The component
    /// must be on the same object.
    /// </summary>
    private Skeleton Skeleton => GetComponent<SkeletonAnimation>()!.Skeleton!;
}

/// <summary>Fades a figure that an animator moves.</summary>
public sealed class TweenSkeletonAnimatorAlpha : FloatTween<TweenSkeletonAnimatorAlpha>
{
    public override float value
    {
        get => Skeleton.Color.A;
        set => Skeleton.Color = Skeleton.Color with { A = value };
    }

    private Skeleton Skeleton => GetComponent<SkeletonAnimator>()!.Skeleton!;
}
