/*
 * Picks and plays the animator states of an enemy. Four conditions are mapped to one waiting
 * state, and a changed condition, a newly entered state or a re-enabled animator leads to
 * UpdateDefaultAction, which moves an idle enemy to that state. The action methods here pass an
 * enum value to PlayAction, which hands its name to the base class; that calls back PlayStateCore
 * to set a trigger or jump. The base class then reports the entered state through
 * CurrentStateInfo, and the waiting state is checked again.
 */
using Solvane.Quorin.Features.EnemyCreaation;
using Solvane.Quorin.Features.Render;

// Others leave it to this class how an enemy waits.
#pragma warning disable CS0618

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>What an enemy does. How it waits is decided here, and the animator is told by triggers.</summary>
public sealed class EnemyAction : SpineAction, IAnimatorAction<EnemyActionState>, IBattleAction
{
    private static readonly Dictionary<string, EnemyActionState> states = SpineActionState.EnemyActionStates.ToDictionary(static state => state.StateName());

    /// <summary>
    /// Passed as the end observer of each switch between waiting states. Once completed, it ignores
    /// further values and replays its one value to late subscribers.
    /// </summary>
    private readonly AsyncSubject<Unit> defaultEnd = new();
    private bool isStunned;

    public EnemyAction(Animator animator)
        : base(animator)
    {
        ActionController = animator.GetComponent<EnemyActionController>();
        ActionController?.UniqueCamera.Alive()?.SceneObject.GetOrAddComponent<PostDepthClear>();
        CurrentStateInfo.Subscribe(_ => ActionController?.EndGreatMove()).AddTo(LifetimeDisposables);
        // A condition that changes during an action or while the animator is off plays nothing at
        // that moment, so the waiting state is checked again on each new state and each enabling.
        CurrentStateInfo.ToUnit().Merge(animator.OnEnableAsObservable()).Subscribe(_ => UpdateDefaultAction()).AddTo(LifetimeDisposables);
    }

    /// <summary>What the enemy's clips control.</summary>
    public EnemyActionController? ActionController { get; set; }

    public bool IsWaitingSkill
    {
        get;
        set => SetCondition(ref field, value);
    }

    public bool IsBadStatus
    {
        get;
        set => SetCondition(ref field, value);
    }

    /// <summary>Waits in its special way after a skill.</summary>
    public bool IsSpecialWait
    {
        get;
        set => SetCondition(ref field, value);
    }

    public bool IsDancing
    {
        get;
        set => SetCondition(ref field, value);
    }

    /// <summary>Gives one value when the enemy has changed its way of waiting for the first time.</summary>
    public IObservable<Unit> OnDefaultPlayActionEnd => defaultEnd;

    /// <summary>
    /// A name missing from the table gives Other, which PlayAction refuses.
    /// </summary>
    public static EnemyActionState GetActionState(string stateName) => states.GetValueOrDefault(stateName, EnemyActionState.Other);

    /// <summary>
    /// The arms are tried from the top, so a special wait beats a waiting skill, which beats
    /// dancing. Bad status picks a variant of the first two but loses to dancing: with
    /// IsWaitingSkill and IsBadStatus set the result is BadStatusWaitSkill, with IsDancing and
    /// IsBadStatus it is Dance.
    /// </summary>
    public EnemyActionState GetDefaultStateAnimation() => (IsSpecialWait, IsWaitingSkill, IsDancing, IsBadStatus) switch
    {
        (true, _, _, true) => EnemyActionState.BadStatusSpecialWaitSkill,
        (true, _, _, _) => EnemyActionState.SpecialWaitSkill,
        (_, true, _, true) => EnemyActionState.BadStatusWaitSkill,
        (_, true, _, _) => EnemyActionState.WaitSkill,
        (_, _, true, _) => EnemyActionState.Dance,
        (_, _, _, true) => EnemyActionState.BadStatus,
        _ => EnemyActionState.Wait,
    };

    /// <summary>Lets an idle enemy wait as its condition asks.</summary>
    public void UpdateDefaultAction()
    {
        var state = GetDefaultStateAnimation();
        // Before the first state is entered the name is null and nothing plays. Comparing names
        // keeps the waiting state from being started again each time its own entry is reported.
        if (IsAnimatorActive() && IsInDefault.Value && CurrentStateName is { } current && current != state.StateName())
        {
            PlayAction(state, false, defaultEnd);
        }
    }

    public void Default(bool updateAction) => PlayAction(GetDefaultStateAnimation(), updateAction);

    public void Damage() => PlayAction(EnemyActionState.DamageNormal, false);

    public void StartLongDamage() => PlayAction(EnemyActionState.DamageStart, true);

    /// <summary>Goes back to waiting, or to reeling while it is stunned.</summary>
    public void EndLongDamage() => PlayAction(isStunned ? EnemyActionState.DamageStop : EnemyActionState.DamageNormal, true);

    public void StartStunned()
    {
        isStunned = true;
        PlayAction(EnemyActionState.DamageStop, true);
    }

    public void EndStunned()
    {
        isStunned = false;
        PlayAction(EnemyActionState.DamageNormal, true);
    }

    public IObservable<Unit> SummonedObserveActionEnd() => this.PlayActionAndObserveActionEnd(EnemyActionState.Unique1, true);

    public void PlayAction(EnemyActionState state, bool updateAction, IObserver<Unit>? actionEndObserver = null, IObserver<int>? loopCountObserver = null)
    {
        if (state == EnemyActionState.Other)
        {
            throw new ArgumentException("Otherを指定して実行はできません", nameof(state));
        }

        PlayAction(state.StateName(), updateAction, actionEndObserver, loopCountObserver);
    }

    protected override bool IsDefaultState(Animator animator, StateInfo stateInfo) => GetActionState(stateInfo.Name).IsDefault();

    /// <summary>
    /// The base class needs these names to recognise states that the animator enters without
    /// PlayAction.
    /// </summary>
    protected override IEnumerable<string> GetInitialStateNames() => states.Keys;

    /// <summary>Between the two special ways of waiting there is no way but a jump.</summary>
    protected override void PlayStateCore(Animator animator, StateInfo stateInfo)
    {
        if (IsSpecial(stateInfo.Name) && CurrentStateName is { } current && IsSpecial(current))
        {
            animator.Play(stateInfo.ShortNameHash);
        }
        else
        {
            // The controller needs a trigger with the same name as the state.
            animator.SetTrigger(stateInfo.Name);
        }

        static bool IsSpecial(string name) => GetActionState(name) is EnemyActionState.SpecialWaitSkill or EnemyActionState.BadStatusSpecialWaitSkill;
    }

    /// <summary>
    /// This class never calls SetFlag, so the base class has no stored flags to send here when the
    /// animator is enabled.
    /// </summary>
    protected override void SetFlagCore(Animator animator, string flagName, bool value) =>
        throw new NotSupportedException($"Enemies have no flag '{flagName}'.");

    protected override void Reset(bool isAnimatorActive)
    {
        // Each cleared condition may already switch an idle enemy to another waiting state;
        // Default(true) then also interrupts an action that is still running.
        IsWaitingSkill = IsBadStatus = IsDancing = false;
        if (isAnimatorActive)
        {
            Default(true);
        }
    }

    /// <summary>
    /// The field is written first because UpdateDefaultAction reads it back through the property.
    /// An unchanged value plays nothing.
    /// </summary>
    private void SetCondition(ref bool condition, bool value)
    {
        if (condition != value)
        {
            condition = value;
            UpdateDefaultAction();
        }
    }
}
