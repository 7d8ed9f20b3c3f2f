/*
 * Keeps one battle member's status effects in step with the server's records and turns each change
 * into state and streams for views to follow. UpdateStatusEffects matches records to present
 * effects by HistoryId, updates or removes those, adds the new ones and then refreshes the
 * category dictionary. The boolean properties are worked out again when the number of effects
 * changes, and the visual streams compare a changed effect with those present at that moment.
 * Breaks of the stun barrier are drawn from the category dictionary, which changes only once a
 * whole record has been applied.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Data.Skill;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The status effects on one member, and all that follows from them for its skills and its views.</summary>
public sealed class MemberStatusEffect : BattleLogic
{
    private readonly BattleMember member;
    /// <summary>
    /// In order of arrival. The lookups for the barrier and for a category take the last match, so
    /// the newest effect wins.
    /// </summary>
    private readonly ReactiveCollection<StatusEffect> statusEffects = [];
    /// <summary>
    /// This list and the negative one hold the same objects as statusEffects, split by view type.
    /// Add, Remove and ClearStatusEffects have to keep all three in line.
    /// </summary>
    private readonly ReactiveCollection<StatusEffect> positiveStatusEffects = [];
    private readonly ReactiveCollection<StatusEffect> negativeStatusEffects = [];
    private readonly ReactiveDictionary<int, StatusEffect?> byCategoryId = new();
    private readonly ReactiveProperty<StatusEffect?> stunBarrier = new((StatusEffect?)null);
    /// <summary>
    /// Switched only by BeginFlashing and EndFlashing. The IsFlash of the single effects doesn't
    /// feed it.
    /// </summary>
    private readonly ReactiveProperty<bool> isFlashing = new(false);
    private readonly ReactiveProperty<int?> deathSentenceRemainTime = new((int?)null);

    public MemberStatusEffect(BattleMember member)
    {
        this.member = member;
        // The member's feature list is read again at each change of the count, not once here.
        HasBadStatusEffect = While(() => member.WeakMotionStatusEffectFeatures.Any(HasStatusEffectFeature));
        IsResurrectionBuffMode = While(() => statusEffects.Any(static effect => effect.IsResurrectionBuff));
        IsDancing = WhileAny(StatusEffectFeatureType.DanceTarget, StatusEffectFeatureType.DanceExecutor);
        IsSleeping = WhileAny(StatusEffectFeatureType.Sleep);
        IsSpecialWait = WhileAny(StatusEffectFeatureType.SpecialWaitSkill);
        IsStunned = WhileAny(StatusEffectFeatureType.Stunned);
        HasDeathSentence = WhileAny(StatusEffectFeatureType.DeathSentence);
        HasHealOrDamageHpOvertimeStatusEffect = WhileAny(StatusEffectFeatureType.HealHpOverTime, StatusEffectFeatureType.DamageOverTime);
        HasMpHealingSpeedUpOrDownStatusEffect = WhileAny(StatusEffectFeatureType.MpHealingSpeedUp, StatusEffectFeatureType.MpHealingSpeedDown);
        WatchStunBarrier();
    }

    public IReadOnlyReactiveCollection<StatusEffect> StatusEffects => statusEffects;

    public IReadOnlyReactiveCollection<StatusEffect> PositiveStatusEffects => positiveStatusEffects;

    public IReadOnlyReactiveCollection<StatusEffect> NegativeStatusEffects => negativeStatusEffects;

    /// <summary>A category whose effect has ended stays, with null.</summary>
    public IReadOnlyReactiveDictionary<int, StatusEffect?> ByStatusEffectCategoryId => byCategoryId;

    public IReadOnlyReactiveProperty<StatusEffect?> StunBarrierStatusEffect => stunBarrier;

    public IReadOnlyReactiveProperty<bool> HasHealOrDamageHpOvertimeStatusEffect { get; }

    public IReadOnlyReactiveProperty<bool> HasMpHealingSpeedUpOrDownStatusEffect { get; }

    public IReadOnlyReactiveProperty<bool> HasBadStatusEffect { get; }

    public IReadOnlyReactiveProperty<bool> IsDancing { get; }

    public IReadOnlyReactiveProperty<bool> IsSleeping { get; }

    public IReadOnlyReactiveProperty<bool> IsSpecialWait { get; }

    public IReadOnlyReactiveProperty<bool> IsResurrectionBuffMode { get; }

    public IReadOnlyReactiveProperty<bool> IsStunned { get; }

    public IReadOnlyReactiveProperty<bool> IsFlashing => isFlashing;

    public IReadOnlyReactiveProperty<bool> HasDeathSentence { get; }

    /// <summary>In milliseconds, as the server last said.</summary>
    public IReadOnlyReactiveProperty<int?> DeathSentenceRemainTime => deathSentenceRemainTime;

    /// <summary>
    /// Evaluated anew on each enumeration, so it reflects the list at that moment. Effects without
    /// a visual set drop out.
    /// </summary>
    private IEnumerable<StatusEffectVisualSet> Visuals => statusEffects.Select(static effect => effect.EffectVisual).OfType<StatusEffectVisualSet>();

    /// <inheritdoc cref="StatusEffect.HasFeature"/>
    public bool HasStatusEffectFeature(StatusEffectFeatureType type)
    {
        for (var i = 0; i < statusEffects.Count; i++)
        {
            if (statusEffects[i].HasFeature(type))
            {
                return true;
            }
        }

        return false;
    }

    public bool HasPositiveStatusEffectHealHpOverTime() => HasStatusEffectFeature(StatusEffectFeatureType.HealHpOverTime);

    public bool HasNegativeStatusEffectDamageOverTime() => HasStatusEffectFeature(StatusEffectFeatureType.DamageOverTime);

    public bool HasMpHealingSpeedUp() => HasStatusEffectFeature(StatusEffectFeatureType.MpHealingSpeedUp);

    public bool HasMpHealingSpeedDown() => HasStatusEffectFeature(StatusEffectFeatureType.MpHealingSpeedDown);

    public bool HasDeathSentenceEffect() => HasStatusEffectFeature(StatusEffectFeatureType.DeathSentence);

    /// <summary>Lasting effects to start, those of the present status effects first. One that two share starts once.</summary>
    public IObservable<int> OnStatusEffectVisualEffectAddRequested() => Starting(static visual => visual.GetPeriodEffectId(), static id => id);

    /// <summary>Lasting effects to stop. One that two share stops with the second.</summary>
    public IObservable<int> OnStatusEffectVisualEffectRemoveRequested() => Ending(static visual => visual.GetPeriodEffectId(), static id => id);

    /// <summary>
    /// Keyed by the name alone: two infos with the same name count as one effect even if their
    /// remove names differ.
    /// </summary>
    public IObservable<UniqueEffectInfo> OnStatusEffectVisualEffectAddRequestedByUniqueEffect() =>
        Starting(static visual => visual.GetPeriodUniqueEffectName(), static effect => effect.UniqueEffectName);

    public IObservable<UniqueEffectInfo> OnStatusEffectVisualEffectRemoveRequestedByUniqueEffect() =>
        Ending(static visual => visual.GetPeriodUniqueEffectName(), static effect => effect.UniqueEffectName);

    /// <summary>Effects to play once, when a status effect acts or ends.</summary>
    public IObservable<(int EffectId, string? TriggerName)> OnStatusEffectVisualEffectPlayOneceRequested() =>
        Ending(static visual => visual.GetOnEndEffectId(), static id => id).Select(static id => (id, (string?)null))
            .Merge(PresentAndAdded().SelectMany(static effect => effect.OnExecuteEffectRequested()));

    /// <summary>
    /// Covers the effects present on subscription and those added later, but only the features that
    /// implement the interface.
    /// </summary>
    public IObservable<IStatusEffectUniqueEffectRequest> StatusEffectUniqueEffectRequest() =>
        PresentAndAdded().SelectMany(static effect => effect.Features.OfType<IStatusEffectUniqueEffectRequest>());

    /// <summary>Brings the list in line with a record's. Null says nothing; an empty list ends them all.</summary>
    /// <param name="isFirstUpdate">What has befallen the member before it came is silent.</param>
    public void UpdateStatusEffects(StatusEffectResponse[]? responses, bool isFirstUpdate = false)
    {
        // With nothing present and nothing sent there is nothing to match, so the category pass is
        // skipped as well.
        if (responses is null || responses.Length + statusEffects.Count == 0)
        {
            return;
        }

        // Starts with every record and loses those that match a present effect, so what remains is
        // new. With 1 and 2 present and records 2 and 3, effect 1 is removed, 2 updated and 3
        // added. A HistoryId that occurs twice in one record set throws here.
        var unmatched = responses.ToDictionary(static record => record.HistoryId);
        // Loops over a copy, because Remove changes the list on the way.
        foreach (var effect in statusEffects.ToArray())
        {
            if (unmatched.Remove(effect.HistoryId, out var record))
            {
                effect.Update(record);
            }
            else
            {
                Remove(effect);
            }
        }

        // Filters the responses rather than reading the dictionary, which keeps the server's
        // order. ToList matters: a lazy query would build new StatusEffect objects on each pass,
        // and OnAfterAdd would reach other objects than Add did.
        var added = responses.Where(record => unmatched.ContainsKey(record.HistoryId)).Select(record => new StatusEffect(member, record)).ToList();
        added.ForEach(effect => Add(effect, isFirstUpdate));
        UpdateByCategoryId();
        // Comes last, so that a feature finds all the new effects listed and the categories up to
        // date.
        added.ForEach(static effect => effect.OnAfterAdd());
    }

    /// <summary>
    /// An id that isn't in the list is ignored.
    /// </summary>
    public void UpdateFlashStatusEffect(int historyId, bool isFlash) => statusEffects.FirstOrDefault(effect => effect.HistoryId == historyId)?.UpdateIsFlash(isFlash);

    public void ApplyStatusEffectIntervalExecuted(long tick, StatusEffectFeatureExecutionResponse response) => member.ExecuteActivity(response.Target.Activities);

    public void UpdateDeathSentenceRemainTime(int? remainMilliSeconds) => deathSentenceRemainTime.Value = remainMilliSeconds;

    public void BeginFlashing() => isFlashing.Value = true;

    public void EndFlashing() => isFlashing.Value = false;

    /// <summary>Drops every effect at once, without the effects that go with an end.</summary>
    public void ClearStatusEffects()
    {
        // The copy keeps the effects reachable for disposal after the lists are emptied. Clear
        // raises a reset instead of single removals, so the streams built on ObserveRemove stay
        // silent.
        var dropped = statusEffects.ToList();
        statusEffects.Clear();
        positiveStatusEffects.Clear();
        negativeStatusEffects.Clear();
        stunBarrier.Value = null;
        deathSentenceRemainTime.Value = null;
        dropped.ForEach(static effect => effect.Dispose());
    }

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        // The effects are disposed but left in the list, so no removal is announced.
        foreach (var effect in statusEffects)
        {
            effect.Dispose();
        }
    }

    /// <summary>
    /// Evaluated only when the number of effects changes. An update that swaps the record of a
    /// present effect doesn't trigger it.
    /// </summary>
    private IReadOnlyReactiveProperty<bool> While(Func<bool> holds) => Latest(statusEffects.ObserveCountChanged().Select(_ => holds()), false);

    private IReadOnlyReactiveProperty<bool> WhileAny(params StatusEffectFeatureType[] features) => While(() => features.Any(HasStatusEffectFeature));

    /// <summary>
    /// Defer takes the snapshot when someone subscribes, not when the method is called, so a late
    /// subscriber still gets the effects of that moment.
    /// </summary>
    private IObservable<StatusEffect> PresentAndAdded() => Observable.Defer(() => Added().StartWith([.. statusEffects]));

    private IObservable<StatusEffect> Added() => statusEffects.ObserveAdd().Select(static added => added.Value);

    /// <summary>
    /// An added effect is already in the list when its notice arrives, so a count of one means that
    /// it alone shows the visual. If A and B both show 7, adding A counts one and starts it; adding
    /// B counts two and starts nothing. Those present on subscription are sent first, without
    /// duplicates.
    /// </summary>
    private IObservable<T> Starting<T, TKey>(Func<StatusEffectVisualSet, IEnumerable<T>> shows, Func<T, TKey> key) => Observable.Defer(() =>
        ShownBy(Added(), shows, key, holders: 1).StartWith([.. Visuals.SelectMany(shows).DistinctBy(key)]));

    /// <summary>
    /// A removed effect has already left the list when its notice arrives, so zero means that
    /// nobody shows the visual any more. If A and B both show 7, removing A leaves one and is
    /// silent, and removing B leaves none and sends 7.
    /// </summary>
    private IObservable<T> Ending<T, TKey>(Func<StatusEffectVisualSet, IEnumerable<T>> shows, Func<T, TKey> key) =>
        ShownBy(statusEffects.ObserveRemove().Select(static removed => removed.Value), shows, key, holders: 0);

    /// <summary>What the changed effects show, as far as just so many of the present ones show it.</summary>
    private IObservable<T> ShownBy<T, TKey>(IObservable<StatusEffect> changes, Func<StatusEffectVisualSet, IEnumerable<T>> shows, Func<T, TKey> key, int holders) =>
        changes.SelectMany(effect => effect.EffectVisual is { } visual ? shows(visual) : [])
            .Where(shown => Visuals.Count(other => shows(other).Select(key).Contains(key(shown))) == holders);

    /// <summary>
    /// Null for the other view types, such as a stun barrier, which then appear only in the full
    /// list.
    /// </summary>
    private ReactiveCollection<StatusEffect>? ListOf(StatusEffect effect) => effect.ViewType switch
    {
        StatusEffectViewType.Positive => positiveStatusEffects,
        StatusEffectViewType.Negative => negativeStatusEffects,
        _ => null,
    };

    private void Add(StatusEffect effect, bool isSilent)
    {
        // Subscribers of the full list run inside this call, before the positive or negative list
        // and the barrier have been brought up to date.
        statusEffects.Add(effect);
        ListOf(effect)?.Add(effect);
        FindStunBarrier();
        if (!isSilent)
        {
            CryOut(effect);
        }

        // Applies to silent additions too: isSilent holds back only the voice. The effect is
        // listed by now, so the member's state already shows it.
        if (effect.IsDisableAction)
        {
            member.CancelWaitingSkill(cancelReserved: false, withRecast: true);
        }
    }

    private void CryOut(StatusEffect effect)
    {
        // An ailment takes precedence, so an ailment that also fixes the target plays just the
        // danger voice.
        if (effect.IsStatusAilment)
        {
            member.PlayVoice(BattleVoice.DangerS);
        }
        else if (effect.HasFeature(StatusEffectFeatureType.FixTarget))
        {
            member.PlayVoice(BattleVoice.Provoked);
        }
    }

    private void Remove(StatusEffect effect)
    {
        // Leaves the lists before it is disposed, so that subscribers to the removal still receive
        // a live effect.
        statusEffects.Remove(effect);
        ListOf(effect)?.Remove(effect);
        FindStunBarrier();
        if (effect.HasFeature(StatusEffectFeatureType.DeathSentence))
        {
            deathSentenceRemainTime.Value = null;
        }

        effect.Dispose();
    }

    /// <summary>
    /// Searches again after each change, so when the newest barrier goes, an older one still
    /// present takes its place.
    /// </summary>
    private void FindStunBarrier() => stunBarrier.Value = statusEffects.LastOrDefault(static effect => effect.ViewType == StatusEffectViewType.StunBarrier);

    private void UpdateByCategoryId()
    {
        // Joins the categories known so far with those now present, so that one whose effect has
        // ended is visited and set to null. The copy is needed because the loop writes to the
        // dictionary.
        foreach (var categoryId in byCategoryId.Keys.Union(statusEffects.Select(static effect => effect.Master.StatusEffectCategoryId)).ToArray())
        {
            var latest = statusEffects.LastOrDefault(effect => effect.Master.StatusEffectCategoryId == categoryId);
            // Writes only if the category is new or another object now leads it. Assigning the
            // same effect again would raise a replace notice and make WatchStunBarrier follow its
            // count anew.
            if (!byCategoryId.TryGetValue(categoryId, out var listed) || listed != latest)
            {
                byCategoryId[categoryId] = latest;
            }
        }
    }

    /// <summary>Follows the categories, which change once a record, so that a barrier replaced by a stronger one doesn't break.</summary>
    private void WatchStunBarrier()
    {
        // Remembers the last barrier's element, because the entry is already null when its final
        // break is reported.
        var element = Elements.Neutral;
        // Becomes one stream of layer counts. Switch leaves the old barrier for the new one, and
        // an ended barrier counts as 0. Within a category, a barrier of 2 replaced by one of 5 in
        // the same record gives 2, 5, with no 0 between.
        var layers = byCategoryId.ObserveAdd().Select(static entry => (entry.Key, Barrier: entry.Value))
            .Merge(byCategoryId.ObserveReplace().Select(static entry => (entry.Key, Barrier: entry.NewValue)))
            .Where(static entry => StatusEffectCategoryMasterCache.ByCategoryId[entry.Key].ViewType == StatusEffectViewType.StunBarrier)
            .Do(entry => element = entry.Barrier?.EffectVisual?.Element ?? element)
            .Select(static entry => entry.Barrier?.RemainCount ?? Observable.Return(0))
            .Switch();
        // Only a fall in the count is a break: 3 to 2 breaks a layer, 2 to 0 breaks all. If an
        // update has already brought the count to 0, the null that follows gives 0 to 0 and no
        // second break. Breaks are left out while the battle is being won.
        On(
            layers.Pairwise().Where(count => count.Current < count.Previous && !member.BattleField.IsBattleWinning()),
            count => member.BreakStunBarrier(new StunBarrirBreakInfo(count.Current == 0, element)));
    }
}
