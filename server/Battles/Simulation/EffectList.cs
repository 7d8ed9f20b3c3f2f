/*
 * Keeps the status effects of one member and works out what they do to it. Attach refuses or
 * replaces effects so that a category appears only once, and Remove is the way out for an effect,
 * so the holder hears of each change. OnDealing and OnTaking send damage through the effects one
 * after another and use up their counts. PassTime makes due effects tick, then ends or flashes
 * those whose time is near.
 */
using System.Collections;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server.Battles;

/// <summary>The status effects on one member, at most one of a category.</summary>
internal sealed class EffectList(Member holder) : IEnumerable<Effect>
{
    private readonly List<Effect> effects = [];

    /// <summary>
    /// Evaluated lazily over the live list, so finish enumerating it before attaching or removing
    /// an effect.
    /// </summary>
    public IEnumerable<StatusEffectFeatureMasterResponse> Features => effects.SelectMany(static effect => effect.Master.Features);

    public bool DisablesAction => effects.Exists(static effect => effect.Master.DisablesAction());

    private Simulation Simulation => holder.Simulation;

    public Effect? Find(StatusEffectFeatureType type) => effects.Count == 0 ? null : effects.Find(effect => effect.Has(type));

    public bool Has(StatusEffectFeatureType type) => Find(type) is not null;

    public bool HasCategoryOf(int statusEffectId)
    {
        // Compares categories, not ids, so a stronger or weaker effect of the same category counts
        // too.
        var category = Simulation.Book.StatusEffects[statusEffectId].StatusEffectCategoryId;
        return effects.Exists(effect => effect.Master.StatusEffectCategoryId == category);
    }

    /// <summary>The sum of the first rates of a feature.</summary>
    public int RateOf(StatusEffectFeatureType type) => effects.Count == 0 ? 0 : effects.Sum(effect => effect.Master.Find(type)?.Rate1 ?? 0);

    /// <summary>False when the holder is guarded against the effect or carries a stronger one.</summary>
    public bool Attach(int statusEffectId, Member executor, int additionalCount = 0)
    {
        var master = Simulation.Book.StatusEffects[statusEffectId];
        if (holder.IsDead
            || (holder is BattleEnemy && master.Has(StatusEffectFeatureType.DeathSentence))
            || effects.Exists(held => held.Master.Blocks(master) || held.Master.Outranks(master)))
        {
            return false;
        }

        var effect = new Effect(master, executor, additionalCount);
        // Checked before anything is removed, so a refused effect leaves the one of its category
        // in place.
        if (effect.IsOrphaned)
        {
            return false;
        }

        // A held effect that outranks the new one has already led to false, so what is left of the
        // category gives way.
        RemoveAll(held => held.Master.StatusEffectCategoryId == master.StatusEffectCategoryId);
        effects.Add(effect);
        holder.MarkChanged();
        // The effect is already in the list here, so the holder can react to its own new state,
        // for instance by interrupting a waiting skill.
        holder.OnAttached(effect);
        if (effect.Has(StatusEffectFeatureType.Stunned))
        {
            Attach(StatusEffectRules.StunGuardId, executor);
        }

        return true;
    }

    public void Remove(Effect effect)
    {
        // The holder is told only if the effect was still in the list, so removing it twice does
        // no harm.
        if (effects.Remove(effect))
        {
            holder.MarkChanged();
            holder.OnRemoved(effect);
        }
    }

    public bool RemoveAll(Predicate<Effect> match)
    {
        // The matches are gathered first, because Remove changes the list.
        var found = effects.FindAll(match);
        found.ForEach(Remove);
        return found.Count > 0;
    }

    /// <summary>Removes one buff or debuff by chance, and tells whether there was any.</summary>
    public bool RemoveOne(BuffDebuffType kind)
    {
        var found = effects.FindAll(effect => effect.Master.BuffDebuffType == kind);
        if (found.Count > 0)
        {
            Remove(found[Simulation.Random.Next(found.Count)]);
        }

        return found.Count > 0;
    }

