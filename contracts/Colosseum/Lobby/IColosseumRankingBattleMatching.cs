using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

public interface IColosseumRankingBattleMatching : IRemoteService<IColosseumRankingBattleMatching>;

/// <summary>The remote side offers no calls yet.</summary>
public class IColosseumRankingBattleMatchingClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IColosseumRankingBattleMatching>(callInvoker, resolver), IColosseumRankingBattleMatching;
