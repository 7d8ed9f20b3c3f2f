namespace Engine;

/// <summary>A state while it plays or fades out.</summary>
internal sealed class PlayingState
{
    private double before;
    private double told;
    private float fadeLength;
    private float fadeTime;

    public ControllerState State { get; private set; } = null!;

    public AnimationClip? Clip { get; private set; }

    /// <summary>Seconds of the clip, through all its rounds.</summary>
    public double Time { get; private set; }

    /// <summary>How much of the picture the state has taken over.</summary>
    public float Weight => fadeTime >= fadeLength ? 1 : fadeTime / fadeLength;

    /// <summary>Whether the state's behaviours know already that it is over.</summary>
    public bool IsOver { get; set; }

    public StateInfo Info => new(State.NameHash, State.PathHash, (float)(Length > 0 ? Time / Length : Time), Length, Clip?.IsLooping ?? false);

    private float Length => Clip?.Length ?? 0;

    public void Start(ControllerState state, AnimationClip? clip, float time, float fade)
    {
        (State, Clip, Time, fadeLength) = (state, clip, time, fade);
        before = time;
        told = time > 0 ? time : AnimationClip.BeforeStart;
        fadeTime = 0;
        IsOver = false;
    }

    public void Advance(float delta)
    {
        before = Time;
        Time += delta * State.Speed;
        fadeTime += delta;
    }

    /// <summary>Tells what the clip says up to now.</summary>
    public void TellEvents(Action<ClipEvent> tell)
    {
        var after = told;
        told = Time;
        Clip?.TellEvents(after, Time, tell);
    }

    /// <summary>Whether the clip passed a share of its length by now, and how many seconds ago.</summary>
    public bool HasPassed(float share, out float ago)
    {
        double moment = share * Length;
        if (Clip is { IsLooping: true } && share < 1 && before >= moment && Length > 0)
        {
            moment += (Math.Floor((before - moment) / Length) + 1) * Length;
        }

        ago = State.Speed > 0 ? (float)(Time - moment) / State.Speed : 0;
        return Time >= moment;
    }
}
