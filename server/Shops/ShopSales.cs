using Solvane.Share.Responses.MyTown;

namespace Solvane.Server;

/// <summary>Offers are on sale by turns, each for a day, and all at once on the days of a big sale.</summary>
internal sealed class ShopSales(Calendar calendar) : IFills<MyTownStatusResponse>
{
    private const int Every = 3;

    public bool IsOn(ShopOfferRow offer, DateOnly day) => offer.SalePrice is not null && (IsBig(day) || (day.DayNumber + offer.ItemId) % Every == 0);

    public void Fill(Player player, MyTownStatusResponse record) =>
        record.MyTownBadges = IsBig(calendar.Today) ? [.. record.MyTownBadges, MyTownBadgeType.ShopEvent] : record.MyTownBadges;

    private bool IsBig(DateOnly day) => calendar.Between("ShopSale", day.ToDateTime(default), day.AddDays(1).ToDateTime(default)).Any();
}
