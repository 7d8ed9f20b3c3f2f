namespace Solvane.Quorin.Features.Audio;

/// <summary>Somebody who says one line at a time, and lets only a line that matters as much interrupt another.</summary>
public sealed class VoicePlayer
{
    private static readonly Logger logger = new("NaviVoicePlayer");

    private int priority;
    private SolvaneAudioPlayback? playback;

    /// <summary>None if the line was refused.</summary>
    public SolvaneAudioPlayback? Play(string cueName, int priority = 0, Category? category = null)
    {
        if (IsPlaying() && priority < this.priority)
        {
            logger.LogFormat("voice[{0}][priority:{1}] is rejected.", cueName, priority);
            return null;
        }

        Stop();
        this.priority = priority;
        return playback = SolvaneAudioPlayer.Voice.Play(cueName, category: category);
    }

    public void Stop()
    {
        priority = 0;
        playback?.Stop();
        playback = null;
    }

    public bool IsPlaying() => playback?.IsValid() ?? false;
}
