namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Splits a list into pages.</summary>
public class Paging<TItem>(ReactiveCollection<TItem> allItems)
{
    public ReactiveCollection<TItem> AllItems { get; } = allItems;

    /// <summary>0 until somebody opens a page.</summary>
    public ReactiveProperty<int> CurrentPageNumber { get; } = new(0);

    /// <summary>What the page shows.</summary>
    public ReactiveCollection<TItem> ItemsOnCurrentPage { get; } = [];
}
