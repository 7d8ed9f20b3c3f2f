/*
 * Answers both battle calls with a newly made, unfilled response and consults no state.
 */
using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Responses.Battle;

namespace Solvane.Server;

internal sealed class Battle : IAnswers<IBattle>
{
    public ExecutingBattleResponse GetExecutingBattleAsync() => new();

    public BattleResultResponse CommitAndGetResultAsync() => new();
}
