/*
 * Binds one footer button's model to its elements: light, lock, badge, click, context menu and the
 * unlocking effect. Initialize sets up the subscriptions, which end with the presenter, and from
 * then on the model drives the look while clicks and long or strong presses go back to the model.
 * Derived presenters can use ShowWhile for effects that differ between a lit and an unlit button.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Draws a button of the footer: lit, locked, with a badge.</summary>
public class FooterButtonPresenter : SolvanePresenterBase<FooterButton>
{
    private const float UnlockSeconds = 1;

    [Stored]
    public Button Button { get; set; } = null!;

    /// <summary>Its primary pattern is that of a lit button.</summary>
    [Stored]
    public ImprexApplier Look { get; set; } = null!;

    [Stored]
    public ReactiveBadgePresenter Badge { get; set; } = null!;

    [Stored]
    public UIElement ButtonLockedImage { get; set; } = null!;

    /// <summary>Where the unlocking plays.</summary>
    [Stored]
    public UIElement UnlockEffect { get; set; } = null!;

    [Stored]
    public SceneObject UnlockEffectPrefab { get; set; } = null!;

    public override void Initialize(FooterButton button, SceneSharedParameters sceneShared)
    {
        Badge.Initialize(button.Badge, sceneShared);
        button.IsHighlighted
            .Subscribe(isLit => Look.SwitchPattern(isLit ? ImprexPattern.Primary : ImprexPattern.Secondary))
            .AddTo(LifetimeDisposables);
        // The lock acts twice: it takes clicks away from the button, and the next line shows the
        // lock image.
        button.IsLocked.Subscribe(isLocked => Button.Interactable = !isLocked).AddTo(LifetimeDisposables);
        button.IsLocked.SubscribeToShow(ButtonLockedImage).AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, button.Navigation).AddTo(LifetimeDisposables);
        // Two gestures open the same menu. A strong press counts only while the Enable3dTouch flag
        // is on, which is read at each press; a long press needs no flag. Both come from triggers
        // beside the button's own click, so HasContextMenu checks the lock itself.
        Button.SceneObject.GetOrAddComponent<ObservableStrongPointerDownTrigger>().OnStrongPointerDownAsObservable()
            .Where(static _ => ApplicationContext.Current.FeatureFlag[FeatureFlags.Enable3dTouch])
            .Merge(Button.SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>().OnLongPointerDownAsObservable())
            .Where(_ => HasContextMenu(button))
            .SubscribeWithCondition(sceneShared.CanUserInput, _ => button.InvokeContextMenu())
            .AddTo(LifetimeDisposables);

        // The effect's place stays collapsed until the model publishes Unlock and PlayUnlockEffect
        // opens it.
        UnlockEffect.Visibility.Value = Visibility.Collapsed;
        button.TriggerBroker.Register(FooterButton.Unlock, PlayUnlockEffect).AddTo(LifetimeDisposables);
    }

    /// <summary>Shows one of two effects while something is on: one for the lit button, one for the others.</summary>
    protected void ShowWhile(IObservable<bool> isOn, IObservable<bool> isLit, UIElement effect, UIElement activeEffect)
    {
        // On and unlit shows effect, on and lit shows activeEffect, and off shows neither. Nothing
        // is decided until both sources have given a value.
        var state = isOn.CombineLatest(isLit);
        state.Select(static state => state is { First: true, Second: false })
            .SubscribeToShow(effect)
            .AddTo(LifetimeDisposables);
        state.Select(static state => state is { First: true, Second: true })
            .SubscribeToShow(activeEffect)
            .AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// No tutorial model counts as a tutorial not yet finished, so there is no menu then either.
    /// </summary>
    private static bool HasContextMenu(FooterButton button) =>
        !button.IsLocked.Value && ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true };

    /// <summary>Plays once; a button is never locked again.</summary>
    private IObservable<Unit> PlayUnlockEffect()
    {
        // The copy is made and shown as soon as the method is called, but the clearing away after
        // one second hangs on the returned sequence being subscribed to.
        UnlockEffectPrefab.Copy(UnlockEffect.Transform);
        UnlockEffect.Visibility.Value = Visibility.Visible;
        // Destroys the effect's object itself rather than hiding it, so there is nothing left to
        // play a second time.
        return Observable.Timer(UnlockSeconds).Do(_ => EngineObject.Destroy(UnlockEffect.SceneObject)).ToUnit();
    }
}
