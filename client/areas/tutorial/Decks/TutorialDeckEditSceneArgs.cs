namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class TutorialDeckEditSceneArgs() : SceneArgsBase(SceneNames.TutorialDeckEdit);
