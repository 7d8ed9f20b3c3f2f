using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Solvane.Server;

/// <summary>The shops of the store. It takes no money, so the monthly allowances are never touched.</summary>
internal sealed class PaymentShops(Session session, ShopTables tables, GameTables game, Possessions possessions, StackRecords stock, Calendar calendar) : IAnswers<IShop>
{
    private const int Jewels = 0;
    private const int Beginner = 1;
    private const int Comeback = 2;
    private const int PacksPerPage = 4;
    private const int LongestOrderId = 64;

    /// <summary>Of orders that no limit counts. A receipt comes again within minutes, if it does.</summary>
    private const int MostOrders = 200;
    private const string Notice = "商品由模擬商店發放，不會收取任何費用。\n超過持有上限的物品會送到禮物箱。";

    private Player Player => session.Player;

    private IEnumerable<ProductRow> Open => tables.Product.Where(product => DayOf(product) is not { } day || (day >= 1 && day <= product.Days));

    public int? GetPayRemainAsync(uint uid, AgeRange ageRange)
    {
        Refusal.Unless(uid == session.Uid);
        return LimitOf(ageRange);
    }

    public Dictionary<AgeRange, int?> GetMonthlyPayLimitByAgeRangeAsync() => Enum.GetValues<AgeRange>().ToDictionary(static age => age, static age => age.GetMonthlyPayLimit());

    public PaymentShopResponse GetPaymentShopAsync(AgeRange ageRange) => ShopOf(ageRange, Jewels);

    public PaymentShopResponse GetBeginnerPaymentShopAsync(int ageRange) => ShopOf((AgeRange)ageRange, Beginner);

    public PaymentShopResponse GetComebackPaymentShopAsync(int ageRange) => ShopOf((AgeRange)ageRange, Comeback);

    public PaymentShopResponse GetPaymentPackShopAsync(int ageRange, int paymentShopType) => ShopOf((AgeRange)ageRange, paymentShopType);

    public PaymentShopBannerMasterResponse[] GetPaymentShopBannersAsync() => [.. game.Master.PaymentShopBannerMasterResponses];

    public LimitedPaymentShopOpenResponse[] GetOpenLimitedShopAsync() =>
    [
        .. Open.Where(static product => product.ShopType != Jewels).Select(product => new LimitedPaymentShopOpenResponse
        {
            PaymentShopType = product.ShopType,
            IsOpen = true,
            IsSellout = RestOf(product) == 0,
            IsAlreadyRead = IsRead(product),
            Desc = DescOf(product),
        }),
    ];

    public PaymentPackInfoTopResponse GetPaymentPackPageAsync(int currentPage, PaymentPackCategory? category)
    {
        // Sold out for good, or only until next month.
        var packs = Open.Where(product => product.ShopType > Comeback && (product.IsMonthly || (category is null && RestOf(product) != 0))).ToArray();
        var page = packs.Page(currentPage, PacksPerPage);
        return new()
        {
            PaymentPackInfoResponses = Array.ConvertAll(packs, PackOf),
            CurrentPage = page.Number,
            TotalPageCount = page.PageCount,
            CurrentPageTargetShopTypeIds = Array.ConvertAll(page.Items, static pack => pack.ShopType),
        };
    }

    public PaymentPackInfoResponse GetPaymentPackAsync(int paymentShopId) => PackOf(Find(product => product.ItemId == paymentShopId));

    public PaymentPackInfoResponse GetPaymentPackByShopTypeAsync(int paymentShopType) => PackOf(Find(product => product.ShopType == paymentShopType));

    public void SetPaymentPackAlreadyReadAsync(int targetPaymentPackId) => SetPaymentPacksAlreadyReadAsync([targetPaymentPackId]);

    public void SetPaymentPacksAlreadyReadAsync(int[] targetPaymentPackIds) =>
        Player.Purchases.ReadPacks = [.. Player.Purchases.ReadPacks.Union(tables.Product.Select(static product => product.ItemId).Intersect(targetPaymentPackIds ?? []))];

    public PaymentShopResultResponse BeginTransactionAsync(AgeRange ageRange, int paymentShopItemId)
    {
        Refusal.Unless(Enum.IsDefined(ageRange));
        Refusal.Unless(RestOf(Find(product => product.ItemId == paymentShopItemId)) != 0, "這項商品已經售完了。");
        return Result(PaymentResultStatus.Finished);
    }

    /// <summary>The goods and the order are stored together, so a receipt is worth its goods exactly once.</summary>
    public PaymentShopResultResponse TransactJewelGoogleAsync(AgeRange ageRange, int paymentShopItemId, string receipt, string sign)
    {
        var product = Array.Find(tables.Product, row => row.ItemId == paymentShopItemId);
        if (sign != StandInReceipt.Signature
            || StandInReceipt.Read(receipt) is not { OrderId.Length: > 0 and <= LongestOrderId } order
            || product is null
            || (order.ProductId, order.DeveloperPayload) != (product.StoreId, $"{session.Uid}"))
        {
            return Result(PaymentResultStatus.Error, PaymentTransactionFaileReason.SignatureVerifyError);
        }

        if (Player.Purchases.Orders.Exists(known => known.OrderId == order.OrderId))
        {
            return Result(PaymentResultStatus.ResendReceipt);
        }

        if (RestOf(product) == 0 || !Open.Contains(product))
        {
            return Result(PaymentResultStatus.Error, PaymentTransactionFaileReason.LimitedItemOverBought);
        }

        Note(new(order.OrderId, product.ItemId, calendar.Today));
        possessions.Give(Player, product.Goods.Select(Reward.Of));
        return Result(PaymentResultStatus.Finished);
    }

