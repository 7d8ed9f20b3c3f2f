using Solvane.Share.Responses.MyTown;

namespace Solvane.Server;

/// <summary>Offers are on sale by turns, each for a day, and all at once on the days of a big sale.</summary>
internal sealed class ShopSales(Calendar calendar) : IFills<MyTownStatusResponse>
{
    private const int Every = 3;

    public bool IsOn(ShopOfferRow offer, DateOnly day) => offer.SalePrice is not null && (IsBig(day) || (day.DayNumber + offer.ItemId) % Every == 0);

    /// <summary>The midnight at which a sale of today ends. Nobody looks further ahead than a month.</summary>
    public DateTime EndOf(ShopOfferRow offer)
    {
        var tomorrow = calendar.Today.AddDays(1);
        return tomorrow.AddDays(Enumerable.Range(0, 30).TakeWhile(days => IsOn(offer, tomorrow.AddDays(days))).Count()).ToDateTime(default);
    }

    public void Fill(Player player, MyTownStatusResponse record) =>
        record.MyTownBadges = IsBig(calendar.Today) ? [.. record.MyTownBadges, MyTownBadgeType.ShopEvent] : record.MyTownBadges;

    private bool IsBig(DateOnly day) => calendar.Between("ShopSale", day.ToDateTime(default), day.AddDays(1).ToDateTime(default)).Any();
}
