/*
 * Passes each value straight to those subscribed, and keeps in isStopped and lastError how the
 * stream ended, for those who come later. An end sets this state first and then empties the list
 * with Take, so an observer that subscribes again while being told gets the end at once. The
 * fields are shared without a lock, so calls must not overlap across threads.
 */
namespace Talmet.Quorin.Reactive;

/// <summary>A subject for the main thread, without locks.</summary>
public sealed class NonThreadSafeSubject<T> : SubjectBase<T>
{
    private Observers<T> observers;
    /// <summary>
    /// Stays null after a plain completion, which is how Subscribe tells the two kinds of end
    /// apart.
    /// </summary>
    private Exception? lastError;
    private bool isStopped;
    private bool isDisposed;

    /// <summary>
    /// After disposal the list still holds Gone, which is no real observer, hence the second test.
    /// </summary>
    public override bool HasObservers => observers.IsAny && !isDisposed;

    public override bool IsDisposed => isDisposed;

    /// <summary>
    /// Needs no test of the state: after an end the list is empty and the value reaches nobody, and
    /// after disposal Gone throws.
    /// </summary>
    public override void OnNext(T value) => observers.OnNext(value);

    public override void OnCompleted()
    {
        ObjectDisposedException.ThrowIf(isDisposed, this);
        isStopped = true;
        observers.Take()?.OnCompleted();
    }

    public override void OnError(Exception error)
    {
        ArgumentNullException.ThrowIfNull(error);
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (!isStopped)
        {
            (isStopped, lastError) = (true, error);
            observers.Take()?.OnError(error);
        }
    }

    /// <summary>Who comes after the end is told of it at once.</summary>
    public override IDisposable Subscribe(IObserver<T> observer)
    {
        ArgumentNullException.ThrowIfNull(observer);
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (!isStopped)
        {
            observers.Add(observer);
            return Disposable.Create((subject: this, observer), static entry => entry.subject.observers.Remove(entry.observer));
        }

        if (lastError is null)
        {
            observer.OnCompleted();
        }
        else
        {
            observer.OnError(lastError);
        }

        return Disposable.Empty;
    }

    /// <summary>Forgets the observers without telling them. Whoever still sends gets an error.</summary>
    public override void Dispose()
    {
        isDisposed = true;
        observers.Take();
        observers.Add(Gone.Instance);
    }

    private sealed class Gone : IObserver<T>
    {
        public static readonly Gone Instance = new();

        public void OnNext(T value) => throw new ObjectDisposedException("");

        public void OnError(Exception error) => throw new ObjectDisposedException("");

        public void OnCompleted() => throw new ObjectDisposedException("");
    }
}
