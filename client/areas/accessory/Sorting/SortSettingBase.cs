using Solvane.Quorin.Data.Skill;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>How the player wants a list filtered and sorted. It lives as long as the list's screen.</summary>
public abstract class SortSettingBase<TItem>
{
    /// <summary>All items of the screen, before filtering.</summary>
    public TItem[] TargetList { get; set; } = [];

    /// <summary>Whether it may hide something.</summary>
    public abstract bool IsFiltering { get; }

    /// <summary>Names the order.</summary>
    public abstract string SortText { get; }

    /// <summary>The items that it lets through.</summary>
    public abstract TItem[] Filter(AccessoryCategory filterCategory);

    protected static string Describe(string sortType, bool isComplete) => isComplete ? sortType : sortType + Term.Shared.SortOrderUnitName.GetTerm();
}

/// <summary>The setting of a list whose items are accessories, or make them.</summary>
public abstract class AccessoryFilterBase<TItem> : SortSettingBase<TItem>
{
    /// <summary>Only what avatars can wear.</summary>
    public bool HasAvatarPartsIdOnly { get; init; }

    /// <summary>An accessory is shown if its base skills are of one of these.</summary>
    public int[] SupportSkillGroupIds { get => field ?? SupportSkillGroupNameMasterCache.AllSupportSkillGroupId; init; }

    public override bool IsFiltering => HasAvatarPartsIdOnly || SupportSkillGroupIds.Length < SupportSkillGroupNameMasterCache.BySupportSkillGroupId.Count;

    /// <summary>The tests that all these lists share.</summary>
    public bool Lets(AccessoryMaster master, AccessoryCategory filterCategory) =>
        (filterCategory == AccessoryCategory.None || filterCategory == master.AccessoryCategory)
        && (!HasAvatarPartsIdOnly || master.AvatarPartSlotPatternId >= 0)
        && master.SupportSkillGroupIds.ContainsAny(SupportSkillGroupIds);
}
