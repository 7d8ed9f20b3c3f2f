/*
 * Declares a remote service contract that adds no operations.
 */
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

public interface IFriendSearchHubClient : IRemoteService<IFriendSearchHubClient>
{
}
