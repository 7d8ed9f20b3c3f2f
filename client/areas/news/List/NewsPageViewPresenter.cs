using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.News.Presenters;

/// <param name="CurrentPage">A change opens another page.</param>
public sealed record NewsPageViewPresenterArgs(ReactiveProperty<int> CurrentPage, ReactiveProperty<int> TotalPageCount);

public sealed class NewsPageViewPresenter : PageBarPresenterBase<NewsPageViewPresenterArgs>
{
    protected override int CurrentPage => Model.CurrentPage.Value;

    protected override int TotalPageCount => Model.TotalPageCount.Value;

    public override IObservable<Unit> JumpPage(int page)
    {
        Model.CurrentPage.Value = page;
        UpdateView();
        return Observable.ReturnUnit();
    }
}
