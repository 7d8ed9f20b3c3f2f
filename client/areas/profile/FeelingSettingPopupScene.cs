using Solvane.Quorin.Areas.Menu.Presenters;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class FeelingSettingPopupSceneArgs() : PopupSceneArgsBase(SceneNames.FeelingSetting);

/// <summary>Answers whether a feeling was chosen.</summary>
public sealed class FeelingSettingPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public PanelBase SettingButtons { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        foreach (var button in SettingButtons.GetComponentsInChildren<FeelingSettingButtonPresenter>(true))
        {
            button.Initialize(Unit.Default, SceneShared);
        }

        RegisterAsDefaultCancelButton(BackButton, static () => NavigationService.Current.NavigateBackAsync(false).ToUnit());
    }
}
