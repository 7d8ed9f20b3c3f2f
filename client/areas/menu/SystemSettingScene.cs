using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class SystemSettingSceneArgs() : SolvaneSceneArgsBase(SceneNames.SystemSetting);

/// <summary>Sound, notices and the rest of the player's settings. They count at once and are kept when the player leaves.</summary>
public sealed class SystemSettingScene : CampSceneBase
{
    private SolvaneAudioPlayback? samplePlayback;

    [Stored]
    public Slider VoiceVolume { get; set; } = null!;

    [Stored]
    public Slider SeVolume { get; set; } = null!;

    [Stored]
    public Slider BgmVolume { get; set; } = null!;

    [Stored]
    public ImprexizedToggle ScenarioVoiceEnable { get; set; } = null!;

    [Stored]
    public ImprexizedToggle GuildBattleNotificationEnable { get; set; } = null!;

    [Stored]
    public ImprexizedToggle BazaarNotificationEnable { get; set; } = null!;

    [Stored]
    public ImprexizedToggle NewsNotificationEnable { get; set; } = null!;

    [Stored]
    public ImprexizedToggle TalkNotificationEnable { get; set; } = null!;

    /// <summary>Whose messages are announced, in the order of <see cref="ChatNotificationTargetType"/>.</summary>
    [Stored]
    public List<Toggle> TalkTargets { get; private set; } = [];

    [Stored]
    public ImprexizedToggle TalkFriendOnlyEnable { get; set; } = null!;

    [Stored]
    public ImprexizedToggle PresentFriendOnlyEnable { get; set; } = null!;

    [Stored]
    public ImprexizedToggle VibrationEnable { get; set; } = null!;

    /// <summary>Only for devices that can shake.</summary>
    [Stored]
    public UIElement VibrationRow { get; set; } = null!;

    [Stored]
    public ImprexizedToggle IsPowerSaving { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        samplePlayback?.Stop();
        samplePlayback = null;
        var telling = SystemSettings.Save();
        StoreOnLeaving(options, () => telling).Subscribe(static _ => { }, static error => Log.Exception(error));
        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
        BindVolumes();
        BindTalkTargets();
    }

    /// <summary>Other screens change settings too.</summary>
    protected override void Fill(Arrival arrival)
    {
        (VoiceVolume.Value, SeVolume.Value, BgmVolume.Value) = (SystemSettings.VoiceVolume, SystemSettings.SeVolume, SystemSettings.BgmVolume);
        Bind(ScenarioVoiceEnable, SystemSettings.ScenarioVoiceEnable, static isOn => SystemSettings.ScenarioVoiceEnable = isOn);
        Bind(GuildBattleNotificationEnable, SystemSettings.GuildBattleNotificationEnable, static isOn => SystemSettings.GuildBattleNotificationEnable = isOn);
        Bind(BazaarNotificationEnable, SystemSettings.BazaarNotificationEnable, static isOn => SystemSettings.BazaarNotificationEnable = isOn);
        Bind(NewsNotificationEnable, SystemSettings.NewsNotificationEnable, static isOn => SystemSettings.NewsNotificationEnable = isOn);
        Bind(TalkFriendOnlyEnable, SystemSettings.TalkFriendOnlyEnable, static isOn =>
        {
            SystemSettings.TalkFriendOnlyEnable = isOn;
            ChatContext.Instance.OnUpdateUnreadCount.OnNext(Unit.Default);
        });
        Bind(PresentFriendOnlyEnable, SystemSettings.PresentFriendOnlyEnable, static isOn => SystemSettings.PresentFriendOnlyEnable = isOn);
        Bind(IsPowerSaving, SystemSettings.IsPowerSaving, static isOn => SystemSettings.IsPowerSaving = isOn);
        VibrationRow.Show(DeviceServices.Vibrate is not null);
        Bind(VibrationEnable, SystemSettings.VibrationEnable, SetVibration);
        Bind(TalkNotificationEnable, SystemSettings.TalkNotificationEnable, isOn =>
        {
            SystemSettings.TalkNotificationEnable = isOn;
            ShowTalkTarget();
        });
    }

    protected override void OnApplicationQuit() => SystemSettings.Save().Subscribe(static _ => { }, static error => Log.Exception(error));

    private static void SetVibration(bool isOn)
    {
        if (isOn != SystemSettings.VibrationEnable)
        {
            SystemSettings.VibrationEnable = VibrationManager.EnableVibration = isOn;
            VibrationManager.Vibrate();
        }
    }

    private void Bind(ImprexizedToggle toggle, bool value, Action<bool> set)
    {
        toggle.Initialize(value);
        toggle.Selected.Subscribe(set).AddTo(VisitDisposables);
    }

    private void BindVolumes()
    {
        Bind(VoiceVolume, SoundType.Voice, value =>
        {
            SystemSettings.VoiceVolume = value;
            PlaySample(SolvaneAudioPlayer.Voice.Play("spv_001"));
        });
        Bind(SeVolume, SoundType.Se, value =>
        {
            SystemSettings.SeVolume = value;
            PlaySample(SolvaneAudioPlayer.SE.Play("SE_0000"));
        });
        Bind(BgmVolume, SoundType.Bgm, static value => SystemSettings.BgmVolume = value);
    }

    /// <summary>A volume counts when the finger leaves the slider. Keys, which move only the selected one, count at once.</summary>
    private void Bind(Slider slider, SoundType sound, Action<float> set)
    {
        var isMovedByKeys = slider.OnValueChangedAsObservable().Where(_ => EventSystem.Current?.Selected == slider.SceneObject && Engine.Input.Touches.IsEmpty);
        slider.AddComponent<ObservableLongPointerDownTrigger>().OnPointerUpAsObservable().ToUnit().Merge(isMovedByKeys.ToUnit()).Subscribe(_ =>
        {
            SolvaneAudioManager.SetMasterVolume(MasterType.Default, sound, slider.Value);
            set(slider.Value);
        }).AddTo(LifetimeDisposables);
    }

    private void PlaySample(SolvaneAudioPlayback playback)
    {
        samplePlayback?.Stop();
        samplePlayback = playback;
    }

    private void BindTalkTargets()
    {
        foreach (var (target, toggle) in TalkTargets.Index())
        {
            toggle.OnValueChanged.Add(isOn => ChooseTalkTarget((ChatNotificationTargetType)target, isOn));
        }
    }

    private void ChooseTalkTarget(ChatNotificationTargetType target, bool isOn)
    {
        if (isOn && SystemSettings.TalkNotificationEnable && SystemSettings.TalkTarget != target)
        {
            SystemSettings.TalkTarget = target;
            SolvaneAudioPlayer.SE.Play("SE_0007");
        }

        ShowTalkTarget();
    }

    /// <summary>Without notices of messages nobody is chosen, but the choice comes back with them.</summary>
    private void ShowTalkTarget()
    {
        foreach (var (target, toggle) in TalkTargets.Index())
        {
            toggle.Interactable = SystemSettings.TalkNotificationEnable;
            toggle.IsOn = SystemSettings.TalkNotificationEnable && (int)SystemSettings.TalkTarget == target;
        }
    }
}
