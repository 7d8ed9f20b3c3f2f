namespace Engine;

/// <summary>
/// Throws out small pictures that fly, turn, grow and fade. Its y axis is up, its size that of its object. Members named Start
/// say how each particle begins, members named OverLife how it changes between 0, its start, and 1, its end.
/// </summary>
[RequiresComponent(typeof(ParticleRenderer))]
public sealed class ParticleSystem : Behaviour
{
    private Particle[] particles = new Particle[32];
    private float time;
    private float owed;
    private bool isEmitting;
    private bool hasBegun;
    private bool isPaused;

    /// <summary>Starts as soon as the component is enabled.</summary>
    [Stored]
    public bool PlaysAutomatically { get; set; } = true;

    [Stored]
    public bool IsLooping { get; set; }

    /// <summary>Seconds in which new particles come.</summary>
    [Stored]
    public float Duration { get; set; } = 1;

    /// <summary>Particles a second.</summary>
    [Stored]
    public float Rate { get; set; }

    [Stored]
    public List<Burst> Bursts { get; private set; } = [];

    [Stored]
    public int MaxCount { get; set; } = 200;

    [Stored]
    public EmitterShape Shape { get; set; } = EmitterShape.Circle;

    /// <summary>The size of the emitter, in units.</summary>
    [Stored]
    public Vector3 Area { get; set; }

    /// <summary>Degrees by which a cone opens to each side.</summary>
    [Stored]
    public float Angle { get; set; } = 25;

    /// <summary>Particles move with the object instead of staying where they were thrown out.</summary>
    [Stored]
    public bool IsLocal { get; set; }

    [Stored]
    public NumberRange StartLifetime { get; set; } = 1;

    [Stored]
    public NumberRange StartSpeed { get; set; } = 1;

    /// <summary>Width of the picture, in units.</summary>
    [Stored]
    public NumberRange StartSize { get; set; } = 0.3f;

    /// <summary>In radians, clockwise.</summary>
    [Stored]
    public float StartRotation { get; set; }

    /// <summary>Degrees by which each particle may be turned besides.</summary>
    [Stored]
    public NumberRange StartTurn { get; set; }

    /// <summary>Degrees a second.</summary>
    [Stored]
    public NumberRange Spin { get; set; }

    [Stored]
    public Color StartColor { get; set; } = Color.White;

    /// <summary>Units a second by which every particle gets faster each second.</summary>
    [Stored]
    public Vector3 Force { get; set; }

    /// <summary>The share of its speed that a particle loses each second.</summary>
    [Stored]
    public float Drag { get; set; }

    [Stored]
    public ColorGradient ColorOverLife { get; set; } = new();

    /// <summary>Multiplies the size.</summary>
    [Stored]
    public AnimationCurve SizeOverLife { get; set; } = new();

    /// <summary>Columns and rows of pictures on the sprite; each particle goes through them from the upper left.</summary>
    [Stored]
    public Vector2 Sheet { get; set; } = Vector2.One;

    /// <summary>How often a particle goes through the sheet in its life; 0 keeps one picture, chosen by chance.</summary>
    [Stored]
    public float SheetRounds { get; set; } = 1;

    public ParticleRenderer Renderer => field = field.Alive() ?? GetComponent<ParticleRenderer>()!;

    public int Count { get; private set; }

    /// <summary>The living particles. Changing them changes what is seen.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, Count);

    /// <summary>Seconds since it was started, within the present round.</summary>
    public float Elapsed => time;

    /// <summary>True from the start until the last particle is gone, unless it is paused or stopped.</summary>
    public bool IsPlaying { get; private set; }

    public void Play(bool withChildren = true) => Tell(withChildren, static system => system.PlayAlone());

    /// <summary>No new particles come; those that fly live on.</summary>
    public void Stop(bool withChildren = true) => Tell(withChildren, static system => system.StopAlone());

    public void Pause(bool withChildren = true) => Tell(withChildren, static system => (system.isPaused, system.IsPlaying) = (true, false));

    /// <summary>Removes all particles.</summary>
    public void Clear(bool withChildren = true) => Tell(withChildren, static system => system.Count = 0);

