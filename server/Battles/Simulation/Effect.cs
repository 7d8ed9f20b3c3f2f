/*
 * Holds one running status effect: the master it follows, who applied it, and the count, end and
 * tick times that limit it. The constructor fixes all this from the master's lifetime flags and
 * the current time, and looks up the parent of a damage link on the executor. EffectList drives it
 * from then on, taking counts off, moving the next tick forward and asking IsOrphaned whether it
 * must go. ToRecord turns its present state into what clients are told.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server.Battles;

/// <summary>A status effect on a member.</summary>
internal sealed class Effect
{
    public Effect(StatusEffectMasterParameterResponse master, Member executor, int additionalCount)
    {
        var simulation = executor.Simulation;
        Master = master;
        Executor = executor;
        ExecutorPower = executor.Power;
        HistoryId = simulation.NextHistoryId();
        // Null without the count lifetime, and EffectList.Use then leaves the effect alone.
        Count = Lasts(StatusEffectLifetimeType.Count) ? master.EffectCount + additionalCount : null;
        // Null without the time lifetime. Comparisons with null are false, so such an effect
        // neither flashes nor runs out in EffectList.Age.
        EndsAt = Lasts(StatusEffectLifetimeType.Time) ? simulation.Now + master.EffectDurationMin : null;
        // Max skips features without an interval and gives null if none has one, so 0 means no
        // ticking. With several, the longest sets the beat.
        Interval = master.Features.Max(static feature => feature.FireInterval) ?? 0;
        NextTickAt = simulation.Now + Interval;
        // Stays null if the executor carries no parent effect. A child whose life depends on
        // another effect is then orphaned at once, and Attach refuses it.
        Parent = master.Has(StatusEffectFeatureType.DamageLinkChild) ? executor.Effects.Find(StatusEffectFeatureType.DamageLinkParent) : null;
    }

    public StatusEffectMasterParameterResponse Master { get; }

    public Member Executor { get; }

    /// <summary>As it was when the effect began. Poison and regeneration draw on it.</summary>
    public IPower ExecutorPower { get; }

    public int HistoryId { get; }

    public int? Count { get; set; }

    public int? EndsAt { get; }

    /// <summary>0 for an effect that doesn't tick.</summary>
    public int Interval { get; }

    public int NextTickAt { get; set; }

    public bool IsFlashing { get; set; }

    /// <summary>For the child of a damage link: the effect on the executor that it hangs on.</summary>
    public Effect? Parent { get; }

    /// <summary>Whether what the effect hangs on is gone.</summary>
    public bool IsOrphaned =>
        (Lasts(StatusEffectLifetimeType.ExecutorAlive) && (Executor.IsDead || !Executor.IsOnField))
        || (Lasts(StatusEffectLifetimeType.OtherStatusEffectAlive) && !(Executor.IsOnField && Executor.Effects.Contains(Parent)));

    public bool Has(StatusEffectFeatureType type) => Master.Has(type);

    public StatusEffectResponse ToRecord(int now) => new()
    {
        HistoryId = HistoryId,
        StatusEffectId = Master.StatusEffectId,
        Features = [.. Master.Features.Select(feature => ToRecord((StatusEffectFeatureType)feature.FeatureType))],
        RemainCount = Count,
        IsFlash = IsFlashing,
        RemainMilliseconds = EndsAt is { } end ? Math.Max(0, end - now) : null,
    };

    private StatusEffectFeatureResponse ToRecord(StatusEffectFeatureType type) => type == StatusEffectFeatureType.DamageLinkChild
        ? new DamageLinkBuffFeatureResponse { FeatureType = type, LinkParentMember = Executor.Id, LinkParentStatusEffectHistoryId = Parent?.HistoryId ?? 0 }
        : new StatusEffectFeatureResponse { FeatureType = type };

    /// <summary>
    /// The lifetime is a set of flags, so one effect can end by count, by time and with its
    /// executor, whichever comes first.
    /// </summary>
    private bool Lasts(StatusEffectLifetimeType kind) => (Master.LifetimeType & kind) != 0;
}
