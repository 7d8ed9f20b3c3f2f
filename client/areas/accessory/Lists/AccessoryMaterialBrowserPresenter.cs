/*
 * Supplies the shared list base with what is particular to materials: rarity as the first sort
 * type, the text for when the filters hide everything, and the popup that changes the setting.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The player's materials as tiles that can be filtered and sorted.</summary>
public sealed class AccessoryMaterialBrowserPresenter()
    : BrowserPresenterBase<AccessoryMaterialThumbnail, AccessoryMaterialSortSetting>(new() { AccessoryMaterialSortType = AccessoryMaterialSortType.Rarity })
{
    [Stored]
    public AccessoryMaterialSortDispType DispType { get; set; }

    public AccessoryMaterialScrollListPresenter AccessoryMaterialScrollListPresenter => GetComponent<AccessoryMaterialScrollListPresenter>()!;

    protected override string AllHiddenText => Term.Accessory.EmptyMaterialFilter.GetTerm();

    // The category is dropped here, since the arguments of this popup take only the setting and
    // the display type.
    protected override PopupSceneArgsBase GetSettingPopup(AccessoryMaterialSortSetting setting, AccessoryCategory category) =>
        new AccessoryMaterialSortSettingSceneArgs(setting, DispType);
}
