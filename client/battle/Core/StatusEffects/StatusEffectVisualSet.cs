/*
 * Sorts the visual rows of one status effect by when they apply and hands out their effect ids,
 * trigger names and combined element. The queries are lazy filters over one fixed array of rows.
 */
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>The triggers that start and end something that a figure does by itself.</summary>
public sealed record UniqueEffectInfo(string UniqueEffectName, string? UniqueEffectRemoveName);

/// <summary>How a status effect shows: while it lasts, each time it acts, and when it ends.</summary>
public sealed class StatusEffectVisualSet(IEnumerable<StatusEffectVisualSetMasterResponse> responses)
{
    /// <summary>
    /// Copied once, so that repeated queries don't run the source sequence again.
    /// </summary>
    private readonly StatusEffectVisualSetMasterResponse[] rows = [.. responses];

    /// <summary>
    /// Joins the flags of the rows that have an element. An operation with null gives null, so the
    /// fallbacks keep whichever side is set: Fire, null, Water gives Fire, Fire, then Fire and
    /// Water. With no element at all it is Neutral.
    /// </summary>
    public Elements Element => rows.Aggregate((Elements?)null, static (all, row) => (all | row.Element) ?? all ?? row.Element) ?? Elements.Neutral;

    public IEnumerable<int> GetPeriodEffectId() => EffectIds(StatusEffectVisualType.VisualEffect);

    public IEnumerable<int> GetOnEndEffectId() => EffectIds(StatusEffectVisualType.VisualEffectOnEnd);

    /// <summary>
    /// Reads the same rows as GetPeriodEffectId, so one row can yield both an id and a name.
    /// </summary>
    public IEnumerable<UniqueEffectInfo> GetPeriodUniqueEffectName() => Rows(StatusEffectVisualType.VisualEffect)
        .Where(static row => !string.IsNullOrEmpty(row.UniqueEffectName))
        .Select(static row => new UniqueEffectInfo(row.UniqueEffectName, row.UniqueEffectRemoveName));

    public IEnumerable<(int EffectId, string? TriggerName)> GetVisualEffectOnExecution() => Rows(StatusEffectVisualType.VisualEffectOnExecution)
        .Where(static row => row.EffectId.HasValue)
        .Select(static row => (row.EffectId!.Value, (string?)row.TriggerName));

    public bool ContainsPeriodEffectId(int effectId) => GetPeriodEffectId().Contains(effectId);

    public bool ContainsOnEndEffectId(int effectId) => GetOnEndEffectId().Contains(effectId);

    public bool ContainsPeriodUniqueEffectName(string uniqueEffectName) => GetPeriodUniqueEffectName().Any(effect => effect.UniqueEffectName == uniqueEffectName);

    private IEnumerable<StatusEffectVisualSetMasterResponse> Rows(StatusEffectVisualType type) => rows.Where(row => row.StatusEffectVisualType == type);

    /// <summary>
    /// OfType drops the rows without an id.
    /// </summary>
    private IEnumerable<int> EffectIds(StatusEffectVisualType type) => Rows(type).Select(static row => row.EffectId).OfType<int>();
}
