using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Grpc.Core;
using MessagePack;

namespace Solvane.Rpc;

/// <summary>The reply of a call in flight. Subscribing delivers it on the main thread.</summary>
public sealed class UnaryResult<T> : IObservable<T>
{
    private readonly Task<T> reply;

    public UnaryResult(AsyncUnaryCall<byte[]> call, IFormatterResolver? resolver)
    {
        reply = ReadAsync(call, resolver);
    }

    /// <summary>The reply on the thread that brings it.</summary>
    public IObservable<T> Reply => reply.ToObservable();

    public IDisposable Subscribe(IObserver<T> observer) => Reply.ObserveOn(MainThread.Scheduler).Subscribe(observer);

    private static async Task<T> ReadAsync(AsyncUnaryCall<byte[]> call, IFormatterResolver? resolver) =>
        Payload.Deserialize<T>(await call.ResponseAsync.ConfigureAwait(false), resolver);
}
