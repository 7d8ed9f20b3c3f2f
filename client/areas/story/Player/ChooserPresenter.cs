/*
 * Shows the chooser while the message window asks for it and passes the chosen index back to that
 * window. Button choices, automatic presses and shield taps share one stream, and visibility
 * follows IsChooserVisible.
 */
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

/// <summary>The answers that the reader can give, on a shield over the story. A tap beside them gives the first.</summary>
public sealed class ChooserPresenter : SolvanePresenterBase<ScenarioPlayer>
{
    [Stored]
    public ChooserItemsPresenter ItemsPresenter { get; set; } = null!;

    [Stored]
    public AggregateAnimation AnimationOnHide { get; set; } = null!;

    public IObservable<int> OnShieldClickAsObservable() => GetComponent<PointerClickHandler>()!.OnClickAsObservable().Select(static _ => 0);

    public override void Initialize(ScenarioPlayer player, SceneSharedParameters sceneShared)
    {
        var window = player.MessageWindowService;
        ItemsPresenter.Initialize(window.ChooseItems, sceneShared, player);
        // The check covers automatic presses too. An answer that comes while input is off is
        // dropped, not kept for later.
        ItemsPresenter.OnItemSelectedAsObservable.Merge(OnShieldClickAsObservable())
            .Where(_ => sceneShared.CanUserInput.Value)
            .Subscribe(window.PropagateChosenItem)
            .AddTo(LifetimeDisposables);
        this.Show(false);
        // The first false values are skipped, so the hiding animation does not play before the
        // chooser was ever shown. Switch drops a hiding still under way if the chooser appears
        // again, so its late false cannot hide it.
        window.IsChooserVisible.SkipWhile(static isVisible => !isVisible)
            .Select(isVisible => isVisible ? Appear() : AnimationOnHide.Play(GetComponent<UIElement>()!).Select(static _ => false))
            .Switch()
            .SubscribeToShow(this)
            .AddTo(LifetimeDisposables);
    }

    private IObservable<bool> Appear()
    {
        SolvaneAudioPlayer.SE.Play("SE_3001");
        GetComponent<CanvasGroup>()?.Alpha = 1;
        return Observable.Return(true);
    }
}
