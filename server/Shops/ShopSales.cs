using Solvane.Share.Responses.MyTown;

namespace Solvane.Server;

/// <summary>Offers are on sale by turns, and all at once on the days of a big sale.</summary>
internal sealed class ShopSales(Calendar calendar) : IFills<MyTownStatusResponse>
{
    private const int Every = 3;

    private bool IsBig => calendar.On("ShopSale").Any();

    public bool IsOn(ShopOfferRow offer) => IsBig || (calendar.Today.DayNumber + offer.ItemId) % Every == 0;

    public void Fill(Player player, MyTownStatusResponse record) =>
        record.MyTownBadges = IsBig ? [.. record.MyTownBadges, MyTownBadgeType.ShopEvent] : record.MyTownBadges;
}
