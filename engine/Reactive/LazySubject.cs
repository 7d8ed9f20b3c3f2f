namespace Engine;

/// <summary>
/// A subject that exists only once somebody has asked for it. For collections and components with many streams,
/// of which few are ever observed.
/// </summary>
public struct LazySubject<T>
{
    private static readonly Subject<T> Ended = CreateEnded();

    private Subject<T>? subject;

    public IObservable<T> Observe() => subject ??= new Subject<T>();

    public readonly void OnNext(T value) => subject?.OnNext(value);

    /// <summary>Ends the stream for present and later observers.</summary>
    public void OnCompleted()
    {
        var last = subject;
        subject = Ended;
        last?.OnCompleted();
    }

    private static Subject<T> CreateEnded()
    {
        var ended = new Subject<T>();
        ended.OnCompleted();
        return ended;
    }
}
