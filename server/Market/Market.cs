using Solvane.Share.Logics;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Menu;
using Solvane.Share.Responses.MyTown;

namespace Solvane.Server;

/// <summary>A resident has a look at a player's listing.</summary>
internal sealed record BrowseListing(long ListingId) : IErrand;

/// <summary>Puts goods on sale, sells them, and settles with their sellers.</summary>
internal sealed class Market(
    Store store, MarketGoods goods, AccessoryTables accessories, AccessoryKeeper keeper, Possessions possessions, Players players,
    Residents residents, Ranks ranks, Deeds deeds, Agenda agenda, Outbox outbox, Calendar calendar, TimeProvider time, Random random) : IRuns<BrowseListing>, IFills<MyTownStatusResponse>, IFills<MenuResponse>
{
    public const int MostListings = 10;
    public const int PutFee = 100;
    public const float SalesFeePercent = 10;

    private const int TradesKept = 200;
    private const int MostTotalPrice = 999_999_999;
    private const int Recommendations = 4;
    private const int SaleRate = 2000;
    private const int FairRate = 4000;
    private const int SalesPerDay = 3;
    private const int MostWorthsForCoupon = 2;

    private static readonly TimeSpan residentsWait = TimeSpan.FromMinutes(2);
    private static readonly TimeSpan lastCall = TimeSpan.FromMinutes(5);

    /// <summary>The item that pays for an accessory, by where that is worn.</summary>
    private static readonly Dictionary<AccessoryCategory, int> coupons = new()
    {
        [AccessoryCategory.Head] = 20010,
        [AccessoryCategory.FaceEar] = 20020,
        [AccessoryCategory.Neck] = 20030,
        [AccessoryCategory.Body] = 20040,
        [AccessoryCategory.Back] = 20050,
        [AccessoryCategory.Hand] = 20060,
    };

    public int Order => HookOrder.Accessories;

    /// <summary>To read only.</summary>
    private MarketSquare Square => store.Peek<MarketSquare>(0) ?? new();

    private DateTimeOffset Now => time.GetUtcNow();

    /// <summary>On these days the sales go further.</summary>
    private bool IsFair => calendar.On("MarketFair").Any();

    /// <summary>The seller is paid in full, so a coupon brings people no more than residents would pay.</summary>
    public bool IsForCoupons(Listing listing) => accessories.Kinds[listing.Goods.Id].Master is { Rank: <= AccessoryRank.R } master
        && coupons.ContainsKey(master.AccessoryCategory)
        && listing.UnitPrice <= (IsByResident(listing) ? MostWorthsForCoupon * goods.WorthOf(listing.Goods.Category, listing.Goods.Id) : goods.OfferFor(listing));

    /// <summary>What the buyer has paid, without the fee. A coupon pays the whole price.</summary>
    public static int ProceedsOf(Trade sale) => BazaarPrices.Proceeds((int)BazaarPrices.Discounted(sale.Listing.TotalPrice, sale.DiscountRate), SalesFeePercent);

    public void Fill(Player player, MenuResponse record) => record.BazaarCount = player.Section<MarketStall>().Unsettled.Count;

    public void Fill(Player player, MyTownStatusResponse record)
    {
        MyTownBadgeType[] fair = IsFair ? [MyTownBadgeType.BazzarEvent] : [];
        MyTownBadgeType[] sold = player.Section<MarketStall>().Unsettled.Count > 0 ? [MyTownBadgeType.BazzarSellIn] : [];
        MyTownBadgeType[] coupon = CouponsOf(player).Any() ? [MyTownBadgeType.AvailableCoupon] : [];
        record.MyTownBadges = [.. record.MyTownBadges, .. fair, .. sold, .. coupon];
    }

    public void Run(BrowseListing errand)
    {
        if (store.Peek<Listing>(errand.ListingId) is { } seen && seen.UnitPrice <= goods.OfferFor(seen))
        {
            Close(new(seen, residents.Uids[random.Next(residents.Uids.Count)], seen.Created + residentsWait));
        }
    }

    public IEnumerable<Reward> CouponsOf(Player player) =>
        coupons.Values.Select(id => Reward.Item(id, (int)possessions.Count(player, ObjectCategory.ConsumableItem, id))).Where(static held => held.Count > 0);

    /// <summary>What others have on sale. Newcomers and other people only trade with residents, who have everything.</summary>
    public IEnumerable<Listing> OffersTo(Player player, ObjectCategory category) => OnSale(category).Where(listing => listing.Seller != player.Uid && IsOfferedTo(player, listing));

    /// <summary>One that has closed stays until its seller comes for it.</summary>
    public List<Listing> ListingsOf(Player player, bool areOpen = true) => [.. store.With<Listing>(player.Uid).Where(listing => (listing.Closes > Now) == areOpen)];

    public Listing? Find(ObjectCategory category, long id) => OnSale(category).FirstOrDefault(listing => listing.Id == id);

    /// <summary>The latest first.</summary>
    public IEnumerable<Trade> TradesOf(Func<Listing, bool> isWanted) =>
        Square.Trades.Concat(goods.TradesOfResidents(Now)).Where(trade => isWanted(trade.Listing)).OrderByDescending(static trade => trade.When).Take(TradesKept);

    /// <summary>Credits the proceeds and returns what nobody bought, each once. Who comes for the first time is given a coupon of each kind.</summary>
    public (Trade[] Sold, int Returned) Settle(Player player)
    {
        MoveListings();
        var (stall, closed) = (player.Section<MarketStall>(), ListingsOf(player, areOpen: false));
        if (!stall.HasVisited)
        {
            stall.HasVisited = true;
            possessions.Give(player, coupons.Values.Select(static id => Reward.Item(id)));
        }

        var sold = stall.Unsettled.ToArray();
        stall.Unsettled.Clear();
        Array.ForEach(sold, sale => possessions.Give(player, Reward.Gil(ProceedsOf(sale))));
        closed.ForEach(listing => TakeBack(player, listing));
        return (sold, closed.Count);
    }

    /// <returns>How many listings the player then has.</returns>
    public int Put(Player player, Reward lot, int unitPrice, OwnedAccessory? piece = null)
    {
        Refusal.Unless(lot.Count is >= 1 and <= BazaarConstants.MaxMultipleListingNum && goods.WorthOf(lot.Category, lot.Id) > 0);
        Refusal.Unless(ListingsOf(player).Count < MostListings, "已達上架上限。");
        if (piece is null)
        {
            possessions.Take(player, lot);
        }
        else
        {
            Refusal.Unless(!piece.IsUsed && piece.Luck == accessories.Kinds[piece.AccessoryId].Master.Quality.GetDefaultLuckValue(), "使用過、合成過，或是用兌換券換來的飾品無法出售。");
            AccessoryKeeper.Remove(player, piece);
        }

        Open(player, new(store.NextId<Listing>(), player.Uid, lot, piece, unitPrice, Now));
        deeds.Report(player, Deed.ListInMarket);
        return ListingsOf(player).Count;
    }

    public BazaarCantChangeInfoReason? WhyFixed(Player player, ObjectCategory category, long id) => FindOwn(player, category, id) is not { } listing
        ? BazaarCantChangeInfoReason.ItemNotFound
        : listing.Closes - Now < lastCall ? BazaarCantChangeInfoReason.TimeLimit : null;

    /// <summary>Puts the goods on sale anew, so that nobody who still sees the old price buys at the new one.</summary>
    public Listing? Reprice(Player player, ObjectCategory category, long id, int unitPrice) => FindOwn(player, category, id) is { } listing && TryRemove(listing)
        ? Open(player, listing with { Id = store.NextId<Listing>(), UnitPrice = unitPrice, Created = Now })
        : null;

    /// <returns>The listing with as much of the goods as the player had room for.</returns>
    public Listing? Withdraw(Player player, ObjectCategory category, long id)
    {
        if (FindOwn(player, category, id) is not { } listing)
        {
            return null;
        }

        var overflow = TakeBack(player, listing).Overflow.Sum(static rest => rest.Count);
        return listing with { Goods = listing.Goods with { Count = listing.Goods.Count - overflow } };
    }

    /// <summary>What was bought with a coupon can't be sold on.</summary>
    /// <returns>Nothing if the listing is gone.</returns>
    public (Listing Listing, long Paid, int[] ReleasedRecipeIds)? Buy(Player player, ObjectCategory category, long id, bool useCoupon = false)
    {
        if (Find(category, id) is not { } listing || !IsOfferedTo(player, listing))
        {
            return null;
        }

        Refusal.Unless(listing.Seller != player.Uid, "不能購買自己上架的商品。");
        Refusal.Unless(possessions.HasRoom(player, listing.Goods), "持有數已達上限。");
        var rate = useCoupon ? 0 : DiscountOf(player, listing);
        var price = useCoupon ? 0 : BazaarPrices.Discounted(listing.TotalPrice, rate);
        possessions.Take(player, useCoupon ? CouponFor(listing) : Reward.Gil((int)price));

        var trade = new Trade(listing, player.Uid, Now, rate);
        Close(trade);
        Keep(player.Section<MarketStall>().Trades, useCoupon ? trade with { Listing = listing with { UnitPrice = 0 } } : trade);
        deeds.Report(player, Deed.BuyInMarket);
        var released = Hand(player, listing).ReleasedRecipeIds;
        if (useCoupon)
        {
            player.GetAccessory(listing.Piece!.Id).IsUsed = true;
        }

        return (listing, price, [.. released]);
    }

    /// <summary>Others each day. The first is on sale, a few times for each player.</summary>
    public BazaarRecommendItemResponse[] Recommend(Player player, ObjectCategory category)
    {
        (int Id, string Name, int GoodsId)[] all = category == ObjectCategory.Accessory
            ? [.. goods.Recipes.Select(recipe => (recipe.RecipeId, recipe.Name, accessories.KindOf(recipe).Master.AccessoryId))]
            : [.. goods.Materials.Select(static material => (material.AccessoryMaterialId, material.Name, material.AccessoryMaterialId))];
        var (offers, today) = (OffersTo(player, category).ToLookup(SubjectOf), calendar.Today);
        var tonight = today.AddDays(1).ToDateTime(TimeOnly.MinValue);
        var left = SalesPerDay - player.Section<MarketStall>().Trades.Count(trade =>
            trade.Buyer == player.Uid && trade.DiscountRate > 0 && trade.Listing.Goods.Category == category && DateOnly.FromDateTime(time.ToLocal(trade.When)) == today);

        return [.. Enumerable.Range(0, Recommendations).Select(place =>
        {
            var (id, name, goodsId) = all[(today.DayNumber + (place * all.Length / Recommendations)) % all.Length];
            var (worth, rate) = (goods.WorthOf(category, goodsId), place != 0 || left < 1 ? 0 : IsFair ? FairRate : SaleRate);
            return new BazaarRecommendItemResponse
            {
                ObjectCategory = category,
                ObjectId = id,
                Name = name,
                LowestPrice = offers[id].Min(static listing => (int?)listing.UnitPrice) is { } lowest ? BazaarPrices.Discounted(lowest, rate) : 0,
                IsDiscountSlot = place == 0,
                IsSeleAvailable = rate > 0,
                DiscountRate = rate,
                LeftCount = rate > 0 ? left : 0,
                ToDate = tonight,
                DefinedDate = tonight,
                DefinedLowestPrice = worth,
                TargetPriceRange = BazaarPrices.Whole,
                MaxSetNum = 10,
            };
        })];
    }

    /// <summary>Accessories go by their recipe.</summary>
    public int SubjectOf(Listing listing) => listing.Piece is null ? listing.Goods.Id : accessories.Kinds[listing.Goods.Id].Master.RecipeId;

    private static bool IsByResident(Listing listing) => listing.Seller < Players.UidBase;

    private bool IsOfferedTo(Player player, Listing listing) =>
        IsByResident(listing) || listing.Seller == player.Uid || (!ranks.IsNewcomer(player) && !ranks.IsNewcomer(players.Peek(listing.Seller)!));

    private static void Keep(List<Trade> trades, Trade trade)
    {
        trades.Add(trade);
        trades.RemoveRange(0, Math.Max(0, trades.Count - TradesKept));
    }

    private Reward CouponFor(Listing listing) =>
        IsForCoupons(listing) ? Reward.Item(coupons[accessories.Kinds[listing.Goods.Id].Master.AccessoryCategory]) : throw Refusal.Because("這件飾品不能用兌換券購買。");

    private IEnumerable<Listing> OnSale(ObjectCategory category)
    {
        var (square, now) = (Square, Now);
        return store.All<Listing>().Concat(goods.OfResidents(now)).Where(listing => listing.Goods.Category == category && listing.Closes > now && !square.Gone.ContainsKey(listing.Id));
    }

    private Listing? FindOwn(Player player, ObjectCategory category, long id) => ListingsOf(player).Find(listing => listing.Id == id && listing.Goods.Category == category);

    private int DiscountOf(Player player, Listing listing) => listing.Goods.Category != ObjectCategory.QuestTicket
        && Array.Find(Recommend(player, listing.Goods.Category), sale => sale.IsSeleAvailable && sale.ObjectId == SubjectOf(listing)) is { } running
        && running.Covers(listing.UnitPrice, listing.Goods.Count, time.ToLocal(listing.Created)) ? running.DiscountRate : 0;

    private Listing Open(Player player, Listing listing)
    {
        Refusal.Unless(listing.UnitPrice > 0 && (long)listing.UnitPrice * listing.Goods.Count <= MostTotalPrice);
        possessions.Take(player, Reward.Gil(PutFee));
        store.Add(listing);
        agenda.In(residentsWait, new BrowseListing(listing.Id));
        return listing;
    }

    private void MoveListings()
    {
        if (Square.Listings.Count > 0)
        {
            var earlier = store.One<MarketSquare>().Listings;
            earlier.ForEach(listing => store.Add(listing));
            earlier.Clear();
        }
    }

    /// <summary>False for a resident's, which follow from the clock.</summary>
    private bool TryRemove(Listing listing)
    {
        if (store.Peek<Listing>(listing.Id) is not { } known)
        {
            return false;
        }

        store.Remove(known);
        return true;
    }

    private void Close(Trade trade)
    {
        var (square, listing) = (store.One<MarketSquare>(), trade.Listing);
        Keep(square.Trades, trade);
        if (!TryRemove(listing))
        {
            square.Gone.Where(gone => gone.Value < Now).ToList().ForEach(gone => square.Gone.Remove(gone.Key));
            square.Gone[listing.Id] = listing.Closes;
            return;
        }

        var seller = players.Get(listing.Seller);
        seller.Section<MarketStall>().Unsettled.Add(trade);
        Keep(seller.Section<MarketStall>().Trades, trade);
        deeds.Report(seller, Deed.SellInMarket);
        if (seller.Settings.NotifyWhenBazaarItemIsSold)
        {
            outbox.Announce(seller.Uid, "你在市集的商品賣出了！", calendar.Now);
        }
    }

    private Receipt TakeBack(Player player, Listing listing)
    {
        TryRemove(listing);
        return Hand(player, listing);
    }

    private Receipt Hand(Player player, Listing listing)
    {
        if (listing.Piece is null)
        {
            return possessions.Give(player, listing.Goods);
        }

        keeper.Add(player, StateJson.Copy(listing.Piece));
        return new();
    }
}
