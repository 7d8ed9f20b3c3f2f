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
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => false;

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (!options.HasFlag(NavigationOptions.NavigateBack))
        {
            GreetAsync(options).SelectMany(static _ => WaitForPopups()).Subscribe(_ => GoIn(((HomeSceneArgs)RawArg!).ResourceCleaner));
        }
    }

    protected override bool CanGlobalBackCore() => false;

    protected override void InitializeCore()
    {
    }

    /// <summary>Whatever goes wrong with the bonuses, the player gets home.</summary>
    private IObservable<Unit> GreetAsync(NavigationOptions options) => ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true }
        ? LoginBonusInfoBase.GetLoginBonusResponseAsync()
            .SelectMany(static bonuses => WaitForPopups().SelectMany(_ => LoginBonusSequence.ShowAsync(bonuses)))
            .SelectMany(_ => HomeLoginBonusModel.AutoOpen(options))
            .Catch((Exception error) =>
            {
                Log.Exception(error, this);
                return Observable.ReturnUnit();
            })
            .LastOrDefaultAsync()
        : Observable.ReturnUnit();

    /// <summary>A message that is still open, say of a failed call, comes first: nothing leads on from below it.</summary>
    private static IObservable<Unit> WaitForPopups() =>
        NavigationService.Current.CurrentScene.Where(static scene => scene?.RawArg is not IPopupSceneArgs).Take(1).ToUnit();

    private static void GoIn(Func<IObservable<Unit>>? resourceCleaner) =>
        NavigationService.Current.NavigateWithUnloadSelfAsync(new HomeMainSceneArgs(resourceCleaner)).Subscribe();
}
