using Solvane.Share.Responses.Battle;

namespace Solvane.Server;

[StandIn]
internal sealed class NoBattles : IAnswers<IBattle>
{
    public ExecutingBattleResponse GetExecutingBattleAsync() => new();

    public BattleResultResponse CommitAndGetResultAsync() => new();
}
