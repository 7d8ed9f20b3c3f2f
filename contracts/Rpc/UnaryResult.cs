using System.Reactive.Linq;
using System.Reactive.Subjects;

namespace Solvane.Rpc;

/// <summary>The reply of a call in flight, kept for whoever asks for it. Subscribing delivers it on the main thread.</summary>
public sealed class UnaryResult<T> : IObservable<T>
{
    private readonly AsyncSubject<T> reply = new();

    public UnaryResult(IObservable<T> source)
    {
        source.Subscribe(reply);
    }

    /// <summary>The reply on the thread that brings it.</summary>
    public IObservable<T> Reply => reply.AsObservable();

    public IDisposable Subscribe(IObserver<T> observer) => reply.ObserveOn(MainThread.Scheduler).Subscribe(observer);
}
