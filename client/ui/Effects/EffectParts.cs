/*
 * Collects the objects of an effect and their animators, particle systems and renderers once, and
 * applies each command of EffectController to all of them. The constructor also records speeds,
 * start rotations and sorting orders through the info types, so it has to run before anything
 * changes these values. Pause and Rewind freeze animators with a speed of 0, and Start brings back
 * the recorded speed. The arrays are not refreshed, so objects added later are not reached.
 */
using static Solvane.Quorin.Features.Effect.EffectController;

namespace Solvane.Quorin.Features.Effect;

/// <summary>All that an effect moves and shows, gathered once.</summary>
internal sealed class EffectParts
{
    public EffectParts(SceneObject effect)
    {
        // Has to come first, because Find searches Objects.
        Objects = [.. Collect(effect)];
        Particles = [.. Find<ParticleSystem>().Select(static system => new ParticleSystemInfo(system))];
        Animators = [.. Find<Animator>().Select(static animator => new AnimatorInfo(animator))];
        Renderers = [.. Find<Renderer>().Select(static renderer => new RendererSortingInfo(renderer))];
    }

    public SceneObject[] Objects { get; }

    public ParticleSystemInfo[] Particles { get; }

    public AnimatorInfo[] Animators { get; }

    public RendererSortingInfo[] Renderers { get; }

    /// <summary>
    /// A looping system counts as alive for good, so it keeps an effect that is timed by particles
    /// from ending by itself. Others count until their duration is over and their last particle is
    /// gone.
    /// </summary>
    public bool HasParticles => Array.Exists(Particles, static part =>
        part.ParticleSystem.IsLooping || part.ParticleSystem.Elapsed < part.ParticleSystem.Duration || part.ParticleSystem.HasParticles(withChildren: false));

    private bool AreAnimatorsReady => Array.TrueForAll(Animators, static part => part.Animator is { IsAlive: true, IsInitialized: true });

    /// <summary>
    /// Each animator is measured by the sum of its clips: with clips of 1 and 2 seconds this holds
    /// up to time 3. Without animators it is false.
    /// </summary>
    public bool IsAnimated(float time) => Array.Exists(Animators, part => time <= part.TotalDuration);

    public void Start(bool ignoresTimeScale)
    {
        foreach (var part in Animators)
        {
            part.Animator.Speed = part.DefaultSpeed;
            // Only ever switches unscaled time on; an animator that already uses it keeps it,
            // whatever the argument.
            part.Animator.UsesUnscaledTime |= ignoresTimeScale;
        }

        foreach (var part in Particles)
        {
            if (!part.ParticleSystem.IsPlaying)
            {
                // Children are left out here and in the other calls, since the systems below are
                // in the list themselves and those below a nested controller must stay untouched.
                part.ParticleSystem.Play(withChildren: false);
            }
        }
    }

    public void Pause()
    {
        foreach (var part in Animators)
        {
            part.Animator.Speed = 0;
        }

        foreach (var part in Particles)
        {
            part.ParticleSystem.Pause(withChildren: false);
        }
    }

    /// <summary>
    /// Animators restart the current state of layer 0 and stand still on its beginning. Without
    /// clear, particles already in the air are left to fly on.
    /// </summary>
    public void Rewind(bool clear)
    {
        foreach (var part in Animators)
        {
            part.Animator.Speed = 0;
            part.Animator.Play(part.Animator.GetCurrentState().FullPathHash, layer: 0, normalizedTime: 0);
        }

        foreach (var part in Particles)
        {
            part.ParticleSystem.Stop(withChildren: false);
            if (clear)
            {
                part.ParticleSystem.Clear(withChildren: false);
            }
        }
    }

    /// <summary>Moves on what the engine leaves alone while the game's time stands still.</summary>
    public void MoveParticles(float seconds)
    {
        foreach (var part in Particles)
        {
            if (part.ParticleSystem.SceneObject.ActiveInHierarchy)
            {
                part.ParticleSystem.Simulate(seconds, withChildren: false);
            }
        }
    }

    public void TurnParticles(float degrees)
    {
        foreach (var part in Particles)
        {
            if (part.Renderer.Alive() is { RenderMode: not ParticleRenderMode.Mesh })
            {
                // Starts from the recorded rotation, not the current one, so repeated turns don't
                // add up. A recorded 0 turned by 90 degrees gives about -1.571 radians.
                part.ParticleSystem.StartRotation = part.StartRotation - float.DegreesToRadians(degrees);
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

        // Checks once per update and hands the values over a single time. If an animator is
        // destroyed first, the wait ends and the values are dropped.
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
            part.ApplySortingLayer(layer);
        }
    }

    /// <summary>
    /// The old offset is needed to notice orders set from outside. An own order of 5 moved from 0
    /// to 10 becomes 15; if somebody then sets 20, moving from 10 to 0 takes 20 as the renderer's
    /// own and leaves it there.
    /// </summary>
    public void MoveSortingOrders(int from, int to)
    {
        foreach (var part in Renderers)
        {
            part.ApplySortingOrderOffset(from, to);
        }
    }

    /// <summary>Another controller below belongs to the effect, but not what lies below it.</summary>
    private static IEnumerable<SceneObject> Collect(SceneObject origin) => origin.Children()
        .SelectMany(static child => child.GetComponent<EffectController>() is null ? Collect(child) : [child])
        .Prepend(origin);

    private void SetParameters(AnimatorParameter[] parameters)
    {
        foreach (var part in Animators)
        {
            foreach (var parameter in parameters)
            {
                parameter.SetParameter(part.Animator);
            }
        }
    }

    /// <summary>
    /// Takes at most one component of the type per object; OfType drops the nulls of objects
    /// without one.
    /// </summary>
    private IEnumerable<T> Find<T>()
        where T : Component => Objects.Select(static part => part.GetComponent<T>()).OfType<T>();
}
