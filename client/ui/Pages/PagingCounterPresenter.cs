namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>One page of several.</summary>
public class PagingCounterCollectionModel(bool isOn)
{
    public ReactiveProperty<bool> IsOn { get; } = new(isOn);
}

/// <summary>A row of dots, one for each page, of which the present page's is lit. Its argument is the number of pages.</summary>
public class PagingCounterPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<int>>
{
    [Stored]
    public Toggle Dot { get; set; } = null!;

    private PagingCounterCollectionPresenter? listPresenter;

    /// <summary>The present page, from 0. Another number of pages starts with the first again.</summary>
    public ReactiveProperty<int> CurrentPagingCounter { get; } = new(0);

    public ReactiveCollection<PagingCounterCollectionModel> PagingList { get; } = [];

    public override void Initialize(IReadOnlyReactiveProperty<int> presenterArgument, SceneSharedParameters sceneShared)
    {
        listPresenter = SceneObject.AddComponent<PagingCounterCollectionPresenter>();
        listPresenter.SetUp(GetComponent<PanelBase>()!, Dot);
        Observable.NextFrame().Subscribe(_ => listPresenter.Initialize(PagingList, sceneShared)).AddTo(LifetimeDisposables);
        presenterArgument.Subscribe(Count).AddTo(LifetimeDisposables);
        CurrentPagingCounter.Subscribe(Show).AddTo(LifetimeDisposables);
    }

    private void Count(int pages) =>
        PagingList.ReplaceAll([.. Enumerable.Range(0, pages).Select(static page => new PagingCounterCollectionModel(page == 0))]);

    private void Show(int current)
    {
        for (var i = 0; i < PagingList.Count; i++)
        {
            PagingList[i].IsOn.Value = i == current;
        }
    }
}

public class PagingCounterCollectionPresenter : SolvaneCollectionPresenterBase<PagingCounterCollectionModel>
{
    private Toggle dot = null!;
    private ToggleGroup group = null!;

    public PanelBase BasePanel { get; private set; } = null!;

    protected override PanelBase Panel => BasePanel;

    public override void Initialize(IReadOnlyReactiveCollection<PagingCounterCollectionModel> argument, SceneSharedParameters sceneShared)
    {
        group = SceneObject.AddComponent<ToggleGroup>();
        group.AllowSwitchOff = false;
        base.Initialize(argument, sceneShared);
    }

    internal void SetUp(PanelBase panel, Toggle template) => (BasePanel, dot) = (panel, template);

    protected override SceneObject SelectTemplate(PagingCounterCollectionModel item) => dot.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, PagingCounterCollectionModel model, int index)
    {
        var toggle = presenter.GetComponent<Toggle>()!;
        toggle.Group = group;
        model.IsOn.Subscribe(isOn => toggle.IsOn = isOn).AddTo(LifetimeDisposables);
    }
}
