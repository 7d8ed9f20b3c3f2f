/*
 * Supplies the shared list base with what is particular to accessories: the sort setting to start
 * from, the text for when the filters hide everything, and the popup that changes the setting.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The player's accessories as tiles that can be filtered and sorted.</summary>
public sealed class AccessoryBrowserPresenter() : BrowserPresenterBase<AccessoryThumbnail, AccessorySortSettingResult>(AccessorySortSettingResult.DefaultSetting())
{
    [Stored]
    public AccessorySortDispType DispType { get; set; }

    public AccessoryScrollListPresenter AccessoryScrollListPresenter => GetComponent<AccessoryScrollListPresenter>()!;

    protected override string AllHiddenText => Term.Accessory.EmptyAccessoryFilter.GetTerm();

    /// <summary>
    /// The tab's category goes along, because the base keeps it apart from the setting.
    /// </summary>
    protected override PopupSceneArgsBase GetSettingPopup(AccessorySortSettingResult setting, AccessoryCategory category) =>
        new AccessorySortSettingSceneArgs(setting, DispType, category);
}
