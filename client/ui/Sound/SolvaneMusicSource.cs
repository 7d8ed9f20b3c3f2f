/*
 * Keeps one looping track as the current one. Play and Stop both set the cross-fade on the Bgm
 * player before they start or stop a cue, and GetPlayTime reads from the current playback, or
 * gives 0 without one.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>One track that goes round until the next one takes its place.</summary>
public sealed class SolvaneMusicSource() : SolvaneAudioSource(SoundType.Bgm)
{
    public const float DefaultFadeOutTime = 0.5f;
    public const float DefaultFadeInTime = 0;
    public const float DefaultFadeInStartOffset = 0.5f;

    private SolvaneAudioPlayback? current;

    /// <summary>Changes nothing if the track plays already. One that isn't there leaves silence.</summary>
    public SolvaneAudioPlayback Play(
        string cueName,
        float startTime = 0,
        float fadeOutTime = DefaultFadeOutTime,
        float fadeInStartOffset = DefaultFadeInStartOffset,
        float fadeInTime = DefaultFadeInTime)
    {
        // Only the name counts, so a repeated request ignores its other arguments.
        if (current?.Name == cueName)
        {
            return current;
        }

        // From silence the offset is 0, as no old track has to fade out.
        SolvaneAudioManager.GetPlayer(SoundType).CrossFade = new(fadeOutTime, fadeInTime, IsPlaying() ? fadeInStartOffset : 0);
        current = PlayCore(cueName, loop: true, startTime: startTime);
        // Without a valid playback, the former track is ended here.
        if (!current.IsValid())
        {
            StopCore(isForce: false);
        }

        return current;
    }

    public void Stop(float fadeOutTime = DefaultFadeOutTime)
    {
        current = null;
        SolvaneAudioManager.GetPlayer(SoundType).CrossFade = new(fadeOutTime, 0, 0);
        StopCore(isForce: false);
    }

    public float GetPlayTime() => current?.GetPlayTime() ?? 0;
}
