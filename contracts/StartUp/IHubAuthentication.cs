/*
 * Declares the hub authentication service: one call without arguments, answered by a bool.
 */
namespace Solvane.ServiceDefinitions.Hubs;

public interface IHubAuthentication : IRemoteService<IHubAuthentication>
{
    UnaryResult<bool> AuthenticateAsync();
}
