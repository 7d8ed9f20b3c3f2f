namespace Talmet.Quorin.Reactive;

/// <summary>
/// Lets others answer to messages under a key, and whoever sends one wait until all have done so. Any thread may call it.
/// </summary>
public class MessageBroker<TKey, TValue> : IDisposable
    where TKey : notnull
{
    private readonly Lock sync = new();
    private readonly Dictionary<TKey, List<Func<TValue, IObservable<Unit>>>> listeners = [];
    private bool isDisposed;

    /// <summary>Adds a listener until the result is disposed. Its stream ends when it has done its part.</summary>
    public IDisposable Register(TKey key, Func<TValue, IObservable<Unit>> listener)
    {
        lock (sync)
        {
            if (isDisposed)
            {
                throw new ObjectDisposedException(GetType().Name.Split('`')[0]);
            }

            if (!listeners.TryGetValue(key, out var list))
            {
                listeners.Add(key, list = []);
            }

            list.Add(listener);
        }

        return Disposable.Create(() => Remove(key, listener));
    }

    /// <summary>A stream that calls the listeners of the key when it is subscribed, and gives one value when all are done.</summary>
    public IObservable<Unit> Publish(TKey key, TValue value)
    {
        lock (sync)
        {
            return listeners.TryGetValue(key, out var list) ? Observable.Defer(() => Call(Copy(list), value)) : Observable.ReturnUnit();
        }
    }

    /// <summary>The same for the listeners that all keys have now.</summary>
    public IObservable<Unit> PublishAll(TValue value)
    {
        lock (sync)
        {
            return Call([.. listeners.Values.SelectMany(static list => list)], value);
        }
    }

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        lock (sync)
        {
            isDisposed = true;
            listeners.Clear();
        }
    }

    private static IObservable<Unit> Call(Func<TValue, IObservable<Unit>>[] present, TValue value) =>
        Observable.WhenAll(present.Select(listener => listener(value)));

    private Func<TValue, IObservable<Unit>>[] Copy(List<Func<TValue, IObservable<Unit>>> list)
    {
        lock (sync)
        {
            return [.. list];
        }
    }

    private void Remove(TKey key, Func<TValue, IObservable<Unit>> listener)
    {
        lock (sync)
        {
            listeners.GetValueOrDefault(key)?.Remove(listener);
        }
    }
}
