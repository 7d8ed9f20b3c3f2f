using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Coupon;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server;

/// <summary>Listings and trades as clients see them.</summary>
internal sealed class MarketRecords(Market market, MarketGoods goods, AccessoryRecords accessories, Players players, TimeProvider time)
{
    public string NameOf(uint uid) => players.Peek(uid)?.Name ?? "";

    public CouponAvailableInfoResponse CouponsOf(Player player) => new() { AvailableCoupons = [.. market.CouponsOf(player).Select(static coupon => coupon.ToRecord())] };

    /// <summary>The materials that have come to the player, not all that they have.</summary>
    public AccessoryMaterialResponse Moved(Player player, Listing listing) =>
        new() { AccessoryMaterialId = listing.Goods.Id, Uid = player.Uid, Num = listing.Goods.Count, GetDate = time.GetLocalNow().DateTime };

    public BazaarSellAccessoryListResponse Accessories(IEnumerable<Listing> listings)
    {
        var all = listings.ToArray();
        return new() { BazaarAccessoryResponses = Array.ConvertAll(all, Accessory), BazaarAccessorySkillInfoResponses = SkillsOf(all) };
    }

    public BazaarAccessoryResponse Accessory(Listing listing)
    {
        var piece = PieceOf(listing);
        return new()
        {
            BazaarAccessoryId = listing.Id,
            Uid = listing.Seller,
            UserAccessoryId = piece.UserAccessoryId,
            AccessoryId = piece.AccessoryId,
            Price = listing.UnitPrice,
            BaseSupportSkillId1 = In(piece.BaseSkills, 1),
            BaseSupportSkillId2 = In(piece.BaseSkills, 2),
            BaseSupportSkillId3 = In(piece.BaseSkills, 3),
            BaseSupportSkillId4 = In(piece.BaseSkills, 4),
            BaseSupportSkillId5 = In(piece.BaseSkills, 5),
            ExtraSupportSkillId1 = In(piece.ExtraSkills, 1),
            ExtraSupportSkillId2 = In(piece.ExtraSkills, 2),
            ExtraSupportSkillId3 = In(piece.ExtraSkills, 3),
            CrafterName = piece.CrafterName,
            CloseDateTime = time.ToLocal(listing.Closes),
            Created = time.ToLocal(listing.Created),
        };

        static int In(AccessorySupportSkillResponse[] skills, int slot) => Array.Find(skills, skill => skill.Slot == slot)?.Master.SupportSkillId ?? 0;
    }

    public BazaarMaterialResponse Material(Listing listing) => new()
    {
        BazaarMaterialId = listing.Id,
        AccessoryMaterialId = listing.Goods.Id,
        Uid = listing.Seller,
        Num = listing.Goods.Count,
        CloseDateTime = time.ToLocal(listing.Closes),
        Created = time.ToLocal(listing.Created),
        UnitPrice = listing.UnitPrice,
    };

    public BazaarTicketResponse Ticket(Listing listing) => new()
    {
        BazaarTicketId = listing.Id,
        TicketId = listing.Goods.Id,
        Uid = listing.Seller,
        Num = listing.Goods.Count,
        CloseDateTime = time.ToLocal(listing.Closes),
        UnitPrice = listing.UnitPrice,
    };

    public BazaarMyDataElementResponse Own(Listing listing)
    {
        var record = new BazaarMyDataElementResponse
        {
            BazaarId = listing.Id,
            Uid = listing.Seller,
            ObjectCategory = (int)listing.Goods.Category,
            ObjectId = listing.Goods.Id,
            UnitPrice = listing.UnitPrice,
            Num = listing.Goods.Count,
            CloseDateTime = time.ToLocal(listing.Closes),
            Rank = AccessoryRank.N,
            Quality = AccessoryQuality.CQ,
        };
        if (listing.Piece is { } piece)
        {
            var master = accessories.KindOf(piece).Master;
            (record.Name, record.Desc, record.Rank, record.Quality) = (master.Name, master.Desc, master.Rank, master.Quality);
            (record.BazaarAccessory, record.BazaarAccessorySkillInfoResponses) = (Accessory(listing), SkillsOf([listing]));
        }
        else if (listing.Goods.Category == ObjectCategory.AccessoryMaterial)
        {
            var master = goods.Materials.First(material => material.AccessoryMaterialId == listing.Goods.Id);
            (record.Name, record.Desc, record.Rank, record.AccessoryMaterialCategory) = (master.Name, master.Desc, (AccessoryRank)master.Rank, master.AccessoryMaterialCategory);
        }
        else
        {
            var master = goods.Tickets.First(ticket => ticket.TicketId == listing.Goods.Id);
            (record.Name, record.Desc) = (master.Name, master.Desc);
        }

        return record;
    }

    public BazaarAccessoryHistoryResponse[] AccessoryTrades(IEnumerable<Trade> trades) => Of(trades, ObjectCategory.Accessory, (trade, listing) => new BazaarAccessoryHistoryResponse
    {
        BazaarAccessoryId = listing.Id,
        AccessoryId = listing.Goods.Id,
        Price = listing.UnitPrice,
        BaseSupportSkills = PieceOf(listing).BaseSkills,
        ExtraSupportSkills = PieceOf(listing).ExtraSkills,
        CrafterName = listing.Piece!.Maker,
        SellerName = NameOf(listing.Seller),
        BuyerName = NameOf(trade.Buyer),
        SoldDateTime = time.ToLocal(trade.When),
        DiscountRate = trade.DiscountRate,
    });

    public BazaarMaterialHistoryResponse[] MaterialTrades(IEnumerable<Trade> trades) => Of(trades, ObjectCategory.AccessoryMaterial, (trade, listing) => new BazaarMaterialHistoryResponse
    {
        BazaarMaterialId = listing.Id,
        AccessoryMaterialId = listing.Goods.Id,
        Num = listing.Goods.Count,
        UnitPrice = listing.UnitPrice,
        SellerName = NameOf(listing.Seller),
        BuyerName = NameOf(trade.Buyer),
        SoldDateTime = time.ToLocal(trade.When),
        DiscountRate = trade.DiscountRate,
    });

    public BazaarTicketHistoryResponse[] TicketTrades(IEnumerable<Trade> trades) => Of(trades, ObjectCategory.QuestTicket, (trade, listing) => new BazaarTicketHistoryResponse
    {
        BazaarTicketId = listing.Id,
        TicketId = listing.Goods.Id,
        Num = listing.Goods.Count,
        UnitPrice = listing.UnitPrice,
        SellerName = NameOf(listing.Seller),
        BuyerName = NameOf(trade.Buyer),
        SoldDateTime = time.ToLocal(trade.When),
    });

    private static T[] Of<T>(IEnumerable<Trade> trades, ObjectCategory category, Func<Trade, Listing, T> describe) =>
        [.. trades.Where(trade => trade.Listing.Goods.Category == category).Select(trade => describe(trade, trade.Listing))];

    private AccessoryResponse PieceOf(Listing listing) => accessories.Of(players.Peek(listing.Seller)!, listing.Piece!);

    private Dictionary<int, SupportSkillMasterResponse> SkillsOf(Listing[] listings) =>
        listings.SelectMany(listing => accessories.SkillsOf(listing.Piece!)).DistinctBy(static skill => skill.SupportSkillId).ToDictionary(static skill => skill.SupportSkillId);
}
