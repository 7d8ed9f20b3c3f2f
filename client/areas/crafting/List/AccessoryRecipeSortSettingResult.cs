namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>How the player wants a list of recipes filtered and sorted.</summary>
public sealed class AccessoryRecipeSortSettingResult : AccessoryFilterBase<AccessoryRecipeElement>
{
    public bool CanCraftOnly { get; init; }

    public AccessoryRecipeSortType AccessoryRecipeSortType { get; init; } = AccessoryRecipeSortType.Craftable;

    public override bool IsFiltering => base.IsFiltering || CanCraftOnly;

    public override string SortText => Describe(AccessoryRecipeSortType.ToTermText(), AccessoryRecipeSortType == AccessoryRecipeSortType.None);

    public static AccessoryRecipeSortSettingResult DefaultSetting() => new();

    public override AccessoryRecipeElement[] Filter(AccessoryCategory filterCategory) => AccessoryRecipeElement.GetWithoutHidden(TargetList, this, filterCategory);
}
