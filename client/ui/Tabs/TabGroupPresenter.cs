namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A row of tabs, one of which is chosen. Its argument is the index of the first choice.</summary>
public class TabGroupPresenter : SolvanePresenterBase<int>
{
    /// <summary>The tabs; those below the row if none are named.</summary>
    [Stored]
    public TabElementPresenter[] TabElementPresenter { get; set; } = [];

    public ReactiveProperty<int> SelectedTabIndex { get; } = new(0);

    public override void Initialize(int presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        if (TabElementPresenter.Length == 0)
        {
            TabElementPresenter = GetComponentsInChildren<TabElementPresenter>(true);
        }

        SelectedTabIndex.Value = presenterArgument;
        for (var i = 0; i < TabElementPresenter.Length; i++)
        {
            var (tab, index) = (TabElementPresenter[i], i);
            tab.Initialize(index == presenterArgument, sceneSharedParamter);
            tab.Button.OnClickAsObservable().Subscribe(_ => SelectedTabIndex.Value = index).AddTo(LifetimeDisposables);
        }

        SelectedTabIndex.Subscribe(Show).AddTo(LifetimeDisposables);
    }

    /// <param name="isForceNotify">Tells everyone again even if the tab is chosen already.</param>
    public void SetTabIndex(int index, bool isForceNotify)
    {
        if (isForceNotify)
        {
            SelectedTabIndex.SetValueAndForceNotify(index);
        }
        else
        {
            SelectedTabIndex.Value = index;
        }
    }

    private void Show(int chosen)
    {
        for (var i = 0; i < TabElementPresenter.Length; i++)
        {
            TabElementPresenter[i].IsActive.Value = i == chosen;
        }
    }
}
