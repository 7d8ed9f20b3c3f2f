/*
 * Takes the player out of a training battle by way of an empty scene. TemporaryBattleScene waits
 * for its own navigation to end, then asks the navigator in its args to go on. The navigators here
 * first unload the battle's scene, then either start the same battle again or open the group list.
 */
using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.TrainingBattle.Scenes;

/// <summary>Where the player goes once a battle's scene is behind them.</summary>
public interface ITermporaryBattleSceneNavigator
{
    IObservable<Unit> NaivgateNextScene();
}

public sealed class TemporaryBattleSceneArgs(ITermporaryBattleSceneNavigator navigator) : SolvaneSceneArgsBase(SceneNames.TemporaryBattleScene)
{
    public ITermporaryBattleSceneNavigator Navigator => navigator;
}

/// <summary>An empty stop, so that a battle's scene can be unloaded before the next one loads.</summary>
public sealed class TemporaryBattleScene : SolvaneSceneBase
{
    private const double PauseSeconds = 0.1;

    public override bool AutoUnload => true;

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        // Waits until the navigation that opened this scene has ended, and 0.1 seconds more,
        // before the next one begins. OnEnter returns without waiting for any of this. RawArg must
        // be a TemporaryBattleSceneArgs, or the cast throws.
        SolvaneNavigationService.Current!.WaitCurrentNavigationEnd()
            .Delay(PauseSeconds)
            .SelectMany(_ => ((TemporaryBattleSceneArgs)RawArg!).Navigator.NaivgateNextScene())
            .Subscribe()
            .AddTo(LifetimeDisposables);

        return base.OnEnter(options);
    }

    protected override void InitializeCore()
    {
    }
}

/// <summary>Starts the same battle again. If that can't be, the player chooses another.</summary>
public sealed class TrainingBattleRetryNavigator(int trainingBattleId) : ITermporaryBattleSceneNavigator
{
    /// <summary>
    /// An exception from the unload or the start counts as false, and false opens the group list
    /// with the scene stack cleared. The catch stands before that last step, so a failure to open
    /// the list still reaches the subscriber.
    /// </summary>
    public IObservable<Unit> NaivgateNextScene() => NavigationService.Current.UnloadAsync([SceneNames.TrainingBattle])
        .SelectMany(_ => new TrainingBattleStarter().StartBattle(trainingBattleId))
        .Catch(static (Exception _) => Observable.Return(false))
        .SelectMany(static isStarted => isStarted
            ? Observable.ReturnUnit()
            : NavigationService.Current.NavigateAsync(new TrainingBattleGroupListSceneArgs(null), SceneStackOperation.Clear));
}

public sealed class TrainingBattleListFromBattleSceneNavigator(int trainingBattleGroupId) : ITermporaryBattleSceneNavigator
{
    public IObservable<Unit> NaivgateNextScene()
    {
        var display = LoadingDisplay.GetSceneChange();
        // Leaves the hiding to whoever holds the display, which the list scene receives through
        // its args.
        display.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
        return NavigationService.Current.UnloadAsync([SceneNames.TrainingBattle]).SelectMany(_ => NavigationService.Current.NavigateAsync(
            new TrainingBattleGroupListSceneArgs(null) { NavigateTrainingBattleGroupId = trainingBattleGroupId, LoadingDisplay = display },
            SceneStackOperation.Clear));
    }
}
