/*
 * Holds one filter choice for the accessory book and applies it. The scene that edits filters
 * builds an instance from its buttons, and Filter then tests the entries of TargetList one by one
 * through AccessoryBookUnit.IsViewBook, which reads the choice back. The defaults set here exclude
 * nothing, so IsFiltering stays false until a choice narrows one of them.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;

namespace Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;

/// <summary>How the player wants the book of accessories filtered.</summary>
public sealed class AccessoryBookSortSettingResult : AccessoryFilterBase<AccessoryBookUnit>
{
    /// <summary>The recipes for beginners go with any of them.</summary>
    public static CraftCategory[] AllCraftCategories { get; } = [.. Enum.GetValues<CraftCategory>().Except([CraftCategory.Initial])];

    public CraftCategory[] CraftCategories { get; init; } = AllCraftCategories;

    public HasItemFilterType HasItemFilterType { get; init; } = HasItemFilterType.All;

    public ReceiveBookRewardType ReceiveBookRewardType { get; init; } = ReceiveBookRewardType.All;

    /// <summary>
    /// Categories are compared by count, which holds while the array has no duplicates and no
    /// CraftCategory.Initial: one category fewer than the full set counts as filtering.
    /// </summary>
    public override bool IsFiltering => base.IsFiltering || CraftCategories.Length < AllCraftCategories.Length || HasItemFilterType != HasItemFilterType.All || ReceiveBookRewardType != ReceiveBookRewardType.All;

    public override string SortText => Describe(Term.Accessory.AccessoryRank.GetTerm(), isComplete: false);

    public static AccessoryBookSortSettingResult DefaultSetting() => new();

    public override AccessoryBookUnit[] Filter(AccessoryCategory filterCategory) => Array.FindAll(TargetList, unit => unit.IsViewBook(this, filterCategory));
}
