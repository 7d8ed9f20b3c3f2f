using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Server.Tests;

public sealed class ShopTests : ServerTest
{
    private const int GilShop = 1;
    private const int SmallJewels = 1;
    private const int TrainingPack = 21;

    [Fact]
    public async Task An_offer_keeps_to_its_daily_limit_or_gets_dearer()
    {
        const int Limited = 106;
        const int Dearer = 105;
        var client = await JoinAsync(PreparedPlayer.Veteran);
        await GiveAsync(client, Reward.Gil(20_000));
        var (shop, gil) = (client.Service<IShop>(), await CountAsync(client, ObjectCategory.Gil));

        Assert.Equal(ShopPaymentResultType.Purchased, (await shop.BuyItemAsync(GilShop, Limited, 1).Reply).Result);
        Assert.Equal(ShopPaymentResultType.PurchaseLimit, (await shop.BuyItemAsync(GilShop, Limited, 1).Reply).Result);
        Assert.Equal(2000, (await shop.BuyItemAsync(GilShop, Dearer, 1).Reply).TotalPrice);
        Assert.Equal(3000, (await shop.BuyItemAsync(GilShop, Dearer, 1).Reply).TotalPrice);
        await RefusalOf(shop.BuyItemAsync(GilShop, Dearer, -1).Reply);
        await RefusalOf(shop.SellMaterialAsync(1001, -1).Reply);
        Assert.Equal(gil - 10_000, await CountAsync(client, ObjectCategory.Gil));

        await PassAsync(TimeSpan.FromDays(1));
        Assert.Equal(5000, (await shop.BuyItemAsync(GilShop, Limited, 1).Reply).TotalPrice);
        Assert.Equal(2000, (await shop.BuyItemAsync(GilShop, Dearer, 1).Reply).TotalPrice);
    }

    [Fact]
    public async Task Offers_say_what_they_are()
    {
        const int Potion = 100;
        const int Bundle = 114;
        const int Companion = 209;
        const int Medals = 304;
        var shops = await (await JoinAsync()).Service<IShop>().GetCurrentOpenShopItemsAsync().Reply;
        var names = shops.SelectMany(static shop => shop.Items).ToDictionary(static offer => offer.ItemId, static offer => offer.Desc);

        Assert.Equal(["體力回復藥", "出遠門的包袱", "雲笙", "稀有勳章×10"], [names[Potion], names[Bundle], names[Companion], names[Medals]]);
        Assert.DoesNotContain("", names.Values);
    }

    [Fact]
    public async Task A_sale_that_has_ended_since_the_player_looked_is_no_purchase()
    {
        const int Incense = 104;
        var client = await JoinAsync(PreparedPlayer.Veteran);
        var shop = client.Service<IShop>();
        do
        {
            // Past the days on which everything is on sale.
            await PassAsync(TimeSpan.FromDays(2));
        }
        while (!await IsOnSaleAsync());

        Assert.Equal(500, (await shop.BuyItemAsync(GilShop, Incense, 1).Reply).TotalPrice);
        await PassAsync(TimeSpan.FromDays(1));
        var gil = await CountAsync(client, ObjectCategory.Gil);
        var reply = await shop.BuyItemAsync(GilShop, Incense, 1).Reply;

        Assert.Equal((ShopPaymentResultType.OutOfPeriod, 800), (reply.Result, reply.Items.Single(static item => item.ItemId == Incense).Price));
        Assert.Equal(gil, await CountAsync(client, ObjectCategory.Gil));
        Assert.Equal(800, (await shop.BuyItemAsync(GilShop, Incense, 1).Reply).TotalPrice);

        async Task<bool> IsOnSaleAsync() => (await shop.GetShopWithUpdateLogAsync(GilShop).Reply).Items.Single(static item => item.ItemId == Incense).IsSaleItem;
    }

    [Fact]
    public async Task A_sale_lasts_until_the_midnight_that_it_names()
    {
        var shop = (await JoinAsync()).Service<IShop>();
        var ends = (await SalesAsync()).ToDictionary(static item => item.ItemId, static item => item.ToDate);
        Assert.NotEmpty(ends);
        for (var day = 0; day < 2; day++)
        {
            // The big sale's second day, and the first one after it.
            await PassAsync(TimeSpan.FromDays(1));
            Assert.Equal(ends.Keys.Where(id => Time.Now.DateTime < ends[id]), (await SalesAsync()).Select(static item => item.ItemId).Intersect(ends.Keys));
        }

        async Task<IEnumerable<ShopItemResponse>> SalesAsync() => (await shop.GetShopWithUpdateLogAsync(GilShop).Reply).Items.Where(static item => item.IsSaleItem);
    }

