/*
 * Hands out the services of a player colosseum battle, each built on the shared Client at its
 * first use and kept.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;

public sealed class ColosseumPlayerBattleServiceInvoker(BattleEngineChannel channel) : BattleServiceInvoker<IColosseumPlayerBattleFieldHub>(channel)
{
    public IColosseumPlayerBattleFieldService ColosseumPlayerBattleField => field ??= new ColosseumPlayerBattleFieldServiceInvoker(Client, Channel);

    public IColosseumBattleFieldService ColosseumBattleField => field ??= new ColosseumBattleFieldService(Client);

    /// <summary>
    /// The same object as ColosseumPlayerBattleField, so reading this first also builds that
    /// service.
    /// </summary>
    public ISpecialSkillSyncService SpecialSkillSync => ColosseumPlayerBattleField;
}
