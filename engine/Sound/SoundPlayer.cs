namespace Engine;

/// <summary>How one sound of a player gives way to the next, in seconds.</summary>
/// <param name="Offset">How long the new sound waits after the old one began to fade.</param>
public readonly record struct CrossFade(float FadeOut, float FadeIn, float Offset);

/// <summary>Voices that are stopped together. With a cross-fade, each new one takes the place of the last.</summary>
public sealed class SoundPlayer(SoundEngine engine)
{
    /// <summary>Short enough to feel like a stop, long enough not to click.</summary>
    private const float Release = 0.05f;

    private readonly List<SoundVoice> voices = [];

    /// <summary>None lets the voices sound side by side.</summary>
    public CrossFade? CrossFade { get; set; }

    public bool IsPlaying => voices.Exists(voice => voice.IsPlaying);

    public SoundVoice Play(SoundCue cue, SoundSettings? settings = null)
    {
        voices.RemoveAll(voice => !voice.IsPlaying);
        settings ??= SoundSettings.Default;
        if (CrossFade is { } fade)
        {
            settings = settings with { FadeIn = fade.FadeIn, Delay = settings.Delay + (IsPlaying ? fade.Offset : 0) };
            StopAll(fade.FadeOut);
        }

        var next = engine.Play(cue, settings);
        voices.Add(next);
        return next;
    }

    /// <summary>Ends every voice, by default with the fade that the player gives its sounds.</summary>
    public void Stop(bool isAtOnce = false) => StopAll(isAtOnce ? 0 : CrossFade?.FadeOut ?? Release);

    private void StopAll(float fadeSeconds)
    {
        foreach (var voice in voices)
        {
            voice.Stop(fadeSeconds);
        }
    }
}
