using Grpc.Core;
using Solvane.Rpc;

namespace Solvane.Quorin.Core;

/// <summary>The channel to the rooms where players meet before a quest. A stopped one starts again when it is used.</summary>
public static class LobbyChannel
{
    private static readonly Logger logger = new("LobbyChannel");

    /// <summary>None before the first use.</summary>
    private static ServerConnection? connection;

    public static string ConnectionId => Connection.ConnectionId;

    /// <inheritdoc cref="Service2Channel.Channel"/>
    public static ChannelBase Channel => Connection.Channel;

    private static ServerConnection Connection => connection ??= new(logger, GetTarget);

    public static void StopChannnel()
    {
        logger.Debug("Stop Lobby channel");
        connection?.Close();
    }

    public static void RestartChannel() => Connection.Open();

    /// <inheritdoc cref="ServerConnection.WaitConnectComplete"/>
    public static IObservable<Unit> WaitConnectComplete() => Connection.WaitConnectComplete();

    /// <inheritdoc cref="Service2Channel.GetClient"/>
    public static T GetClient<T>(bool handleErrorMessageResponse = false)
        where T : class, IRemoteService<T> => Connection.GetClient<T>(handleErrorMessageResponse);

    /// <inheritdoc cref="ServerConnection.RegisterDisconnectedAction"/>
    public static IDisposable RegisterDisconnectedAction(Action action) => Connection.RegisterDisconnectedAction(action);

    private static (string EndPoint, string NameOverride) GetTarget()
    {
        var hasOwnServer = ApplicationContext.Current.ServerSendConfig.UseLobbyConfig;
        var (lobby, service, name) = ApplicationContext.Current.EntryPointConfig is { } config
            ? (config.LobbyEndPoint, config.Service2EndPoint, config.SslOverrideTarget)
            : (AppConfig.LobbyEndPoint, AppConfig.Service2EndPoint, AppConfig.SslOverrideTarget);
        var target = hasOwnServer ? lobby : service;
        logger.Debug($"Connect LobbyChannel to:{target}");
        return (target, name);
    }
}
