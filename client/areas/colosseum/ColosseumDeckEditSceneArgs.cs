namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumDeckEditSceneArgs() : SceneArgsBase(SceneNames.ColosseumDeckEdit);
