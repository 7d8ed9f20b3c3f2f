/*
 * Presents a sequence of items by index and announces its changes as streams of numbers. The base
 * class turns Count and GetItem into enumeration and gives subclasses the methods that raise the
 * streams. One subclass keeps its own list and announces what it inserts; the other stores no
 * items, but reads a reactive collection and translates its change events into the positions that
 * GetItem uses.
 */
using System.Collections;

namespace Solvane.Quorin.Features.UI.RecyclableListView;

/// <summary>Items of one kind.</summary>
public abstract class RecyclableListViewDataSourceBase<T> : IRecyclableListViewDataSource, IEnumerable<T>
{
    private readonly Subject<int> _onItemsChanged = new();
    private readonly Subject<int> _onItemInserted = new();
    private readonly Subject<int> _onItemRemoved = new();
    private readonly Subject<int> _onItemModified = new();

    public abstract int Count { get; }

    public IObservable<int> OnItemsChanged => _onItemsChanged;

    public IObservable<int> OnItemModified => _onItemModified;

    public IObservable<int> OnItemInserted => _onItemInserted;

    public IObservable<int> OnItemRemoved => _onItemRemoved;

    object? IRecyclableListViewDataSource.GetItem(int index) => GetItem(index);

    public abstract T GetItem(int index);

    public IEnumerator<T> GetEnumerator()
    {
        // Count is read again at each step, so items appended during the enumeration are still
        // reached.
        for (var i = 0; i < Count; i++)
        {
            yield return GetItem(i);
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected void InvokeOnItemsChanged(int count) => _onItemsChanged.OnNext(count);

    protected void InvokeOnItemInserted(int index) => _onItemInserted.OnNext(index);

    protected void InvokeOnItemRemoved(int index) => _onItemRemoved.OnNext(index);

    protected void InvokeOnItemModified(int index) => _onItemModified.OnNext(index);
}

/// <summary>Its own list, which only grows.</summary>
public class RecyclableListViewDataSourceList<T>(IEnumerable<T>? list) : RecyclableListViewDataSourceBase<T>
{
    /// <summary>
    /// The items are copied, so later changes to the passed sequence don't show here; null gives an
    /// empty list.
    /// </summary>
    private readonly List<T> _items = [.. list ?? []];

    public override int Count => _items.Count;

    public override T GetItem(int index) => _items[index];

    public void Add(T item) => Insert(_items.Count, item);

    public void Insert(int index, T item)
    {
        _items.Insert(index, item);
        // Raised after the insertion, so that subscribers already find the item at this index. An
        // index outside 0 to Count throws before this.
        InvokeOnItemInserted(index);
    }
}

/// <summary>Follows a collection, from its end if that is wanted.</summary>
public class RecyclableListViewDataSourceReactiveCollection<T> : RecyclableListViewDataSourceBase<T>, IDisposable
{
    private readonly CompositeDisposable _subscriptions = [];
    private readonly bool _reverse;

    public RecyclableListViewDataSourceReactiveCollection(IReadOnlyReactiveCollection<T> collection, bool reverse)
    {
        (Collection, _reverse) = (collection, reverse);
        // Collection and _reverse must be set by now, as the subscriptions read both. An override
        // runs before the constructor body of its own class.
        ObserveCollection();
    }

    public override int Count => Collection.Count;

    protected IReadOnlyReactiveCollection<T> Collection { get; }

    /// <summary>
    /// Reversed, with 5 items, index 0 reads source item 4 and index 4 reads item 0.
    /// </summary>
    public override T GetItem(int index) => Collection[_reverse ? Count - 1 - index : index];

    public virtual void Dispose()
    {
        _subscriptions.Dispose();
        GC.SuppressFinalize(this);
    }

    protected virtual void ObserveCollection()
    {
        Collection.ObserveReset().Subscribe(_ => InvokeOnItemsChanged(Count)).AddTo(_subscriptions);
        Collection.ObserveAdd().Subscribe(change => InvokeOnItemInserted(_reverse ? Count - 1 - change.Index : change.Index)).AddTo(_subscriptions);
        Collection.ObserveReplace().Subscribe(change => InvokeOnItemModified(_reverse ? Count - 1 - change.Index : change.Index)).AddTo(_subscriptions);
        // The item has already left the collection, hence no - 1 as in the lines above: removing
        // source item 4 of 5 leaves Count 4, and 4 - 4 gives its former place, 0.
        Collection.ObserveRemove().Subscribe(change => InvokeOnItemRemoved(_reverse ? Count - change.Index : change.Index)).AddTo(_subscriptions);
    }
}
