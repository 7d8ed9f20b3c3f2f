namespace Solvane.ServiceDefinitions.Hubs.Battle;

/// <summary>The remote side offers no calls yet.</summary>
public interface IBattleDebugClientService : IRemoteService<IBattleDebugClientService>;
