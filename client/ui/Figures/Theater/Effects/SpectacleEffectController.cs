using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Features.Spectacle.Control;

/// <summary>
/// Plays an effect on stage whenever it is shown. One with animators is gone after its end; one of particles alone plays again
/// the next time.
/// </summary>
public class SpectacleEffectController : TalmetBehaviour
{
    private static readonly Logger logger = new("SpectacleEffectController");

    private Subject<Unit>? ends;
    private EffectParts? parts;
    private Lazy<EffectSettings?>? settings;
    private bool isEnd;
    private float elapsed;

    /// <summary>Whether the effect can be played again after its end.</summary>
    public bool CanRestart => Parts.Animators.Length == 0;

    public bool IgnoreTimeScale => Settings is { IgnoreTimeScale: true };

    /// <summary>Seconds; none for effects without end.</summary>
    public float? Duration => Settings is { } settings
        ? settings.IsLoop ? null : settings.Duration
        : Parts.Particles is [{ ParticleSystem.IsLooping: false } first, ..] ? first.ParticleSystem.Duration : null;

    public IReadOnlyList<SceneObject> Descendants => Parts.Objects;

    public IEnumerable<ParticleSystem> ParticleSystems => Parts.Particles.Select(static part => part.ParticleSystem);

    public IEnumerable<Animator> Animators => Parts.Animators.Select(static part => part.Animator);

    private EffectParts Parts => parts ??= new(SceneObject);

    /// <summary>The first settings in the effect, looked for once.</summary>
    private EffectSettings? Settings => (settings ??= new(() =>
        Parts.Objects.Select(static part => part.GetComponent<EffectSettings>()).FirstOrDefault(static found => found is not null))).Value;

    private bool IsLooping => Settings?.IsLoop ?? Parts.Particles is [{ ParticleSystem.IsLooping: true }, ..];

    private bool IsPlayed => Settings is { } settings ? elapsed <= settings.Duration : Parts.HasParticles;

    /// <summary>Turns the effect, and with it the particles that always face the camera.</summary>
    public virtual void SetRotation(Quaternion rotation)
    {
        Transform.LocalRotation = rotation;
        Parts.TurnParticles(Transform.LocalEulerAngles.Z);
    }

    /// <summary>Hands values to all animators, as soon as all of them can take any.</summary>
    public void SetParameters(params AnimatorParameter[] parameters) => Parts.SetParameters(parameters, LifetimeDisposables);

    /// <summary>Ends the effect now, as if it were over.</summary>
    public void ForceEnd()
    {
        if (isEnd)
        {
            return;
        }

        isEnd = true;
        ends?.OnNext(Unit.Default);
        ends?.OnCompleted();
        if (!CanRestart)
        {
            Dispose();
        }
    }

    /// <summary>Gives one value at the end, at once if the effect is over.</summary>
    public IObservable<Unit> OnEndAsObservable() => isEnd ? Observable.ReturnUnit() : ends ??= new();

    protected override void OnActivate()
    {
        isEnd = false;
        if (Settings is null && Parts.Particles.Length == 0)
        {
            logger.Error($"Effect[{SceneObject.Name}] has no ParticleSystem", this);
        }
        else if (!IsLooping)
        {
            Parts.Start(IgnoreTimeScale);
            Observable.EveryUpdate().Subscribe(_ => Move()).AddTo(ActiveTimeDisposables);
        }
    }

    protected override void OnDeactivate()
    {
        if (CanRestart)
        {
            Parts.Rewind(clear: false);
            elapsed = 0;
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

    private void Move()
    {
        var delta = IgnoreTimeScale ? Time.UnscaledDeltaTime : Time.DeltaTime;
        elapsed += delta;
        if (IgnoreTimeScale)
        {
            Parts.MoveParticles(delta);
        }

        if (!IsPlayed)
        {
            ForceEnd();
        }
    }
}

/// <summary>Says how long an effect on stage takes, which its particles would decide otherwise.</summary>
public sealed class EffectSettings : ScriptComponent
{
    [Stored]
    public float Duration { get; private set; } = 1;

    [Stored]
    public bool IsLoop { get; private set; }

    [Stored]
    public bool IgnoreTimeScale { get; private set; }
}
