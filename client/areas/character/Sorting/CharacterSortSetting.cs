/*
 * Holds the filters and the order of a character list, and decides which items the filters let
 * through. IsView tests a single item, while IsFiltering tells whether any filter is narrowed at
 * all. The order takes no part in either. The object is mutable and raises no notice when it
 * changes.
 */
using Solvane.Quorin.Areas.Book.Scripts.CharacterBook;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>Which characters a list shows, and in which order.</summary>
public sealed class CharacterSortSetting
{
    /// <summary>
    /// Object initializers run after this, so a caller needs to name only what differs from the
    /// defaults.
    /// </summary>
    public CharacterSortSetting() => InitialSetting();

    public CharacterSortSettingType SortSettingType { get; set; }

    public CharacterBookRewardCategoryFilterType CharacterBookRewardCategoryFilterType { get; set; }

    /// <summary>
    /// Used as flags by IsView: an owned entry needs the HasItem bit, one not owned the HasNotItem
    /// bit.
    /// </summary>
    public HasItemFilterType HasItemFilterType { get; set; }

    public EvolutionFilterType EvolutionFilterType { get; set; }

    public CharacterRoleTypes RoleFilterType { get; set; }

    public Elements ElementFilterType { get; set; }

    public CharacterSortType CharacterSortType { get; set; }

    /// <summary>All that the list could show, so that a filter can be tried out.</summary>
    public ISortableCharacter[] TargetSortList { get; set; } = [];

    /// <summary>
    /// Only carried along here; the setting popup shows it beside the predicted count.
    /// </summary>
    public int MaxListCount { get; set; }

    /// <summary>
    /// Narrowed means that at least one bit of the full value is missing. The filters of the book
    /// count here by SortSettingType, whereas IsView applies them by the type of the item.
    /// </summary>
    public bool IsFiltering => !RoleFilterType.HasFlag(CharacterRoleTypes.All)
        || !ElementFilterType.HasFlag(Elements.FiveElements)
        || (SortSettingType == CharacterSortSettingType.CharacterBook
            && (CharacterBookRewardCategoryFilterType != CharacterBookRewardCategoryFilterType.All
                || HasItemFilterType != HasItemFilterType.All
                || EvolutionFilterType != EvolutionFilterType.All));

    /// <summary>
    /// Resets the kind of list, its items and the count as well as the filters, so a setting of the
    /// book must be marked as CharacterBook again afterwards.
    /// </summary>
    public void InitialSetting()
    {
        SortSettingType = CharacterSortSettingType.CharacterList;
        CharacterBookRewardCategoryFilterType = CharacterBookRewardCategoryFilterType.All;
        HasItemFilterType = HasItemFilterType.All;
        EvolutionFilterType = EvolutionFilterType.All;
        RoleFilterType = CharacterRoleTypes.All;
        ElementFilterType = Elements.FiveElements;
        CharacterSortType = CharacterSortType.None;
        TargetSortList = [];
        MaxListCount = 0;
    }

    /// <summary>Whether the filters let an item through. Those of the book count only for its entries.</summary>
    public bool IsView(ISortableCharacter item) => item.IsViewRole(RoleFilterType)
        && item.IsViewElement(ElementFilterType)
        && (item is not CharacterBookUnit entry
            || (EvolutionFilterType.IsView(entry.CharacterMaster.EvolutionCount)
                && CharacterBookRewardCategoryFilterType.IsView(entry)
                && HasItemFilterType.HasFlag(entry.HasCharacter.Value ? HasItemFilterType.HasItem : HasItemFilterType.HasNotItem)));
}
