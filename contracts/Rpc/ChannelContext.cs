using System.Reactive;
using System.Reactive.Concurrency;
using System.Reactive.Disposables;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using System.Reactive.Threading.Tasks;
using Grpc.Core;

namespace Solvane.Rpc;

/// <summary>Keeps a connection to a server open on a channel, comes back after a drop, and ends what depends on it.</summary>
public sealed class ChannelContext : IDisposable
{
    private static readonly TimeSpan retryDelay = TimeSpan.FromSeconds(1);
    private static readonly Marshaller<byte[]> passThrough = Marshallers.Create<byte[]>(bytes => bytes, bytes => bytes);

    private readonly CompositeDisposable lifetime = [];
    private readonly BehaviorSubject<bool> isConnected = new(false);
    private readonly List<Action> disconnectedActions = [];
    private readonly CallInvoker invoker;
    private readonly string connectionId;
    private bool isDisconnecting;

    /// <param name="channel">The channel; its own keep-alive pings notice a server that went without a word.</param>
    /// <param name="connectionId">Names the connection to the server, also after a drop.</param>
    /// <param name="trackAttempt">Hears of each attempt to connect; the result is disposed when it has succeeded or failed.</param>
    public ChannelContext(ChannelBase channel, string connectionId, Func<IDisposable>? trackAttempt = null)
    {
        this.connectionId = connectionId;
        invoker = channel.CreateCallInvoker();
        var end = new CancellationDisposable();
        lifetime.Add(end);
        _ = ConnectAgainAndAgain(trackAttempt ?? (static () => Disposable.Empty), end.Token);
    }

    /// <summary>An open stream without records that stands for the connection.</summary>
    public static Method<byte[], byte[]> ConnectMethod { get; } = new(MethodType.ServerStreaming, "Connection", "Connect", passThrough, passThrough);

    /// <summary>Yields once connected, at once when it already is.</summary>
    public IObservable<Unit> WaitConnectComplete() => isConnected.Value
        ? Observable.Return(Unit.Default)
        : isConnected.Where(connected => connected).Take(1).Select(_ => Unit.Default).ObserveOn(MainThread.Scheduler);

    /// <summary>Runs an action on the main thread at every drop, and when the context is disposed.</summary>
    public IDisposable RegisterDisconnectedAction(Action action)
    {
        disconnectedActions.Add(action);
        return Disposable.Create(() => disconnectedActions.Remove(action));
    }

    /// <summary>Ends a subscription together with the context.</summary>
    public void Add(IDisposable subscription) => lifetime.Add(subscription);

    public void Dispose()
    {
        if (!lifetime.IsDisposed)
        {
            lifetime.Dispose();
            RunDisconnectedActions();
        }
    }

    private async Task ConnectAgainAndAgain(Func<IDisposable> trackAttempt, CancellationToken end)
    {
        // Ends the last attempt too when the context is disposed just as it begins.
        using var attempt = new SerialDisposable { Disposable = trackAttempt() };
        while (!end.IsCancellationRequested)
        {
            if (await StayConnected(attempt, end).ConfigureAwait(false) && !end.IsCancellationRequested)
            {
                MainThread.Scheduler.Schedule(RunDisconnectedActions);
            }

            // The attempt counts until the pause has begun, whose clock may run far ahead as soon as nothing is tracked.
            var last = attempt.Disposable;
            Task pause = Observable.Timer(retryDelay, MainThread.Scheduler).Do(_ => attempt.Disposable = trackAttempt()).ToTask(end);
            last?.Dispose();
            await pause.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    /// <summary>Ends with the connection; tells whether there was one.</summary>
    private async Task<bool> StayConnected(SerialDisposable attempt, CancellationToken end)
    {
        try
        {
            // A server that is away is waited for; the channel looks out for it.
            var options = new CallOptions([new("connection_id", connectionId)], cancellationToken: end).WithWaitForReady();
            using var call = invoker.AsyncServerStreamingCall(ConnectMethod, host: null, options, [MessagePackCode.Nil]);
            await call.ResponseHeadersAsync.ConfigureAwait(false);
            isConnected.OnNext(true);
            attempt.Disposable = null;
            await call.ResponseStream.MoveNext(end).ConfigureAwait(false);
        }
        catch (Exception error) when (error is RpcException or ObjectDisposedException)
        {
            // No server there, or gone: the next try follows.
        }

        var wasConnected = isConnected.Value;
        isConnected.OnNext(false);
        return wasConnected;
    }

    private void RunDisconnectedActions()
    {
        if (isDisconnecting)
        {
            return;
        }

        // An action may dispose the context, which would run them again.
        isDisconnecting = true;
        try
        {
            RunAll([.. disconnectedActions]);
        }
        finally
        {
            isDisconnecting = false;
        }
    }

    /// <summary>Runs them all, though one fails.</summary>
    private static void RunAll(ReadOnlySpan<Action> actions)
    {
        if (actions is [var first, .. var others])
        {
            try
            {
                first();
            }
            finally
            {
                RunAll(others);
            }
        }
    }
}
