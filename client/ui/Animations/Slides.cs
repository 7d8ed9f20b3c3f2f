using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>Moves an element along one axis.</summary>
public abstract class DirectableAnimationBase : CampAnimationBase
{
    [Stored]
    public Direction Direction { get; set; }

    /// <summary>Turns the way round when the player returns to the scene or leaves it by going back.</summary>
    [Stored]
    public bool InverseIfBackwardSceneTrigger { get; set; }

    protected abstract IObservable<Unit> Play(UIElement target, Direction direction, IAnimationSettings settings, int order);

    protected override IObservable<Unit> PlayCore(UIElement target, IAnimationSettings settings, int order) =>
        Play(target, Direction, settings, order);

    protected override IObservable<Unit> CallPlay(string trigger)
    {
        if (!InverseIfBackwardSceneTrigger)
        {
            return base.CallPlay(trigger);
        }

        var target = GetComponent<UIElement>() ?? throw new ComponentMissingException<UIElement>();
        var isBack = trigger is TalmetSceneBase.SceneBackEnter or TalmetSceneBase.SceneBackLeave;
        return Play(target, isBack ? Direction.Inverse() : Direction, CampAnimationHelper.GetSettings(this), 0);
    }

    protected IObservable<Unit> Play(UIElement target, AnimationPosition position, IAnimationSettings settings, int order)
    {
        if (!target.SceneObject.ActiveInHierarchy)
        {
            return Observable.ReturnUnit();
        }

        Tween tween = Direction is Direction.LeftToRight or Direction.RightToLeft
            ? Move<LocalXTween>(target, settings, position.From.X, position.To.X)
            : Move<LocalYTween>(target, settings, position.From.Y, position.To.Y);
        return SetUp(tween, settings, order).OnCompleteAsObservable();
    }

    private static TTween Move<TTween>(UIElement target, IAnimationSettings settings, float from, float to)
        where TTween : FloatTween<TTween>
    {
        var tween = FloatTween<TTween>.Add(target.SceneObject, settings.Duration, to);
        tween.From = from;
        return tween;
    }
}

/// <summary>
/// Slides an element between places that are measured from where it stands: 0 is there,
/// 1 just outside the edge that the direction starts from.
/// </summary>
public abstract class SlideAnimationBase(float from, float to) : DirectableAnimationBase
{
    [Stored]
    public virtual float From { get; set; } = from;

    [Stored]
    public virtual float To { get; set; } = to;

    protected override IObservable<Unit> Play(UIElement target, Direction direction, IAnimationSettings settings, int order) =>
        Play(target, UIAnimationHelper.GetPosition(target, direction, From, To), settings, order);
}

public class SlideInAnimation() : SlideAnimationBase(1.1f, 0)
{
    /// <summary>The element ends where the layout wants it, also if another slide has not yet brought it there.</summary>
    protected override IObservable<Unit> Play(UIElement target, Direction direction, IAnimationSettings settings, int order)
    {
        target.InvalidateConvert();
        LayoutScheduler.Instance.Layout(nameof(SlideInAnimation));
        return base.Play(target, direction, settings, order);
    }
}

public class SlideOutAnimation() : SlideAnimationBase(0, -1.1f);
