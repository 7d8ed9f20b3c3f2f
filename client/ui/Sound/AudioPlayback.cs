namespace Solvane.Quorin.Features.Audio;

/// <summary>A cue that plays or still waits for its start. Its loudness follows the master volume of its kind.</summary>
public sealed class AudioPlayback
{
    private readonly SoundVoice voice;
    private SoundType master;
    private float volume;

    internal AudioPlayback(SoundType soundType, SoundCue cue, SoundSettings settings)
    {
        SoundType = master = soundType;
        volume = settings.Volume;
        voice = SolvaneAudioManager.GetPlayer(soundType).Play(cue, settings);
        ApplyVolume();
    }

    public SoundType SoundType { get; }

    /// <summary>True from the start, delay included, until the sound has ended.</summary>
    public bool IsValid() => voice.IsPlaying;

    public void Stop(float fadeTime = 0) => voice.Stop(fadeTime);

    /// <summary>A sound that pauses is still valid.</summary>
    public void SetPause(bool pause) => voice.IsPaused = pause;

    public string GetName() => voice.Name;

    public float GetVolume() => volume;

    public void SetVolume(float value)
    {
        volume = value;
        ApplyVolume();
    }

    public float GetLength() => voice.Length;

    /// <summary>Seconds into the sound.</summary>
    public float GetPlayTime() => voice.Time;

    /// <summary>Follows the master volume of another kind.</summary>
    internal void FollowVolume(SoundType type)
    {
        master = type;
        ApplyVolume();
    }

    internal void ApplyVolume() => voice.Volume = SolvaneAudioManager.GetMasterVolume(master) * volume;
}
