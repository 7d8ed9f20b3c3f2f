using System.Reactive.Linq;
using Grpc.Core;

namespace Solvane.Rpc;

/// <summary>The records that a server-streaming call pushes. Disposing it, or its subscription, ends the call.</summary>
public sealed class StreamingResult<T>(AsyncServerStreamingCall<byte[]> call, IFormatterResolver? resolver) : IObservable<T>, IDisposable
{
    /// <summary>Ends when the server listens for what it is to push.</summary>
    public Task Opened => call.ResponseHeadersAsync;

    public IObservable<T> AsObservable(bool observeOnMainThread)
    {
        var records = Observable.Create<T>(ReadAsync);
        return observeOnMainThread ? records.ObserveOn(MainThread.Scheduler) : records;
    }

    public IDisposable Subscribe(IObserver<T> observer) => AsObservable(observeOnMainThread: false).Subscribe(observer);

    public void Dispose() => call.Dispose();

    private async Task ReadAsync(IObserver<T> observer, CancellationToken cancellation)
    {
        while (await call.ResponseStream.MoveNext(cancellation).OrUnavailable().ConfigureAwait(false))
        {
            observer.OnNext(Payload.Deserialize<T>(call.ResponseStream.Current, resolver));
        }
    }
}
