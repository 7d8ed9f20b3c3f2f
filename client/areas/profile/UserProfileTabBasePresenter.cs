using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>The tabs of a profile, each with its page.</summary>
public sealed class UserProfileTabBasePresenter : SolvanePresenterBase<int>
{
    private const int AccessoryTab = 3;

    [Stored]
    public TabGroupPresenter TabButtons { get; set; } = null!;

    [Stored]
    public UIElement[] Contents { get; set; } = [];

    [Stored]
    public UIElement AccessoryLock { get; set; } = null!;

    public override void Initialize(int firstTab, SceneSharedParameters sceneShared)
    {
        TabButtons.Initialize(firstTab, sceneShared);
        TabButtons.SelectedTabIndex.Subscribe(chosen => Array.ForEach(Contents, page => page.Show(page == Contents[chosen]))).AddTo(LifetimeDisposables);
    }

    public void UpdateTab(int tabIdx) => TabButtons.SetTabIndex(tabIdx, isForceNotify: false);

    public void UpdateAccessoryTabLock()
    {
        var isOpen = ApplicationContext.Current.Tutorial is { IsAccessoryTutorialEnd: true };
        TabButtons.TabElementPresenter[AccessoryTab].Button.enabled = isOpen;
        AccessoryLock.Show(!isOpen);
    }
}
