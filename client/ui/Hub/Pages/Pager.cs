namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <summary>Pages of which one is shown.</summary>
public interface IPager
{
    ReactiveCollection<IPagerItem> Pages { get; }

    /// <summary>-1 for none.</summary>
    ReactiveProperty<int> Current { get; }
}

/// <summary>A mark that stands for a page and leads to it.</summary>
public interface IPagerItem
{
    int Index { get; }

    IReadOnlyReactiveProperty<bool> IsSelected { get; }

    void Select();
}

/// <summary>One page for each of some values.</summary>
public class Pager<T> : DisposableLogicBase, IPager
{
    private readonly WrappedReactiveCollection<T, IPagerItem> pages;

    /// <param name="indexSelector">Tells the page of a value.</param>
    public Pager(Func<T, int> indexSelector)
    {
        pages = new WrappedReactiveCollection<T, IPagerItem>(Items, value => new PagerItem<T>(value, index => Current.Value = index, indexSelector))
            .AddTo(LifetimeDisposables);
        Current.CombineLatest(Pages.ObserveCountChanged(notifyCurrentCount: true))
            .Subscribe(state => UpdateSelection(state.First))
            .AddTo(LifetimeDisposables);
    }

    public ReactiveCollection<T> Items { get; } = [];

    public ReactiveCollection<IPagerItem> Pages => pages;

    public ReactiveProperty<int> Current { get; } = new(-1);

    /// <summary>Marks the page, or the current one if none is given.</summary>
    public void UpdateSelection(int? current = null)
    {
        foreach (var page in Pages.Cast<PagerItem<T>>())
        {
            page.IsSelected.Value = page.Index == (current ?? Current.Value);
        }
    }

    /// <summary>The same pages with their values. The caller disposes the view.</summary>
    public ReactiveCollection<PagerItem<T>> GetPagerItems() =>
        new WrappedReactiveCollection<IPagerItem, PagerItem<T>>(Pages, static page => (PagerItem<T>)page);
}

public sealed class PagerItem<T>(T value, Action<int> select, Func<T, int> indexSelector) : IPagerItem
{
    public T Value => value;

    public int Index => indexSelector(value);

    public ReactiveProperty<bool> IsSelected { get; } = new(false);

    IReadOnlyReactiveProperty<bool> IPagerItem.IsSelected => IsSelected;

    public void Select() => select(Index);
}
