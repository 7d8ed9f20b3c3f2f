using System.Collections;

namespace Talmet.Quorin.Reactive;

/// <summary>What reactive stacks and queues have in common.</summary>
public interface IReactiveStore<T> : IReadOnlyCollection<T>, ICollection
{
    new int Count { get; }

    /// <summary>The count after each change of it, and if asked the present count first.</summary>
    IObservable<int> ObserveCountChanged(bool notifyCurrentCount);

    /// <summary>Told at each clearing, even of an empty collection.</summary>
    IObservable<Unit> ObserveReset();

    void Clear();

    bool Contains(T item);

    void CopyTo(T[] array, int arrayIndex);

    void TrimExcess();

    T[] ToArray();
}

/// <summary>Publishes the changes of a collection that grows and shrinks by one item at a time.</summary>
public abstract class ReactiveStore<T>(IReadOnlyCollection<T> items, ICollection plain) : IReactiveStore<T>
{
    private LazySubject<int> counted;
    private LazySubject<CollectionAddEvent<T>> added;
    private LazySubject<CollectionRemoveEvent<T>> removed;
    private LazySubject<Unit> reset;

    public int Count => items.Count;

    public bool IsSynchronized => plain.IsSynchronized;

    public object SyncRoot => plain.SyncRoot;

    public IObservable<int> ObserveCountChanged(bool notifyCurrentCount) =>
        notifyCurrentCount ? Observable.Defer(() => counted.Observe().StartWith(Count)) : counted.Observe();

    public IObservable<Unit> ObserveReset() => reset.Observe();

    public void Clear()
    {
        var hadItems = Count > 0;
        ClearItems();
        reset.OnNext(Unit.Default);
        if (hadItems)
        {
            counted.OnNext(Count);
        }
    }

    public bool Contains(T item) => items.Contains(item);

    public void CopyTo(T[] array, int arrayIndex) => plain.CopyTo(array, arrayIndex);

    public void CopyTo(Array array, int index) => plain.CopyTo(array, index);

    public abstract void TrimExcess();

    public T[] ToArray() => [.. items];

    public IEnumerator<T> GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();

    protected abstract void ClearItems();

    protected IObservable<CollectionAddEvent<T>> Added() => added.Observe();

    protected IObservable<CollectionRemoveEvent<T>> Removed() => removed.Observe();

    /// <summary>The index is the place of the item, counted from the first one added.</summary>
    protected void TellAdded(T item)
    {
        added.OnNext(new(Count - 1, item));
        counted.OnNext(Count);
    }

    /// <summary>The index is the count that is left, whichever end the item came from.</summary>
    protected void TellRemoved(T item)
    {
        removed.OnNext(new(Count, item));
        counted.OnNext(Count);
    }
}
