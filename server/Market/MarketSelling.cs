using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class MarketSelling(Session session, Market market, MarketGoods goods, MarketRecords records, AccessoryRecords accessories, StackRecords stacks) : IAnswers<IBazaar>
{
    private const int DearMaterials = 10;

    private Player Player => session.Player;

    public BazaarTopResponse TopAsync()
    {
        var (sold, returned) = market.Settle(Player);
        return new()
        {
            OnReleaseItemNum = market.ListingsOf(Player).Count,
            SelledItemNum = sold.Length,
            ProceedsAmount = sold.Sum(static sale => (long)Market.ProceedsOf(sale)),
            ClosedItemNum = returned,
            PutFee = Market.PutFee,
            SalesFee = Market.SalesFeePercent,
            MaxReleaseNum = Market.MostListings,
            CloseTimeLimitHour = (int)Listing.Period.TotalHours,
            Accessories = accessories.ListOf(Player).AccessoryResponses,
            AccessoryMaterials = stacks.AccessoryMaterials(Player),
            UserQuestTickets = stacks.QuestTickets(Player),
            AccessorySoldHisotries = records.AccessoryTrades(sold),
            MaterialSoldHisotries = records.MaterialTrades(sold),
            TicketSoldHisotries = records.TicketTrades(sold),
            CouponAvailableInfo = records.CouponsOf(Player),
        };
    }

    public BazaarCountNoticeResponse GetCountNoticeAsync() =>
        new() { SelledCount = Player.Section<MarketStall>().Unsettled.Count, ReturnedCount = market.ListingsOf(Player, areOpen: false).Count };

    public BazaarMyDataResponse GetBazaarMyDataAsync() => new() { BazaarMyDataElementResponses = [.. market.ListingsOf(Player).Select(records.Own)] };

    public BazaarTradingHistoryResponse GetTradingHistoryAsync()
    {
        var trades = Player.Section<MarketStall>().Trades.ToLookup(trade => trade.Buyer == Player.Uid);
        var (bought, sold) = (trades[true], trades[false]);
        return new()
        {
            AccessoryPurchasedHisotries = records.AccessoryTrades(bought),
            MaterialPurchasedHisotries = records.MaterialTrades(bought),
            TicketPurchasedHisotries = records.TicketTrades(bought),
            AccessorySoldHisotries = records.AccessoryTrades(sold),
            MaterialSoldHisotries = records.MaterialTrades(sold),
            TicketSoldHisotries = records.TicketTrades(sold),
        };
    }

    public BazaarMarketReasonablePriceResponse IsReasonablePriceAsync(BazaarType bazaarType, int itemId, int price)
    {
        var (category, worth) = (CategoryOf(bazaarType), goods.WorthOf(CategoryOf(bazaarType), itemId));
        return new()
        {
            ReasonableType = price * 2L < MarketGoods.OfferFor(category, worth) ? ReasonablePriceType.Below : price > worth * 2L ? ReasonablePriceType.Above : ReasonablePriceType.Reasonable,
        };
    }

    public BazaarCheckCanChangeItemInfoResponse CheckCanChangeItemInfoAsync(BazaarType bazaarType, long itemId) =>
        market.WhyFixed(Player, CategoryOf(bazaarType), itemId) is { } reason ? new() { FailedReason = reason } : new() { CanChangeInfo = true };

    public BazzarAccessoryPutResultResponse PutAccessoryAsync(long userAccessoryId, int price)
    {
        var piece = AccessoryKeeper.Spare(Player, [userAccessoryId])[0];
        return new() { OnReleaseItemNum = market.Put(Player, new(ObjectCategory.Accessory, piece.AccessoryId, 1), price, piece) };
    }

    public BazzarMaterialPutResultResponse PutMaterialAsync(int materialId, int num, int price, bool isRecommendPut) =>
        new() { OnReleaseItemNum = market.Put(Player, new(ObjectCategory.AccessoryMaterial, materialId, num), price) };

    public BazzarTicketPutResultResponse PutTicketAsync(int ticketId, int num, int price) =>
        new() { OnReleaseItemNum = market.Put(Player, new(ObjectCategory.QuestTicket, ticketId, num), price) };

    public BazaarAccessoryResponse? ChangeAccessoryPriceAsync(long bazaarAccessoryId, int price) =>
        market.Reprice(Player, ObjectCategory.Accessory, bazaarAccessoryId, price) is { } listing ? records.Accessory(listing) : null;

    public BazaarMaterialResponse? ChangeMaterialPriceAsync(long bazaarMaterialId, int price) =>
        market.Reprice(Player, ObjectCategory.AccessoryMaterial, bazaarMaterialId, price) is { } listing ? records.Material(listing) : null;

    public BazaarTicketResponse? ChangeTicketPriceAsync(long bazaarTicketId, int price) =>
        market.Reprice(Player, ObjectCategory.QuestTicket, bazaarTicketId, price) is { } listing ? records.Ticket(listing) : null;

    public AccessoryResponse? CancelAccessoryAsync(long bazaarAccessoryId) =>
        market.Withdraw(Player, ObjectCategory.Accessory, bazaarAccessoryId) is { } listing ? accessories.Of(Player, Player.GetAccessory(listing.Piece!.Id)) : null;

    public AccessoryMaterialResponse? CancelMaterialAsync(long bazaarMaterialId) =>
        market.Withdraw(Player, ObjectCategory.AccessoryMaterial, bazaarMaterialId) is { } listing ? records.Moved(Player, listing) : null;

    public UserQuestTicketResponse? CancelTicketAsync(long bazaarTicketId) =>
        market.Withdraw(Player, ObjectCategory.QuestTicket, bazaarTicketId) is { } listing ? stacks.QuestTickets(Player).First(held => held.TicketId == listing.Goods.Id) : null;

    public BazaarMaterialHighPriceSalesResponse[] GetHighPriceSalesMaterialsAsync() =>
    [
        .. goods.Materials.Select(static material => material.AccessoryMaterialId).OrderByDescending(MaterialWorth).Take(DearMaterials)
            .Select(static (id, place) => new BazaarMaterialHighPriceSalesResponse { Order = place + 1, AccessoryMaterialId = id }),
    ];

    /// <summary>What the player has most of, and no use for, if it brings more than the fee for putting it up.</summary>
    public BazaarRecommendPutMaterialResponse GetRecommendPutTargetMaterialAsync() => stacks.AccessoryMaterials(Player)
        .Where(held => Array.Exists(goods.Materials, material => material.AccessoryMaterialId == held.AccessoryMaterialId) && !goods.IsOfUse(held.AccessoryMaterialId, Player))
        .Where(held => BazaarPrices.Proceeds(Math.Min(held.Num, BazaarConstants.MaxMultipleListingNum) * MaterialWorth(held.AccessoryMaterialId), Market.SalesFeePercent) > Market.PutFee)
        .MaxBy(static held => held.Num) is { AccessoryMaterialId: var id } ? new() { AccessoryMaterialId = id, RecommendPutPrice = MaterialWorth(id) } : new();

    private static ObjectCategory CategoryOf(BazaarType type) => type switch
    {
        BazaarType.Material => ObjectCategory.AccessoryMaterial,
        BazaarType.Ticket => ObjectCategory.QuestTicket,
        _ => ObjectCategory.Accessory,
    };

    private int MaterialWorth(int id) => goods.WorthOf(ObjectCategory.AccessoryMaterial, id);
}
