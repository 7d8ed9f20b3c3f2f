using Grpc.Core;
using Solvane.Rpc;

namespace Solvane.Quorin.Core;

/// <summary>
/// A channel that lasts as long as the game, with a connection on it that names this client to the server. It can be stopped
/// and started anew, and starts anew by itself when the device has moved to another network or wakes from a sleep.
/// </summary>
internal sealed class ServerConnection
{
    private const int ConnectedFrames = 2;
    private const double StableSeconds = 5;

    /// <summary>Another computer's server may give up a game that has been silent for so many seconds.</summary>
    private const double LongestSleep = 35;

    private readonly Logger logger;
    private readonly Func<(string EndPoint, string NameOverride)> getTarget;
    private readonly ReactiveProperty<ChannelContext?> context = new();
    private ChannelBase? channel;
    private bool isQuitApplication;

    public ServerConnection(Logger logger, Func<(string EndPoint, string NameOverride)> getTarget)
    {
        this.logger = logger;
        this.getTarget = getTarget;
        Open();
        var watch = new CompositeDisposable(WatchForNetworkReachability(), Loop.Add(FramePhase.Input, OpenAfterSleep));
        Observable.ApplicationQuit().Subscribe(_ =>
        {
            watch.Dispose();
            Quit();
        });
    }

    /// <summary>Tells this opening of the channel from all others.</summary>
    public string ConnectionId { get; private set; } = "";

    public bool IsStopped => channel is null;

    public ChannelBase Channel
    {
        get
        {
            if (IsStopped)
            {
                Open();
            }

            return channel ?? throw new InvalidOperationException("The game ends: no channel is opened any more.");
        }
    }

    private ChannelContext Context => context.Value ?? throw new InvalidOperationException("The channel is stopped.");

    public void Open()
    {
        if (isQuitApplication)
        {
            return;
        }

        Close();
        ConnectionId = Guid.NewGuid().ToString();
        var (endPoint, nameOverride) = getTarget();
        channel = SecureChannel.Open(endPoint, nameOverride, int.MaxValue);
        context.Value = new(channel, ConnectionId, InFlight.Track);
    }

    public void Close()
    {
        var closing = context.Value;
        (channel, context.Value) = (null, null);
        closing?.Dispose();
    }

    /// <summary>Opens the channel if need be and yields once it, or one opened in its place, is connected; never after the end of the game.</summary>
    public IObservable<Unit> WaitConnectComplete()
    {
        if (isQuitApplication)
        {
            return Observable.Never<Unit>();
        }

        if (IsStopped)
        {
            Open();
        }

        return WhenConnected();
    }

    /// <summary>Yields shortly after the channel has been opened again and is connected.</summary>
    public IObservable<Unit> WaitNextConnection() => WhenConnected().DelayFrames(ConnectedFrames);

    /// <summary>Runs an action whenever the connection drops or the channel closes.</summary>
    public IDisposable RegisterDisconnectedAction(Action action) => Context.RegisterDisconnectedAction(action);

    /// <summary>Ends a stream's subscription when the channel closes.</summary>
    public void RegisterStreaming(IDisposable subscription) => Context.Add(subscription);

    /// <summary>A client whose calls say who makes them, and meet with the game's answer to every failure.</summary>
    public T GetClient<T>(bool handleErrorMessageResponse, bool isQuiet = false)
        where T : class, IRemoteService<T>
    {
        var invoker = new HandleErrorInvoker(Channel, handleErrorMessageResponse, isQuiet);
        return RemoteClients.Create<T>(invoker).WithHeaders(CreateHeaders());
    }

    private Metadata CreateHeaders()
    {
        var headers = new Metadata
        {
            { "x-app-version", AppConfig.ApplicationVersion },
            { "x-devicetype", AppConfig.DeviceType.ToString("D") },
            { "connection_id", ConnectionId },
        };
        if (ApplicationContext.Current.AuthInfo is { } player)
        {
            headers.Add("x-auth", player.GenerateAuthHeader("gRPC", "Op"));
        }

        return headers;
    }

    private IObservable<Unit> WhenConnected() =>
        context.Select(static opened => opened?.WaitConnectComplete() ?? Observable.Never<Unit>()).Switch().Take(1);

    private IDisposable WatchForNetworkReachability() => Observable.Interval(1, ignoreTimeScale: true)
        .Select(static _ => Device.Reachability)
        .Where(static network => network != NetworkReachability.None)
        .DistinctUntilChanged()
        .Pairwise()
        .Throttle(StableSeconds, ignoreTimeScale: true)
        .Do(change =>
        {
            logger.DebugFormat("NetworkReachability has changed from '{0}' to '{1}'. Restarting SolvaneChannel.", change.Previous, change.Current);
            Close();
        })
        .Delay(1, ignoreTimeScale: true)
        .Where(_ => IsStopped)
        .Subscribe(_ => Open());

    /// <summary>Before anything asks the server. Connections to the game's own server outlast a sleep.</summary>
    private void OpenAfterSleep()
    {
        if (!ServerAddresses.HasJoined || Time.DeltaMissed <= LongestSleep || IsStopped)
        {
            return;
        }

        Close();

        // Whoever heard of that may have opened it.
        if (IsStopped)
        {
            Open();
        }
    }

    private void Quit()
    {
        isQuitApplication = true;
        context.Value?.Dispose();
    }
}
