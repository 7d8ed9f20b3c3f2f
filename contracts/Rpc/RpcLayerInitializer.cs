using Grpc.Core;

namespace Solvane.Rpc;

/// <summary>Makes the clients of all remote interfaces known.</summary>
public static partial class RpcLayerInitializer
{
    private static readonly Lock gate = new();
    private static readonly List<RemoteService> services = [];

    /// <summary>Every remote interface with its calls, for the side that answers them.</summary>
    public static IReadOnlyList<RemoteService> Services
    {
        get
        {
            Register();
            return services;
        }
    }

    public static void Register()
    {
        lock (gate)
        {
            if (services.Count == 0)
            {
                RegisterAll();
            }
        }
    }

    private static void Register<TService, TClient>(Func<CallInvoker, IFormatterResolver, TClient> factory)
        where TService : class
        where TClient : ServiceClient<TService>, TService
    {
        RemoteClients.Register<TService>(factory);
        services.Add(new RemoteService(typeof(TService), typeof(TClient)));
    }

    private static partial void RegisterAll();
}