    [Fact]
    public async Task A_set_is_one_purchase_and_brings_all_that_is_in_it()
    {
        const int Bundle = 114;
        var client = await JoinAsync(PreparedPlayer.Veteran);
        var (incense, charms) = (await CountAsync(client, ObjectCategory.ConsumableItem, 200), await CountAsync(client, ObjectCategory.ConsumableItem, 400));

        Assert.Equal(3200, (await client.Service<IShop>().BuyItemAsync(GilShop, Bundle, 1).Reply).TotalPrice);
        Assert.Equal((incense + 2, charms + 1), (await CountAsync(client, ObjectCategory.ConsumableItem, 200), await CountAsync(client, ObjectCategory.ConsumableItem, 400)));
    }

    [Fact]
    public async Task A_receipt_is_worth_its_own_goods_once_and_only_to_its_buyer()
    {
        var (client, other) = (await JoinAsync(), await JoinAsync());
        var jewels = await CountAsync(client, ObjectCategory.Jewel);
        var receipt = ReceiptOf(client, SmallJewels, "a");

        Assert.Equal(PaymentResultStatus.Error, await SendAsync(client, SmallJewels, receipt, "forged"));
        Assert.Equal(PaymentResultStatus.Error, await SendAsync(client, SmallJewels, "{"));
        Assert.Equal(PaymentResultStatus.Error, await SendAsync(client, SmallJewels + 1, receipt));
        Assert.Equal(PaymentResultStatus.Error, await SendAsync(other, SmallJewels, receipt));
        Assert.Equal(PaymentResultStatus.Finished, await SendAsync(client, SmallJewels, receipt));
        await RestartAsync();
        Assert.Equal(PaymentResultStatus.ResendReceipt, await SendAsync(client, SmallJewels, receipt));
        Assert.Equal(jewels + 25, await CountAsync(client, ObjectCategory.Jewel));
    }

    [Fact]
    public async Task A_pack_that_is_sold_out_is_refused_before_and_after_the_store()
    {
        var client = await JoinAsync();
        Assert.Equal(PaymentResultStatus.Finished, await SendAsync(client, TrainingPack, ReceiptOf(client, TrainingPack, "a")));

        Assert.DoesNotContain((await client.Service<IShop>().GetPaymentPackPageAsync(1, null).Reply).PaymentPackInfoResponses, pack => pack.Master.PaymentShopItemId == TrainingPack);
        await RefusalOf(client.Service<IShop>().BeginTransactionAsync(AgeRange.Over20, TrainingPack).Reply);
        Assert.Equal(PaymentResultStatus.Error, await SendAsync(client, TrainingPack, ReceiptOf(client, TrainingPack, "b")));
    }

    [Fact]
    public async Task Orders_are_forgotten_in_time_where_nobody_counts_them()
    {
        var client = await JoinAsync();
        await SendAsync(client, TrainingPack, ReceiptOf(client, TrainingPack, "a"));
        await TurnOf(client, player => player.Purchases.Orders.AddRange(Enumerable.Range(0, 300).Select(number => new StoreOrder($"{number}", SmallJewels, default))));

        await SendAsync(client, SmallJewels, ReceiptOf(client, SmallJewels, "last"));

        var orders = await TurnOf(client, static player => player.Purchases.Orders.Select(static order => order.OrderId).ToArray());
        Assert.Equal((202, "a", "100", "last"), (orders.Length, orders[0], orders[1], orders[^1]));
    }

    /// <summary>Clients show only what has both dates.</summary>
    [Fact]
    public async Task Every_limited_shop_has_a_banner()
    {
        var banners = await (await JoinAsync()).Service<IShop>().GetPaymentShopBannersAsync().Reply;

        Assert.Equal([1, 2, 3], banners.Where(banner => banner.StartDate <= Time.Now.DateTime && Time.Now.DateTime < banner.EndDate).Select(static banner => banner.BannerTypeId));
    }

    private static async Task<PaymentResultStatus> SendAsync(GameClient client, int itemId, string receipt, string sign = StandInReceipt.Signature) =>
        (await client.Service<IShop>().TransactJewelGoogleAsync(AgeRange.Over20, itemId, receipt, sign).Reply).ResultStatus;

    private string ReceiptOf(GameClient client, int itemId, string order) =>
        new StandInReceipt(order, Get<ShopTables>().Product.Single(product => product.ItemId == itemId).StoreId, $"{client.Uid}").ToJson();
}
