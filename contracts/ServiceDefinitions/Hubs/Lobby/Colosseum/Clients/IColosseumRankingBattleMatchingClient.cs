/*
 * Supplies the gRPC client for IColosseumRankingBattleMatching, a contract with no operations, so
 * it contains only constructors and the Create override that returns an unconfigured instance.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

public class IColosseumRankingBattleMatchingClient : ServiceClient<IColosseumRankingBattleMatching>, IColosseumRankingBattleMatching
{
    public IColosseumRankingBattleMatchingClient()
    {
    }

    public IColosseumRankingBattleMatchingClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IColosseumRankingBattleMatching> Create() => new IColosseumRankingBattleMatchingClient();
}
