using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Render;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Camp.Scenes;

/// <summary>A screen of a place in the town: it stands before the place's picture, and asks the server before it is shown.</summary>
public abstract class PlaceSceneBase : CampSceneBase
{
    private object? shownArgs;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool CanGlobalBackIfEmptySceneStack => WayOut is not null;

    /// <summary>Where the way back leads when there is no screen to return to.</summary>
    protected virtual SceneArgsBase? WayOut => null;

    protected abstract QuorinDynamicAsset<Sprite> Backdrop { get; }

    public override IObservable<Unit> OnCompletedLoadLevel() => base.OnCompletedLoadLevel().SelectMany(_ => ShowBackdrop());

    public override IObservable<Unit> PrepareAsync()
    {
        shownArgs = RawArg;
        return base.PrepareAsync().SelectMany(_ => FetchAsync());
    }

    /// <summary>A popup above the screen may lead to the screen itself, with other arguments.</summary>
    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) => shownArgs == RawArg && IsUpToDate(stayVisible)
        ? base.AdaptAsync(stayVisible, options)
        : FetchAsync().Do(_ => shownArgs = RawArg).Do(_ => Refill(options)).SelectMany(_ => base.AdaptAsync(stayVisible, options));

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (!stayVisible)
        {
            Observable.NextFrame().SelectMany(_ => OnArrival()).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.SceneStack.Count == 0 && CanGlobalBackCore() && WayOut is { } way
        ? NavigationService.Current.NavigateAsync(way, SceneStackOperation.Clear, behaveAsBack: true)
        : base.GlobalBack(backType);

    /// <summary>Whether the player who comes back finds the screen as they left it.</summary>
    protected virtual bool IsUpToDate(bool stayVisible) => stayVisible;

    /// <summary>Gets what the screen needs from the server, each time before it is shown.</summary>
    protected virtual IObservable<Unit> FetchAsync() => Observable.ReturnUnit();

    /// <summary>The screen is shown again, after another one or with other arguments.</summary>
    protected virtual void Refill(NavigationOptions options)
    {
    }

    /// <summary>What happens by itself once the player has come to the screen: a lesson, an announcement, a show.</summary>
    protected virtual IObservable<Unit> OnArrival() => Observable.ReturnUnit();

    protected IObservable<Unit> ShowBackdrop() => Backdrop.LoadAsync().Select(picture =>
    {
        var background = SceneObject.GetOrAddComponent<BackgroundSetter>();
        (background.Mode, background.Texture) = (BackgroundManager.Mode.Texture, picture?.Texture);
        return Unit.Default;
    });
}
