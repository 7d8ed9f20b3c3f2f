namespace Engine;

/// <summary>
/// A sound being played. Its time runs on the engine's clock, whether or not anybody hears it, so that it ends
/// when it should without a device too.
/// </summary>
public sealed class SoundVoice
{
    /// <summary>What the mixer may lag behind the engine's clock. So long the sound may still ring when it has ended here.</summary>
    private const float Lag = 0.3f;

    /// <summary>Less than a frame.</summary>
    private const float Together = 0.02f;

    /// <summary>How loud one is that starts together with others like it. In step they would add up to a bang.</summary>
    private const float ShareInCrowd = 0.2f;

    /// <summary>How much more the volume differs than the pitch: 3 % of one go with 1 dB of the other.</summary>
    private const float VolumeVariety = 4;

    private readonly SoundCue? cue;
    private readonly SoundClip? clip;
    private readonly float cueVolume;
    private readonly float cuePitch = 1;

    /// <summary>Only what is heard differs from one time to the next, never how long the game takes it to last.</summary>
    private readonly float chancePitch = 1;
    private readonly float chanceVolume = 1;
    private readonly bool isLooping;
    private Fade fade;
    private float delay;
    private double time;
    private double soundingSince;
    private float share = 1;
    private bool isStopping;

    /// <summary>A voice that never sounds, for a cue that isn't there.</summary>
    internal SoundVoice(string name)
    {
        Name = name;
        Category = new("");
    }

    internal SoundVoice(SoundCue cue, SoundCategory category, SoundSettings settings, int serial, float chance)
    {
        Name = cue.Name;
        Category = category;
        Serial = serial;
        this.cue = cue;
        clip = cue.Clip;
        cueVolume = cue.Volume;
        cuePitch = cue.Pitch;
        isLooping = cue.IsLooping || settings.IsLooping;
        time = settings.StartTime;
        delay = settings.Delay;
        (Volume, Pitch, Pan, Echo) = (settings.Volume, settings.Pitch, settings.Pan, settings.Echo);
        Priority = settings.Priority + (isLooping ? 1 : 0);
        fade = new(settings.FadeIn > 0 ? 0 : 1);
        fade.To(1, settings.FadeIn);
        if (clip is { Variety: > 0 } && !isLooping)
        {
            chancePitch += clip.Variety * ((2 * chance) - 1);
            chanceVolume += clip.Variety * VolumeVariety * ((2 * chance) - 1);
        }

        IsPlaying = clip is not null;
        IsOver = !IsPlaying;
    }

    public string Name { get; }

    public SoundCategory Category { get; }

    /// <summary>True from the start, delay included, until the sound has ended or was stopped and faded.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsPaused { get; set; }

    /// <summary>Seconds into the sound. A loop counts on.</summary>
    public float Time => (float)time;

    public float Length => (clip?.Length ?? 0) / cuePitch;

    public float Volume { get; set; }

    public float Pitch { get; set; }

    public float Pan { get; set; }

    public float Echo { get; set; }

    public int Priority { get; }

    internal int Serial { get; }

    /// <summary>True once not even the mixer needs the voice.</summary>
    internal bool IsOver { get; private set; }

    internal bool IsSounding => !IsOver && delay <= 0;

    internal SoundClip? Clip => clip;

    /// <summary>The voice's place among those that the mixer plays; -1 while others keep it out.</summary>
    internal int Slot { get; private set; } = -1;

    /// <summary>Moves the volume on, beside <see cref="Volume"/>, which stays as it is.</summary>
    public void FadeTo(float level, float seconds)
    {
        if (!isStopping)
        {
            fade.To(level, seconds);
        }
    }

    /// <summary>
    /// Ends the sound, after a fade if one is asked for and anything is heard. A voice that still waits for its start never starts.
    /// </summary>
    public void Stop(float fadeSeconds = 0)
    {
        if (fadeSeconds <= 0 || delay > 0 || IsPaused)
        {
            IsPlaying = false;
            IsOver = true;
            return;
        }

        FadeTo(0, fadeSeconds);
        isStopping = true;
    }

    /// <summary>Steps back behind another voice if both began just now with the same sound.</summary>
    internal void JoinIn(SoundVoice other)
    {
        if ((other.clip == clip || other.cue == cue) && other.IsSounding && IsSounding && Math.Abs(other.time - time) < Together && other.Pitch * other.cuePitch == Pitch * cuePitch)
        {
            share = ShareInCrowd;
        }
    }

    internal void Step(float deltaTime)
    {
        if (IsPaused || Category.IsPaused)
        {
            return;
        }

        if (delay > 0)
        {
            delay -= deltaTime;
            return;
        }

        fade.Step(deltaTime);
        time += deltaTime * Pitch;
        if (isStopping && fade.Value == 0)
        {
            Stop();
        }
        else if (!isLooping && time >= Length)
        {
            IsPlaying = false;
            IsOver = time >= Length + Lag;
        }
    }

    internal void TakeSlot(int slot)
    {
        Slot = slot;
        soundingSince = time;
    }

    internal void LeaveSlot() => Slot = -1;

    internal void Describe(ref VoiceState state)
    {
        var volume = Volume * cueVolume * chanceVolume * share * fade.Value * Category.Volume;
        state.Clip = clip;
        state.Serial = Serial;
        state.Start = soundingSince * cuePitch;
        state.Position = time * cuePitch;
        state.Pitch = Pitch * cuePitch * chancePitch;
        state.Left = volume * Math.Min(1, 1 - Pan);
        state.Right = volume * Math.Min(1, 1 + Pan);
        state.Echo = Math.Min(1, Echo + Category.Echo);
        state.Brightness = Category.Brightness;
        state.IsLooping = isLooping;
        state.IsPaused = IsPaused || Category.IsPaused;
    }
}
