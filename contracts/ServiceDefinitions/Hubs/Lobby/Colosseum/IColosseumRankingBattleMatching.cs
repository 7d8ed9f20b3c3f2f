/*
 * Declares the ranking battle matching contract, which adds no operations.
 */
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

public interface IColosseumRankingBattleMatching : IRemoteService<IColosseumRankingBattleMatching>
{
}
