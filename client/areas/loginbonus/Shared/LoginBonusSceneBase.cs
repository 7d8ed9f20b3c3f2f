using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

/// <summary>A screen that presents a login bonus. After a moment a tap anywhere leads on.</summary>
public abstract class LoginBonusSceneBase : SolvaneSceneBase
{
    private const float LockTime = 2;

    private bool canClose;

    /// <summary>Looks like a button and tells that the player may go on. Taps go through it.</summary>
    [Stored]
    public UIElement DummyOkButton { get; set; } = null!;

    [Stored]
    public EffectController? GlitterEffect { get; set; }

    /// <summary>A sound cue.</summary>
    protected abstract string EnterSound { get; }

    protected abstract ObservableLongPointerDownTrigger CloseArea { get; }

    public override IObservable<Unit> OnEnter(NavigationOptions options) => base.OnEnter(options).SelectMany(static _ => LoadingDisplay.GetSceneChange().Hide()).Do(_ => Present());

    protected override void InitializeCore() => CloseArea.SubscribeClick(CanUserInput, Close).AddTo(LifetimeDisposables);

    protected sealed override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            ShowBonus();
        }
    }

    /// <summary>Shows what the arguments bring. That happens once, as the scene is unloaded with each bonus.</summary>
    protected abstract void ShowBonus();

    protected void Show(IObservable<Sprite?> picture, params ReadOnlySpan<ImageElement> images)
    {
        foreach (var image in images)
        {
            picture.SubscribeToImage(image, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        }
    }

    private void Present()
    {
        GlitterEffect?.Play();
        SolvaneAudioPlayer.SE.Play(EnterSound);
        canClose = false;
        DummyOkButton.Visibility.Value = Visibility.Hidden;
        Observable.Timer(LockTime).Subscribe(_ =>
        {
            canClose = true;
            DummyOkButton.Visibility.Value = Visibility.Visible;
        }).AddTo(LifetimeDisposables);
    }

    private IObservable<Unit> Close()
    {
        if (!canClose)
        {
            return Observable.ReturnUnit();
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        return LoadingDisplay.GetSceneChange().Show().SelectMany(static _ => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default));
    }
}
