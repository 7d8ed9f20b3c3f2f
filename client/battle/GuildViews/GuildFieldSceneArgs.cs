/*
 * Ties each kind of guild battle to the name of its scene, so that whoever starts one hands over
 * only the model and the loading display.
 */
using Assets.Scripts.Areas.Battle.Scripts.Ragnarok;
using Solvane.Quorin;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scenes
{
    public sealed class GuildBattleSceneArgs(GuildBattleField model, LoadingDisplay display) : BattleSceneArgs<GuildBattleField>(SceneNames.GuildBattle, model, display);
}

namespace Assets.Scripts.Areas.Battle.Scenes
{
    public sealed class RagnarokBattleSceneArgs(RagnarokBattleField model, LoadingDisplay display)
        : BattleSceneArgs<RagnarokBattleField>(SceneNames.RagnarokBattle, model, display);
}
