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

    /// <summary>A tap on an item explains it.</summary>
    public void ShowYield(IEnumerable<ISolvaneObject> items, SceneSharedParameters sceneShared, bool hideNum = false)
    {
        var elements = AccessoryDissolutionObjectElement.GetUnitedAndOrdered(items, hideNum).ToArray();
        Root.Refill(AccessoryDissolutionObjectElementPresenterTemplate, elements, (row, element) =>
        {
            row.Icon.ShowItem(element.SolvaneObject, hasCount: false);
            row.Name.Text = element.Text;
            row.GetOrAddComponent<ObservableLongPointerDownTrigger>()
                .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => element.SolvaneObject.NavigateToPopupInfo(false)).AddTo(row);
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
    public new TextElement Name { get; set; } = null!;
}
