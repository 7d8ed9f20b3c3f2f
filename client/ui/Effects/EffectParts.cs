namespace Solvane.Quorin.Features.Effect;

/// <summary>All that an effect moves and shows, gathered once.</summary>
internal sealed class EffectParts
{
    public EffectParts(SceneObject effect)
    {
        Objects = [.. Collect(effect)];
        Particles = [.. Find<ParticleSystem>().Select(static system => new EffectParticles(system, system.StartRotation))];
        Animators = [.. Find<Animator>().Select(static animator => new EffectAnimator(animator, animator.Speed, Length(animator)))];
        Renderers = [.. Find<Renderer>().Select(static renderer => new EffectRenderer(renderer))];
    }

    public SceneObject[] Objects { get; }

    public EffectParticles[] Particles { get; }

    public EffectAnimator[] Animators { get; }

    public EffectRenderer[] Renderers { get; }

    public bool HasParticles => Array.Exists(Particles, static part =>
        part.System.IsLooping || part.System.Elapsed < part.System.Duration || part.System.HasParticles(withChildren: false));

    private bool AreAnimatorsReady => Array.TrueForAll(Animators, static part => part.Animator is { IsAlive: true, IsInitialized: true });

    public bool IsAnimated(float time) => Array.Exists(Animators, part => time <= part.Length);

    public void Start(bool ignoresTimeScale)
    {
        foreach (var (animator, speed, _) in Animators)
        {
            animator.Speed = speed;
            animator.UsesUnscaledTime |= ignoresTimeScale;
        }

        foreach (var (system, _) in Particles)
        {
            if (!system.IsPlaying)
            {
                system.Play(withChildren: false);
            }
        }
    }

    public void Pause()
    {
        foreach (var (animator, _, _) in Animators)
        {
            animator.Speed = 0;
        }

        foreach (var (system, _) in Particles)
        {
            system.Pause(withChildren: false);
        }
    }

    public void Rewind(bool clear)
    {
        foreach (var (animator, _, _) in Animators)
        {
            animator.Speed = 0;
            animator.Play(animator.GetCurrentState().FullPathHash, layer: 0, normalizedTime: 0);
        }

        foreach (var (system, _) in Particles)
        {
            system.Stop(withChildren: false);
            if (clear)
            {
                system.Clear(withChildren: false);
            }
        }
    }

    /// <summary>Moves on what the engine leaves alone while the game's time stands still.</summary>
    public void MoveParticles(float seconds)
    {
        foreach (var (system, _) in Particles)
        {
            if (system.SceneObject.ActiveInHierarchy)
            {
                system.Simulate(seconds, withChildren: false);
            }
        }
    }

    public void TurnParticles(float degrees)
    {
        foreach (var (system, rotation) in Particles)
        {
            if (system.Renderer.Alive() is { RenderMode: not ParticleRenderMode.Mesh })
            {
                system.StartRotation = rotation - float.DegreesToRadians(degrees);
            }
        }
    }

    /// <summary>Waits until all animators can take values, but not for one that was destroyed.</summary>
    /// <param name="lifetime">Ends the wait.</param>
    public void SetParameters(AnimatorParameter[] parameters, CompositeDisposable lifetime)
    {
        if (AreAnimatorsReady)
        {
            SetParameters(parameters);
            return;
        }

        Observable.EveryUpdate()
            .TakeWhile(_ => Array.TrueForAll(Animators, static part => part.Animator.IsAlive))
            .Where(_ => AreAnimatorsReady)
            .Take(1)
            .Subscribe(_ => SetParameters(parameters))
            .AddTo(lifetime);
    }

    public void SetSortingLayer(SortingLayer layer)
    {
        foreach (var part in Renderers)
        {
            part.Renderer.SortingLayerId = (int)layer;
        }
    }

    public void MoveSortingOrders(int from, int to)
    {
        foreach (var part in Renderers)
        {
            part.MoveOrder(from, to);
        }
    }

    /// <summary>Another controller below belongs to the effect, but not what lies below it.</summary>
    private static IEnumerable<SceneObject> Collect(SceneObject origin) => origin.Children()
        .SelectMany(static child => child.GetComponent<EffectController>() is null ? Collect(child) : [child])
        .Prepend(origin);

    private static float Length(Animator animator) => animator.Controller?.Clips.Sum(static clip => clip.Length) ?? 0;

    private void SetParameters(AnimatorParameter[] parameters)
    {
        foreach (var (animator, _, _) in Animators)
        {
            foreach (var parameter in parameters)
            {
                parameter.SetParameter(animator);
            }
        }
    }

    private IEnumerable<T> Find<T>()
        where T : Component => Objects.Select(static part => part.GetComponent<T>()).OfType<T>();
}

internal readonly record struct EffectParticles(ParticleSystem System, float StartRotation);

/// <param name="Length">Seconds of all clips together.</param>
internal readonly record struct EffectAnimator(Animator Animator, float Speed, float Length);

internal sealed class EffectRenderer(Renderer renderer)
{
    private int order = renderer.SortingOrder;

    public Renderer Renderer => renderer;

    /// <summary>An order that somebody else has set in the meantime counts as the renderer's own from now on.</summary>
    public void MoveOrder(int from, int to)
    {
        if (renderer.SortingOrder - from != order)
        {
            order = renderer.SortingOrder;
        }

        renderer.SortingOrder = order + to;
    }
}
