using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to a fresh start of the game, without ending the program.</summary>
public sealed class RebootSceneArgs : SolvaneSceneArgsBase
{
    public RebootSceneArgs()
        : base("Reboot")
    {
        EnterImmediate = true;
        LoadingDisplay = LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }
}
