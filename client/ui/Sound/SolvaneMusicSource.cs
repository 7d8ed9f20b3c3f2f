namespace Solvane.Quorin.Features.Audio;

/// <summary>One track that goes round until the next one takes its place. When it comes back, it goes on where it was left.</summary>
public sealed class SolvaneMusicSource() : SolvaneAudioSource(SoundType.Bgm)
{
    public const float DefaultFadeOutTime = 0.5f;
    public const float DefaultFadeInTime = 0;
    public const float DefaultFadeInStartOffset = 0.5f;

    /// <summary>A track taken up in its middle comes in softly.</summary>
    private const float ResumeFadeTime = 0.6f;

    private readonly Dictionary<string, float> resumeTimes = [];
    private SolvaneAudioPlayback? current;

    /// <summary>Changes nothing if the track plays already. One that isn't there leaves silence.</summary>
    public SolvaneAudioPlayback Play(
        string cueName,
        float startTime = 0,
        float fadeOutTime = DefaultFadeOutTime,
        float fadeInStartOffset = DefaultFadeInStartOffset,
        float fadeInTime = DefaultFadeInTime)
    {
        if (current?.Name == cueName)
        {
            return current;
        }

        Remember();
        if (startTime == 0 && resumeTimes.GetValueOrDefault(cueName) is > 0 and var resumeTime)
        {
            (startTime, fadeInTime) = (resumeTime, Math.Max(fadeInTime, ResumeFadeTime));
        }

        SolvaneAudioManager.GetPlayer(SoundType).CrossFade = new(fadeOutTime, fadeInTime, IsPlaying() ? fadeInStartOffset : 0);
        current = PlayCore(cueName, loop: true, startTime: startTime);
        if (!current.IsValid())
        {
            StopCore(isForce: false);
        }

        return current;
    }

    public void Stop(float fadeOutTime = DefaultFadeOutTime)
    {
        Remember();
        current = null;
        SolvaneAudioManager.GetPlayer(SoundType).CrossFade = new(fadeOutTime, 0, 0);
        StopCore(isForce: false);
    }

    public float GetPlayTime() => current?.GetPlayTime() ?? 0;

    private void Remember()
    {
        if (current is not null)
        {
            resumeTimes[current.Name] = current.GetResumeTime();
        }
    }
}
