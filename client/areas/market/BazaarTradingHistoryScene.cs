using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarTradingHistorySceneArgs() : SceneArgsBase(SceneNames.BazaarTradingHistory);

/// <summary>What the player has bought and sold.</summary>
public sealed class BazaarTradingHistoryScene : BazaarListSceneBase
{
    private BazaarTradingHistoryListItem[] purchases = [];
    private BazaarTradingHistoryListItem[] sales = [];
    private bool isByPrice;

    [Stored]
    public TabGroupPresenter TabGroupPresenter { get; set; } = null!;

    protected override bool IsUpToDate(bool stayVisible) => true;

    protected override IObservable<Unit> FetchAsync() => new SolvaneClient().Bazaar.GetTradingHistoryAsync().Do(reply =>
    {
        purchases = BazaarTradingHistoryListItem.ListOf(reply.AccessoryPurchasedHisotries, reply.MaterialPurchasedHisotries, reply.TicketPurchasedHisotries);
        sales = BazaarTradingHistoryListItem.ListOf(reply.AccessorySoldHisotries, reply.MaterialSoldHisotries, reply.TicketSoldHisotries);
        (isByPrice, IsShowBaseEffect) = (false, true);
    }).ToUnit();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        TabGroupPresenter.Initialize(0, SceneShared);
        TabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(_ => ShowList()).AddTo(LifetimeDisposables);
    }

    protected override void ShowList(bool keepsPage = false) => Board.ShowRows(
        (TabGroupPresenter.SelectedTabIndex.Value == 0 ? purchases : sales)
            .OrderByDescending(trade => isByPrice ? trade.TotalPrice : trade.SoldDateTime.Ticks)
            .Select(trade => BazaarRow.OfTrade(trade, IsShowBaseEffect)),
        Term.Bazaar.BuyHistoryEmpty.GetTerm(),
        [SwitchInfo, Rearrange((isByPrice ? Term.Bazaar.BuySortTypePrice : Term.Bazaar.BuySortTypeDate).GetTerm(), () => isByPrice = !isByPrice)],
        keepsPage);
}
