using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>Rows, and a word for when there are none.</summary>
public sealed class BazaarListPresenter : RecycledRowListPresenter<BazaarRow, BazaarRowPresenter>
{
    private readonly ReactiveCollection<BazaarRow> rows = [];

    [Stored]
    public ListEmptyPanelPresenter OnListEmpty { get; set; } = null!;

    public void Initialize(SceneSharedParameters sceneShared) => Initialize(rows, sceneShared);

    public void ShowRows(IEnumerable<BazaarRow> shown, string whenEmpty = "")
    {
        rows.Clear();
        shown.ToList().ForEach(rows.Add);
        OnListEmpty.SetDescription(whenEmpty);
        OnListEmpty.Show(rows.Count == 0);
        ScrollViewer.ContentHost.ScrollRect.VerticalNormalizedPosition = 1;
    }
}