    /// <summary>Whether there are particles, or will be.</summary>
    public bool HasParticles(bool withChildren = true)
    {
        if (!withChildren)
        {
            return isEmitting || Count > 0;
        }

        foreach (var system in GetComponentsInChildren<ParticleSystem>())
        {
            if (system.HasParticles(false))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// Moves on by hand. From then on it stands still between such calls, until it is played again.
    /// </summary>
    public void Simulate(float seconds, bool withChildren = true, bool restart = false)
    {
        using var systems = Scratch<ParticleSystem>.Rent();
        Collect(withChildren, systems.Items);
        foreach (var system in systems.Items)
        {
            if (restart)
            {
                system.Count = 0;
                system.PlayAlone();
            }

            (system.isPaused, system.IsPlaying) = (true, false);
            system.Move(seconds);
        }
    }

    /// <summary>Throws out particles at once, in a circle evenly to all sides.</summary>
    public void Emit(int count)
    {
        for (var i = 0; i < count && Count < MaxCount; i++)
        {
            if (Count == particles.Length)
            {
                Array.Resize(ref particles, Count * 2);
            }

            particles[Count++] = Create((i + Chance.Value) / count);
        }
    }

    internal void Advance()
    {
        if (!isPaused && (isEmitting || Count > 0))
        {
            Move(Time.DeltaTime);
            IsPlaying &= isEmitting || Count > 0;
        }
    }

    protected override void OnEnabled()
    {
        Movement.Particles.Add(this);
        if (PlaysAutomatically)
        {
            PlayAlone();
        }
    }

    protected override void OnDisabled()
    {
        Movement.Particles.Remove(this);
        StopAlone();
        Count = 0;
    }

    private void Tell(bool withChildren, Action<ParticleSystem> action)
    {
        using var systems = Scratch<ParticleSystem>.Rent();
        Collect(withChildren, systems.Items);
        systems.Items.ForEach(action);
    }

    private void Collect(bool withChildren, List<ParticleSystem> systems)
    {
        if (withChildren)
        {
            SceneObject.GetComponentsInChildren(false, systems);
        }
        else
        {
            systems.Add(this);
        }
    }

    private void PlayAlone()
    {
        if (!isPaused && !isEmitting)
        {
            (time, owed, isEmitting, hasBegun) = (0, 0, true, false);
        }

        (isPaused, IsPlaying) = (false, true);
    }

    private void StopAlone() => (isEmitting, isPaused, IsPlaying) = (false, false, false);

    private void Move(float delta)
    {
        MoveParticles(delta);
        if (!isEmitting)
        {
            return;
        }

        // The first particles wait for the first frame, since whoever starts an effect often places it afterwards.
        var before = hasBegun ? time : -1;
        hasBegun = true;
        time += delta;
        EmitBursts(before, time);
        owed += Rate * MathF.Min(delta, IsLooping ? delta : Duration - MathF.Max(before, 0));
        Emit((int)owed);
        owed -= (int)owed;
        if (time >= Duration)
        {
            isEmitting = IsLooping;
            time = !IsLooping ? Duration : Duration > 0 ? time % Duration : 0;
            if (IsLooping)
            {
                EmitBursts(-1, time);
            }
        }
    }

    private void MoveParticles(float delta)
    {
        var slowing = MathF.Max(0, 1 - (Drag * delta));
        var push = Force * delta;
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Lifetime)
            {
                // Keeps the order, so that those behind stay behind.
                particles.AsSpan(i + 1, Count - i - 1).CopyTo(particles.AsSpan(i));
                Count--;
                i--;
                continue;
            }

            particle.Velocity = (particle.Velocity * slowing) + push;
            particle.Position += particle.Velocity * delta;
            particle.Rotation += particle.Spin * delta;
        }
    }

    private void EmitBursts(float after, float until)
    {
        foreach (var burst in Bursts)
        {
            for (var i = 0; i < burst.Times; i++)
            {
                if (burst.Time + (i * burst.Interval) is var moment && moment > after && moment <= until && moment <= Duration)
                {
                    Emit((int)MathF.Round(burst.Count.Draw()));
                }
            }
        }
    }

    private Particle Create(float share)
    {
        var (place, way) = DrawStart(share);
        var velocity = way * StartSpeed.Draw();
        if (!IsLocal)
        {
            place = Transform.TransformPoint(place);
            velocity = Transform.TransformVector(velocity);
        }

        return new()
        {
            Position = place,
            Velocity = velocity,
            Lifetime = MathF.Max(StartLifetime.Draw(), 0.001f),
            StartSize = StartSize.Draw(),
            StartColor = StartColor,
            Rotation = StartRotation + float.DegreesToRadians(StartTurn.Draw()),
            Spin = float.DegreesToRadians(Spin.Draw()),
            Frame = SheetRounds == 0 ? Chance.Range(0, (int)(Sheet.X * Sheet.Y)) : 0,
        };
    }

    private (Vector3 Place, Vector3 Way) DrawStart(float share)
    {
        switch (Shape)
        {
            case EmitterShape.Circle:
                var (sine, cosine) = MathF.SinCos(share * MathF.Tau);
                var way = new Vector3(cosine, sine, 0);
                return (way * Area / 2 * MathF.Sqrt(Chance.Value), way);
            case EmitterShape.Cone:
                (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Chance.Range(-Angle, Angle)));
                return (new(Chance.Range(-0.5f, 0.5f) * Area.X, 0, 0), new(sine, cosine, 0));
            case EmitterShape.Box:
                return (new Vector3(Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f)) * Area, Vector3.UnitY);
            default:
                return (default, Vector3.UnitY);
        }
    }
}
