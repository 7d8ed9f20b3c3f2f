namespace Talmet.Quorin.Triggers;

/// <summary>Marks the constants that name the keys of a <see cref="TriggerBroker"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TriggerAttribute : Attribute;

/// <summary>
/// Lets the parts of a scene answer to named moments, such as its entry, and whoever names one wait until all have done so.
/// Any thread may call it.
/// </summary>
public class TriggerBroker : IDisposable
{
    /// <summary>The key that reaches every listener.</summary>
    public const string PublishAll = "PublishAll";

    private readonly Lock sync = new();
    private readonly Dictionary<string, List<Func<IObservable<Unit>>>> listeners = [];
    private bool isDisposed;

    /// <summary>Adds a listener until the result is disposed. Its stream ends when it has done its part.</summary>
    public IDisposable Register(string key, Func<IObservable<Unit>> listener)
    {
        lock (sync)
        {
            if (isDisposed)
            {
                throw new ObjectDisposedException(nameof(TriggerBroker));
            }

            if (!listeners.TryGetValue(key, out var list))
            {
                listeners.Add(key, list = []);
            }

            list.Add(listener);
        }

        return Disposable.Create(() => Remove(key, listener));
    }

    /// <summary>A stream that calls the present listeners when it is subscribed, and gives one value when all are done.</summary>
    public IObservable<Unit> Publish(string key)
    {
        var present = Find(key);
        return Observable.WhenAll(present.Select(static listener => listener()));
    }

    public virtual void Dispose()
    {
        lock (sync)
        {
            isDisposed = true;
            listeners.Clear();
        }

        GC.SuppressFinalize(this);
    }

    private Func<IObservable<Unit>>[] Find(string key)
    {
        lock (sync)
        {
            return key == PublishAll
                ? [.. listeners.Values.SelectMany(static list => list)]
                : [.. listeners.GetValueOrDefault(key, [])];
        }
    }

    private void Remove(string key, Func<IObservable<Unit>> listener)
    {
        lock (sync)
        {
            listeners.GetValueOrDefault(key)?.Remove(listener);
        }
    }
}
