using System.Reactive;
using Solvane.Share.HubResponses.Battle.Colosseum;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;

public interface IColosseumBattleFieldHub : IBattleFieldHub
{
    /// <summary>Sets the strategy with which a member is operated automatically.</summary>
    UnaryResult<Unit> UpdateAutoOperationStrategyTypeAsync(int memberId, AutoOperationStrategyType autoOperationStrategyType);

    /// <summary>Orders the resurrection of a member.</summary>
    UnaryResult<Unit> ResurrectionCommandAsync(int memberId);

    /// <summary>The status of the field at the time of joining.</summary>
    [OnlyAsks]
    UnaryResult<ColosseumBattleOnJoinStatusResponse> GetOnJoinStatusAsync();

    /// <summary>Leaves the battle, with the reason.</summary>
    UnaryResult<Unit> RetireAsync(BattleLeaveReason reason);
}
