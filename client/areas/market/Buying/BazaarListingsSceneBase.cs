using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>What a search has found, or on the other side of the board the trades that fit it.</summary>
public abstract class BazaarListingsSceneBase<TSort>(TSort first, TSort firstOfTrades) : BazaarListSceneBase
    where TSort : struct, Enum
{
    private BazaarOnSaleItem[] listings = [];
    private BazaarHistoryListItemBase[]? trades;

    protected bool IsShowHistory { get; private set; }

    protected TSort SortType { get; set; } = first;

    protected TSort SortTypeHistory { get; set; } = firstOfTrades;

    protected override SceneArgsBase WayOut => new BazaarBuyTopSceneArgs();

    protected BazaarAction ChangeSort => Rearrange((IsShowHistory ? SortTypeHistory : SortType).ToTermText(),
        () => (SortType, SortTypeHistory) = IsShowHistory ? (SortType, After(SortTypeHistory)) : (After(SortType), SortTypeHistory));

    protected BazaarAction ChangeHistory => new((IsShowHistory ? Term.Bazaar.ShowNormalList : Term.Bazaar.ShowHistoryList).GetTerm(),
        () => (trades is null ? GetTradesAsync() : Observable.Return(trades)).Do(known =>
        {
            (trades, IsShowHistory) = (known, !IsShowHistory);
            ShowList();
        }).ToUnit());

    /// <summary>Said where nothing is on sale.</summary>
    protected virtual string EmptyText => Term.Bazaar.BuyItemEmpty.GetTerm();

    protected virtual IEnumerable<BazaarAction?> Tools => [ChangeHistory, ChangeSort];

    protected static DateTime DateOf(BazaarGoods goods) => (goods as BazaarHistoryListItemBase)?.SoldDateTime ?? ((BazaarOnSaleItem)goods).CloseDateTime;

    protected static string Describe(Term.Bazaar term, BazaarRecommendItemResponse sale) => term.With(sale.LeftCount, BazaarTexts.TimeInSecondsUntil(sale.ToDate));

    /// <summary>What is said above a page: of its first sale if it has one.</summary>
    protected virtual string GetHeading(IEnumerable<BazaarRow> page) => page.Select(static row => row.Discount).FirstOrDefault(static sale => sale is not null) is { } sale
        ? Describe(Term.Bazaar.DiscountInfo, sale)
        : "";

    protected abstract IObservable<BazaarOnSaleItem[]> GetListingsAsync();

    protected abstract IObservable<BazaarHistoryListItemBase[]> GetTradesAsync();

    protected abstract TSort After(TSort sort);

    protected abstract IEnumerable<T> Arrange<T>(IEnumerable<T> goods, TSort sort)
        where T : BazaarGoods;

    protected override bool IsRenewed(Arrival arrival) => arrival == Arrival.Anew;

    protected override IObservable<Unit> LoadListAsync() => GetListingsAsync().Do(Take).ToUnit();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Board.PageShown.Subscribe(page => Status!.Say(GetHeading(page))).AddTo(LifetimeDisposables);
    }

    protected override void ShowList(bool keepsPlace = false) => Board.ShowRows(
        IsShowHistory ? Arrange(trades!, SortTypeHistory).Select(trade => BazaarRow.OfTrade(trade, IsShowBaseEffect)) : Arrange(listings, SortType).Select(RowOf),
        IsShowHistory ? Term.Bazaar.BuyHistoryEmpty.GetTerm() : EmptyText,
        Tools,
        keepsPlace);

    private void Take(BazaarOnSaleItem[] found) => (listings, trades, IsShowHistory) = (found, null, false);

    private BazaarRow RowOf(BazaarOnSaleItem listing)
    {
        var row = BazaarRow.OfListing(listing, IsShowBaseEffect) with { OnClickEvent = () => OpenAsync(new BazaarBuyConfirmAndSubmitSceneArgs(listing, Drop)) };
        return listing.IsCouponTarget ? row with { Price = Term.Bazaar.FreePriceText.With(SolvaneColor.ConvertColorCode(SolvaneColor.UIFontColor.WarningForLight)), Time = "" }
            : User.UserStatusInfo.Gil.Value < listing.DiscountPrice ? row with { Price = listing.DiscountPrice.AsMoney().ToEnclosedInColorTag(SolvaneColor.UIFontColor.Gray) }
            : row;
    }

    private void Drop(long id)
    {
        Take(Array.FindAll(listings, listing => listing.Id != id));
        ShowList();
    }
}
