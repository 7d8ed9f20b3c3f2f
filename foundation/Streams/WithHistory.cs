namespace Talmet.Quorin.Reactive;

/// <summary>A value with those before it, the oldest first.</summary>
public readonly struct WithHistoryValue<T>(T current, T[] history)
{
    public T Current { get; } = current;

    public IList<T> History { get; } = history;
}

public static class WithHistoryExtensions
{
    /// <summary>Gives each value together with at most so many before it. Every subscriber's history starts with its subscription.</summary>
    public static IObservable<WithHistoryValue<T>> WithHistory<T>(this IObservable<T> source, int maxCount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxCount);
        return Observable.Create<WithHistoryValue<T>>(observer =>
        {
            var history = new Queue<T>(maxCount + 1);
            return source.Subscribe(
                value =>
                {
                    observer.OnNext(new(value, [.. history]));
                    history.Enqueue(value);
                    if (history.Count > maxCount)
                    {
                        history.Dequeue();
                    }
                },
                observer.OnError,
                observer.OnCompleted);
        });
    }
}
