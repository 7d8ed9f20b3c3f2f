/*
 * Wraps an animator to play states by name, keep its boolean flags and publish the state it
 * entered last. PlayAction checks that the animator is active and, unless told to interrupt, idle;
 * it then sets up an ActionWatch for any observers and hands the state to PlayStateCore, which
 * subclasses may replace. The animator's StateWatch reports entries to Enter, which turns the hash
 * into a name and updates IsInDefault and CurrentStateInfo. The constructor and
 * ReplaceAnimatorController call Follow to bind to the StateWatch of the present controller.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Plays the states of a figure's animator, knows whether the figure is idle, and tells when an action has ended.</summary>
public class SpineAction : DisposableLogicBase, IAnimatorAction
{
    private static readonly Logger logger = new("SpineAction");

    /// <summary>
    /// Needed because the animator reports states by hash. Follow fills it with the subclass's
    /// names, PlayAction adds those it plays.
    /// </summary>
    private readonly Dictionary<int, string> stateNames = [];
    private readonly Dictionary<string, bool> flags = [];
    private readonly ReactiveProperty<StateInfo?> current = new();
    /// <summary>
    /// Starts as true, so an action that needs an idle figure can play before any state has been
    /// entered.
    /// </summary>
    private readonly ReactiveProperty<bool> isInDefault = new(true);
    private Animator? animator;
    private StateWatch? watch;

    public SpineAction(Animator animator)
    {
        this.animator = animator ?? throw new ArgumentNullException(nameof(animator));
        logger.VerboseFormat("Initialize for Animator:{0}, Controller:{1} Controller(Root):{2}", animator.Name, animator.Controller?.Name, RootName);
        AnimatorResetDisposable.AddTo(LifetimeDisposables);
        animator.OnEnableAsObservable().Subscribe(_ => ApplyFlags()).AddTo(LifetimeDisposables);
        // Calls the subclass's GetInitialStateNames before the subclass's constructor body has
        // run, so an override can't rely on anything set there.
        Follow(animator);
    }

    /// <summary>The state that the figure entered last; none before the first.</summary>
    public IReadOnlyReactiveProperty<StateInfo?> CurrentStateInfo => current;

    public string? CurrentStateName => current.Value?.Name;

    /// <summary>Whether the figure is idle.</summary>
    public IReadOnlyReactiveProperty<bool> IsInDefault => isInDefault;

    /// <summary>Emptied when the animator gets another controller.</summary>
    protected CompositeDisposable AnimatorResetDisposable { get; } = [];

    /// <summary>The controller whose states the animator has, whatever their clips.</summary>
    private string? RootName
    {
        get
        {
            var controller = animator?.Controller;
            // Override controllers can wrap one another, so this goes down until one overrides
            // nothing or there is none.
            while (controller is OverrideController other)
            {
                controller = other.Overridden;
            }

            return controller?.Name;
        }
    }

    public virtual void PlayAction(string stateName, bool updateAction, IObserver<Unit>? actionEndObserver = null, IObserver<int>? loopCountObserver = null)
    {
        if (!IsAnimatorActive() || string.IsNullOrEmpty(stateName))
        {
            logger.Warning($"'{animator?.Name}' is switched off and can't play '{stateName}'.", animator);
            // Both observers are completed so that nobody waits for an action that doesn't start.
            actionEndObserver?.OnCompleted();
            loopCountObserver?.OnCompleted();
            return;
        }

        if (!updateAction && !IsInDefault.Value)
        {
            logger.VerboseFormat("PlayAction no opration stateName:{0} for {1},{2}", stateName, animator!.Name, RootName);
            Finish(actionEndObserver);
            loopCountObserver?.OnCompleted();
            return;
        }

        if (actionEndObserver is not null || loopCountObserver is not null)
        {
            // Added before the state is played, so that an entry reported during that call isn't
            // missed. The watch field is set here, since Dispose clears it together with the
            // animator, which the first check tests.
            AnimatorResetDisposable.Add(new ActionWatch(watch!, stateName, () => Finish(actionEndObserver), loopCountObserver));
        }

        var info = new StateInfo(NameHash.Of(stateName), stateName);
        // Lets Enter name a state that the subclass didn't list. The indexer allows the same state
        // to be played again, where Add would throw.
        stateNames[info.ShortNameHash] = stateName;
        logger.VerboseFormat("PlayAction:{0} for {1},{2}", stateName, animator, RootName);
        PlayStateCore(animator!, info);
    }

    public void Reset() => Reset(IsAnimatorActive());

    protected virtual void Reset(bool isAnimatorActive)
    {
    }

    /// <summary>Whether a figure in this state waits for something to do.</summary>
    protected virtual bool IsDefaultState(Animator animator, StateInfo stateInfo) => false;

    protected virtual void PlayStateCore(Animator animator, StateInfo stateInfo) => animator.Play(stateInfo.ShortNameHash);

    protected virtual void SetFlagCore(Animator animator, string flagName, bool value) => animator.SetBool(flagName, value);

    /// <summary>Names that the animator's states may have.</summary>
    protected virtual IEnumerable<string> GetInitialStateNames() => [];

    /// <summary>Jumps to the start of a state, whatever the figure does.</summary>
    protected void ForcePlayAction(string stateName) => animator!.Play(stateName, layer: 0, normalizedTime: 0);

    /// <summary>A switched-off animator gets the value when it is switched on.</summary>
    protected void SetFlag(string flagName, bool value)
    {
        flags[flagName] = value;
        if (!IsAnimatorActive())
        {
            logger.VerboseFormat("'{0}' is switched off; '{1}' has to wait.", animator?.Name, flagName);
            return;
        }

        logger.VerboseFormat("SetFlag:{0}, {1} for {2},{3}", flagName, value, animator!.Name, RootName);
        SetFlagCore(animator, flagName, value);
    }

    /// <summary>
    /// Only forgets the stored values; the animator keeps the flags it has.
    /// </summary>
    protected void ResetFlagValue() => flags.Clear();

    protected bool IsAnimatorActive() => animator.Alive() is { SceneObject.ActiveInHierarchy: true };

    /// <summary>Lets the figure move in another way. Actions that play end at once.</summary>
    protected void ReplaceAnimatorController(AnimatorController animatorController)
    {
        ArgumentNullException.ThrowIfNull(animatorController);
        // Ends the watches that hang on the old controller. Clear leaves the collection usable,
        // whereas after Dispose it would dispose of whatever is added later.
        AnimatorResetDisposable.Clear();
        animator!.Controller = animatorController;
        logger.VerboseFormat("ReplaceAnimatorController Animator:{0}, Controller:{1}, Controller(Root):{2}", animator.Name, animatorController.Name, RootName);
        // The new controller has its own StateWatch and starts from its own parameter values, so
        // the events are bound anew and the stored flags sent again.
        Follow(animator);
        ApplyFlags();
    }

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        if (disposing && watch is not null)
        {
            // Otherwise the StateWatch would go on calling Enter and keep this object in memory.
            // With the animator null, later plays are turned away as for a switched-off one.
            watch.Entered -= Enter;
            (animator, watch) = (null, null);
        }
    }

    private static void Finish(IObserver<Unit>? observer)
    {
        // An AsyncSubject hands out its value only on completion, so both calls are needed.
        observer?.OnNext(Unit.Default);
        observer?.OnCompleted();
    }

    private void Follow(Animator target)
    {
        stateNames.Clear();
        foreach (var name in GetInitialStateNames())
        {
            // Add throws if two names share a hash or the subclass lists a name twice.
            stateNames.Add(NameHash.Of(name), name);
        }

        // Without this, Enter would run twice per entry if the same StateWatch came back.
        watch?.Entered -= Enter;
        watch = target.GetBehaviour<StateWatch>() ?? throw new InvalidOperationException($"The animator '{target.Name}' has no controller.");
        watch.Entered += Enter;
    }

    private void Enter(Animator source, Engine.StateInfo state, int layer)
    {
        var entered = new StateInfo(state.ShortNameHash, stateNames.GetValueOrDefault(state.ShortNameHash, "__Unknown__"));
        logger.VerboseFormat("CurrentStateName:{0}. hash:{1} for {2},{3}.", entered.Name, entered.ShortNameHash, source.Name, source.Controller?.Name);
        // Set before the current state, because subscribers to CurrentStateInfo read IsInDefault
        // while they are being notified, as EnemyAction does. A hash of 0 counts as idle without
        // asking the subclass.
        isInDefault.Value = state.ShortNameHash == 0 || IsDefaultState(source, entered);
        current.Value = entered;
    }

    private void ApplyFlags()
    {
        if (IsAnimatorActive())
        {
            foreach (var (name, value) in flags)
            {
                SetFlagCore(animator!, name, value);
            }
        }
    }

    /// <summary>A state by the hash of its name, which alone decides whether two are equal.</summary>
    public sealed record StateInfo(int ShortNameHash, string Name)
    {
        /// <summary>
        /// Two states named "__Unknown__" still differ if their hashes do. A null gives false, as
        /// its missing hash equals no number.
        /// </summary>
        public bool Equals(StateInfo? other) => other?.ShortNameHash == ShortNameHash;

        public override int GetHashCode() => ShortNameHash;
    }
}
