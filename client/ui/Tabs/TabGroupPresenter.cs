namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A row of tabs, one of which is chosen. Its argument is the index of the first choice.</summary>
public class TabGroupPresenter : SolvanePresenterBase<int>
{
    /// <summary>The tabs; those below the row if none are named.</summary>
    [Stored]
    public TabElementPresenter[] TabElementPresenter { get; set; } = [];

    public ReactiveProperty<int> SelectedTabIndex { get; } = new(0);

    public override void Initialize(int presenterArgument, SceneSharedParameters sceneShared)
    {
        if (TabElementPresenter.Length == 0)
        {
            TabElementPresenter = GetComponentsInChildren<TabElementPresenter>(true);
        }

        SelectedTabIndex.Value = presenterArgument;
        for (var i = 0; i < TabElementPresenter.Length; i++)
        {
            var (tab, index) = (TabElementPresenter[i], i);
            tab.Initialize(index == presenterArgument, sceneShared);
            tab.Button.OnClickAsObservable().Subscribe(_ => SelectedTabIndex.Value = index).AddTo(LifetimeDisposables);
        }

        SelectedTabIndex.Subscribe(Show).AddTo(LifetimeDisposables);
    }

    /// <summary>For tabs that name their pages, in whatever order they stand. Fails if one names none of them.</summary>
    public void InitializePages<TPage>(TPage first, SceneSharedParameters sceneShared)
        where TPage : struct, Enum
    {
        Initialize(0, sceneShared);
        Array.ForEach(TabElementPresenter, static tab => PageOf<TPage>(tab));
        Choose(first);
    }

    /// <summary>The page of the chosen tab.</summary>
    public IObservable<TPage> Chosen<TPage>()
        where TPage : struct, Enum => SelectedTabIndex.Select(index => PageOf<TPage>(TabElementPresenter[index]));

    public void Choose<TPage>(TPage page)
        where TPage : struct, Enum => SelectedTabIndex.Value = IndexOf(page);

    public TabElementPresenter TabOf<TPage>(TPage page)
        where TPage : struct, Enum => TabElementPresenter[IndexOf(page)];

    public int IndexOf<TPage>(TPage page)
        where TPage : struct, Enum => Array.FindIndex(TabElementPresenter, tab => tab.Page == page.ToString());

    /// <summary>Shows what belongs to one tab, and hides what belongs to the others.</summary>
    public void ShowContent(int index) => Array.ForEach(TabElementPresenter, tab => tab.Content!.Show(tab == TabElementPresenter[index]));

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

    private static TPage PageOf<TPage>(TabElementPresenter tab)
        where TPage : struct, Enum => Enum.Parse<TPage>(tab.Page);

    private void Show(int chosen)
    {
        for (var i = 0; i < TabElementPresenter.Length; i++)
        {
            TabElementPresenter[i].IsActive.Value = i == chosen;
        }
    }
}
