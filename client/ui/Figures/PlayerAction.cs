/*
 * Turns battle calls on a player's figure into avatar action states, and its waiting conditions
 * into animator flags. The action methods hand a state to the abstract Play, which a subclass
 * carries out, while the condition setters go through SetCondition to the base class's SetFlag. A
 * condition is stored twice, in the dictionary here and among the base class's flags, so both must
 * be cleared together.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>What all players' figures do in fights. How they wait is up to flags of the animator.</summary>
public abstract class PlayerAction(Animator animator) : SpineAction(animator), IPlayerBattleAction
{
    private const string IsWaitingSkillFlagName = "wait_skill";
    private const string IsBadStatusFlagName = "bad_state";
    private const string IsDancingFlagName = "dancing";
    private const string IsSleepingFlagName = "sleep";

    private readonly Dictionary<string, bool> conditions = [];

    public bool IsWaitingSkill
    {
        get => GetCondition(IsWaitingSkillFlagName);
        set => SetCondition(IsWaitingSkillFlagName, value);
    }

    public bool IsBadStatus
    {
        get => GetCondition(IsBadStatusFlagName);
        set => SetCondition(IsBadStatusFlagName, value);
    }

    public bool IsDancing
    {
        get => GetCondition(IsDancingFlagName);
        set => SetCondition(IsDancingFlagName, value);
    }

    public bool IsSleeping
    {
        get => GetCondition(IsSleepingFlagName);
        set => SetCondition(IsSleepingFlagName, value);
    }

    public void Default(bool updateAction) => Play(AvatarActionState.Wait, updateAction);

    public void Damage() => Play(AvatarActionState.DamageNormal, false);

    public void StartLongDamage() => Play(AvatarActionState.DamageStart, true);

    public void EndLongDamage() => Play(AvatarActionState.DamageEnd, true);

    public void StartStunned() => Play(AvatarActionState.DamageStart, true);

    public void EndStunned() => Play(AvatarActionState.DamageNormal, true);

    public void Dash() => Play(AvatarActionState.Run, true);

    public void Walk() => Play(AvatarActionState.Walk, true);

    protected abstract void Play(AvatarActionState state, bool updateAction);

    protected override void Reset(bool isAnimatorActive)
    {
        // An active animator has to be told false for each flag that is set, so the setters run
        // before the wait starts. For a switched-off one both stores are emptied, so that no old
        // value is sent when it is enabled.
        if (isAnimatorActive)
        {
            ClearConditions();
            Default(true);
        }
        else
        {
            conditions.Clear();
            ResetFlagValue();
        }
    }

    protected void ClearConditions() => IsWaitingSkill = IsBadStatus = IsDancing = IsSleeping = false;

    private bool GetCondition(string flag) => conditions.GetValueOrDefault(flag);

    private void SetCondition(string flag, bool value)
    {
        // A flag that was never set counts as false, so setting false on a fresh figure sends
        // nothing.
        if (GetCondition(flag) != value)
        {
            conditions[flag] = value;
            SetFlag(flag, value);
        }
    }
}
