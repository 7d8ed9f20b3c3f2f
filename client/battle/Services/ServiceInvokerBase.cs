using Grpc.Core;
using Solvane.Rpc;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

/// <summary>Calls a hub across lost connections: a call waits for one, and a stream is opened again on each.</summary>
/// <param name="client">The hub's client on the present connection, or null while there is none.</param>
public abstract class ServiceInvokerBase<TService>(IReadOnlyReactiveProperty<TService?> client)
    where TService : class
{
    private IObservable<TService> Connections => client.Where(static hub => hub is not null)!;

    /// <summary>Makes the call once; its failure is the caller's.</summary>
    protected IObservable<TResult> InvokeUnary<TResult>(Func<TService, IObservable<TResult>> unaryCall) => Connections.FirstAsync().SelectMany(unaryCall);

    protected IObservable<TResult> InvokeServerStreaming<TResult>(Func<TService, StreamingResult<TResult>> streamingCall) => Connections
        .Select(hub => Observable.Using(() => streamingCall(hub), static call => call.AsObservable(observeOnMainThread: true))
            .Catch((RpcException error) => error.StatusCode is StatusCode.Cancelled or StatusCode.Unavailable
                ? Observable.Empty<TResult>()
                : Observable.Throw<TResult>(error)))
        .Switch();
}

/// <summary>A mode's own part of its hub, through which the end of a special skill is reported too.</summary>
public abstract class ModeServiceInvokerBase<TService>(IReadOnlyReactiveProperty<TService?> client, BattleEngineChannel channel)
    : ServiceInvokerBase<TService>(client), ISpecialSkillSyncService
    where TService : class
{
    public IReadOnlyReactiveProperty<bool> IsConnected => channel.IsConnected;

    public abstract IObservable<Unit> SyncAsync(int executionId);
}

public interface ISpecialSkillSyncService
{
    IReadOnlyReactiveProperty<bool> IsConnected { get; }

    IObservable<Unit> SyncAsync(int executionId);
}
