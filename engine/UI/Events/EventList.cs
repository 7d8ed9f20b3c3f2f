namespace Engine;

/// <summary>Listeners that hear of something in the order in which they joined. One that fails doesn't keep it from the others.</summary>
public sealed class EventList<T> : EventListeners<Action<T>>
{
    public void Invoke(T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}

/// <summary>The same for news without a value.</summary>
public sealed class EventList : EventListeners<Action>
{
    public void Invoke()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Listeners))
        {
            try
            {
                listener();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}

public abstract class EventListeners<TListener>
    where TListener : Delegate
{
    private protected TListener? Listeners { get; private set; }

    public void Add(TListener listener) => Listeners = (TListener)Delegate.Combine(Listeners, listener);

    public void Remove(TListener listener) => Listeners = (TListener?)Delegate.Remove(Listeners, listener);

    public void Clear() => Listeners = null;
}
