/*
 * Publishes the changes of a list as streams. The adding, inserting, removing, assigning and
 * clearing calls of the base class arrive in the protected overrides, which change the list first
 * and then notify, so an observer that reads the collection sees the new state. When the count
 * differs, its stream is told after the one for the specific change.
 */
using System.Collections.ObjectModel;

namespace Engine;

/// <inheritdoc cref="IReadOnlyReactiveCollection{T}"/>
public class ReactiveCollection<T> : Collection<T>, IReactiveCollection<T>, IDisposable
{
    /// <summary>
    /// Nothing assigns these fields, so each works from its default value.
    /// </summary>
    private LazySubject<CollectionAddEvent<T>> added;
    private LazySubject<CollectionRemoveEvent<T>> removed;
    private LazySubject<CollectionMoveEvent<T>> moved;
    private LazySubject<CollectionReplaceEvent<T>> replaced;
    private LazySubject<Unit> reset;
    private LazySubject<int> counted;

    public ReactiveCollection()
    {
    }

    /// <summary>
    /// Copies the items into a new list, so later changes to the source don't show here. The copy
    /// bypasses InsertItem and gives no add events.
    /// </summary>
    public ReactiveCollection(IEnumerable<T> items)
        : base([.. items])
    {
    }

    public void Move(int oldIndex, int newIndex) => MoveItem(oldIndex, newIndex);

    public IObservable<CollectionAddEvent<T>> ObserveAdd() => added.Observe();

    /// <summary>
    /// Deferred so that Count is read when someone subscribes, not when this method is called.
    /// </summary>
    public IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false) =>
        notifyCurrentCount ? Observable.Defer(() => counted.Observe().StartWith(Count)) : counted.Observe();

    public IObservable<CollectionMoveEvent<T>> ObserveMove() => moved.Observe();

    public IObservable<CollectionRemoveEvent<T>> ObserveRemove() => removed.Observe();

    public IObservable<CollectionReplaceEvent<T>> ObserveReplace() => replaced.Observe();

    public IObservable<Unit> ObserveReset() => reset.Observe();

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        added.OnNext(new(index, item));
        counted.OnNext(Count);
    }

    protected override void RemoveItem(int index)
    {
        // Read before the removal, since afterwards the index names the next item or none.
        var item = this[index];
        base.RemoveItem(index);
        removed.OnNext(new(index, item));
        counted.OnNext(Count);
    }

    protected override void SetItem(int index, T item)
    {
        var old = this[index];
        base.SetItem(index, item);
        replaced.OnNext(new(index, old, item));
    }

    /// <summary>
    /// The new index counts in the list without the item: moving 0 to 2 in [a, b, c] leaves [b, c],
    /// then gives [b, c, a]. Calling the base methods keeps add, remove and count events from
    /// firing.
    /// </summary>
    protected virtual void MoveItem(int oldIndex, int newIndex)
    {
        var item = this[oldIndex];
        base.RemoveItem(oldIndex);
        base.InsertItem(newIndex, item);
        moved.OnNext(new(oldIndex, newIndex, item));
    }

    protected override void ClearItems()
    {
        // Taken before clearing: three items give a reset and then a count of 0, an empty list
        // gives the reset alone.
        var hadItems = Count > 0;
        base.ClearItems();
        reset.OnNext(Unit.Default);
        if (hadItems)
        {
            counted.OnNext(0);
        }
    }

    protected virtual void Dispose(bool disposing)
    {
        reset.OnCompleted();
        added.OnCompleted();
        removed.OnCompleted();
        moved.OnCompleted();
        replaced.OnCompleted();
        counted.OnCompleted();
    }
}

public static class ReactiveCollectionConversions
{
    public static ReactiveCollection<T> ToReactiveCollection<T>(this IEnumerable<T> items) => new(items);
}
