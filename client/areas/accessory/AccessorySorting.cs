/*
 * Defines the orders in which accessories and their materials can be sorted, each labelled by a
 * term, and the flags by which material categories are hidden. A filter keeps its hidden
 * categories in one flags value; HasFlag turns a category into its bit through ToHideType and
 * looks for that bit there.
 */
using Solvane.Share;

namespace Solvane.Quorin.Core.Enums;

public enum AccessorySortType
{
    [Term(Term.Shared.None)]
    None,

    [Term(Term.Accessory.AccessoryRank)]
    Rarity,

    [Term(Term.Accessory.AccessoryQuality)]
    Quality,

    [Term(Term.Shared.StatusLuck)]
    Luck,

    [Term(Term.Accessory.AccessorySortTypeGetDate)]
    AcquiredOrder,
}

public enum AccessoryMaterialSortType
{
    [Term(Term.Shared.None)]
    None,

    [Term(Term.Accessory.AccessoryMaterialSortTypeGetDate)]
    Acquired,

    [Term(Term.Accessory.AccessoryRank)]
    Rarity,

    [Term(Term.Shared.HasNum)]
    OwnedCount,

    [Term(Term.Accessory.AccessoryMaterialSortTypeCanDeal)]
    Tradable,
}

[Flags]
public enum AccessoryMaterialCategoryHideType
{
    None = 0,
    Stone = 1,
    Nature = 2,
    AnimalMaterial = 4,
    Liquid = 8,
    Antique = 16,
    Magic = 32,
    Other = 64,
}

public static class AccessoryMaterialCategoryExtension
{
    /// <inheritdoc cref="AccessoryCategoryExtention.HasFlag"/>
    public static bool HasFlag(AccessoryMaterialCategory category, AccessoryMaterialCategoryHideType flag) => flag.HasFlag(category.ToHideType());

    /// <summary>
    /// The shift relies on the categories being numbered from 1 in the order of the flags: number 3
    /// gives 1 &lt;&lt; 2 = 4, which is AnimalMaterial. A category outside Stone to Magic becomes
    /// Other, so a new one needs both a flag and a wider range.
    /// </summary>
    public static AccessoryMaterialCategoryHideType ToHideType(this AccessoryMaterialCategory category) =>
        category is >= AccessoryMaterialCategory.Stone and <= AccessoryMaterialCategory.Magic
            ? (AccessoryMaterialCategoryHideType)(1 << ((int)category - 1))
            : AccessoryMaterialCategoryHideType.Other;
}
