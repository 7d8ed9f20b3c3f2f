namespace Engine;

/// <summary>
/// What all settable reactive properties do: hand the present value to each new observer, publish values that differ
/// from the last, and complete when disposed. For the main thread only.
/// </summary>
public abstract class ReactiveCell<T> : IReactiveProperty<T>, IDisposable
{
    private Observers<T> observers;
    private T value = default!;
    internal bool IsDisposed { get; private set; }

    /// <summary>Creates a cell that stays silent until its first value.</summary>
    protected ReactiveCell()
    {
    }

    protected ReactiveCell(T initialValue)
    {
        SetValue(initialValue);
        HasValue = true;
    }

    /// <summary>Outlives disposal; what is set then is kept, but nobody hears of it.</summary>
    public T Value
    {
        get => value;
        set
        {
            if (!HasValue || !EqualityComparer.Equals(this.value, value))
            {
                SetValueAndForceNotify(value);
            }
        }
    }

    public bool HasValue { get; private set; }

    public bool HasObservers => observers.IsAny;

    protected virtual IEqualityComparer<T> EqualityComparer => EqualityComparer<T>.Default;

    /// <summary>Publishes the value even if it equals the present one.</summary>
    public void SetValueAndForceNotify(T value)
    {
        SetValue(value);
        HasValue = true;
        if (!Changes.Hold(this))
        {
            Tell();
        }
    }

    public IDisposable Subscribe(IObserver<T> observer)
    {
        SubscribeAndForget(observer);
        return IsDisposed
            ? Disposable.Empty
            : Disposable.Create((cell: this, observer), static entry => entry.cell.observers.Remove(entry.observer));
    }

    /// <summary>Subscribes an observer that lives as long as the property.</summary>
    public void SubscribeAndForget(IObserver<T> observer)
    {
        ArgumentNullException.ThrowIfNull(observer);
        if (IsDisposed)
        {
            observer.OnCompleted();
            return;
        }

        observers.Add(observer);
        if (HasValue)
        {
            Greet(observer);
        }
    }

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    public override string ToString() => value?.ToString() ?? "(null)";

    internal void Tell() => observers.OnNext(value);

    /// <summary>Stores the value and publishes nothing. Subclasses refuse values here.</summary>
    protected virtual void SetValue(T value) => this.value = value;

    protected virtual void Dispose(bool disposing)
    {
        if (!IsDisposed)
        {
            IsDisposed = true;
            observers.Take()?.OnCompleted();
        }
    }

    /// <summary>What the observer throws is logged here, since the library's operators take it for an end of the stream, of which nobody would hear.</summary>
    private void Greet(IObserver<T> observer)
    {
        try
        {
            observer.OnNext(value);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            throw;
        }
    }
}
