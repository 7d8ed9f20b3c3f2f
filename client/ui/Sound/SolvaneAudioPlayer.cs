/*
 * The entry point for screens, which passes calls on to SolvaneAudioManager and keeps nothing but
 * a flag for the start. Initialize must run before the sources or volumes are used, since the
 * manager throws while it has no live instance. The category volumes here always concern the
 * Default layer.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>All sound of the game: music, jingles, effects and voices, and the volumes of the mix.</summary>
public static class SolvaneAudioPlayer
{
    private static bool initialized;

    public static SolvaneMusicSource Music => SolvaneAudioManager.Music;

    public static SolvaneSoundEffectSource SE => SolvaneAudioManager.SE;

    public static SolvaneJingleSource Jingle => SolvaneAudioManager.Jingle;

    public static SolvaneVoiceSource Voice => SolvaneAudioManager.Voice;

    /// <summary>Brings the sound up, once. The player's settings must be there.</summary>
    public static void Initialize()
    {
        if (initialized)
        {
            return;
        }

        // Never reset, so a second call can't build another host.
        initialized = true;
        var host = new SceneObject("Audio");
        SceneManager.KeepAlive(host);
        host.AddComponent<SolvaneAudioManager>();
    }

    /// <summary>Bytes of sound in memory.</summary>
    public static uint GetMemoryUsage() => initialized ? (uint)SoundEngine.Current.MemoryUsage : 0;

    /// <summary>
    /// Sets one factor only: 0.8 here is heard as 0.4 while another layer of the category stands at
    /// 0.5. The manager's control clamps the volume to between 0 and 1.
    /// </summary>
    public static void SetCategoryVolume(Category category, float volume, float fadeTime) =>
        SolvaneAudioManager.ChangeCategoryVolume(VolumeType.Default, category, volume, fadeTime);

    public static void ResetCategoryVolume(Category category, float fadeTime) =>
        SolvaneAudioManager.ResetCategoryVolume(VolumeType.Default, category, fadeTime);

    public static float GetCategoryVolume(Category category) => SolvaneAudioManager.GetCategoryVolume(VolumeType.Default, category);

    public static float GetCategoryDefaultVolume(Category category) =>
        SolvaneAudioManager.GetCategoryDefaultVolume(VolumeType.Default, category);

    public static void SetCategoryPause(Category category, bool sw) => SolvaneAudioManager.SetCategoryPause(category, sw);

    public static bool IsCategoryPause(Category category) => SolvaneAudioManager.IsCategoryPause(category);

    /// <summary>Colours the whole mix.</summary>
    public static void SetSoundEffect(EffectType effect, float fadeTime) =>
        SolvaneAudioManager.SetBusEffect(effect.ToLabelName(), fadeTime);
}
