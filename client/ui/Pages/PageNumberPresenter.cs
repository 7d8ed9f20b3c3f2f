namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A page bar that follows and sets two numbers: the open page, from 1, and how many there are.</summary>
public sealed class PageNumberPresenter : PageBarPresenterBase<(ReactiveProperty<int> Page, IReadOnlyReactiveProperty<int> LastPage)>
{
    /// <summary>Shows the page; each new one begins at its top.</summary>
    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    protected override int CurrentPage => Model.Page.Value;

    protected override int TotalPageCount => Model.LastPage.Value;

    public override void Initialize((ReactiveProperty<int> Page, IReadOnlyReactiveProperty<int> LastPage) presenterArgument, SceneSharedParameters sceneShared)
    {
        base.Initialize(presenterArgument, sceneShared);
        Model.Page.Merge(Model.LastPage).Subscribe(_ => UpdateView()).AddTo(LifetimeDisposables);
        Model.Page.Skip(1).Subscribe(_ => ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);
    }

    public override IObservable<Unit> JumpPage(int page)
    {
        Model.Page.Value = page;
        return Observable.ReturnUnit();
    }
}
