using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Render;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Camp.Scenes;

/// <summary>A screen of a place in the town: it stands before the place's picture.</summary>
public abstract class PlaceSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    protected abstract QuorinDynamicAsset<Sprite> Backdrop { get; }

    public override IObservable<Unit> OnCompletedLoadLevel() => base.OnCompletedLoadLevel().SelectMany(_ => ShowBackdrop());

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        Observable.NextFrame().SelectMany(_ => OnArrival()).Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>What happens by itself once the player has come to the screen: a lesson, an announcement, a show.</summary>
    protected virtual IObservable<Unit> OnArrival() => Observable.ReturnUnit();

    protected IObservable<Unit> ShowBackdrop() => BackgroundSetter.LoadAsync(this, Backdrop.LoadAsync());
}
