using Talmet.Quorin.Asset;

namespace Talmet.Quorin.Components.Audio;

/// <summary>Plays music, effects and voices that are named as assets. Times are in seconds.</summary>
public interface IAudioPlayer
{
    /// <summary>Takes the place of other music. What is playing already goes on.</summary>
    void PlayMusic(QuorinDynamicAsset<SoundClip> asset, bool isLoop = true, float crossfadeTime = 0);

    void StopMusic();

    void PauseMusic();

    void ResumeMusic();

    void FadeoutMusic(float time = 2);

    /// <param name="simultaneous">How often the clip may sound at once; one more takes the place of the oldest.</param>
    /// <param name="throttle">How long the clip is ignored after it was last started.</param>
    /// <param name="overriding">Whether it may cut off a sound when all places are taken.</param>
    /// <param name="mixerGroupName">The category that it belongs to, if not the usual one.</param>
    void PlayEffect(
        QuorinDynamicAsset<SoundClip> asset, int simultaneous = 1, float throttle = 0, bool overriding = true, float delay = 0, string? mixerGroupName = null);

    IStoppableShot PlayEffectLoop(QuorinDynamicAsset<SoundClip> asset, float delay = 0, string? mixerGroupName = null);

    void PauseAllEffect();

    void ResumeAllEffect();

    /// <summary>Is silent when the voice already speaks or all others do.</summary>
    void PlayVoice(QuorinDynamicAsset<SoundClip> asset, string? mixerGroupName = null);

    void PauseAllVoice();

    void ResumeAllVoice();

    /// <summary>Colours the whole mix; an unknown name makes it plain.</summary>
    void ChangeSnapshot(string? name, float time = 0);
}

/// <summary>A sound that goes round until it is stopped.</summary>
public interface IStoppableShot : IDisposable
{
    void Stop();

    void Fadeout(float time);
}
