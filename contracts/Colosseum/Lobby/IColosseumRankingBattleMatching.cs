namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

/// <summary>The remote side offers no calls yet.</summary>
public interface IColosseumRankingBattleMatching : IRemoteService<IColosseumRankingBattleMatching>;
