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

public enum AccessoryRecipeSortType
{
    [Term(Term.Shared.None)]
    None,

    [Term(Term.Accessory.MaterialRecipeAvailavle)]
    Craftable,

    [Term(Term.Accessory.AccessoryRank)]
    Rarity,

    [Term(Term.Accessory.AccessoryRecipeSortTypeNewShort)]
    NotYetCrafted,
}

/// <summary>What rows of recipes show.</summary>
public enum AccessoryRecipeDisplaySwitchType
{
    [Term(Term.Accessory.AccessoryRecipeDisplaySwitchToMaterial)]
    RequiredMaterials,

    [Term(Term.Accessory.AccessoryRecipeDisplaySwitchToSkillEffect)]
    BaseEffect,
}

[Flags]
public enum AccessoryCategoryFilterType
{
    None = 0,
    Head = 1,
    FaceEar = 2,
    Neck = 4,
    Back = 8,
    Body = 16,
    Hand = 32,
    Other = 64,
    All = 127,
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

public static class AccessoryCategoryExtention
{
    /// <summary>Whether a filter lets the category through.</summary>
    public static bool HasFlag(AccessoryCategory category, AccessoryCategoryFilterType flag) => flag.HasFlag(
        category is >= AccessoryCategory.Head and <= AccessoryCategory.Hand ? (AccessoryCategoryFilterType)(1 << ((int)category - 1)) : AccessoryCategoryFilterType.Other);
}

public static class AccessoryMaterialCategoryExtension
{
    /// <inheritdoc cref="AccessoryCategoryExtention.HasFlag"/>
    public static bool HasFlag(AccessoryMaterialCategory category, AccessoryMaterialCategoryHideType flag) => flag.HasFlag(category.ToHideType());

    public static AccessoryMaterialCategoryHideType ToHideType(this AccessoryMaterialCategory category) =>
        category is >= AccessoryMaterialCategory.Stone and <= AccessoryMaterialCategory.Magic
            ? (AccessoryMaterialCategoryHideType)(1 << ((int)category - 1))
            : AccessoryMaterialCategoryHideType.Other;
}

public static class AccessoryRecipeDisplaySwitchTypeExtensions
{
    private static readonly Cycle<AccessoryRecipeDisplaySwitchType> cycle = new(AccessoryRecipeDisplaySwitchType.RequiredMaterials, AccessoryRecipeDisplaySwitchType.BaseEffect);

    public static AccessoryRecipeDisplaySwitchType Next(this AccessoryRecipeDisplaySwitchType type) =>
        cycle.AfterMember(type, nameof(AccessoryRecipeDisplaySwitchType));
}
