namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class TutorialBattleMovieSceneArgs(bool isTutorial) : SolvaneSceneArgsBase(SceneNames.TutorialBattleMovie)
{
    public bool IsTutorial => isTutorial;
}
