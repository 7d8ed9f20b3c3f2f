namespace Solvane.Quorin.Features.Audio;

/// <summary>The voice of the player's own figure, one line at a time.</summary>
public static class AvatarVoicePlayer
{
    private static SolvaneAudioPlayback? playback;

    public static void Play(int voiceSetId)
    {
        Stop();
        if (voiceSetId > 0)
        {
            playback = SolvaneAudioPlayer.Voice.Play($"avv_{voiceSetId:000000}_01");
        }
    }

    public static void Stop()
    {
        playback?.Stop();
        playback = null;
    }
}
