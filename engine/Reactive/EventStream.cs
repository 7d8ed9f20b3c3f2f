namespace Engine;

/// <summary>
/// The news of a component as a stream that completes with it. Unlike the streams of the library it keeps an observer
/// that throws, so that a button still works after one failed click.
/// </summary>
/// <param name="listen">Joins a listener and answers what takes it out again.</param>
internal sealed class EventStream<T>(Component owner, Func<Action<T>, Action> listen) : IObservable<T>
{
    public IDisposable Subscribe(IObserver<T> observer)
    {
        ArgumentNullException.ThrowIfNull(observer);
        var leave = listen(observer.OnNext);
        return StableCompositeDisposable.Create(
            Disposable.Create(leave),
            owner.OnDestroyAsObservable().Subscribe(_ => observer.OnCompleted()));
    }
}
