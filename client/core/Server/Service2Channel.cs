using Grpc.Core;
using Solvane.Rpc;

namespace Solvane.Quorin.Core;

/// <summary>The connection to the game's services.</summary>
public static class Service2Channel
{
    /// <summary>What carries the calls; tests put their own server here.</summary>
    internal static CallInvoker? Invoker { get; set; }

    public static T GetClient<T>(bool handleErrorMessageResponse = false)
        where T : class => RemoteClients.Create<T>(Invoker ?? throw new InvalidOperationException("There is no connection to the game server."));
}
