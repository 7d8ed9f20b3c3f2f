/*
 * Declares the master tables of skills and status effects, from icons and timelines to the types
 * and features of support skills. A cache opens its table through Unique where a key stands for
 * one row, and through Groups where rows may share it. Some add a second index, or a digest that
 * is worked out from the same rows. SupportSkill takes its type and its features from here, so
 * those two tables must be registered before such a skill is made.
 */
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Data.Skill;

public static class CommandSkillIconAssetMasterCache
{
    internal static readonly MasterTable<int, CommandSkillIconAssetMasterResponse> Table =
        new(nameof(CommandSkillIconAssetMasterCache), data => data.CommandSkillIconAssetMasterResponse, icon => icon.CommandSkillIconId);

    public static IReadOnlyDictionary<int, CommandSkillIconAssetMasterResponse> ByCommandSkillIconId => Table.Unique;
}

/// <summary>What is seen and heard while a skill runs.</summary>
public static class CommandSkillTimelineMasterCache
{
    /// <summary>
    /// The key is the timeline and not the single item, so one id leads to everything that plays on
    /// it.
    /// </summary>
    internal static readonly MasterTable<long, CommandSkillTimelineMasterResponse> Table =
        new(nameof(CommandSkillTimelineMasterCache), data => data.CommandSkillTimelineMasterResponse, item => item.TimelineId);

    public static ILookup<long, CommandSkillTimelineMasterResponse> ByTimelineId => Table.Groups;
}

public static class ModeSkillMasterCache
{
    internal static readonly MasterTable<int, ModeSkillMasterResponse> Table =
        new(nameof(ModeSkillMasterCache), data => data.ModeSkillMasterResponse, skill => skill.ModeSkillId);

    public static IReadOnlyDictionary<int, ModeSkillMasterResponse> ByModeSkillId => Table.Unique;
}

public static class StatusEffectCategoryMasterCache
{
    internal static readonly MasterTable<int, StatusEffectCategoryMasterResponse> Table =
        new(nameof(StatusEffectCategoryMasterCache), data => data.StatusEffectCategoryMasterResponse, category => category.StatusEffectCategoryId);

    /// <summary>
    /// The key is nullable because a category's group id is.
    /// </summary>
    private static readonly TableIndex<int?, StatusEffectCategoryMasterResponse> byGroup = Table.By(category => category.StatusEffectGroupId);
    /// <summary>
    /// Filtered when the table is registered and not at each read, so a changed condition takes
    /// effect only with the next registration.
    /// </summary>
    private static readonly TableDigest<StatusEffectCategoryMasterResponse[]> resistTargets = Table.Digest(
        categories => categories.Where(category => category.StatusEffectFlags.HasFlag(StatusEffectFlags.ShowsResistance)).ToArray());

    public static IReadOnlyDictionary<int, StatusEffectCategoryMasterResponse> ByCategoryId => Table.Unique;

    public static ILookup<int?, StatusEffectCategoryMasterResponse> ByGroupId => byGroup.Groups;

    /// <summary>Those that resistance displays list.</summary>
    public static StatusEffectCategoryMasterResponse[] ResistTargets => resistTargets.Value;
}

public static class StatusEffectMasterCache
{
    internal static readonly MasterTable<int, StatusEffectMasterResponse> Table =
        new(nameof(StatusEffectMasterCache), data => data.StatusEffectMasterResponse, effect => effect.StatusEffectId);

    /// <summary>
    /// Leads from a category to its effects; the row itself only leads the other way.
    /// </summary>
    private static readonly TableIndex<int, StatusEffectMasterResponse> byCategory = Table.By(effect => effect.StatusEffectCategoryId);

    public static IReadOnlyDictionary<int, StatusEffectMasterResponse> ByStatusEffectId => Table.Unique;

    public static ILookup<int, StatusEffectMasterResponse> ByCategoryId => byCategory.Groups;
}

