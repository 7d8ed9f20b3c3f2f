using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Home.Scenes;

/// <summary>The way home from anywhere.</summary>
public sealed class HomeSceneArgs : SolvaneSceneArgsBase
{
    public HomeSceneArgs()
        : this(null)
    {
    }

    /// <param name="resourceCleaner">Frees what the former screens held; it runs once the home screen is ready.</param>
    public HomeSceneArgs(Func<IObservable<Unit>>? resourceCleaner)
        : base(SceneNames.Home, resourceCleaner)
    {
        LoadingDisplay = LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
        (EnterImmediate, LeaveImmediate) = (true, true);
    }
}

/// <summary>The door to the home screen. Whoever comes in gets the day's login bonuses first.</summary>
public sealed class HomeScene : CampSceneBase
{
    private readonly SerialDisposable greeting = new();
    private object? visit;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => false;

    /// <summary>Each visit is greeted once, whatever opens above or comes back to here meanwhile.</summary>
    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (visit != RawArg)
        {
            visit = RawArg;
            greeting.Disposable = GreetAsync(options).SelectMany(_ => WhenPresent()).Subscribe(_ => GoIn());
        }
    }

    protected override bool CanGlobalBackCore() => false;

    protected override void InitializeCore() => greeting.AddTo(LifetimeDisposables);

    /// <summary>Whatever goes wrong with the bonuses, the player gets home.</summary>
    private IObservable<Unit> GreetAsync(NavigationOptions options) => ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true }
        ? ApplicationContext.Current.Login.TakeNewDay().Concat(LoginBonusInfoBase.GetLoginBonusResponseAsync())
            .Select(bonuses => WhenPresent().SelectMany(_ => LoginBonusSequence.ShowAsync(bonuses)))
            .Concat()
            .LastOrDefaultAsync()
            .SelectMany(_ => HomeLoginBonusModel.AutoOpen(options))
            .Catch((Exception error) =>
            {
                Log.Exception(error, this);
                return Observable.ReturnUnit();
            })
            .LastOrDefaultAsync()
        : Observable.ReturnUnit();

    /// <summary>Nothing leads on from below a message, say of a failed call, or from where the player has gone meanwhile.</summary>
    private IObservable<Unit> WhenPresent() => NavigationService.Current.CurrentScene.Where(scene => scene == this).Take(1).ToUnit();

    private void GoIn() =>
        NavigationService.Current.NavigateWithUnloadSelfAsync(new HomeMainSceneArgs(((HomeSceneArgs)RawArg!).ResourceCleaner)).Subscribe();
}
