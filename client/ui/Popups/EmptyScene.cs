namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to a screen through one that shows nothing, so that the former screen is gone before the new one loads.</summary>
public class EmptySceneArgs() : SolvaneSceneArgsBase(SceneNames.EmptyScene)
{
    public SolvaneSceneArgsBase ActualSceneArgs { get; set; } = null!;

    /// <summary>Also unloads all scenes that the player can't return to.</summary>
    public bool UnloadAllScene { get; set; }
}

/// <summary>Shows nothing and leads on.</summary>
public class EmptyScene : SolvaneSceneBase
{
    public override IObservable<Unit> OnEnter(bool stayVisible, NavigationOptions options)
    {
        var entered = base.OnEnter(stayVisible, options);
        if (stayVisible)
        {
            return entered;
        }

        var args = (EmptySceneArgs)RawArg!;
        if (args.UnloadAllScene)
        {
            entered = entered
                .SelectMany(static _ => NavigationService.Current.UnloadAllAsync().LastOrDefaultAsync())
                .SelectMany(static _ => Observable.NextFrame());
        }

        return entered.Do(_ => NavigationService.Current.NavigateWithUnloadSelfAsync(args.ActualSceneArgs).Subscribe());
    }

    protected override void InitializeCore()
    {
    }
}
