using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Menu.Presenters;

public sealed class GiftBoxPageViewPresenter : PageBarPresenterBase<GiftBox>
{
    protected override int CurrentPage => Model.CurrentPage;

    protected override int TotalPageCount => Model.TotalPageCount;

    public override IObservable<Unit> JumpPage(int page) => Model.JumpPage(page);
}
