using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarTradingHistorySceneArgs() : SceneArgsBase(SceneNames.BazaarTradingHistory);

public enum BazaarTradingHistorySortType
{
    ByDate = 1,
    ByPrice = 2,
}

/// <summary>What the player has bought and sold.</summary>
public sealed class BazaarTradingHistoryScene : BazaarListSceneBase
{
    private BazaarHistoryListItemBase[] purchases = [];
    private BazaarHistoryListItemBase[] sales = [];
    private BazaarTradingHistorySortType sortType;

    [Stored]
    public TabGroupPresenter TabGroupPresenter { get; set; } = null!;

    private bool IsByDate => sortType == BazaarTradingHistorySortType.ByDate;

    protected override bool IsRenewed(Arrival arrival) => arrival == Arrival.Anew;

    protected override IObservable<Unit> LoadListAsync() => new SolvaneClient().Bazaar.GetTradingHistoryAsync().Do(reply =>
    {
        purchases = BazaarHistoryListItemBase.ListOf(reply.AccessoryPurchasedHisotries, reply.MaterialPurchasedHisotries, reply.TicketPurchasedHisotries);
        sales = BazaarHistoryListItemBase.ListOf(reply.AccessorySoldHisotries, reply.MaterialSoldHisotries, reply.TicketSoldHisotries);
    }).ToUnit();

    protected override void Begin() => (sortType, IsShowBaseEffect) = (BazaarTradingHistorySortType.ByDate, true);

    protected override void InitializeCore()
    {
        base.InitializeCore();
        TabGroupPresenter.Initialize(0, SceneShared);
        TabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(_ => ShowList()).AddTo(LifetimeDisposables);
    }

    protected override void ShowList(bool keepsPlace = false)
    {
        var trades = TabGroupPresenter.SelectedTabIndex.Value == 0 ? purchases : sales;
        Board.ShowRows(
            trades.OrderByDescending(trade => IsByDate ? trade.SoldDateTime.Ticks : trade.DiscountPrice).Select(trade => BazaarRow.OfTrade(trade, IsShowBaseEffect)),
            Term.Bazaar.BuyHistoryEmpty.GetTerm(),
            [
                SwitchInfo,
                Rearrange(IsByDate ? "日期順" : "價格順", () => sortType = IsByDate ? BazaarTradingHistorySortType.ByPrice : BazaarTradingHistorySortType.ByDate),
            ],
            keepsPlace);
    }
}
