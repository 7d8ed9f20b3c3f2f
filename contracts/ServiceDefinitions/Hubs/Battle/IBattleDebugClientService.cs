/*
 * Declares a remote service contract that adds no operations itself.
 */
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public interface IBattleDebugClientService : IRemoteService<IBattleDebugClientService>
{
}
