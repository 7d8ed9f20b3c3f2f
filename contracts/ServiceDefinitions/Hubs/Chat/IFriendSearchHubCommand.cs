/*
 * Declares a second friend search contract, also without operations.
 */
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

public interface IFriendSearchHubCommand : IRemoteService<IFriendSearchHubCommand>
{
}
