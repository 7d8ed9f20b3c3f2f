/*
 * Keeps the on and off state behind the accessory book's filter toggles, by worn place, by
 * workshop and by support skill group. Each class starts from a saved setting, exposes its
 * switches read-only, and changes them only through its own methods. The first two can be reset as
 * a whole and read back as a flag value or an array, while a support skill group has one object
 * per switch.
 */
using Solvane.Quorin.Data.Skill;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;

/// <summary>A switch for each place where accessories are worn.</summary>
public sealed class AccessoryCategoryFilterButtons
{
    /// <summary>
    /// Keeps single-bit flags only: None (0) and All (127) are not powers of two, so they get no
    /// switch.
    /// </summary>
    private readonly Dictionary<AccessoryCategoryFilterType, ReactiveProperty<bool>> checks = Enum.GetValues<AccessoryCategoryFilterType>()
        .Where(static flag => int.IsPow2((int)flag))
        .ToDictionary(static flag => flag, static _ => new ReactiveProperty<bool>(false));

    public AccessoryCategoryFilterButtons(AccessoryCategoryFilterType defaultFilterType) => Reset(defaultFilterType);

    public IReadOnlyReactiveProperty<bool> IsHeadCheck => checks[AccessoryCategoryFilterType.Head];

    public IReadOnlyReactiveProperty<bool> IsFaceCheck => checks[AccessoryCategoryFilterType.FaceEar];

    public IReadOnlyReactiveProperty<bool> IsNeckCheck => checks[AccessoryCategoryFilterType.Neck];

    public IReadOnlyReactiveProperty<bool> IsBackCheck => checks[AccessoryCategoryFilterType.Back];

    public IReadOnlyReactiveProperty<bool> IsBodyCheck => checks[AccessoryCategoryFilterType.Body];

    public IReadOnlyReactiveProperty<bool> IsHandCheck => checks[AccessoryCategoryFilterType.Hand];

    public IReadOnlyReactiveProperty<bool> IsOtherCheck => checks[AccessoryCategoryFilterType.Other];

    public void Reset(AccessoryCategoryFilterType resetFilterType)
    {
        // The two calls together set every switch. For Head and Neck (5), the first turns on those
        // two, and the complement has the bits of the other five, which the second turns off. None
        // turns all off, and All turns all on.
        SwitchCheck(resetFilterType, true);
        SwitchCheck(~resetFilterType, false);
    }

    public void SwitchCheck(AccessoryCategoryFilterType switchFilterType, bool afterCheck)
    {
        // Takes combined flags, so one call can move several switches; None matches none of them.
        foreach (var (_, check) in checks.Where(pair => switchFilterType.HasFlag(pair.Key)))
        {
            check.Value = afterCheck;
        }
    }

    /// <summary>
    /// Joins the checked flags with OR, so Head and Neck give 1 | 4 = 5, and nothing checked gives
    /// None.
    /// </summary>
    public AccessoryCategoryFilterType GetCheckedFilterType() =>
        checks.Where(static pair => pair.Value.Value).Aggregate(AccessoryCategoryFilterType.None, static (all, pair) => all | pair.Key);
}

/// <summary>A switch for each workshop but the beginners'.</summary>
public sealed class CraftCategoryFilterButtons
{
    /// <summary>
    /// The ordered dictionary fixes the order in which GetCheckedCraftCategory lists its results,
    /// whatever order they were checked in.
    /// </summary>
    private readonly OrderedDictionary<CraftCategory, ReactiveProperty<bool>> checks = new()
    {
        [CraftCategory.Smithing] = new(false),
        [CraftCategory.Sewing] = new(false),
        [CraftCategory.Craftwork] = new(false),
        [CraftCategory.Alchemy] = new(false),
    };

    public CraftCategoryFilterButtons(CraftCategory[] checkedCraftCategories) => Reset(checkedCraftCategories);

    public IReadOnlyReactiveProperty<bool> IsBlackSmithCheck => checks[CraftCategory.Smithing];

    public IReadOnlyReactiveProperty<bool> IsSewingCheck => checks[CraftCategory.Sewing];

    public IReadOnlyReactiveProperty<bool> IsCraftCheck => checks[CraftCategory.Craftwork];

    public IReadOnlyReactiveProperty<bool> IsAlchemy => checks[CraftCategory.Alchemy];

    public void Reset(CraftCategory[] checkedCraftCategories)
    {
        foreach (var (category, check) in checks)
        {
            // Sets each switch either way, so an empty array turns all off; categories without a
            // switch are ignored here.
            check.Value = checkedCraftCategories.Contains(category);
        }
    }

    /// <summary>
    /// The category must be one of the four above; another one throws, as it does in GetIsCheck.
    /// </summary>
    public void SwitchCheck(CraftCategory craftCategory, bool afterEnable) => checks[craftCategory].Value = afterEnable;

    public bool GetIsCheck(CraftCategory category) => checks[category].Value;

    public CraftCategory[] GetCheckedCraftCategory() => [.. checks.Keys.Where(GetIsCheck)];
}

/// <summary>The switch for one group of support skills.</summary>
public sealed class SupportSkillGroupFilterButton(int[] settingSupportSkillGroupIds, int supportSkillGroupId)
{
    /// <summary>
    /// The setting is read once, at construction; later changes to the array do not move the
    /// switch.
    /// </summary>
    private readonly ReactiveProperty<bool> isCheck = new(settingSupportSkillGroupIds.Contains(supportSkillGroupId));

    /// <summary>
    /// Looked up by key at construction, so the id must exist in the name table.
    /// </summary>
    public SupportSkillGroupNameMasterResponse SupportSkillGroupNameMaster { get; } =
        SupportSkillGroupNameMasterCache.BySupportSkillGroupId[supportSkillGroupId];

    public IReadOnlyReactiveProperty<bool> IsCheck => isCheck;

    /// <summary>A switch for each group, on for those that a setting names.</summary>
    public static SupportSkillGroupFilterButton[] CreateAll(int[] settingSupportSkillGroupIds) =>
        [.. SupportSkillGroupNameMasterCache.AllSupportSkillGroupId.Select(id => new SupportSkillGroupFilterButton(settingSupportSkillGroupIds, id))];

    public void SwitchCheck(bool afterCheck) => isCheck.Value = afterCheck;
}
