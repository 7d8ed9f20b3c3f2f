using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Character.Scenes;

public sealed class CharacterListSceneArgs : SolvaneSceneArgsBase
{
    public CharacterListSceneArgs()
        : base(SceneNames.CharacterList)
    {
        LoadingDisplay = LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterTransition;
    }
}
