namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

public sealed class GuildBattleDeckSelectSceneArgs() : SceneArgsBase(SceneNames.GuildBattleDeckSelectScene);
