using Grpc.Core;
using Solvane.Rpc;
using Solvane.ServiceDefinitions.Hubs;

namespace Solvane.Quorin.Core;

/// <summary>The connection to the one server on which a battle runs. It comes back by itself until it is shut down.</summary>
public sealed class BattleEngineChannel
{
    private static readonly Logger logger = new("SolvaneChannel");

    private readonly SerialDisposable waitConnectSubscription = new();
    private readonly ReactiveProperty<bool> isConnected = new(false);
    private readonly string authHeader;
    private ChannelBase channel;
    private ChannelContext context;
    private bool isDisposed;

    public BattleEngineChannel(string endPoint, int port)
        : this(FormattableString.Invariant($"{endPoint}:{port}"))
    {
    }

    /// <param name="endPoint">Host and port.</param>
    public BattleEngineChannel(string endPoint)
    {
        var player = ApplicationContext.Current.AuthInfo ?? throw new InvalidOperationException("A battle needs a player's credentials.");
        EndPoint = endPoint;
        authHeader = player.GenerateAuthHeader("gRPC", "Op");
        (channel, context) = Open();
    }

    public string EndPoint { get; }

    /// <summary>The same after each drop, so that the battle knows its player again.</summary>
    public string ConnectionId { get; } = Guid.NewGuid().ToString();

    /// <summary>Whether the server has let the player in.</summary>
    public IReadOnlyReactiveProperty<bool> IsConnected => isConnected;

    /// <summary>Asks where battles run: host and port of one of the servers on offer.</summary>
    public static IObservable<string> GetBattleEngineEndpointAsyncCore()
    {
        var address = ApplicationContext.Current.EntryPointConfig?.RealtimeEndPoint;
        if (string.IsNullOrEmpty(address))
        {
            throw new InvalidOperationException("RealtimeEndPoint is not settings");
        }

        return RealtimeEndPoint.FindAsync(address);
    }

    /// <summary>A client for the calls and streams of a battle.</summary>
    public T CreateClient<T>()
        where T : class, IRemoteService<T> =>
        RemoteClients.Create<T>(new BattleEngineHandleErrorInvoker(channel)).WithHeaders([new("connection_id", ConnectionId)]);

    /// <summary>Runs an action when the present connection drops.</summary>
    public IDisposable RegisterDisconnectedAction(Action action) => context.RegisterDisconnectedAction(action);

    /// <summary>Ends the connection for good.</summary>
    public IObservable<Unit> ShutdownAsync()
    {
        if (!isDisposed)
        {
            isDisposed = true;
            waitConnectSubscription.Dispose();
            context.Dispose();
        }

        return Observable.ReturnUnit();
    }

    private (ChannelBase Channel, ChannelContext Context) Open()
    {
        var opened = SecureChannel.Open(EndPoint, ApplicationContext.Current.EntryPointConfig?.SslOverrideTarget ?? "");
        var connection = new ChannelContext(opened, ConnectionId, InFlight.Track);
        waitConnectSubscription.Disposable = connection.WaitConnectComplete()
            .SelectMany(_ => AuthenticateAsync(opened))
            .Subscribe(OnAuthenticated, static error => logger.Exception(error));
        connection.RegisterDisconnectedAction(OnDropped);
        return (opened, connection);
    }

    private IObservable<bool> AuthenticateAsync(ChannelBase opened) => RemoteClients.Create<IHubAuthentication>(opened.CreateCallInvoker())
        .WithHeaders([new("connection_id", ConnectionId), new("x-auth", authHeader)])
        .AuthenticateAsync().TrackInFlight();

    private void OnAuthenticated(bool isAccepted)
    {
        if (isAccepted)
        {
            isConnected.Value = true;
            return;
        }

        NavigationService.Current.ShowCriticalErrorAsync(Term.Shared.Error.GetTerm(), Term.Shared.UnkownErrorMessage.GetTerm()).Subscribe();
        ShutdownAsync();
    }

    private void OnDropped()
    {
        if (isDisposed)
        {
            return;
        }

        isConnected.Value = false;
        context.Dispose();
        (channel, context) = Open();
    }
}
