/*
 * Lets the player choose which categories of materials to hide and how to sort the rest. The base
 * class calls ShowChoices once per visit to build the toggles, then GetCurrentSetting after each
 * change to count what would remain, and once more on submit for the answer. The toggles
 * themselves hold the state in between.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <summary>Which orders the setting of a list of materials offers. Those for selling don't sort by what can be traded.</summary>
public enum AccessoryMaterialSortDispType
{
    Normal,
    Shop,
    BazaarSell,
}

/// <summary>
/// The category is None because materials aren't filtered by the tab of the list.
/// </summary>
public sealed class AccessoryMaterialSortSettingSceneArgs(AccessoryMaterialSortSetting sortSetting, AccessoryMaterialSortDispType dispType)
    : SortSettingSceneArgsBase<AccessoryMaterialSortSetting>(SceneNames.AccessoryMaterialSortSetting, sortSetting, AccessoryCategory.None)
{
    public AccessoryMaterialSortDispType DispType => dispType;
}

/// <summary>Lets the player filter and sort their materials.</summary>
public sealed class AccessoryMaterialSortSettingScene
    : SortSettingSceneBase<AccessoryMaterialSortSettingSceneArgs, AccessoryMaterialSortSetting, AccessoryMaterialThumbnail>
{
    [Stored]
    public ChoicePanelPresenter HiddenCategories { get; set; } = null!;

    [Stored]
    public ChoicePanelPresenter SortToggles { get; set; } = null!;

    protected override void ShowChoices(AccessoryMaterialSortSettingSceneArgs args)
    {
        // A toggle that is on means that its category is hidden, not shown.
        HiddenCategories.Offer(
            Enum.GetValues<AccessoryMaterialCategory>(),
            static category => category.ToTermText(),
            category => AccessoryMaterialCategoryExtension.HasFlag(category, args.SortSetting.AccessoryMaterialCategoryHideType));
        // Shop and BazaarSell are treated alike: one row of toggles, without Tradable.
        var isSelling = args.DispType != AccessoryMaterialSortDispType.Normal;
        ((UniformGrid)SortToggles.Root).Rows.Value = isSelling ? 1 : 2;
        // If the opener's type isn't among those offered, as with None, no toggle starts on.
        SortToggles.Offer(
            Enum.GetValues<AccessoryMaterialSortType>().Where(type => type != AccessoryMaterialSortType.None && !(isSelling && type == AccessoryMaterialSortType.Tradable)),
            static type => type.ToTermText(),
            type => type == args.SortSetting.AccessoryMaterialSortType);
    }

    /// <summary>
    /// Makes a new setting each time and leaves the opener's alone, so cancelling changes nothing.
    /// The flags are joined starting from None: no toggle gives None, two give both flags. Without
    /// a sort toggle on, the type is the enum's zero value. TargetList must be handed over, as
    /// Filter works on it and would otherwise count an empty list.
    /// </summary>
    protected override AccessoryMaterialSortSetting GetCurrentSetting() => new()
    {
        AccessoryMaterialCategoryHideType = HiddenCategories.GetChosen<AccessoryMaterialCategory>()
            .Aggregate(AccessoryMaterialCategoryHideType.None, static (hidden, category) => hidden | category.ToHideType()),
        AccessoryMaterialSortType = SortToggles.GetChosen<AccessoryMaterialSortType>().FirstOrDefault(),
        TargetList = Args.SortSetting.TargetList,
    };
}
