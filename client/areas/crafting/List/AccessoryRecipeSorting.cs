using Solvane.Share;

namespace Solvane.Quorin.Core.Enums;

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

public static class AccessoryRecipeDisplaySwitchTypeExtensions
{
    private static readonly Cycle<AccessoryRecipeDisplaySwitchType> cycle = new(AccessoryRecipeDisplaySwitchType.RequiredMaterials, AccessoryRecipeDisplaySwitchType.BaseEffect);

    public static AccessoryRecipeDisplaySwitchType Next(this AccessoryRecipeDisplaySwitchType type) =>
        cycle.AfterMember(type, nameof(AccessoryRecipeDisplaySwitchType));
}
