using Solvane.Rpc;
using Solvane.ServiceDefinitions.Hubs.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

/// <summary>The services that every battle has, on one channel. Disposing them shuts it down.</summary>
public abstract class BattleServiceInvoker<THub> : BattleLogic
    where THub : class, IRemoteService<THub>, IBattleFieldHub, IPlayerOperationHub
{
    protected BattleServiceInvoker(BattleEngineChannel channel)
    {
        Channel = channel;
        Client = Latest(channel.IsConnected.Select(isConnected => isConnected ? channel.CreateClient<THub>() : null));
        BattleField = new BattleFieldServiceInvoker(Client);
        PlayerOperation = new PlayerOperationServiceInvoker(Client);
    }

    public BattleEngineChannel Channel { get; }

    public IReadOnlyReactiveProperty<bool> IsConnected => Channel.IsConnected;

    public IBattleFieldService BattleField { get; }

    public IPlayerOperationService PlayerOperation { get; }

    /// <summary>A new one for each connection, null in between.</summary>
    protected IReadOnlyReactiveProperty<THub?> Client { get; }

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        Channel.ShutdownAsync().Subscribe();
    }
}
