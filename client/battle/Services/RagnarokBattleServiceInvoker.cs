/*
 * Hands out the services of a Ragnarok battle, each built on the shared Client at its first use
 * and kept.
 */
using Assets.Scripts.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Ragnarok;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

public sealed class RagnarokBattleServiceInvoker(BattleEngineChannel channel) : BattleServiceInvoker<IRagnarokBattleFieldHub>(channel)
{
    public IRagnarokBattleFieldService RagnarokBattleField => field ??= new RagnarokBattleFieldService(Client, Channel);

    public IEnemyBattleFieldService EnemyBattleField => field ??= new EnemyBattleFieldServiceInvoker(Client);

    /// <summary>
    /// The field service itself under its narrower interface, not a second connection to the hub.
    /// </summary>
    public ISpecialSkillSyncService SpecialSkillSync => RagnarokBattleField;
}
