/*
 * Owns the running state of the sound: known cues, started playbacks, a SoundPlayer per SoundType,
 * a CategoryControl per Category and the master volumes. The static members reach it through the
 * one live instance, which OnEnabled sets and OnDisabled clears. Play finds the cue's sheet,
 * starts an AudioPlayback and keeps it in a list, so that later changes of master volume reach it.
 * OnUpdate drives everything that needs time: sheet loads, fades and the four sources.
 */
using Solvane.Quorin.Features.Config;

namespace Solvane.Quorin.Features.Audio;

/// <summary>Plays cues and looks after all volumes. Screens ask <see cref="SolvaneAudioPlayer"/>.</summary>
public sealed partial class SolvaneAudioManager : ScriptComponent
{
    private const float EffectBusSendLevel = 0.5f;

    private static readonly Logger logger = new("SolvaneAudioManager");

    /// <summary>
    /// The first component to be enabled takes this place. Another one finds it taken, and its
    /// OnEnabled, OnDisabled and OnUpdate return without doing anything.
    /// </summary>
    private static SolvaneAudioManager? instance;

    private readonly List<AudioPlayback> playbacks = [];
    /// <summary>
    /// Found by (int)type, as the controls are by (int)category, so both enums must count from 0
    /// without gaps.
    /// </summary>
    private readonly SoundPlayer[] players = [.. EnumEx.GetValues<SoundType>().Select(_ => new SoundPlayer(SoundEngine.Current))];
    private readonly CategoryControl[] controls =
        [.. EnumEx.GetValues<Category>().Select(category => new CategoryControl(SoundEngine.Current.GetCategory(category.ToLabelName())))];

    private readonly float[,] masterVolumes = new float[EnumEx.GetValues<SoundType>().Length, EnumEx.GetValues<MasterType>().Length];
    private readonly SolvaneMusicSource music = new();
    private readonly SolvaneJingleSource jingle = new();
    private readonly SolvaneSoundEffectSource effects = new();
    private readonly SolvaneVoiceSource voice = new();

    public static SolvaneMusicSource Music => Live.music;

    public static SolvaneJingleSource Jingle => Live.jingle;

    public static SolvaneSoundEffectSource SE => Live.effects;

    public static SolvaneVoiceSource Voice => Live.voice;

    /// <summary>What was started and hasn't ended.</summary>
    internal static IReadOnlyList<AudioPlayback> Playing => Live.playbacks.FindAll(static playback => playback.IsValid());

    private static SolvaneAudioManager Live => instance ?? throw new InvalidOperationException("The sound isn't up; SolvaneAudioPlayer.Initialize comes first.");

    /// <summary>None if no sheet has the cue.</summary>
    public static AudioPlayback? Play(
        SoundType type,
        string cueName,
        float volume = 1,
        bool loop = false,
        float startTime = 0,
        float delayTime = 0,
        Category? category = null,
        bool busEffect = false)
    {
        // Two lookups are needed: the dictionary gives the name of the sheet, and the engine's
        // sheet gives the cue itself. Either can fail, and the caller then gets null and a log
        // entry instead of an exception.
        if (GetCueInfo(cueName) is not { } info)
        {
            logger.LogFormat("cue[{0}] not found in CueSheets.", cueName);
            return null;
        }

        if (SoundEngine.Current.FindSheet(info.AcbName)?.Find(cueName) is not { } cue)
        {
            logger.LogFormat("cue[{0}] not found in Acb[{1}].", cueName, info.AcbName);
            return null;
        }

        logger.VerboseFormat("Play: {0} [{1}]", cueName, info.AcbName);
        // The constructor starts the cue at once and applies the master volume, using GetPlayer
        // and GetMasterVolume, so the instance must be live by now.
        var playback = new AudioPlayback(type, cue, new()
        {
            Volume = volume,
            IsLooping = loop,
            StartTime = startTime,
            Delay = delayTime,
            Category = category?.ToLabelName(),
            Echo = busEffect ? EffectBusSendLevel : 0,
        });
        Live.playbacks.Add(playback);
        return playback;
    }

