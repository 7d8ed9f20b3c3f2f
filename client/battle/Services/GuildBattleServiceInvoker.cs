/*
 * Gives a guild battle its field service, built at first use and kept, and shows that same object
 * as the special skill sync.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Guild;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

public sealed class GuildBattleServiceInvoker(BattleEngineChannel channel) : BattleServiceInvoker<IGuildBattleFieldHub>(channel)
{
    public IGuildBattleFieldService GuildBattleField => field ??= new GuildBattleFieldService(Client, Channel);

    public ISpecialSkillSyncService SpecialSkillSync => GuildBattleField;
}
