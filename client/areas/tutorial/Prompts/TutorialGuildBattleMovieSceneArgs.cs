using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public class TutorialGuildBattleMovieSceneArgs : SolvaneSceneArgsBase
{
    public TutorialGuildBattleMovieSceneArgs()
        : base(SceneNames.TutorialGuildBattleMovie)
    {
        LoadingDisplay = LoadingDisplay.GetDefault(immediately: false);
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterTransition;
    }

    public string MoviePath { get; set; } = "tmv_guildbattle.usm";
}
