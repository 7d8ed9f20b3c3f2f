/*
 * Checks which system settings stay on the device, which go to the server, and how the guild
 * battle reminder is kept in step with the player's data. The constructor wipes the preferences,
 * initialises the settings and loads sample data through a fake server. Each test then changes
 * settings, saves, and looks at the calls the server got.
 */
using Client.Tests.Data;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Config;

namespace Client.Tests.Settings;

public sealed class SystemSettingsTests : IDisposable
{
    private readonly FakeServer server = new();

    public SystemSettingsTests()
    {
        // Preferences outlive a test, so they are wiped before Initialize, or it would read what
        // another test has saved.
        Preferences.DeleteAll();
        SystemSettings.Initialize();
        server.Answer("GetInitialMasterData", SampleGame.Master);
        server.Answer("GetInitialUserData", SampleGame.User);
        // Without this, data cached by an earlier test could take the place of the answers set
        // above.
        InitialDataLoader.Current.ClearCache();
        InitialDataLoader.Current.FetchAsync(null).Await();
        // Forgets the calls made for loading, so the tests see only their own.
        server.Calls.Clear();
    }

    public void Dispose()
    {
        Preferences.DeleteAll();
        InitialDataLoader.Current.ClearCache();
        server.Dispose();
    }

    [Fact]
    public void Sound_and_voices_are_on_at_first()
    {
        Assert.Equal((1, 1, 1), (SystemSettings.BgmVolume, SystemSettings.SeVolume, SystemSettings.VoiceVolume));
        Assert.True(SystemSettings.ScenarioVoiceEnable && SystemSettings.VibrationEnable && !SystemSettings.PresentFriendOnlyEnable);
    }

    [Fact]
    public void Saved_settings_are_there_after_a_restart_and_the_server_hears_only_of_its_own()
    {
        (SystemSettings.BgmVolume, SystemSettings.VibrationEnable) = (0.25f, false);
        SystemSettings.Save().Await();
        // Volume and vibration are kept on the device alone, so saving them must not call the
        // server.
        Assert.Empty(server.Calls);

        // Initialising again stands for a restart: the values must now come from the preferences.
        SystemSettings.Initialize();
        Assert.Equal((0.25f, 1, false), (SystemSettings.BgmVolume, SystemSettings.SeVolume, SystemSettings.VibrationEnable));

        SystemSettings.LoadServerSettings();
        // Flipped, not set to a fixed value, so that it differs from what was loaded whichever
        // that was. Save then has something to send.
        SystemSettings.IsPowerSaving = !SystemSettings.IsPowerSaving;
        server.Answer("UpdateSystemSettings", Unit.Default);
        SystemSettings.Save().Await();
        Assert.Equal(["UpdateSystemSettings"], server.Calls);
    }

    [Fact]
    public void The_reminder_of_guild_battles_is_the_same_wherever_the_player_sets_it()
    {
        var user = ApplicationContext.Current.User;
        server.Answer("UpdateSystemSettings", Unit.Default);
        var isOn = !SystemSettings.GuildBattleNotificationEnable;
        SystemSettings.GuildBattleNotificationEnable = isOn;
        SystemSettings.Save().Await();
        // Saving must also reach the player's own push settings, which hold the same reminder.
        Assert.Equal(isOn, user.PushNotifySetting.Value.NotifyBeforeGuildBattle);

        var reply = SampleGame.User.UserResponse;
        // The reply carries the reminder in two places, and both are set to the opposite of what
        // was saved.
        reply.SystemSettings.NotifyBeforeGuildBattle = reply.PushNotificationSettings.NotifyBeforeGuildBattle = !isOn;
        user.Update(reply);
        Assert.Equal(!isOn, SystemSettings.GuildBattleNotificationEnable);
        server.Calls.Clear();
        SystemSettings.Save().Await();
        // A value that came from the server isn't a change by the player, so there is nothing to
        // send back.
        Assert.Empty(server.Calls);
    }
}
