/*
 * Names the guild battle tutorial's movie for its scene, and asks that the navigation loading
 * display be hidden after the transition.
 */
namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public class TutorialGuildBattleMovieSceneArgs : SolvaneSceneArgsBase
{
    public TutorialGuildBattleMovieSceneArgs()
        : base(SceneNames.TutorialGuildBattleMovie)
    {
        LoadingDisplay = LoadingDisplay.GetDefault();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterTransition;
    }

    public string MoviePath { get; set; } = "tmv_guildbattle.usm";
}
