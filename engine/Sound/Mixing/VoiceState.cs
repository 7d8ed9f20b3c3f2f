namespace Engine;

/// <summary>What the mixer must know of one voice. The main thread writes it each frame.</summary>
internal struct VoiceState
{
    /// <summary>None silences the voice.</summary>
    public SoundClip? Clip;

    /// <summary>Another number means another sound, even of the same clip.</summary>
    public int Serial;

    /// <summary>Seconds into the clip where the sound began.</summary>
    public double Start;

    /// <summary>Seconds into the clip where it should be by now.</summary>
    public double Position;

    public float Pitch;
    public float Left;
    public float Right;

    /// <summary>How much of the sound the echo gets.</summary>
    public float Echo;

    /// <summary>1 lets every tone pass, smaller values only the lower ones.</summary>
    public float Brightness;

    public bool IsLooping;
    public bool IsPaused;
}
