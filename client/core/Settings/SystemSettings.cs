using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Tools;

namespace Solvane.Quorin.Features.Config;

/// <summary>
/// The player's settings. Some stay on this machine, the others belong to the account; <see cref="Save"/> puts each where
/// it belongs.
/// </summary>
public static class SystemSettings
{
    /// <summary>Whether voices are heard in stories.</summary>
    public static bool ScenarioVoiceEnable { get; set; }

    /// <summary>From 0 to 1, as all volumes.</summary>
    public static float VoiceVolume { get; set; }

    public static float SeVolume { get; set; }

    public static float BgmVolume { get; set; }

    public static bool VibrationEnable { get; set; }

    public static bool GuildBattleNotificationEnable { get; set; }

    public static bool BazaarNotificationEnable { get; set; }

    public static bool NewsNotificationEnable { get; set; }

    public static bool TalkNotificationEnable { get; set; }

    /// <summary>Whose messages are announced.</summary>
    public static ChatNotificationTargetType TalkTarget { get; set; }

    public static bool TalkFriendOnlyEnable { get; set; }

    /// <summary>Whether only friends can send the player presents.</summary>
    public static bool PresentFriendOnlyEnable { get; set; }

    public static bool IsPowerSaving { get => FramePace.IsSaving; set => FramePace.IsSaving = value; }

    /// <summary>Whether the player was asked about power since the program started.</summary>
    public static bool SettingedPowerSavingMode { get; private set; }

    private static UserSystemSettings Account => ApplicationContext.Current.User.UserInfo.SystemSettings;

    /// <summary>Takes what this machine remembers, and first values for all else.</summary>
    public static void Initialize()
    {
        ScenarioVoiceEnable = GetFlag(nameof(ScenarioVoiceEnable), true);
        VoiceVolume = Preferences.GetFloat(nameof(VoiceVolume), 1);
        SeVolume = Preferences.GetFloat(nameof(SeVolume), 1);
        BgmVolume = Preferences.GetFloat(nameof(BgmVolume), 1);
        VibrationEnable = GetFlag(nameof(VibrationEnable), true);

        GuildBattleNotificationEnable = NewsNotificationEnable = TalkNotificationEnable = true;
        BazaarNotificationEnable = TalkFriendOnlyEnable = PresentFriendOnlyEnable = IsPowerSaving = false;
        TalkTarget = ChatNotificationTargetType.AllUser;
    }

    /// <summary>Takes the account's settings, once the player's data is there.</summary>
    public static void LoadServerSettings()
    {
        GuildBattleNotificationEnable = Account.NotifyBeforeGuildBattle;
        BazaarNotificationEnable = Account.NotifyWhenBazaarItemIsSold;
        NewsNotificationEnable = Account.NotifyNews;
        TalkFriendOnlyEnable = Account.AcceptTalkOnlyFriend;
        TalkNotificationEnable = Account.TalkNotificationEnabled;
        TalkTarget = Account.AcceptFooterInfo;
        PresentFriendOnlyEnable = Account.AcceptPresentOnlyFriend;
        IsPowerSaving = Account.PowerSavingMode.IsPowerSavingMode();
    }

    /// <summary>Keeps the settings on this machine. Whoever subscribes has the server told, if any of the account's is new.</summary>
    public static IObservable<Unit> Save()
    {
        PreferenceStoreEx.SetBool(nameof(ScenarioVoiceEnable), ScenarioVoiceEnable);
        Preferences.SetFloat(nameof(VoiceVolume), VoiceVolume);
        Preferences.SetFloat(nameof(SeVolume), SeVolume);
        Preferences.SetFloat(nameof(BgmVolume), BgmVolume);
        PreferenceStoreEx.SetBool(nameof(VibrationEnable), VibrationEnable);
        Preferences.Flush();
        return Account.UpdateSettings(
            GuildBattleNotificationEnable,
            BazaarNotificationEnable,
            NewsNotificationEnable,
            TalkFriendOnlyEnable,
            TalkNotificationEnable,
            TalkTarget,
            PresentFriendOnlyEnable,
            IsPowerSaving ? PowerSavingMode.Saving : PowerSavingMode.None).Do(static _ => ApplicationContext.Current.User.ShowReminders());
    }

    /// <summary>Asks the player whether to save power, unless that was done since the program started. Yields when it is settled.</summary>
    public static IObservable<Unit> PowerSavingModeSetting(LoadingDisplay? loadingDisplay = null)
    {
        if (SettingedPowerSavingMode)
        {
            return Observable.ReturnUnit();
        }

        SettingedPowerSavingMode = true;
        return NavigationService.Current.ShowPopupAsync(new PowerSavingModeSettingPopupSceneArgs { LoadingDisplay = loadingDisplay });
    }

    private static bool GetFlag(string key, bool fallback) => Preferences.GetInt(key, fallback ? 1 : 0) > 0;
}
