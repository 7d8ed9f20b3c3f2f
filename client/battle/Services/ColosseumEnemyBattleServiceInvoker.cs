/*
 * Gathers the services of a colosseum enemy battle on one channel. Each is made when first read
 * and then kept, and all share the Client property, so a new connection reaches them without
 * rebuilding.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle;

public sealed class ColosseumEnemyBattleServiceInvoker(BattleEngineChannel channel) : BattleServiceInvoker<IColosseumEnemyBattleFieldHub>(channel)
{
    public IColosseumEnemyBattleFieldService ColosseumEnemyBattleField => field ??= new ColosseumEnemyBattleFieldServiceInvoker(Client, Channel);

    public IColosseumBattleFieldService ColosseumBattleField => field ??= new ColosseumBattleFieldService(Client);

    public IEnemyBattleFieldService EnemyBattleField => field ??= new EnemyBattleFieldServiceInvoker(Client);
}
