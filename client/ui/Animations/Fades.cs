using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>Fades everything drawn by the element and below it, each part by itself.</summary>
public class AlphaAnimation : CampAnimationBase
{
    [Stored]
    public float From { get; set; } = 0.5f;

    [Stored]
    public float To { get; set; } = 1;

    protected override IObservable<Unit> PlayCore(UIElement target, IAnimationSettings settings, int order) =>
        Observable.WhenAll(target.GetComponentsInChildren<CanvasRenderer>().Select(renderer => Fade(renderer, settings)).ToArray());

    private IObservable<Unit> Fade(CanvasRenderer renderer, IAnimationSettings settings)
    {
        var tween = SetUp(TweenCanvasRendererAlpha.Add(renderer.SceneObject, settings.Duration, To), settings, 0);
        tween.From = From;
        return tween.OnCompleteAsObservable();
    }
}

/// <summary>Fades the element as one picture.</summary>
public class CanvasGroupAlphaUIAnimation : CampAnimationBase
{
    [Stored]
    public float From { get; set; } = 0.5f;

    [Stored]
    public float To { get; set; } = 1;

    protected override IObservable<Unit> PlayCore(UIElement target, IAnimationSettings settings, int order)
    {
        target.SceneObject.GetOrAddComponent<CanvasGroup>();
        var tween = SetUp(TweenCanvasGroupAlpha.Add(target.SceneObject, settings.Duration, To), settings, 0);
        tween.From = From;
        return tween.OnCompleteAsObservable();
    }
}
