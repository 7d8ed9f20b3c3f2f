namespace Solvane.ServiceDefinitions.Hubs.Chat;

/// <summary>The remote side offers no calls yet.</summary>
public interface IFriendSearchHubClient : IRemoteService<IFriendSearchHubClient>;
