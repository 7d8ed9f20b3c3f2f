/*
 * Keeps the state that players and enemies share in a tutorial battle, and the cycle of their
 * skills. A derived class sets WaitTimeout when it prepares a skill and ExecutingSkill when it
 * uses it; CheckLifetime then turns the end of the use into the idle pause, after which CanPrepare
 * allows the next skill. These limits run on the main loop's interactive clock, so the cycle halts
 * while that clock stands. Changes are reported through the frame result or, where none is at
 * hand, through the main loop's UpdateMembersCache.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

public enum WaitStatus
{
    None,
    Waiting,
    Ready,
}

/// <summary>Somebody who fights in the tutorial's battle: prepares a skill, waits, uses it, pauses.</summary>
public abstract class TutorialBattleMember(int id, int position, TutorialQuestBattleFieldMainLoop mainLoop) : ISkillTarget
{
    public const float MaxTp = 300;

    /// <summary>
    /// The number of recovery periods that had passed when AutoHeal last gave something.
    /// </summary>
    private long timeOutedCount;
    private int lastMemberSkillId;

    public int Id => id;

    public int Position => position;

    public TutorialQuestBattleFieldMainLoop MainLoop => mainLoop;

    public int CurrentHp { get; protected set; }

    public int MaxHp { get; protected init; }

    public float CurrentMp { get; protected set; }

    public float MaxMp { get; protected init; }

    public float CurrentTp { get; private set; }

    public IPower Power { get; protected init; } = null!;

    public int? FriendTargetId { get; protected set; }

    public int? EnemyTargetId { get; protected set; }

    public List<TutorialStatusEffect> StatusEffects { get; } = [];

    /// <summary>While the script sets it, a prepared skill stays unused.</summary>
    public bool StopSkillExecute { get; set; }

    public bool IsDead => CurrentHp < 1;

    public virtual bool IsInMode => false;

    public IEnumerable<StatusEffectFeatureMasterResponse> EffectFeatures => StatusEffects.SelectMany(static effect => effect.Master.Features);

    /// <summary>
    /// A wait that is over still counts as Waiting while the clock stands, so no skill is released
    /// during a halt.
    /// </summary>
    public WaitStatus WaitStatus => WaitTimeout is null ? WaitStatus.None : WaitTimeout.IsTimedOutAndTimmerRunning ? WaitStatus.Ready : WaitStatus.Waiting;

    public abstract bool IsSpecialSkillReady { get; }

    /// <summary>
    /// IdleDuration isn't asked here, as it holds back only preparing. A skill may thus follow as
    /// soon as the one before has run its time, which is how an enemy uses several queued skills in
    /// a row.
    /// </summary>
    public bool CanExecute => !IsDead && WaitStatus == WaitStatus.Ready && ExecutingSkill is null or { IsTimedOutAndTimmerRunning: true } && !StopSkillExecute;

    /// <summary>
    /// Stricter than CanExecute: ExecutingSkill has to be null, not merely over, so CheckLifetime
    /// must have cleared it and begun the pause first.
    /// </summary>
    public bool CanPrepare => !IsDead && WaitTimeout is null && ExecutingSkill is null && IdleDuration is null or { IsTimedOutAndTimmerRunning: true }
        && !StatusEffects.Exists(static effect => effect.IsEnable && effect.Master.DisablesAction());

    protected virtual bool WaitsForTp => false;

    protected virtual float MpRecoveryValue => SkillPace.MpRecovery(EffectFeatures, IsInMode);

    /// <summary>None while nothing is prepared.</summary>
    protected Timeout? WaitTimeout { get; set; }

    protected Timeout? ExecutingSkill { get; set; }

    /// <summary>In milliseconds; begins when the skill in use ends.</summary>
    protected int? AdditionalIdleDuration { get; set; }

    protected Timeout? IdleDuration { get; set; }

    protected TimeCounter Clock => mainLoop.InteractiveTimeCounter;

    public int GenerateMemberSkillId() => ++lastMemberSkillId;

    /// <param name="forceWait">In seconds, in place of the skill's own.</param>
    public abstract void ForcePrepareSkill(int skillId, int? forceWait);

    public abstract void ExecuteSkill(int executionId, TutorialBattleFrameResult frameResult);

    public abstract void PrepareAuto();

    /// <summary>
    /// Drops only the prepared skill. One already in use keeps its time and its pause.
    /// </summary>
    public virtual void Stun() => WaitTimeout = null;

    /// <summary>Less than 0 heals.</summary>
    public virtual void ReduceHp(int reduce) => SetHp(CurrentHp - reduce);

    /// <summary>
    /// Multiplies before it divides and drops the fraction: 33 percent of 1250 gives 412. It goes
    /// straight to SetHp, past any override of ReduceHp, so it changes the HP of an immortal enemy
    /// too.
    /// </summary>
    public void UpdateHp(int percent) => SetHp(MaxHp * percent / 100);

    /// <summary>
    /// A negative value adds, and the result stays between 0 and the maximum.
    /// </summary>
    public void ReduceMp(float reduce) => CurrentMp = Math.Clamp(CurrentMp - reduce, 0, MaxMp);

    public void ReduceTp(float reduce) => CurrentTp = Math.Clamp(CurrentTp - reduce, 0, MaxTp);

    /// <summary>Periods that were missed aren't made up.</summary>
    public bool AutoHeal(TimeSpan elapsed)
    {
        // Takes the whole time elapsed, not the length of a step. If the last count was 2 and 5
        // periods have now passed, the member recovers once and the count becomes 5.
        var (periods, before) = ((long)elapsed.TotalMilliseconds / SkillPace.MpRecoveryMilliseconds, CurrentMp);
        if (periods > timeOutedCount)
        {
            timeOutedCount = periods;
            ReduceMp(-MpRecoveryValue);
            if (WaitsForTp)
            {
                ReduceTp(-SkillPace.TpGatheredInWait);
                // The result below looks at MP alone, so a gain of TP at full MP would go
                // unreported without this.
                mainLoop.UpdateMembersCache.Add(this);
            }
        }

        return CurrentMp > before;
    }

    public virtual void CheckLifetime(TutorialBattleFrameResult frameResult)
    {
        // The right side is read before anything is assigned, so the stored pause can start the
        // idle time and be cleared in the same statement. Without a stored pause, no idle time
        // begins.
        if (ExecutingSkill is { IsTimedOutAndTimmerRunning: true })
        {
            (ExecutingSkill, IdleDuration, AdditionalIdleDuration) = (null, AdditionalIdleDuration is { } pause ? Clock.Milliseconds(pause) : null, null);
        }
    }

    public virtual bool AttachStatusEffect(int statusEffectId, TutorialBattleMember executer, int additionalCount)
    {
        var effect = new TutorialStatusEffect(statusEffectId, executer, additionalCount, mainLoop);
        // One held effect that blocks or outranks the new one is enough to refuse it, and nothing
        // held is changed then.
        if (StatusEffects.Exists(held => held.Master.Blocks(effect.Master) || held.Master.Outranks(effect.Master)))
        {
            return false;
        }

        // Keeps one effect for each category: the newcomer takes the place of the one it wasn't
        // refused by.
        StatusEffects.RemoveAll(held => held.Master.StatusEffectCategoryId == effect.Master.StatusEffectCategoryId);
        StatusEffects.Add(effect);
        effect.OnAttach(this);
        return true;
    }

    public void UpdateStatusEffect(TutorialBattleFrameResult frameResult)
    {
        // Ended effects go first, so that none of them is reported as flashing below.
        if (StatusEffects.RemoveAll(static effect => !effect.IsEnable) > 0)
        {
            frameResult.UpdateMembers.Add(this);
        }

        frameResult.StatusEffectFlashs.AddRange(StatusEffects.Where(static effect => effect.IsFlash)
            .Select(effect => new StatusEffectFlashStatusResponse { BattleMemberId = Id, HistoryId = effect.HistoryId, IsFlash = true }));
    }

    public void OnExecuteSkill() => StatusEffects.RemoveAll(static effect => effect.Master.Has(StatusEffectFeatureType.NonStun));

    /// <summary>Whoever taunts this member and still stands.</summary>
    public TutorialBattleMember? GetFixedTarget() =>
        StatusEffects.Find(static effect => effect.IsEnable && effect.Master.Has(StatusEffectFeatureType.FixTarget))?.Executer is { IsDead: false } taunter ? taunter : null;

    /// <summary>Gives the target that counts, which a taunt may decide.</summary>
    public virtual int? SetTarget(SkillTargetSideType sideType, int? targetId) => sideType.HasFlag(SkillTargetSideType.Friends)
        ? FriendTargetId = mainLoop.Find(targetId)?.Id
        : EnemyTargetId = (GetFixedTarget() ?? mainLoop.Find(targetId))?.Id;

    public BattleMemberParameterResponse ToParameterResponse() => new()
    {
        MemberId = Id,
        Hp = CurrentHp,
        MaxHp = MaxHp,
        Mp = (int)CurrentMp,
        MaxMp = (int)MaxMp,
        Tp = (int)CurrentTp,
        MaxTp = (int)MaxTp,
        Dead = IsDead ? DeadType.Dead : DeadType.None,
        IsInMode = IsInMode,
        StatusEffects = [.. StatusEffects.Select(static effect => effect.ToResponse())],
    };

    /// <summary>
    /// HP changes made here pass through this method, so death has its consequences whatever caused
    /// it.
    /// </summary>
    private void SetHp(int hp)
    {
        CurrentHp = Math.Clamp(hp, 0, MaxHp);
        if (!IsDead)
        {
            return;
        }

        StatusEffects.Clear();
        // Frees those whom the dead member was taunting. The filter does the removing itself, and
        // UnionWith runs it for each member and keeps those who lost an effect, so that their
        // change is reported.
        mainLoop.UpdateMembersCache.UnionWith(mainLoop.AllMembers.Where(member =>
            member.StatusEffects.RemoveAll(effect => effect.Executer == this && effect.Master.Has(StatusEffectFeatureType.FixTarget)) > 0));
    }
}
