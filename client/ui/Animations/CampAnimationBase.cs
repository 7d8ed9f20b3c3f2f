using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>One kind of movement of an element. On a template it is a definition that plays on elements elsewhere.</summary>
public abstract class CampAnimationBase : TriggerableAnimationBase, IAnimationSettings
{
    private const float Hurried = 0.001f;

    /// <summary>Plays with the settings below instead of those that all animations of its kind share.</summary>
    [Stored]
    public bool OverrideDefaultSettings { get; set; }

    /// <summary>Its place among several that play one after the other.</summary>
    [Stored]
    public int Order { get; set; }

    [Stored]
    public virtual float Duration { get; set; } = 0.5f;

    [Stored]
    public virtual float Delay { get; set; }

    [Stored]
    public virtual float DelayPerOrder { get; set; }

    [Stored]
    public virtual EasingSettings EasingSettings { get; set; } = new();

    [Stored]
    public virtual bool IgnoreTimeScale { get; set; }

    [Stored]
    public virtual bool SkipFirstFrame { get; set; } = true;

    public override IObservable<Unit> Play() => Play(GetComponent<UIElement>() ?? throw new ComponentMissingException<UIElement>());

    public IObservable<Unit> Play(UIElement target) => Play(target, CampAnimationHelper.GetSettings(this), 0);

    /// <param name="order">The place of the target among several that follow each other.</param>
    public IObservable<Unit> Play(UIElement target, IAnimationSettings settings, int order)
    {
        if (!target.SceneObject.ActiveInHierarchy)
        {
            return Observable.ReturnUnit();
        }

        // Nobody sees it behind the cover of a scene change.
        return PlayCore(target, SceneChangeLoadingDisplay.IsVisible ? Hurry(settings) : settings, order);
    }

    protected abstract IObservable<Unit> PlayCore(UIElement target, IAnimationSettings settings, int order);

    /// <summary>Starts a tween as the settings say.</summary>
    protected static TTween SetUp<TTween>(TTween tween, IAnimationSettings settings, int order)
        where TTween : Tween
    {
        tween.Easing = settings.EasingSettings.ToEasing();
        tween.Delay = settings.Delay + (order * settings.DelayPerOrder);
        tween.IgnoreTimeScale = settings.IgnoreTimeScale;
        tween.ShowsStartWhileDelayed = true;
        tween.SkipFirstFrame = settings.SkipFirstFrame;
        return tween;
    }

    private static AnonymouseAnimationSettings Hurry(IAnimationSettings settings)
    {
        var copy = AnonymouseAnimationSettings.FromAnimationSettings(settings);
        copy.Duration = Hurried;
        return copy;
    }
}
