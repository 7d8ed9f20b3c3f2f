using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>The tabs of a profile, each with its page.</summary>
public sealed class UserProfileTabBasePresenter : SolvanePresenterBase<int>
{
    [Stored]
    public TabGroupPresenter TabButtons { get; set; } = null!;

    [Stored]
    public TabElementPresenter AccessoryTab { get; set; } = null!;

    [Stored]
    public UIElement AccessoryLock { get; set; } = null!;

    public override void Initialize(int firstTab, SceneSharedParameters sceneShared)
    {
        TabButtons.Initialize(firstTab, sceneShared);
        TabButtons.SelectedTabIndex.Subscribe(TabButtons.ShowContent).AddTo(LifetimeDisposables);
    }

    public void UpdateTab(int tabIdx) => TabButtons.SetTabIndex(tabIdx, isForceNotify: false);

    public void UpdateAccessoryTabLock()
    {
        var isOpen = ApplicationContext.Current.Tutorial is { IsAccessoryTutorialEnd: true };
        AccessoryTab.Button.enabled = isOpen;
        AccessoryLock.Show(!isOpen);
    }
}
