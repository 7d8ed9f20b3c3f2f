/*
 * Lists accessory items under a heading, one row per element, made from a row template. Both
 * public methods go through Fill, which passes the items through GetUnitedAndOrdered, refills the
 * root, sets the name of a row and then hands the row to the caller's delegate for its picture.
 * ShowYield puts a rank in place of the icon for materials, while ShowThings keeps the icon and
 * lets a tap open the item's popup.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>What accessories give or have given, under a heading.</summary>
public sealed class AccessoryYieldPanel : ScriptComponent
{
    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public AccessoryDissolutionObjectElementPresenter AccessoryDissolutionObjectElementPresenterTemplate { get; set; } = null!;

    /// <summary>Left out where there is always something.</summary>
    [Stored]
    public UIElement? Nothing { get; set; }

    /// <summary>Of materials it shows the ranks.</summary>
    public void ShowYield(IEnumerable<ISolvaneObject> items, bool hideNum = false) => Fill(items, hideNum, static (row, item) =>
    {
        // The row's Rank may be left out in general, but not here: a template used with ShowYield
        // must have it set.
        var (rank, isMaterial) = (row.Rank!, item is AccessoryMaterialObject);
        row.Icon.Show(!isMaterial);
        rank.Show(isMaterial);
        // A material's icon is hidden but still gets the item, and its SpriteSelector then
        // supplies the rank sprite.
        row.Icon.ShowItem(item, hasCount: false);
        rank.Sprite = row.Icon.SpriteSelector.GetRankSprite(AccessoryItemPicture.GetRank(item));
    });

    /// <summary>Shows the things themselves. A tap on one explains it.</summary>
    public void ShowThings(IEnumerable<ISolvaneObject> items, SceneSharedParameters sceneShared) => Fill(items, hideNum: false, (row, item) =>
    {
        row.Icon.ShowItem(item, hasCount: false);
        // A row that already has a trigger keeps it and gets no second one. The subscription lasts
        // as long as the row.
        row.GetOrAddComponent<ObservableLongPointerDownTrigger>()
            .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => item.NavigateToPopupInfo(false)).AddTo(row);
    });

    private void Fill(IEnumerable<ISolvaneObject> items, bool hideNum, Action<AccessoryDissolutionObjectElementPresenter, ISolvaneObject> show)
    {
        // The array makes the sequence run once, though it serves both the rows and the test for
        // emptiness.
        var elements = AccessoryDissolutionObjectElement.GetUnitedAndOrdered(items, hideNum).ToArray();
        Root.Refill(AccessoryDissolutionObjectElementPresenterTemplate, elements, (row, element) =>
        {
            row.Name.Text = element.Text;
            show(row, element.SolvaneObject);
        });
        Nothing?.Show(elements.Length == 0);
    }
}

/// <summary>The parts of one line of a yield.</summary>
public sealed class AccessoryDissolutionObjectElementPresenter : ScriptComponent
{
    [Stored]
    public AccessoryItemPicture Icon { get; set; } = null!;

    [Stored]
    public ImageElement? Rank { get; set; }

    [Stored]
    public new TextElement Name { get; set; } = null!;
}
