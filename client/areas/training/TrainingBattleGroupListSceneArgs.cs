namespace Solvane.Quorin.Areas.TrainingBattle.Scenes;

public sealed class TrainingBattleGroupListSceneArgs() : SolvaneSceneArgsBase(SceneNames.TrainingBattleGroupList);