public static class StatusEffectVisualSetMasterCache
{
    /// <summary>
    /// The id names the set and not its members, so it may repeat from row to row.
    /// </summary>
    internal static readonly MasterTable<int, StatusEffectVisualSetMasterResponse> Table =
        new(nameof(StatusEffectVisualSetMasterCache), data => data.StatusEffectVisualSetMasterResponse, set => set.StatusEffectVisualSetId);

    public static ILookup<int, StatusEffectVisualSetMasterResponse> ByStatusEffectVisualSetId => Table.Groups;
}

public static class StatusEffectIconAssetMasterCache
{
    /// <summary>
    /// An icon may have several rows, so only its id and Seq together name one.
    /// </summary>
    internal static readonly MasterTable<(int, int), StatusEffectIconAssetMasterResponse> Table =
        new(nameof(StatusEffectIconAssetMasterCache), data => data.StatusEffectIconAsssetMasterResponse, icon => (icon.StatusEffectIconId, icon.Seq));

    /// <summary>
    /// Uses the first part of the key alone: rows (7, 1) and (7, 2) are two entries in Table but
    /// one group under 7 here.
    /// </summary>
    private static readonly TableIndex<int, StatusEffectIconAssetMasterResponse> byIcon = Table.By(icon => icon.StatusEffectIconId);

    public static IReadOnlyDictionary<(int StatusEffectIconId, int Seq), StatusEffectIconAssetMasterResponse> ByIconIdAndNum => Table.Unique;

    public static ILookup<int, StatusEffectIconAssetMasterResponse> ByIconId => byIcon.Groups;

    /// <summary>
    /// A lookup answers an unknown id with an empty sequence, so callers need no check before they
    /// loop.
    /// </summary>
    public static IEnumerable<StatusEffectIconAssetMasterResponse> GetIcon(int statusEffectIconId) => ByIconId[statusEffectIconId];
}

public static class SupportSkillTypeMasterCache
{
    /// <summary>
    /// SupportSkill reads its type with the indexer and has no fallback, so each type id it is
    /// given needs a row here.
    /// </summary>
    internal static readonly MasterTable<int, SupportSkillTypeMasterResponse> Table =
        new(nameof(SupportSkillTypeMasterCache), data => data.SupportSkillTypeMasterResponse, type => type.SupportSkillTypeId);

    public static IReadOnlyDictionary<int, SupportSkillTypeMasterResponse> BySupportSkillTypeId => Table.Unique;
}

public static class SupportSkillFeatureMasterCache
{
    /// <summary>
    /// Keyed by the type that owns the feature. SupportSkill makes one SupportSkillFeature from
    /// each row of the group, and a type without rows gives a skill without features.
    /// </summary>
    internal static readonly MasterTable<int, SupportSkillFeatureMasterReponse> Table =
        new(nameof(SupportSkillFeatureMasterCache), data => data.SupportSkillFeatureMasterReponses, feature => feature.SupportSkillTypeId);

    public static ILookup<int, SupportSkillFeatureMasterReponse> BySupportSkillTypeId => Table.Groups;
}

public static class SupportSkillGroupNameMasterCache
{
    internal static readonly MasterTable<int, SupportSkillGroupNameMasterResponse> Table =
        new(nameof(SupportSkillGroupNameMasterCache), data => data.SupportSkillGroupNameMasterResponse, group => group.SupportSkillGroupId);

    /// <summary>
    /// Takes one id from each row when the table is registered. It removes no duplicates, so it
    /// relies on the ids being unique, as BySupportSkillGroupId does.
    /// </summary>
    private static readonly TableDigest<int[]> ids = Table.Digest(groups => groups.Select(group => group.SupportSkillGroupId).ToArray());

    public static IReadOnlyDictionary<int, SupportSkillGroupNameMasterResponse> BySupportSkillGroupId => Table.Unique;

    public static int[] AllSupportSkillGroupId => ids.Value;
}
