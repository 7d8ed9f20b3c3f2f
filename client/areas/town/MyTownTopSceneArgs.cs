namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class MyTownTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.MyTownTop);
