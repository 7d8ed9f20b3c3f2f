/*
 * Ties a common part's show and hide events to animations. A derived presenter names the animation
 * keys and calls AnimateOn, after which the broker runs PlayShowAnimation or PlayHideAnimation
 * whenever the part publishes its event.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Draws a common part, and moves it in and out.</summary>
public abstract class CommonPartPresenter<T> : SolvanePresenterBase<T>
{
    /// <summary>
    /// Both sets are looked up at their first animated use and kept, so a key that changes later
    /// has no effect.
    /// </summary>
    private CampAnimationBase[]? showAnimation;
    private CampAnimationBase[]? hideAnimation;

    /// <summary>What the animations move.</summary>
    protected virtual UIElement Element => GetComponent<UIElement>()!;

    protected abstract string DefaultShowAnimationKey { get; }

    protected abstract string DefaultHideAnimationKey { get; }

    public IObservable<Unit> PlayShowAnimation(CommonPartEventOptions options) => options.Immidiate
        ? Observable.ReturnUnit()
        : Play(showAnimation ??= CampAnimationHelper.GetAnimations(DefaultShowAnimationKey));

    public IObservable<Unit> PlayHideAnimation(CommonPartEventOptions options) => options.Immidiate
        ? Observable.ReturnUnit()
        : Play(hideAnimation ??= CampAnimationHelper.GetAnimations(DefaultHideAnimationKey));

    /// <summary>
    /// The handlers last as long as the presenter. CommonPart.Hide marks the part inactive only
    /// when its published event yields, so the hide animation's length delays that moment.
    /// </summary>
    protected void AnimateOn(CommonPartEventSource show, CommonPartEventSource hide)
    {
        CommonPartEventBroker.Instance.Register(show, PlayShowAnimation).AddTo(LifetimeDisposables);
        CommonPartEventBroker.Instance.Register(hide, PlayHideAnimation).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Deferred, so that nothing moves before someone subscribes, and each subscription plays anew.
    /// The animations run side by side, and the result comes when the last one has ended.
    /// </summary>
    private IObservable<Unit> Play(CampAnimationBase[] animations) =>
        Observable.Defer(() => Observable.WhenAll(animations.Select(animation => animation.Play(Element))));
}
