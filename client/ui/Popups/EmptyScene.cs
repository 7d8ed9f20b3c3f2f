using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to a screen through one that shows nothing, so that the former screen is gone before the new one loads.</summary>
public class EmptySceneArgs : SolvaneSceneArgsBase
{
    /// <summary>The cover stays until the screen that is meant is there.</summary>
    public EmptySceneArgs()
        : base(SceneNames.EmptyScene)
    {
        LoadingDisplay = LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }

    public SolvaneSceneArgsBase ActualSceneArgs { get; set; } = null!;

    /// <summary>Also unloads all scenes that the player can't return to.</summary>
    public bool UnloadAllScene { get; set; }
}

/// <summary>Shows nothing and leads on.</summary>
public class EmptyScene : SolvaneSceneBase
{
    private EmptySceneArgs? way;

    /// <summary>False while the former screens are being unloaded.</summary>
    public bool IsLeadingOn { get; private set; }

    /// <summary>The screen that is meant is there, or won't come.</summary>
    public bool HasLedOn { get; private set; }

    /// <summary>Nobody else may lead away from here, or the screen that is meant would never come.</summary>
    public override IObservable<bool> Leaving(bool keepCurrentScene) => Observable.Return(IsLeadingOn);

    public override IObservable<Unit> OnEnter(NavigationOptions options) => LeadOn(base.OnEnter(options));

    public override IObservable<Unit> OnStay(NavigationOptions options) => LeadOn(base.OnStay(options));

    protected override void InitializeCore()
    {
    }

    private IObservable<Unit> LeadOn(IObservable<Unit> entered)
    {
        var args = (EmptySceneArgs)RawArg!;
        (way, IsLeadingOn, HasLedOn) = (args, false, false);
        if (args.UnloadAllScene)
        {
            entered = entered
                .SelectMany(static _ => NavigationService.Current.UnloadAllAsync().LastOrDefaultAsync())
                .SelectMany(static _ => Observable.NextFrame());
        }

        return entered.Where(_ => args == way).Do(_ =>
        {
            IsLeadingOn = true;
            NavigationService.Current.NavigateWithUnloadSelfAsync(args.ActualSceneArgs).Ensure(() => HasLedOn |= args == way).Subscribe();
        });
    }
}
