namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

public sealed class GuildBattleTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleTop);