    public static SoundPlayer GetPlayer(SoundType type) => Live.players[(int)type];

    public static float GetMasterVolume(SoundType sound)
    {
        var volumes = Live.masterVolumes;
        // Two factors, so that muting by the system doesn't overwrite the player's setting. With a
        // setting of 0.6 the result is 0.6 while System is 1, 0 while it is 0, and 0.6 again
        // afterwards.
        return volumes[(int)sound, (int)MasterType.Default] * volumes[(int)sound, (int)MasterType.System];
    }

    /// <summary>Reaches what plays already.</summary>
    public static void SetMasterVolume(MasterType type, SoundType sound, float volume)
    {
        Live.masterVolumes[(int)sound, (int)type] = volume;
        foreach (var playback in Live.playbacks)
        {
            playback.ApplyVolume();
        }
    }

    public static float GetCategoryDefaultVolume(VolumeType type, Category category) => Control(category).GetDefaultVolume(type);

    public static float GetCategoryVolume(VolumeType type, Category category) => Control(category).GetVolume(type);

    public static void ChangeCategoryVolume(VolumeType type, Category category, float volume, float fadeTime) =>
        Control(category).ChangeVolume(type, volume, fadeTime);

    /// <summary>
    /// Goes back to the category's own default on the Default layer and to 1 on the others, since
    /// GetDefaultVolume tells them apart.
    /// </summary>
    public static void ResetCategoryVolume(VolumeType type, Category category, float fadeTime) =>
        ChangeCategoryVolume(type, category, GetCategoryDefaultVolume(type, category), fadeTime);

    public static bool IsCategoryPause(Category category) => Control(category).Pause;

    public static void SetCategoryPause(Category category, bool sw) => Control(category).Pause = sw;

    /// <summary>Colours the whole mix; an empty name makes it plain again.</summary>
    public static void SetBusEffect(string effectName, float fadeTime) => SoundEngine.Current.SetSnapshot(effectName, fadeTime);

    protected override void OnEnabled()
    {
        if (instance is not null)
        {
            return;
        }

        // Must come before RegisterBuiltinSheets, whose AddCueInfo reaches the dictionary through
        // Live and would throw without an instance.
        instance = this;
        // The dictionary outlives a disable. Built-in cues left in it from an earlier run would
        // count as duplicates, and AddCueInfo would throw.
        cues.Clear();
        RegisterBuiltinSheets();
        SetUpMasterVolumes();
    }

    protected override void OnDisabled()
    {
        if (instance != this)
        {
            return;
        }

        foreach (var player in players)
        {
            player.Stop(isAtOnce: true);
        }

        playbacks.Clear();
        // From here on the static members that go through Live throw, until a component is enabled
        // again.
        instance = null;
    }

    protected override void OnUpdate()
    {
        if (instance != this)
        {
            return;
        }

        // The only drive for sheet loads: without these updates a requested sheet is neither read
        // nor registered.
        SolvaneAudioResource.Update();
        // Ended playbacks are dropped here, so between updates the list may still hold some. That
        // is why Playing filters it again.
        playbacks.RemoveAll(static playback => !playback.IsValid());
        foreach (var control in controls)
        {
            control.Step(Time.DeltaTime);
        }

        music.Tick();
        jingle.Tick();
        effects.Tick();
        voice.Tick();
    }

    private static CategoryControl Control(Category category) => Live.controls[(int)category];

    private void SetUpMasterVolumes()
    {
        foreach (var type in EnumEx.GetValues<SoundType>())
        {
            // A new array holds zeros, and a zero in either column silences the product. The
            // System column therefore starts at 1, which leaves the player's setting as it is.
            masterVolumes[(int)type, (int)MasterType.System] = 1;
        }

        masterVolumes[(int)SoundType.Bgm, (int)MasterType.Default] = SystemSettings.BgmVolume;
        masterVolumes[(int)SoundType.Voice, (int)MasterType.Default] = SystemSettings.VoiceVolume;
        masterVolumes[(int)SoundType.Se, (int)MasterType.Default] = SystemSettings.SeVolume;
    }
}
