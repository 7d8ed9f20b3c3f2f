using Grpc.Core;
using Solvane.Rpc;

namespace Solvane.Quorin.Core;

/// <summary>The channel to the game's services, and to the streams of chat, notifications and colosseum.</summary>
public static class Service2Channel
{
    private static readonly Logger logger = new("Service2Channel");

    public static string ConnectionId => Connection.ConnectionId;

    /// <summary>Opened anew if it is stopped.</summary>
    public static ChannelBase Channel => Connection.Channel;

    /// <summary>Answers all calls in place of the server, in tests.</summary>
    internal static CallInvoker? Invoker { get; set; }

    private static ServerConnection Connection => field ??= new(logger, GetTarget);

    public static void StopChannnel()
    {
        logger.Debug("Stop Service2 channel");
        Connection.Close();
    }

    public static void RestartChannel() => Connection.Open();

    /// <summary>Yields once the channel is connected. While it is stopped, this waits for someone to start it again.</summary>
    public static IObservable<Unit> WaitConnectComplete() =>
        Connection.IsStopped ? Connection.WaitNextConnection() : Connection.WaitConnectComplete();

    /// <summary>The same for streams of a player's own. Without a player it ends without a value, and whoever comes begins anew.</summary>
    public static IObservable<Unit> WaitPlayerConnected() => WaitConnectComplete().Where(static _ => ApplicationContext.Current.AuthInfo is not null);

    /// <inheritdoc cref="ServerConnection.GetClient"/>
    /// <param name="handleErrorMessageResponse">Messages by which the server refuses a call are shown instead of failing it.</param>
    /// <param name="isQuiet">The game does nothing about failures.</param>
    public static T GetClient<T>(bool handleErrorMessageResponse = false, bool isQuiet = false)
        where T : class, IRemoteService<T> =>
        Invoker is null ? Connection.GetClient<T>(handleErrorMessageResponse, isQuiet) : RemoteClients.Create<T>(Invoker);

    /// <inheritdoc cref="ServerConnection.RegisterDisconnectedAction"/>
    public static IDisposable RegisterDisconnectedAction(Action action) => Connection.RegisterDisconnectedAction(action);

    /// <inheritdoc cref="ServerConnection.RegisterStreaming"/>
    public static void RegisterStreaming(IDisposable subscription) => Connection.RegisterStreaming(subscription);

    private static (string EndPoint, string NameOverride) GetTarget() => ApplicationContext.Current.EntryPointConfig is { } config
        ? (config.Service2EndPoint, config.SslOverrideTarget)
        : (AppConfig.Service2EndPoint, AppConfig.SslOverrideTarget);
}
