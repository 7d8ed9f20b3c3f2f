using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>Rows, and a word for when there are none.</summary>
public sealed class BazaarListPresenter : RecycledRowListPresenter<BazaarRow, BazaarRowPresenter>
{
    private readonly ReactiveCollection<BazaarRow> rows = [];

    [Stored]
    public ListEmptyPanelPresenter OnListEmpty { get; set; } = null!;

    public void Initialize(SceneSharedParameters sceneShared) => Initialize(rows, sceneShared);

    /// <param name="keepsPlace">Leaves the list where the player has scrolled to.</param>
    public void ShowRows(IEnumerable<BazaarRow> shown, string whenEmpty = "", bool keepsPlace = false)
    {
        var count = 0;
        foreach (var row in shown)
        {
            if (count < rows.Count)
            {
                rows[count] = row;
            }
            else
            {
                rows.Add(row);
            }

            count++;
        }

        while (rows.Count > count)
        {
            rows.RemoveAt(rows.Count - 1);
        }

        OnListEmpty.SetDescription(whenEmpty);
        OnListEmpty.Show(rows.Count == 0 && whenEmpty.Length > 0);
        if (!keepsPlace)
        {
            ScrollViewer.ContentHost.ScrollRect.VerticalNormalizedPosition = 1;
        }
    }
}
