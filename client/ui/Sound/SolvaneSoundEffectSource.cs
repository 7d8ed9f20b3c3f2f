namespace Solvane.Quorin.Features.Audio;

/// <summary>Effects, which sound side by side.</summary>
public sealed class SolvaneSoundEffectSource() : SolvaneAudioSource(SoundType.Se)
{
    private static readonly Logger logger = new("SolvaneSoundEffectSource");

    private readonly List<SolvaneAudioPlayback> prohibitions = [];

    public SolvaneAudioPlayback Play(string cueName, float volume = 1) => PlayCore(cueName, volume);

    /// <summary>Refuses to play a cue again that was started here and has played no longer than the given seconds.</summary>
    public SolvaneAudioPlayback PlayMultiplePlaybackProhibition(string cueName, float volume = 1, float prohibitionTime = 0)
    {
        if (prohibitions.Find(earlier => earlier.Name == cueName && earlier.IsValid() && earlier.GetPlayTime() <= prohibitionTime) is { } earlier)
        {
            logger.LogFormat("SE[{0}] is rejected.[{1:F2}({2:F2})sec]", cueName, prohibitionTime, earlier.GetPlayTime());
            return new(cueName);
        }

        var playback = Play(cueName, volume);
        prohibitions.Add(playback);
        return playback;
    }

    public void Stop() => StopCore(isForce: false);

    internal override void Tick()
    {
        base.Tick();
        prohibitions.RemoveAll(static playback => !playback.IsValid());
    }
}
