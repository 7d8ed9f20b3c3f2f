namespace Solvane.Quorin.Features.Effect;

/// <summary>
/// Plays a visual effect: all animators, particles and renderers on its object and below, down to the next controller.
/// It notices when the effect has ended, tells so and cleans up.
/// </summary>
public partial class EffectController : TalmetBehaviour
{
    private readonly Dictionary<string, Action> eventActions = [];
    private readonly ReactiveProperty<EffectState> state = new(EffectState.Stop);
    private readonly Subject<EffectController> ends = new();
    private Subject<EffectStateEvent>? stateEvents;
    private EffectParts? parts;
    private float time;

    /// <summary>Plays whenever the object becomes active. Otherwise it waits for <see cref="Play"/>.</summary>
    [Stored]
    public bool ActivateOnPlay { get; set; } = true;

    [Stored]
    public EffectEndActionType EndActionType { get; set; }

    /// <summary>Whether the effect brings its sorting layer along.</summary>
    [Stored]
    public bool SortingLayerSetEnable { get; set; } = true;

    /// <summary>Goes on while the game's time stands still.</summary>
    [Stored]
    public bool IgnoreTimeScale { get; set; }

    [Stored]
    public EffectLifcycleType LifcycleType { get; set; }

    /// <summary>Seconds, for effects of a fixed time.</summary>
    [Stored]
    public float Duration { get; set; }

    /// <summary>Lets an effect of a fixed time go on until somebody ends it.</summary>
    [Stored]
    public bool IgnoreDuration { get; set; }

    [Stored]
    public SortingLayer SortingLayer
    {
        get;
        set
        {
            if (field == value && SortingLayerSetEnable)
            {
                return;
            }

            (field, SortingLayerSetEnable) = (value, true);
            Parts.SetSortingLayer(value);
        }
    }

    /// <summary>Added to the sorting orders that the renderers have by themselves.</summary>
    public int SortingOrderOffset
    {
        get;
        set
        {
            if (field != value)
            {
                Parts.MoveSortingOrders(field, value);
                field = value;
            }
        }
    }

    public ReadOnlyReactiveProperty<EffectState> State => field ??= new(state);

    /// <summary>All objects of the effect, its own first.</summary>
    public IReadOnlyList<SceneObject> Descendants => Parts.Objects;

    public IReadOnlyList<ParticleSystemInfo> ParticleSystems => Parts.Particles;

    public IReadOnlyList<AnimatorInfo> Animators => Parts.Animators;

    public IReadOnlyList<RendererSortingInfo> Renderers => Parts.Renderers;

    private EffectParts Parts => parts ??= new(SceneObject);

    private bool IsPlayed => LifcycleType switch
    {
        EffectLifcycleType.Manual => IgnoreDuration || time <= Duration,
        EffectLifcycleType.ManagedByAnimator => Parts.IsAnimated(time),
        EffectLifcycleType.ManagedByParticleSystem => Parts.HasParticles,
        _ => Parts.Animators.Length > 0 ? Parts.IsAnimated(time) : Parts.HasParticles,
    };

    /// <summary>Starts the effect or goes on after a pause.</summary>
    public void Play()
    {
        SceneObject.SetActive(true);
        Parts.Start(IgnoreTimeScale);
        if (state.Value != EffectState.Pause)
        {
            time = 0;
        }

        state.Value = EffectState.Play;
    }

    public void Pause()
    {
        if (state.Value == EffectState.Play)
        {
            Parts.Pause();
            state.Value = EffectState.Pause;
        }
    }

    /// <summary>Puts the effect back to its start, where it waits.</summary>
    /// <param name="clear">Takes away the particles that still fly.</param>
    public void Stop(bool clear)
    {
        Parts.Rewind(clear);
        time = 0;
        state.Value = EffectState.Stop;
    }

    /// <summary>Ends the effect now, as if it were over.</summary>
    public void ForceEnd()
    {
        ends.OnNext(this);
        switch (EndActionType)
        {
            case EffectEndActionType.Loop:
                Stop(false);
                Play();
                break;
            case EffectEndActionType.Stay:
                break;
            case EffectEndActionType.Deactivate:
                SceneObject.SetActive(false);
                break;
            default:
                ends.OnCompleted();
                Dispose();
                break;
        }
    }

    /// <summary>Gives the effect each time it ends.</summary>
    public IObservable<EffectController> EndEffectAsObservable() => ends;

    /// <summary>Waits until the effect ends next.</summary>
    public IObservable<Unit> EndAsync() => ends.Take(1).ToUnit();

    /// <summary>Hands values to all animators, as soon as all of them can take any.</summary>
    public void SetParameters(params AnimatorParameter[] parameters) => Parts.SetParameters(parameters, LifetimeDisposables);

    public void SetAnimatorLayerWeight(string layerName, float weight)
    {
        foreach (var animator in Animators.Select(static part => part.Animator))
        {
            if (animator.GetLayerIndex(layerName) is var layer and >= 0)
            {
                animator.SetLayerWeight(layer, weight);
            }
        }
    }

    public void SetLayer(int layer)
    {
        foreach (var part in Parts.Objects)
        {
            part.Layer = layer;
        }
    }

    /// <summary>Turns the effect, and with it the particles that always face the camera.</summary>
    public virtual void SetRotation(Quaternion rotation)
    {
        Transform.LocalRotation = rotation;
        Parts.TurnParticles(Transform.LocalEulerAngles.Z);
    }

    /// <summary>What states of the effect's animators tell with an <see cref="EffectStateTrigger"/>.</summary>
    public IObservable<EffectStateEvent> StateEventAsObservable() => stateEvents ??= new();

    public void EffectStateEvent(EffectStateEvent e) => stateEvents?.OnNext(e);

    /// <summary>Called by clips.</summary>
    public void AnimationEvent(string identifier)
    {
        if (eventActions.TryGetValue(identifier, out var action))
        {
            action();
        }
    }

    public void RegisterAnimationEvent(string identifier, Action action) => eventActions[identifier] = action;

    public void UnregisterAnimationEvent(string identifier) => eventActions.Remove(identifier);

    protected override void OnInitialize()
    {
        if (SortingLayerSetEnable)
        {
            Parts.SetSortingLayer(SortingLayer);
        }

        if (!ActivateOnPlay && state.Value != EffectState.Play)
        {
            Stop(false);
        }
    }

    protected override void OnActivate()
    {
        if (ActivateOnPlay)
        {
            Play();
        }
    }

    protected override void OnDeactivate() => Stop(false);

    protected override void OnUpdate()
    {
        if (state.Value != EffectState.Play)
        {
            return;
        }

        if (!IsPlayed)
        {
            ForceEnd();
            return;
        }

        time += IgnoreTimeScale ? Time.UnscaledDeltaTime : Time.DeltaTime;
        if (IgnoreTimeScale)
        {
            Parts.MoveParticles(Time.UnscaledDeltaTime);
        }
    }

    protected override void Dispose(bool disposing)
    {
        var goesOnItsOwn = !IsDisposed && !IsDestoyed;
        base.Dispose(disposing);
        if (goesOnItsOwn)
        {
            Destroy(SceneObject);
        }
    }
}
