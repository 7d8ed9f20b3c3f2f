/*
 * Mirrors one fighter's server record in reactive properties and turns its changes into voices and
 * events for the views. Update writes gauges, mode and status effects first and the dead status
 * last; subscriptions made at the end of the constructor react to death, revival, mode and death
 * sentence. Die, OnDeadStatusChanged and OnModeChanged hand events to Present, which publishes
 * them in turn through EventBroker, calls the hooks around each, and keeps the subscription in
 * presentations, where death or revival cuts it off. Subclasses supply the voice, the resistances
 * and their own reactions.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Reactive;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>Somebody who fights, kept in step with the server's records.</summary>
public abstract partial class BattleMember : BattleLogic
{
    private const double ModeAuraDelaySeconds = 0.5;

    private static readonly Logger logger = new(nameof(BattleMember));

    private readonly ReactiveProperty<int> currentHp = new(0);
    private readonly ReactiveProperty<int> maxHp = new(0);
    private readonly ReactiveProperty<int> currentMp = new(0);
    private readonly ReactiveProperty<int> maxMp = new(0);
    private readonly ReactiveProperty<int> currentTp = new(0);
    private readonly ReactiveProperty<int> maxTp = new(0);
    private readonly ReactiveProperty<DeadStatus> deadStatus = new(new DeadStatus(DeadType.None, null));
    /// <summary>
    /// Has no value until the constructor reads the first record, and needs one before Update runs,
    /// which reads it. After that it can only go from true to false.
    /// </summary>
    private readonly ReactiveProperty<bool> alreadyCompleteDead;
    private readonly ReactiveProperty<bool> isInMode = new(false);
    private readonly ReactiveProperty<bool> isInModeAura = new(false);
    private readonly ReactiveProperty<int> inModeRemainSeconds = new(0);
    private readonly Subject<StunBarrirBreakInfo> stunBarrierBreaks = new();
    private readonly Subject<uint> refreshRequests = new();
    private readonly BattleVoicePlayer voicePlayer = new();

    /// <summary>The events that the views are acting out. Death and revival cut them short.</summary>
    private readonly CompositeDisposable presentations = [];

    protected BattleMember(BattleField battleField, IBattleMemberResponse response, bool isFriendlyMember)
    {
        var parameter = response.Parameter ?? throw new ArgumentException($"Member {response.Id} has no parameters.", nameof(response));
        (BattleField, Id, Name, Position, IsFriendlyMember) = (battleField, response.Id, response.Name ?? "", response.Position, isFriendlyMember);
        Own(new CompositeDisposable(presentations, commandWait, deathSentenceCountdown, resurrectionCountdown, EventBroker));

        // The flag streams below read StatusEffect as they are built, so it has to exist before
        // them.
        StatusEffect = Own(new MemberStatusEffect(this));
        IsTargetFixed = Latest(HasStatusEffect(static effect => effect.HasFeature(StatusEffectFeatureType.FixTarget)));
        IsDisableAction = Latest(FlagStreams.Any(HasStatusEffect(static effect => effect.IsDisableAction), IsDeadAsObservable()));
        IsDeathSentence = Latest(FlagStreams.All(StatusEffect.DeathSentenceRemainTime.Select(static time => time.HasValue), StatusEffect.HasDeathSentence));
        (HpRate, MpRate, TpRate) = (RateOf(currentHp, maxHp), RateOf(currentMp, maxMp), RateOf(currentTp, maxTp));

        CommandSkillByMemberSkillId = (response.CommandSkills ?? [])
            .ToDictionary(static skill => skill.MemberSkillId, skill => Own(CommandSkill.CreateCommandSkill(this, skill)));
        ModeSkill = response.ModeSkill is { } mode ? Own(new ModeSkill(this, mode)) : null;
        SupportSkillByTypeId = (response.SupportSkills ?? [])
            .ToDictionary(static skill => skill.SupportSkillTypeId, skill => new BattleSupportSkill(this, skill));
        // For an enemy the filter leaves no skill at all, as for a friend without a skill of this
        // kind; the constant false then keeps FlagStreams.All from getting an empty list.
        EnableStunSkill = Latest(
            FlagStreams.All(CommandSkills.Where(skill => isFriendlyMember && skill.AlwaysHitStunSkill).Select(static skill => skill.CanUse).DefaultIfEmpty(new ReactiveProperty<bool>(false))));

        alreadyCompleteDead = new(parameter.Dead.IsCompleteDead());
        // Runs before the subscriptions below, so that they start from the server's state and not
        // from the field defaults. Pairwise needs two values, so a member found dead at the start
        // doesn't go through Die. isInMode reports its current value at once, so a member found in
        // its mode does present InModeInvocation.
        Update(parameter, isFirstUpdate: true);

        On(deadStatus.Pairwise(), change => OnDeadStatusChanged(change.Previous.Dead, change.Current.Dead));
        On(WaitingSkill, _ => commandWait.Disposable = null);
        On(isInMode, OnModeChanged);
        On(StatusEffect.DeathSentenceRemainTime, FollowDeathSentence);
        // PlayVoice only queues; without this call each frame no line would be said.
        On(Observable.EveryUpdate(), _ => voicePlayer.Update());
    }

    public BattleField BattleField { get; }

    public int Id { get; }

    public string Name { get; }

    /// <summary>The member's place in its party's formation.</summary>
    public int Position { get; }

    /// <summary>On the user's side.</summary>
    public bool IsFriendlyMember { get; }

    public abstract int VoiceId { get; }

    public abstract ResistInfo ResistInfo { get; }

    public virtual SimpleDeckInfo? SimpleDeckInfo => null;

    /// <summary>
    /// Present waits for a published event's stream to complete before it starts the next, so a
    /// stream that stays open holds up the events behind it until presentations is cleared.
    /// </summary>
    public AwaitableMessageBroker<BattleMemberEventType, Unit> EventBroker { get; } = new();

    public IReadOnlyReactiveProperty<int> CurrentHp => currentHp;

    public IReadOnlyReactiveProperty<int> MaxHp => maxHp;

    public IReadOnlyReactiveProperty<float> HpRate { get; }

    public IReadOnlyReactiveProperty<int> CurrentMp => currentMp;

    public IReadOnlyReactiveProperty<int> MaxMp => maxMp;

    public IReadOnlyReactiveProperty<float> MpRate { get; }

    public IReadOnlyReactiveProperty<int> CurrentTp => currentTp;

    public IReadOnlyReactiveProperty<int> MaxTp => maxTp;

    public IReadOnlyReactiveProperty<float> TpRate { get; }

    public IReadOnlyReactiveProperty<DeadStatus> DeadStatus => deadStatus;

    public bool IsDead => deadStatus.Value.Dead.IsDead();

    /// <summary>Was dead before the user came, and has been since.</summary>
    public IReadOnlyReactiveProperty<bool> AlreadyCompleteDead => alreadyCompleteDead;

    /// <summary>False when a skill's timeline shows the member's death itself.</summary>
    public bool ShowCommonDeadAction { get; set; } = true;

    /// <summary>
    /// Die sets it before presenting a dying action, and a revival takes it back in case the action
    /// was cut short.
    /// </summary>
    public bool ExecutingDyingAction { get; set; }

    public IReadOnlyReactiveProperty<bool> IsInMode => isInMode;

    public IReadOnlyReactiveProperty<bool> IsInModeAura => isInModeAura;

    public IReadOnlyReactiveProperty<int> InModeRemainSeconds => inModeRemainSeconds;

    public MemberStatusEffect StatusEffect { get; }

    /// <summary>Taunted.</summary>
    public IReadOnlyReactiveProperty<bool> IsTargetFixed { get; }

    public IReadOnlyReactiveProperty<bool> IsDisableAction { get; }

    public IObservable<StunBarrirBreakInfo> OnStunBarrierBreak => stunBarrierBreaks;

    /// <summary>The friendly players who aim at this member.</summary>
    public ReactiveCollection<BattleMember> TargetedEnemies { get; } = [];

    /// <summary>
    /// Stays as it is through the first Update and is switched on by each later one; Update never
    /// turns it off.
    /// </summary>
    public ReactiveProperty<bool> IsVisible { get; } = new(false);

    public abstract IReadOnlyReactiveProperty<bool> IsFieldUIVisible { get; }

    /// <summary>The member's own say in <see cref="IsFieldUIVisible"/>.</summary>
    public ReactiveProperty<bool> IsFieldUIVisibleForSelf { get; } = new(true);

    public virtual bool IsInAppearing => false;

    public ReactiveProperty<bool> SimpleDeckInfoVisible { get; } = new(false);

    /// <summary>A double of another enemy.</summary>
    public ReactiveProperty<bool> IsOtherSelf { get; } = new(false);

    public ReactiveProperty<bool> IsHideHp { get; } = new(false);

    public ReactiveProperty<bool> IsForceHidden { get; } = new(false);

    public ReactiveProperty<(bool IsHighlighted, int MarkerId)> IsModelHighlighted { get; } = new((false, 0));

    public ReactiveProperty<bool> IsWaitBarHighlighted { get; } = new(false);

    public ReactiveProperty<bool> IsPositiveStatusEffectIconHighlighted { get; } = new(false);

    public ReactiveProperty<bool> IsTargetIconHighlighted { get; } = new(false);

    /// <summary>The visual effect that the tutorial points at.</summary>
    public ReactiveProperty<int?> IsVfxHighlighted { get; } = new((int?)null);

    public IObservable<uint> OnRefreshDisplay => refreshRequests;

    /// <summary>
    /// Built at the first read and kept, so later changes in the skills don't reach it. Callers
    /// share the one mutable set.
    /// </summary>
    public HashSet<int> VisualEffectIds => field ??= [.. CommandSkills.SelectMany(static skill => skill.VisualEffectIds)];

    public HashSet<int> SpectacleCharacterIds => field ??= GetSpectacleCharacterIds();

    /// <summary>What makes the figure droop.</summary>
    public virtual StatusEffectFeatureType[] WeakMotionStatusEffectFeatures =>
    [
        StatusEffectFeatureType.DamageOverTime, StatusEffectFeatureType.PanicByProbability, StatusEffectFeatureType.RestrictActionByProbability,
        StatusEffectFeatureType.AttackHitRateDown, StatusEffectFeatureType.AllStatusDown, StatusEffectFeatureType.Stunned,
    ];

    /// <summary>
    /// A change from one dead type to another isn't passed on, as both give true.
    /// </summary>
    public IObservable<bool> IsDeadAsObservable() => deadStatus.Select(static status => status.Dead.IsDead()).DistinctUntilChanged();

    public void Update(BattleMemberParameterResponse response, bool isFirstUpdate)
    {
        IsVisible.Value |= !isFirstUpdate;
        // Read while HpRate still holds the old rate; the next two lines change it.
        var before = GetPinchStatus(HpRate.Value);
        // HpRate is recalculated after each of the two writes, so going from 100/100 to 50/200
        // passes through 0.5 before it settles at 0.25.
        currentHp.Value = response.Hp;
        maxHp.Value = response.MaxHp;
        currentMp.Value = response.Mp;
        maxMp.Value = response.MaxMp;
        currentTp.Value = response.Tp;
        maxTp.Value = response.MaxTp;
        isInMode.Value = response.IsInMode;
        inModeRemainSeconds.Value = response.InModeRemainSeconds;
        StatusEffect.UpdateStatusEffects(response.StatusEffects, isFirstUpdate);
        if (alreadyCompleteDead.Value && !response.Dead.IsCompleteDead())
        {
            alreadyCompleteDead.Value = false;
            CallPinchStatusAction(before, GetPinchStatus(HpRate.Value));
        }

        // Comes last because it sets off Die or a revival, and whoever listens then finds gauges,
        // mode and effects already up to date.
        deadStatus.Value = new DeadStatus(response.Dead, response.DeadReason);
    }

    /// <summary>Takes only the time left of a death sentence from a record.</summary>
    public void ImmediateUpdate(BattleMemberParameterResponse response)
    {
        // A missing list counts as empty, and a death sentence without a time is passed over, so
        // this path hands on times but never a null.
        foreach (var effect in response.StatusEffects ?? [])
        {
            if (effect.RemainMilliseconds is not null && effect.Features.Any(static feature => feature.FeatureType == StatusEffectFeatureType.DeathSentence))
            {
                StatusEffect.UpdateDeathSentenceRemainTime(effect.RemainMilliseconds);
            }
        }
    }

    public void UpdateAutoHeal(AutoHealResponse response) => currentMp.Value = response.Mp;

    /// <summary>Empties the gauge and nothing else.</summary>
    public void ForceKill() => currentHp.Value = 0;

    public void BreakStunBarrier(StunBarrirBreakInfo breakInfo) => stunBarrierBreaks.OnNext(breakInfo);

    public void InvokeOnRefreshDisplay() => refreshRequests.OnNext(0);

    /// <summary>
    /// Goes through a copy, since a member that drops its target may take itself out of
    /// TargetedEnemies during the loop. The call lands on those who aim, not on this member.
    /// </summary>
    public void RemoveTargetedEnemies() => Array.ForEach([.. TargetedEnemies], static aiming => aiming.ClearEnemyTargetInternal());

    /// <summary>
    /// Bypasses Present: the caller gets the stream itself, the event hooks aren't called, and
    /// clearing presentations doesn't cut it short.
    /// </summary>
    public IObservable<Unit> OnWaveStart() => EventBroker.Publish(BattleMemberEventType.WaveStart, Unit.Default);

    /// <summary>
    /// The limits are compared as double. 14 of 100 HP gives DireStraits and 39 of 100 gives Pinch;
    /// 15 of 100 arrives as 0.15f, a hair above 0.15, and so gives Pinch, just as 40 of 100 gives
    /// Usually. A maximum of zero has rate 0 and gives DireStraits.
    /// </summary>
    public virtual PinchStatus GetPinchStatus(float hpRate) => (double)hpRate switch
    {
        <= 0.15 => PinchStatus.DireStraits,
        <= 0.4 => PinchStatus.Pinch,
        _ => PinchStatus.Usually,
    };

    /// <summary>
    /// VoiceId picks the voice set, voiceId the line in it. The line waits for the next
    /// voicePlayer.Update and may lose to a more important one.
    /// </summary>
    public void PlayVoice(int voiceId, bool ignoreAffect = false) => voicePlayer.Play(VoiceId, voiceId, ignoreAffect);

    public virtual void OnBeforeRemovePartyMember(BattleMember removeTarget)
    {
    }

    public virtual void OnFinishedBattle(bool sayWinAutoSerif)
    {
    }

    protected virtual HashSet<int> GetSpectacleCharacterIds() => [];

    protected virtual void PinchAction() => PlayVoice(BattleVoice.DangerS);

    protected virtual void DireStraitsAction() => PlayVoice(BattleVoice.DangerL);

    protected virtual void ClearEnemyTargetInternal()
    {
    }

    /// <summary>The views are about to act an event out.</summary>
    protected virtual void OnEventStarting(BattleMemberEventType eventType)
    {
    }

    /// <summary>The views have acted an event out.</summary>
    protected virtual void OnEventCompleted(BattleMemberEventType eventType)
    {
    }

    /// <summary>
    /// A maximum of zero gives 0 instead of a division by zero. The division is done in double and
    /// narrowed afterwards.
    /// </summary>
    private IReadOnlyReactiveProperty<float> RateOf(IObservable<int> current, IObservable<int> max) =>
        Latest(current.CombineLatest(max, static (part, whole) => whole == 0 ? 0 : (float)((double)part / whole)));

    /// <summary>
    /// The predicate runs at the start and after each change in the number of effects, so an effect
    /// that changes in place isn't looked at again until then.
    /// </summary>
    private IObservable<bool> HasStatusEffect(Func<StatusEffect, bool> predicate) =>
        StatusEffect.StatusEffects.ObserveCountChanged(notifyCurrentCount: true).Select(_ => StatusEffect.StatusEffects.Any(predicate));

    /// <summary>
    /// Acts on a change of stage, except a return to Usually. Leaving DireStraits for Pinch counts
    /// as a change too and calls PinchAction.
    /// </summary>
    private void CallPinchStatusAction(PinchStatus before, PinchStatus after)
    {
        if (after != before && after != PinchStatus.Usually)
        {
            (after == PinchStatus.Pinch ? PinchAction : (Action)DireStraitsAction)();
        }
    }

    /// <summary>
    /// Alive to dead goes to Die; one dead type to another does nothing. From dead to alive clears
    /// the presentations and presents Resurrect; if the type before was a
    /// ReserveResurrectIgnoreEffect one, they are cleared but nothing is presented.
    /// </summary>
    private void OnDeadStatusChanged(DeadType before, DeadType now)
    {
        if (now.IsDead())
        {
            if (!before.IsDead())
            {
                Die(now);
            }
        }
        else if (before.IsDead() || before.IsReserveResurrectIgnoreEffect())
        {
            // Clear disposes the contents but leaves the container in use; after Dispose, each
            // later Present would be cancelled as it is added.
            presentations.Clear();
            ExecutingDyingAction = false;
            if (!before.IsReserveResurrectIgnoreEffect())
            {
                Present(BattleMemberEventType.Resurrect);
            }
        }
    }

    private void Die(DeadType dead)
    {
        // Has to come before Present below, or it would cut off the very events of this death.
        presentations.Clear();
        RemoveTargetedEnemies();
        CancelWaitingSkill(cancelReserved: true, withRecast: false);
        BattleField.OnDeadBattleMember(this);
        if (dead.IsDeadAndReserveDyingAction())
        {
            // Set before Present, which may reach OnEventStarting and the views at once. Dead
            // follows when the DyingAction stream has completed.
            ExecutingDyingAction = true;
            Present(BattleMemberEventType.DyingAction, BattleMemberEventType.Dead);
        }
        else
        {
            Present(BattleMemberEventType.Dead);
        }
    }

    private void OnModeChanged(bool isOn)
    {
        if (!isOn)
        {
            isInModeAura.Value = false;
            return;
        }

        // Reads isInMode again when the time is up: a mode switched on at 0 s and off at 0.3 s
        // writes false at 0.5 s, so no aura is left behind.
        Run(Observable.Timer(ModeAuraDelaySeconds).Do(_ => isInModeAura.Value = isInMode.Value));
        Present(BattleMemberEventType.InModeInvocation);
    }

    /// <summary>Has the views act the events out, one after the other.</summary>
    private void Present(params BattleMemberEventType[] events) => events
        .Select(type => Observable.Return(type).Do(OnEventStarting).SelectMany(_ => EventBroker.Publish(type, Unit.Default)).Do(_ => OnEventCompleted(type)))
        .Concat()
        .Subscribe(static _ => { }, static error => logger.Exception(error))
        .AddTo(presentations);
}
