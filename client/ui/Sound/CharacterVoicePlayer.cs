namespace Solvane.Quorin.Features.Audio;

/// <summary>The lines of characters by number.</summary>
public static class CharacterVoice
{
    public const int Summon = 1;
    public const int Selected = 10;
    public const int Appeal = 11;
}

/// <summary>The voices of characters outside of battles, one line at a time.</summary>
public static class CharacterVoicePlayer
{
    private static SolvaneAudioPlayback? playback;

    /// <param name="ducking">Turns the music down meanwhile.</param>
    /// <param name="effect">Lets the voice echo.</param>
    public static void Play(int characterId, int voiceId, bool ducking = false, bool effect = false)
    {
        Stop();
        if (characterId > 0 && voiceId > 0)
        {
            playback = SolvaneAudioPlayer.Voice.Play($"chv_{characterId:00000000}_{voiceId:00}", ducking: ducking, busEffect: effect);
        }
    }

    public static void Stop()
    {
        playback?.Stop();
        playback = null;
    }
}
