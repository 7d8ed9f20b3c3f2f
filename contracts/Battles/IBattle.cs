using Solvane.Share.Responses.Battle;

namespace Solvane.Service.Api;

public interface IBattle : IRemoteService<IBattle>
{
    UnaryResult<BattleResultResponse> CommitAndGetResultAsync();

    [OnlyAsks]
    UnaryResult<ExecutingBattleResponse> GetExecutingBattleAsync();

    UnaryResult<BattleResultResponse> GetTestResultAsync();
}
