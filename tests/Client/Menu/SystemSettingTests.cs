using Client.Tests.Data;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.Imprex;

namespace Client.Tests.Menu;

public sealed class SystemSettingTests : HubSceneTest
{
    public SystemSettingTests()
    {
        Server.Answer("UpdateSystemSettings", Unit.Default);
        Begin();
        SystemSettings.LoadServerSettings();
    }

    public override void Dispose()
    {
        Preferences.Delete("VibrationEnable");
        SystemSettings.Initialize();
        base.Dispose();
    }

    [Fact]
    public void A_volume_counts_when_the_finger_leaves_the_slider()
    {
        var settings = Open();
        var start = settings.SeVolume.HandleRect!.GetCenterWorldPosition().WorldToScreenPoint();
        Input.Press(start);
        Play(0.1f);
        Input.MoveTo(start - new Vector2(130, 0));
        Play(0.1f);
        Assert.Equal(1, SystemSettings.SeVolume);
        Assert.InRange(settings.SeVolume.Value, 0.3f, 0.7f);

        Input.Release(start - new Vector2(130, 0));
        Play(0.1f);
        Assert.Equal(settings.SeVolume.Value, SystemSettings.SeVolume);
    }

    [Fact]
    public void A_volume_that_a_key_moves_counts_at_once()
    {
        var settings = Open();
        settings.SeVolume.Select();
        Input.Strike(Key.Left);
        Play(0.1f);
        Assert.InRange(SystemSettings.SeVolume, 0.85f, 0.95f);
    }

    [Fact]
    public void Settings_are_kept_when_the_player_leaves()
    {
        var settings = Open();
        Click(settings.VibrationEnable);
        Click(settings.NewsNotificationEnable);
        Assert.DoesNotContain("UpdateSystemSettings", Server.Calls);

        Finish(Service.NavigateBackAsync());
        Assert.Equal(0, Preferences.GetInt("VibrationEnable", 1));
        Assert.Equal(1, Server.Calls.Count(static call => call == "UpdateSystemSettings"));
    }

    [Fact]
    public void A_game_that_starts_over_keeps_what_it_can_without_a_server()
    {
        var settings = Open();
        Click(settings.VibrationEnable);
        Click(settings.NewsNotificationEnable);
        Finish(Service.ForceNavigateAsync(new Args("Start")));
        Assert.Equal(0, Preferences.GetInt("VibrationEnable", 1));
        Assert.DoesNotContain("UpdateSystemSettings", Server.Calls);
    }

    [Fact]
    public void The_choice_of_talkers_comes_back_with_their_notices()
    {
        SystemSettings.TalkNotificationEnable = true;
        var settings = Open();
        settings.TalkTargets[1].IsOn = true;
        Assert.Equal([false, true, false], settings.TalkTargets.Select(static target => target.IsOn));
        Assert.Equal(ChatNotificationTargetType.Friend, SystemSettings.TalkTarget);

        Click(settings.TalkNotificationEnable);
        Assert.All(settings.TalkTargets, static target => Assert.False(target.IsOn || target.Interactable));
        Play(0.4f);
        Click(settings.TalkNotificationEnable);
        Assert.Equal([false, true, false], settings.TalkTargets.Select(static target => target.IsOn));
    }

    private static void Click(ImprexizedToggle toggle) => toggle.GetComponent<Button>()!.OnClick.Invoke();

    private static SystemSettingScene Open()
    {
        _ = new SceneObject("events", typeof(EventSystem), typeof(StandaloneInputModule));
        Finish(Service.NavigateAsync(new SystemSettingSceneArgs()));
        Play(0.5f);
        return (SystemSettingScene)Service.CurrentScene.Value!;
    }
}
