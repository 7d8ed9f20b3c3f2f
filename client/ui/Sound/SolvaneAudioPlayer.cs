namespace Solvane.Quorin.Core.Audio;

/// <summary>Plays the game's sounds by their cues.</summary>
public static class SolvaneAudioPlayer
{
    private static readonly string[] builtInSheets = ["Sounds/Bgm_Builtin", "Sounds/SE_Builtin"];

    public static MusicSource Music { get; } = new();

    /// <summary>Makes the built-in cues known.</summary>
    public static void Initialize()
    {
        foreach (var path in builtInSheets)
        {
            SoundEngine.Current.AddSheet(Resources.Load<SoundSheet>(path)!);
        }
    }
}

/// <summary>One piece of music at a time; the next one fades in while it fades out.</summary>
public sealed class MusicSource
{
    private readonly SoundPlayer player = new(SoundEngine.Current);

    /// <summary>Starts a cue. Times are in seconds.</summary>
    public void Play(string cueName, float startTime, float fadeOutTime, float fadeInStartOffset, float fadeInTime)
    {
        player.CrossFade = new(fadeOutTime, fadeInTime, fadeInStartOffset);
        if (SoundEngine.Current.FindCue(cueName) is { } cue)
        {
            player.Play(cue, new() { StartTime = startTime });
        }
    }

    public void Stop(float fadeOutTime)
    {
        player.CrossFade = new(fadeOutTime, 0, 0);
        player.Stop();
    }
}
