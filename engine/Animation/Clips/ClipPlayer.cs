namespace Engine;

/// <summary>Plays one of a few clips by name, without states. Cameras move this way.</summary>
public sealed class ClipPlayer : Behaviour
{
    private readonly Action<ClipEvent> tell;
    private ClipMixer? mixer;

    public ClipPlayer() => tell = entry => MethodCalls.Call(SceneObject, entry);

    [Stored]
    public List<AnimationClip> Clips { get; private set; } = [];

    /// <summary>Starts with the first clip as soon as the component is enabled for the first time.</summary>
    [Stored]
    public bool PlaysAutomatically { get; set; } = true;

    [Stored]
    public float Speed { get; set; } = 1;

    /// <summary>The clip that plays now.</summary>
    public AnimationClip? Current { get; private set; }

    public bool IsPlaying => Current is not null;

    /// <summary>Seconds of the last clip that have been played; below zero before its first moment. Setting it skips what it tells in between.</summary>
    public double Elapsed { get; set; } = AnimationClip.BeforeStart;

    public void Add(AnimationClip clip) => Clips.Add(clip);

    /// <summary>A clip that plays stays as it is then.</summary>
    public void Remove(AnimationClip clip)
    {
        Clips.Remove(clip);
        mixer?.Forget();
        if (Current == clip)
        {
            Stop();
        }
    }

    /// <summary>Starts a clip from its beginning; false if there is none of that name.</summary>
    public bool Play(string name)
    {
        if (Clips.Find(clip => clip.Name == name) is not { } found)
        {
            return false;
        }

        (Current, Elapsed) = (found, AnimationClip.BeforeStart);
        return true;
    }

    /// <summary>Forgets all its clips and plays this one, if there is one.</summary>
    public void PlayOnly(AnimationClip? clip)
    {
        Clips.ToList().ForEach(Remove);
        if (clip is not null)
        {
            Add(clip);
            Play(clip.Name);
        }
    }

    /// <summary>Leaves everything where the clip brought it.</summary>
    public void Stop() => Current = null;

    internal void Advance()
    {
        if (Current is not { } clip)
        {
            return;
        }

        var before = Elapsed;
        var time = Elapsed = before < 0 ? 0 : before + (Time.DeltaTime * Speed);
        mixer ??= new(SceneObject);
        mixer.Set(clip, clip.Wrap(time));
        clip.TellEvents(before, time, tell);
        if (Current == clip && !clip.IsLooping && time >= clip.Length)
        {
            Stop();
        }
    }

    protected override void OnEnabled() => Movement.ClipPlayers.Add(this);

    protected override void OnDisabled() => Movement.ClipPlayers.Remove(this);

    protected override void OnStart()
    {
        if (PlaysAutomatically && Current is null && Clips.Count > 0)
        {
            Play(Clips[0].Name);
        }
    }
}
