using Solvane.Quorin.Features.Config;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Shared.Scenes;

public sealed class PowerSavingModeSettingPopupSceneArgs() : PopupSceneArgsBase(SceneNames.PowerSavingModeSettingPopup);

/// <summary>Asks whether the game shall save power. The switch counts at once; the server hears of it when the popup closes.</summary>
public sealed class PowerSavingModeSettingPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public ImprexizedToggle IsPowerSaving { get; set; } = null!;

    protected override void InitializeCore()
    {
        IsPowerSaving.Initialize(SystemSettings.IsPowerSaving);
        IsPowerSaving.Selected.Subscribe(static isOn => SystemSettings.IsPowerSaving = isOn).AddTo(LifetimeDisposables);
        OkButton.SubscribeClick(SceneShared.CanUserInput, Confirm).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(OkButton);
    }

    private IObservable<Unit> Confirm() => ApplicationContext.Current.User.UserInfo.SystemSettings.UpdatePowerSavingMode(SystemSettings.IsPowerSaving).SelectMany(_ => CancelDefault());
}
