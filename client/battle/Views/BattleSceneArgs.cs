using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scenes;

/// <summary>The way to a battle. Its loading display stays until the scene or the opening hides it.</summary>
public abstract class BattleSceneArgs<TField> : SolvaneSceneArgsBase
{
    protected BattleSceneArgs(string sceneName, TField model, LoadingDisplay? display)
        : base(sceneName)
    {
        Model = model;
        LoadingDisplay = display ?? LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }

    public TField Model { get; }
}