    /// <summary>Takes counts off an effect that has any, which ends with its last.</summary>
    public void Use(Effect effect, int uses = 1)
    {
        if (uses > 0 && effect.Count is not null)
        {
            holder.MarkChanged();
            // Below 1 rather than at 0, because several uses can come at once: 2 counts less 3
            // uses gives -1 and ends the effect.
            if ((effect.Count -= uses) < 1)
            {
                Remove(effect);
            }
        }
    }

    public int OnDealing(int damage, Elements element) => Through(damage, element, StatusEffectRules.OnDealing);

    public int OnTaking(int damage, Elements element)
    {
        // In ten-thousandths: 2,000 up and 500 down give 11,500, or 1.15 times the damage. The
        // floor of 0 keeps a large reduction from turning damage into a negative number.
        var rate = 10_000 + RateOf(StatusEffectFeatureType.DamagedUpRate) - RateOf(StatusEffectFeatureType.DamagedDownRate);
        return Through(RateUtil.Multiplication(damage, Math.Max(0, rate)), element, StatusEffectRules.OnTaking);
    }

    public void PassTime()
    {
        if (effects.Count == 0)
        {
            return;
        }

        // A copy, because ticking and ageing can remove effects. Ticks come before ageing, so one
        // that falls due at the very end still happens.
        foreach (var effect in effects.ToArray())
        {
            if (effect.Interval > 0 && effect.NextTickAt <= Simulation.Now && !holder.IsDead)
            {
                // Counted from the planned time, not from now, so late steps don't shift the beat:
                // with an interval of 3,000, a tick due at 4,000 but made at 4,100 is still
                // followed by 7,000.
                effect.NextTickAt += effect.Interval;
                Tick(effect);
            }

            // Asked again, because the tick may just have killed the holder.
            if (!holder.IsDead)
            {
                Age(effect);
            }
        }
    }

    public IEnumerator<Effect> GetEnumerator() => effects.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Multiplied as long to avoid overflow, and at least 1: 50,000 millionths of 2,000 are 100,
    /// and of 10 they would round down to 0 but give 1.
    /// </summary>
    private static int Share(int value, int millionths) => Math.Max(1, (int)((long)value * millionths / 1_000_000));

    private int Through(int damage, Elements element, Func<StatusEffectMasterParameterResponse, int, Elements, (int, int)> change)
    {
        // Each effect gets the damage that the one before it has left. The copy is needed because
        // Use may remove a spent effect.
        foreach (var effect in effects.ToArray())
        {
            (damage, var uses) = change(effect.Master, damage, element);
            Use(effect, uses);
        }

        return damage;
    }

    private void Tick(Effect effect)
    {
        if (effect.Master.Find(StatusEffectFeatureType.HealHpOverTime) is { } regeneration)
        {
            Simulation.Report.Show(holder, effect, holder.Heal(Share(effect.ExecutorPower.Recovery, regeneration.Rate1), holder));
        }

        if (effect.Master.Find(StatusEffectFeatureType.DamageOverTime) is { } poison)
        {
            Simulation.Report.Show(holder, effect, holder.Hurt(Share(effect.ExecutorPower.Attack, poison.Rate1), effect.Executor, HpParameterChangeReason.Poison));
        }
    }

    private void Age(Effect effect)
    {
        if (effect.IsOrphaned)
        {
            Remove(effect);
        }
        else if (effect.EndsAt <= Simulation.Now)
        {
            Remove(effect);
            // Only running out of time carries out the sentence. An effect that is removed or
            // orphaned before that kills nobody.
            if (effect.Has(StatusEffectFeatureType.DeathSentence))
            {
                Simulation.Report.Show(holder, holder.Hurt(holder.Hp, effect.Executor, HpParameterChangeReason.InstantDeath));
            }
        }
        else if (!effect.IsFlashing && effect.EndsAt - Simulation.Now <= StatusEffectRules.FlashMilliseconds)
        {
            // Set so that the notice goes out once for an effect, not at every step.
            effect.IsFlashing = true;
            Simulation.Report.Flashes.Add(new() { BattleMemberId = holder.Id, HistoryId = effect.HistoryId, IsFlash = true });
        }
    }
}
