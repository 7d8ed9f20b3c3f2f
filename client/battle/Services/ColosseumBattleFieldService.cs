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

public sealed class ColosseumBattleFieldService(IReadOnlyReactiveProperty<IColosseumBattleFieldHub?> client)
    : ServiceInvokerBase<IColosseumBattleFieldHub>(client), IColosseumBattleFieldService
{
    public IObservable<Unit> UpdateAutoOperationStrategyTypeAsync(int memberId, AutoOperationStrategyType autoOperationStrategyType) =>
        InvokeUnary(hub => hub.UpdateAutoOperationStrategyTypeAsync(memberId, autoOperationStrategyType));

    public IObservable<Unit> ResurrectionCommandAsync(int memberId) => InvokeUnary(hub => hub.ResurrectionCommandAsync(memberId));

    public IObservable<ColosseumBattleOnJoinStatusResponse> GetOnJoinStatusAsync() => InvokeUnary(static hub => hub.GetOnJoinStatusAsync());

    public IObservable<Unit> RetireAsync(BattleLeaveReason reason) => InvokeUnary(hub => hub.RetireAsync(reason));
}
