/*
 * Finds the timelines for a feature of a command skill or of a status effect at a given action.
 * Both caches take the same path: the wanted effect type is first settled for the skill or status
 * effect as a whole, then that type and the feature sequence pick a group, and ForAction keeps the
 * rows that serve the action. Table groups by id and type, and byFeature adds the sequence as a
 * third part. Settling and filtering are shared through FeatureEffects, so a change there alters
 * both caches.
 */
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Data.Skill;

/// <summary>The timelines that play for the features of a command skill.</summary>
public static class CommandSkillfeatureEffectMasterCache
{
    /// <summary>
    /// The key leaves out the feature, so one key may stand for many rows and is read through
    /// Groups.
    /// </summary>
    internal static readonly MasterTable<(int, CommandSkillEffectType), CommandSkillfeatureEffectMasterResponse> Table = new(
        nameof(CommandSkillfeatureEffectMasterCache),
        data => data.CommandSkillfeatureEffectMasterResponse,
        effect => (effect.CommandSkillId, effect.CommandSkillEffectType));

    /// <summary>
    /// Built from Table, so it must stay below it: static fields are set in the order of the text.
    /// </summary>
    private static readonly TableIndex<(int, CommandSkillEffectType, int), CommandSkillfeatureEffectMasterResponse> byFeature =
        Table.By(effect => (effect.CommandSkillId, effect.CommandSkillEffectType, effect.CommandSkillFeatureSeq));

    public static IReadOnlyList<CommandSkillfeatureEffectMasterResponse> All => Table.All;

    public static ILookup<(int CommandSkillId, CommandSkillEffectType EffectType), CommandSkillfeatureEffectMasterResponse> ByCommandSkillIdAndEffectType => Table.Groups;

    public static ILookup<(int CommandSkillId, CommandSkillEffectType EffectType, int FeatureSequence), CommandSkillfeatureEffectMasterResponse> ByCommandSkillIdAndEffectTypeAndFeatureSequence => byFeature.Groups;

    /// <summary>
    /// Default is returned without a check that it has rows; if it has none, the lookups that use
    /// it come out empty.
    /// </summary>
    public static CommandSkillEffectType GetCommandSkillEffectTypeKey(int commandSkillId, CommandSkillEffectType effectType) =>
        ByCommandSkillIdAndEffectType.TypeFor(commandSkillId, effectType);

    public static IEnumerable<CommandSkillfeatureEffectMasterResponse> GetByCommandSkillIdAndEffectType(int commandSkillId, CommandSkillEffectType effectType) =>
        ByCommandSkillIdAndEffectType[(commandSkillId, GetCommandSkillEffectTypeKey(commandSkillId, effectType))];

    /// <summary>
    /// The type is settled before the feature is looked at. If a skill has rows of the wanted type
    /// for feature 1 only, feature 2 yields nothing, even where it has default rows.
    /// </summary>
    public static IEnumerable<CommandSkillfeatureEffectMasterResponse> Get(int commandSkillId, CommandSkillEffectType effectType, int featureSequence, int actionCount) =>
        ByCommandSkillIdAndEffectTypeAndFeatureSequence[(commandSkillId, GetCommandSkillEffectTypeKey(commandSkillId, effectType), featureSequence)].ForAction(actionCount);
}

/// <summary>The timelines that play for the features of a status effect.</summary>
public static class StatusEffectFeatureEffectMasterCache
{
    internal static readonly MasterTable<(int, CommandSkillEffectType), StatusEffectfeatureEffectMasterResponse> Table =
        new(nameof(StatusEffectFeatureEffectMasterCache), data => data.StatusEffectfeatureEffectMasterResponse, effect => (effect.StatusEffectId, effect.EffectType));

    private static readonly TableIndex<(int, CommandSkillEffectType, int), StatusEffectfeatureEffectMasterResponse> byFeature =
        Table.By(effect => (effect.StatusEffectId, effect.EffectType, effect.StatusEffectFeatureSeq));

    public static IReadOnlyList<StatusEffectfeatureEffectMasterResponse> All => Table.All;

    public static ILookup<(int StatusEffectId, CommandSkillEffectType EffectType), StatusEffectfeatureEffectMasterResponse> ByStatusEffectIdAndEffectType => Table.Groups;

    public static ILookup<(int StatusEffectId, CommandSkillEffectType EffectType, int FeatureSequence), StatusEffectfeatureEffectMasterResponse> ByStatusEffectIdAndEffectTypeAndFeatureSequence => byFeature.Groups;

    public static CommandSkillEffectType GetCommandSkillEffectTypeKey(int statusEffectId, CommandSkillEffectType effectType) =>
        ByStatusEffectIdAndEffectType.TypeFor(statusEffectId, effectType);

    public static IEnumerable<StatusEffectfeatureEffectMasterResponse> GetByStatusEffectIdAndEffectType(int statusEffectId, CommandSkillEffectType effectType) =>
        ByStatusEffectIdAndEffectType[(statusEffectId, GetCommandSkillEffectTypeKey(statusEffectId, effectType))];

    /// <summary>
    /// Take rows with ActionCount 0, 2 and 3, of which only the second has an
    /// AdditionalActionTimelineOffset. Action 1 gets the first row, action 2 the second, and action
    /// 3 both the second and the third.
    /// </summary>
    public static IEnumerable<StatusEffectfeatureEffectMasterResponse> Get(int statusEffectId, CommandSkillEffectType effectType, int featureSequence, int actionCount) =>
        ByStatusEffectIdAndEffectTypeAndFeatureSequence[(statusEffectId, GetCommandSkillEffectTypeKey(statusEffectId, effectType), featureSequence)].ForAction(actionCount);
}

/// <summary>
/// Works on both kinds of rows, which share no key names but the same key shape and
/// IFeatureEffectMasterResponse. Actions count from 1, and a row with 0 is taken as one for action
/// 1.
/// </summary>
file static class FeatureEffects
{
    /// <summary>Short effects are optional; what has none plays its default ones.</summary>
    public static CommandSkillEffectType TypeFor<T>(this ILookup<(int Id, CommandSkillEffectType EffectType), T> effects, int id, CommandSkillEffectType wanted) =>
        effects.Contains((id, wanted)) ? wanted : CommandSkillEffectType.Default;

    /// <summary>A row serves its own action, and later ones too when it says how far apart they play.</summary>
    public static IEnumerable<T> ForAction<T>(this IEnumerable<T> effects, int actionCount)
        where T : IFeatureEffectMasterResponse => effects.Where(effect =>
            Math.Max(effect.ActionCount, 1) == actionCount || (effect.ActionCount < actionCount && effect.AdditionalActionTimelineOffset.HasValue));
}