    public PaymentShopResultResponse TransactJewelAppleAsync(AgeRange ageRange, int paymentShopItemId, string receipt) =>
        Result(PaymentResultStatus.Error, PaymentTransactionFaileReason.AppleServiceNotAvailable);

    public PaymentShopResultResponse TransactJewelAmazonAsync(AgeRange ageRange, int paymentShopItemId, string receiptId, string amazonUserId) =>
        Result(PaymentResultStatus.Error, PaymentTransactionFaileReason.InvalidTransaction);

    private static int? LimitOf(AgeRange ageRange) => Enum.IsDefined(ageRange) ? ageRange.GetMonthlyPayLimit() : throw Refusal.Because("請重新選擇年齡。");

    private static LimitedPaymentShopDescResponse DescOf(ProductRow product) => new()
    {
        PaymentShopType = product.ShopType,
        Title = "禮包內容",
        Headline = product.Headline,
        Description = "",
        Notice = Notice,
        ItemInfoImagePath1 = new(product.Info, product.Info is not null),
    };

    /// <summary>The day of play for a shop that is open for some; none for the others.</summary>
    private int? DayOf(ProductRow product) => product.ShopType switch { Beginner => Player.Logins.Days, Comeback => Player.Logins.DaysBack, _ => null };

    /// <summary>Whoever has bought a pack knows it, also once no list has it any more.</summary>
    private bool IsRead(ProductRow product) => DayOf(product) > 1 || BoughtOf(product) > 0 || Player.Purchases.ReadPacks.Contains(product.ItemId);

    private ProductRow Find(Func<ProductRow, bool> isMeant) => Open.FirstOrDefault(isMeant) ?? throw Refusal.Because("這項商品的販售期間已經結束。");

    private bool Counts(StoreOrder order, ProductRow product) =>
        order.ItemId == product.ItemId && (!product.IsMonthly || (order.Day.Year, order.Day.Month) == (calendar.Today.Year, calendar.Today.Month));

    private int BoughtOf(ProductRow product) => Player.Purchases.Orders.Count(order => Counts(order, product));

    private int? RestOf(ProductRow product) => product.Limit is { } limit ? Math.Max(0, limit - BoughtOf(product)) : null;

    /// <summary>Orders that count towards a limit are all kept.</summary>
    private void Note(StoreOrder order)
    {
        var orders = Player.Purchases.Orders;
        orders.Add(order);
        var uncounted = orders.Where(known => !Array.Exists(tables.Product, product => product.Limit is not null && Counts(known, product)));
        orders.RemoveAll(uncounted.SkipLast(MostOrders).ToHashSet().Contains);
    }

    private PaymentShopResultResponse Result(PaymentResultStatus status, PaymentTransactionFaileReason reason = default)
    {
        var jewels = stock.Jewels(Player);
        return new() { ResultStatus = status, FaileReason = reason, AfterPayJewel = jewels.PayJewel, AfterFreeJewel = jewels.FreeJewel, ReplaceUserData = possessions.Of(Player) };
    }

    private PaymentShopResponse ShopOf(AgeRange ageRange, int shopType) => new()
    {
        RemainPayLimit = LimitOf(ageRange),
        ShopItems =
        [
            .. Open.Where(product => product.ShopType == shopType).Select(product => new PaymentShopItemResponse
            {
                PaymentShopItemId = product.ItemId,
                GooglePlayProductId = product.StoreId,
                DisplayName = product.Name,
                DisplayOrder = product.ItemId,
                IconAsset = product.Icon,
                MaxAvailablePayCount = product.Limit,
                CurrentAvailablePayCount = BoughtOf(product),
                IsNewView = shopType != Jewels && !IsRead(product),
            }),
        ],
    };

    private PaymentPackInfoResponse PackOf(ProductRow product) => new()
    {
        Master = new()
        {
            PaymentShopItemId = product.ItemId,
            PaymentShopType = product.ShopType,
            GooglePlayProductId = product.StoreId,
            DisplayName = product.Name,
            ListTitle = product.Name,
            DisplayOrder = product.ItemId,
            IconAsset = new(product.Icon, true),
            BannerAsset = new(product.Banner!, product.Banner is not null),
        },
        DescMaster = DescOf(product),
        IsAlreadyRead = IsRead(product),
        BuyableCount = RestOf(product),
        SellEndDate = product.IsMonthly ? new DateTime(calendar.Today.Year, calendar.Today.Month, 1).AddMonths(1).AddMinutes(-1) : null,
    };
}
