namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumTop);
