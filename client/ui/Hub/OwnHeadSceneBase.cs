using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Scenes;

/// <summary>A screen of the hub that draws its own head and way back, and fetches what it shows when it comes.</summary>
public abstract class OwnHeadSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    protected static INavigationService Navigation => NavigationService.Current;

    public override IObservable<Unit> PrepareAsync() => LoadAsync(Arrival.Anew).SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) =>
        LoadAsync(stayVisible ? Arrival.Staying : options.HasFlag(NavigationOptions.NavigateBack) ? Arrival.Back : Arrival.Anew)
            .SelectMany(_ => base.AdaptAsync(stayVisible, options));

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? Back() : Observable.ReturnUnit();

    /// <summary>Fetches what the screen shows, each time it comes. The first time is before it is initialised.</summary>
    protected abstract IObservable<Unit> LoadAsync(Arrival arrival);

    protected virtual IObservable<Unit> Back() => Navigation.NavigateBackAsync(Unit.Default).ToUnit();

    protected enum Arrival
    {
        Anew,
        Back,

        /// <summary>A popup opens or closes over the screen.</summary>
        Staying,
    }
}
