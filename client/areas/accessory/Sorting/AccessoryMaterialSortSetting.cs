/*
 * Holds which categories of materials are hidden and how the rest is sorted. Filter only hides;
 * the order is applied by whoever shows the list.
 */
namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>How the player wants a list of their materials filtered and sorted.</summary>
public sealed class AccessoryMaterialSortSetting : SortSettingBase<AccessoryMaterialThumbnail>
{
    public AccessoryMaterialCategoryHideType AccessoryMaterialCategoryHideType { get; init; }

    public AccessoryMaterialSortType AccessoryMaterialSortType { get; init; }

    public override bool IsFiltering => AccessoryMaterialCategoryHideType != AccessoryMaterialCategoryHideType.None;

    /// <summary>
    /// None and Acquired stand alone as text; the other types get the shared unit name appended.
    /// </summary>
    public override string SortText =>
        Describe(AccessoryMaterialSortType.ToTermText(), AccessoryMaterialSortType is AccessoryMaterialSortType.None or AccessoryMaterialSortType.Acquired);

    /// <summary>
    /// The category passed in plays no part, since materials are hidden by their own categories.
    /// </summary>
    public override AccessoryMaterialThumbnail[] Filter(AccessoryCategory filterCategory) =>
        AccessoryMaterialThumbnail.GetWithoutHidden(TargetList, AccessoryMaterialCategoryHideType);
}
