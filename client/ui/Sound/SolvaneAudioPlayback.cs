namespace Solvane.Quorin.Features.Audio;

/// <summary>What a caller holds of a cue that it asked for. One that couldn't play has ended from the start.</summary>
/// <param name="name">The cue's name.</param>
public sealed class SolvaneAudioPlayback(string name, AudioPlayback? playback = null)
{
    public string Name { get; } = name;

    public bool IsValid() => playback?.IsValid() ?? false;

    public void Stop(float fadeTime = 0) => playback?.Stop(fadeTime);

    public void SetPause(bool pause) => playback?.SetPause(pause);

    public float GetVolume() => playback?.GetVolume() ?? 0;

    public void SetVolume(float volume) => playback?.SetVolume(volume);

    /// <summary>From now on it is as loud as the player wants another kind of sound.</summary>
    public SolvaneAudioPlayback AsLoudAs(SoundType type)
    {
        playback?.FollowVolume(type);
        return this;
    }

    public float GetLength() => playback?.GetLength() ?? 0;

    public float GetPlayTime() => playback?.GetPlayTime() ?? 0;

    public IObservable<Unit> WaitForPlayEndAsync() => Observable.Defer(() => IsValid()
        ? Observable.EveryUpdate().FirstAsync(_ => !IsValid()).ToUnit()
        : Observable.ReturnUnit());
}
