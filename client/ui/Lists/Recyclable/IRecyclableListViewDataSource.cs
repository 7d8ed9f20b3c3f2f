namespace Solvane.Quorin.Features.UI.RecyclableListView;

/// <summary>What a <see cref="RecyclableListView"/> shows, and how it changes. The streams give indices, the first one the new count.</summary>
public interface IRecyclableListViewDataSource
{
    int Count { get; }

    object? GetItem(int index);

    /// <summary>Everything is different.</summary>
    IObservable<int> OnItemsChanged { get; }

    IObservable<int> OnItemModified { get; }

    /// <summary>Told after the item has come.</summary>
    IObservable<int> OnItemInserted { get; }

    /// <summary>Told the former index of an item that has gone.</summary>
    IObservable<int> OnItemRemoved { get; }
}

/// <summary>Nothing, for ever.</summary>
public sealed class EmptyRecyclableListViewDataSource : IRecyclableListViewDataSource
{
    private EmptyRecyclableListViewDataSource()
    {
    }

    public static EmptyRecyclableListViewDataSource Instance { get; } = new();

    public int Count => 0;

    public IObservable<int> OnItemsChanged => Observable.Never<int>();

    public IObservable<int> OnItemModified => Observable.Never<int>();

    public IObservable<int> OnItemInserted => Observable.Never<int>();

    public IObservable<int> OnItemRemoved => Observable.Never<int>();

    public object GetItem(int index) => throw new NotImplementedException();
}
