/*
 * Turns requests that name assets into sounds on the engine. Music is handled here: its clip is
 * loaded, then played in place of the piece held in the music field, which stopping, fading and
 * pausing also act on. Effects and voices go to two separate pools with their own places and
 * categories, so neither can push out the other.
 */
using Talmet.Quorin.Asset;

namespace Talmet.Quorin.Components.Audio;

/// <summary>Plays assets on the engine's sound: one piece of music, a few effects and a few voices at a time.</summary>
public sealed class AudioPlayer : IAudioPlayer, IDisposable
{
    private const int EffectPoolSize = 5;
    private const int VoicePoolSize = 3;

    private readonly SoundEngine engine;
    private readonly OneShotPlayer effects;
    private readonly OneShotPlayer voices;
    /// <summary>
    /// Starting another load disposes the one before, so a slow earlier clip can't replace music
    /// that was asked for later.
    /// </summary>
    private readonly SerialDisposable musicLoad = new();
    private SoundVoice? music;

    public AudioPlayer(SoundEngine engine)
    {
        this.engine = engine;
        effects = new(engine, EffectPoolSize, "SE");
        voices = new(engine, VoicePoolSize, "Voice");
    }

    public static IAudioPlayer Current { get; } = new AudioPlayer(SoundEngine.Current);

    public void PlayMusic(QuorinDynamicAsset<SoundClip> asset, bool isLoop = true, float crossfadeTime = 0) =>
        musicLoad.Disposable = asset.LoadAsync().Subscribe(clip =>
        {
            // The same clip goes on without a restart, and the new loop and fade settings are then
            // ignored.
            if (clip is null || (music is { IsPlaying: true } && music.Name == clip.Name))
            {
                return;
            }

            // The old piece fades out over the same time as the new one fades in.
            music?.Stop(crossfadeTime);
            music = engine.Play(new SoundCue(clip.Name, clip, "Bgm"), new() { IsLooping = isLoop, FadeIn = crossfadeTime });
        });

    public void StopMusic() => music?.Stop();

    public void PauseMusic() => SetMusicPaused(true);

    public void ResumeMusic() => SetMusicPaused(false);

    public void FadeoutMusic(float time = 2) => music?.Stop(time);

    public void PlayEffect(
        QuorinDynamicAsset<SoundClip> asset, int simultaneous = 1, float throttle = 0, bool overriding = true, float delay = 0, string? mixerGroupName = null) =>
        effects.Play(asset, simultaneous, throttle, overriding, delay, mixerGroupName);

    public IStoppableShot PlayEffectLoop(QuorinDynamicAsset<SoundClip> asset, float delay = 0, string? mixerGroupName = null) =>
        effects.PlayLoop(asset, delay, mixerGroupName);

    public void PauseAllEffect() => effects.SetPaused(true);

    public void ResumeAllEffect() => effects.SetPaused(false);

    /// <summary>
    /// One place for each clip, no throttle and no overriding: a voice that is playing is never cut
    /// off.
    /// </summary>
    public void PlayVoice(QuorinDynamicAsset<SoundClip> asset, string? mixerGroupName = null) => voices.Play(asset, 1, 0, false, 0, mixerGroupName);

    public void PauseAllVoice() => voices.SetPaused(true);

    public void ResumeAllVoice() => voices.SetPaused(false);

    public void ChangeSnapshot(string? name, float time = 0) => engine.SetSnapshot(name, time);

    public void Dispose()
    {
        // The load goes first, so that no clip can arrive and start after the stop.
        musicLoad.Dispose();
        StopMusic();
    }

    private void SetMusicPaused(bool isPaused)
    {
        if (music is { IsPlaying: true })
        {
            music.IsPaused = isPaused;
        }
    }
}
