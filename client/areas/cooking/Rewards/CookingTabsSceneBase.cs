using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public abstract class CookingTabsSceneArgs(string sceneName, CookingModel model) : PopupSceneArgsBase(sceneName)
{
    public CookingModel Model => model;
}

/// <summary>Lists of the event on tabs, below what the player has reached. They are filled anew whenever the player comes back.</summary>
public abstract class CookingTabsSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : CookingTabsSceneArgs
{
    [Stored]
    public TabGroupPresenter Tabs { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public CookingPlayerNextRewardInfoPresenter PlayerInfo { get; set; } = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CloseButton, static () => CloseAsync(true));
        Tabs.Initialize(0, SceneShared);
        PlayerInfo.Initialize(Unit.Default, SceneShared);
        Tabs.SelectedTabIndex.Skip(1).Subscribe(SelectTab).AddTo(LifetimeDisposables);
    }

    protected override void Fill(TArgs args) => OnReturn();

    protected override void OnReturn()
    {
        SelectTab(Tabs.SelectedTabIndex.Value);
        PlayerInfo.UpdateInfo(Args.Model);
    }

    protected abstract void SelectTab(int index);
}
