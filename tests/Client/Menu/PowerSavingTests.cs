using Client.Tests.Data;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Config;

namespace Client.Tests.Menu;

public sealed class PowerSavingTests : HubSceneTest
{
    [Fact]
    public void Players_are_asked_once_whether_to_save_power()
    {
        Begin();
        Server.Answer("UpdatePowerSavingMode", Unit.Default);
        SystemSettings.IsPowerSaving = false;
        var settled = SystemSettings.PowerSavingModeSetting();
        StepUntil(static () => Service.CurrentScene.Value is PowerSavingModeSettingPopupScene { CanGlobalBack: true });
        var popup = (PowerSavingModeSettingPopupScene)Service.CurrentScene.Value!;
        popup.IsPowerSaving.GetComponent<Button>()!.OnClick.Invoke();
        Assert.True(SystemSettings.IsPowerSaving);

        popup.OkButton.OnClick.Invoke();
        Assert.Single(Finish(settled));
        Assert.Equal("Start", Visible);
        Assert.Equal(1, Server.Calls.Count(static call => call == "UpdatePowerSavingMode"));
        Assert.Single(Finish(SystemSettings.PowerSavingModeSetting()));

        // Whoever starts the game anew midway is asked again, and may change their mind.
        settled = Service.PopupAsync<Unit>(new PowerSavingModeSettingPopupSceneArgs());
        StepUntil(static () => Service.CurrentScene.Value is PowerSavingModeSettingPopupScene { CanGlobalBack: true });
        popup = (PowerSavingModeSettingPopupScene)Service.CurrentScene.Value!;
        popup.IsPowerSaving.GetComponent<Button>()!.OnClick.Invoke();
        popup.OkButton.OnClick.Invoke();
        Assert.Single(Finish(settled));
        Assert.False(SystemSettings.IsPowerSaving);
        Assert.Equal(2, Server.Calls.Count(static call => call == "UpdatePowerSavingMode"));
    }
}
