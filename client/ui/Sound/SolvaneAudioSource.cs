namespace Solvane.Quorin.Features.Audio;

/// <summary>Sounds of one use that are played, waited for and stopped together.</summary>
public abstract class SolvaneAudioSource(SoundType soundType)
{
    public SoundType SoundType { get; } = soundType;

    /// <summary>What this source started and still plays.</summary>
    protected List<SolvaneAudioPlayback> PlaybackList { get; } = [];

    public bool IsPlaying() => PlaybackList.Exists(static playback => playback.IsValid());

    public IObservable<Unit> WaitForPlayEndAsync() => Observable.EveryUpdate().FirstAsync(_ => !IsPlaying()).ToUnit();

    /// <summary>Once a frame.</summary>
    internal virtual void Tick() => PlaybackList.RemoveAll(static playback => !playback.IsValid());

    protected SolvaneAudioPlayback PlayCore(
        string cueName,
        float volume = 1,
        bool loop = false,
        float startTime = 0,
        float delayTime = 0,
        Category? category = null,
        bool busEffect = false)
    {
        var playback = new SolvaneAudioPlayback(
            cueName,
            SolvaneAudioManager.Play(SoundType, cueName, volume, loop, startTime, delayTime, category, busEffect));
        if (playback.IsValid())
        {
            PlaybackList.Add(playback);
        }

        return playback;
    }

    /// <summary>Stops every sound of this kind, also those of other sources.</summary>
    protected void StopCore(bool isForce)
    {
        SolvaneAudioManager.GetPlayer(SoundType).Stop(isForce);
        PlaybackList.Clear();
    }
}
