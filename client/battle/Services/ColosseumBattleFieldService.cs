/*
 * Puts the colosseum's own commands, such as reviving a member or retiring, behind an interface.
 * They go to whichever hub the client property holds, and a property of a more derived hub type
 * fits too.
 */
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;
using Solvane.Share.HubResponses.Battle.Colosseum;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IColosseumBattleFieldService
{
    IObservable<Unit> UpdateAutoOperationStrategyTypeAsync(int memberId, AutoOperationStrategyType autoOperationStrategyType);

    IObservable<Unit> ResurrectionCommandAsync(int memberId);

    IObservable<ColosseumBattleOnJoinStatusResponse> GetOnJoinStatusAsync();

    IObservable<Unit> RetireAsync(BattleLeaveReason reason);
}

public sealed partial class ColosseumBattleFieldService(IReadOnlyReactiveProperty<IColosseumBattleFieldHub?> client)
    : ServiceInvokerBase<IColosseumBattleFieldHub>(client), IColosseumBattleFieldService;
