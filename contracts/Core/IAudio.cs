namespace Solvane.Service.Api;

/// <summary>The remote side offers no calls yet.</summary>
public interface IAudio : IRemoteService<IAudio>;
