using System.Reactive.Linq;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Notification;
using Solvane.Share.Notification;

namespace Server.Tests;

public sealed class MarketTests : ServerTest
{
    private const int RiverStone = 1001;
    private const int HatRecipe = 102;
    private const int Hat = 2021;

    private static readonly Reward stones = new(ObjectCategory.AccessoryMaterial, RiverStone, 10);

    [Fact]
    public async Task A_listing_is_sold_once_and_paid_for_once()
    {
        var (ann, ben) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var (seller, buyer) = (ann.Service<IBazaar>(), ben.Service<IBazaar>());
        await GiveAsync(ann, stones);
        var coins = await CountAsync(ann, ObjectCategory.Gil);
        await seller.PutMaterialAsync(RiverStone, 10, 200, false).Reply;
        var id = (await seller.GetBazaarMyDataAsync().Reply).BazaarMyDataElementResponses.Single().BazaarId;
        await RestartAsync();
        (seller, buyer) = (ann.Service<IBazaar>(), ben.Service<IBazaar>());

        Assert.Equal("不能購買自己上架的商品。", await RefusalOf(seller.BuyMaterialAsync(id).Reply));
        Assert.Null(await buyer.CancelMaterialAsync(id).Reply);
        Assert.Equal(2000, (await buyer.BuyMaterialAsync(id).Reply).BuyPrice);
        Assert.Null(await buyer.BuyMaterialAsync(id).Reply);
        Assert.Null(await seller.ChangeMaterialPriceAsync(id, 1).Reply);
        Assert.Equal(1800, (await seller.TopAsync().Reply).ProceedsAmount);
        Assert.Equal(0, (await seller.TopAsync().Reply).ProceedsAmount);
        Assert.Equal(coins - 100 + 1800, await CountAsync(ann, ObjectCategory.Gil));
    }

    [Fact]
    public async Task A_seller_hears_of_each_sale_if_they_want_to()
    {
        var (ann, ben) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        using var heard = await Pushes.OpenAsync(ann.Service<INotificationClient>().NotifyOverallReceived());
        foreach (var wants in (bool[])[false, true])
        {
            Time.Now += 1.Minutes();
            await TurnOf(ann, player => player.Settings.NotifyWhenBazaarItemIsSold = wants);
            await GiveAsync(ann, stones);
            await ann.Service<IBazaar>().PutMaterialAsync(RiverStone, 10, 200, false).Reply;
            await ben.Service<IBazaar>().BuyMaterialAsync((await ann.Service<IBazaar>().GetBazaarMyDataAsync().Reply).BazaarMyDataElementResponses.Single().BazaarId).Reply;
        }

        Assert.Equal(Time.Now.DateTime, Assert.IsType<NewsReleaseNotificationResponse>(Payload.Deserialize<NotificationBase>(await heard.NextAsync())).ShowDate);
    }

    [Fact]
    public async Task Nobody_pays_a_price_that_was_changed_behind_their_back()
    {
        var (ann, ben) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        await GiveAsync(ann, stones);
        await ann.Service<IBazaar>().PutMaterialAsync(RiverStone, 10, 200, false).Reply;
        var id = (await ann.Service<IBazaar>().GetBazaarMyDataAsync().Reply).BazaarMyDataElementResponses.Single().BazaarId;
        var coins = await CountAsync(ben, ObjectCategory.Gil);

        var changed = await ann.Service<IBazaar>().ChangeMaterialPriceAsync(id, 5000).Reply;

        Assert.Null(await ben.Service<IBazaar>().BuyMaterialAsync(id).Reply);
        Assert.Equal(coins, await CountAsync(ben, ObjectCategory.Gil));
        Assert.Equal(50_000, (await ben.Service<IBazaar>().BuyMaterialAsync(changed.BazaarMaterialId).Reply).BuyPrice);
    }

    [Fact]
    public async Task What_was_on_sale_before_listings_were_kept_one_by_one_comes_back()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        await TurnOf(ann, _ => Get<Store>().One<MarketSquare>().Listings.Add(new(Get<Store>().NextId<Listing>(), ann.Uid, stones, null, 5000, Time.Now - 2.Hours())));

        Assert.Equal(1, (await ann.Service<IBazaar>().TopAsync().Reply).ClosedItemNum);
        Assert.Equal(0, (await ann.Service<IBazaar>().TopAsync().Reply).ClosedItemNum);
    }

    [Fact]
    public async Task What_is_too_dear_comes_back_once()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var market = ann.Service<IBazaar>();
        await GiveAsync(ann, stones);
        var held = await CountAsync(ann, stones.Category, RiverStone);
        await market.PutMaterialAsync(RiverStone, 10, 5000, false).Reply;
        Assert.Equal(held - 10, await CountAsync(ann, stones.Category, RiverStone));

        Time.Now += TimeSpan.FromMinutes(61);

        Assert.Equal(1, (await market.TopAsync().Reply).ClosedItemNum);
        Assert.Equal(0, (await market.TopAsync().Reply).ClosedItemNum);
        Assert.Equal(held, await CountAsync(ann, stones.Category, RiverStone));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public async Task Whoever_asks_no_more_than_the_residents_finds_a_buyer(int more, int sold)
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var market = ann.Service<IBazaar>();
        await GiveAsync(ann, stones);
        var cheapest = (await market.CheckCompetitorMaterialAsync(RiverStone).Reply).BazaarMaterialResponses.Min(static offer => offer.UnitPrice);
        await market.PutMaterialAsync(RiverStone, 10, cheapest + more, false).Reply;

        await PassAsync(2.Minutes());

        Assert.Equal(sold, (await market.TopAsync().Reply).SelledItemNum);
    }

    /// <summary>Crafting takes only materials, which the market sells.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 1)]
    public async Task Residents_give_less_for_an_accessory_than_they_ask(int share, int sold)
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var market = ann.Service<IBazaar>();
        await GiveAsync(ann, new Reward(ObjectCategory.Accessory, Hat, 1));
        var asked = (await market.CheckCompetitorAccessoryAsync(HatRecipe).Reply).BazaarAccessoryResponses.Where(static offer => offer.AccessoryId == Hat).Min(static offer => offer.Price);
        Assert.Equal(ReasonablePriceType.Reasonable, (await market.IsReasonablePriceAsync(BazaarType.Accessory, Hat, asked / share).Reply).ReasonableType);
        await market.PutAccessoryAsync(await TurnOf(ann, static player => player.Accessories[^1].Id), asked / share).Reply;

        await PassAsync(2.Minutes());

        Assert.Equal(sold, (await market.TopAsync().Reply).SelledItemNum);
    }

    [Fact]
    public async Task What_nobody_offers_any_more_is_recommended_without_a_price()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var market = ann.Service<IBazaar>();
        await GiveAsync(ann, Reward.Gil(10_000_000));
        var id = (await market.GetBuyMaterialTopAsync().Reply).BazaarRecommendItemResponses[0].ObjectId;
        foreach (var offer in (await market.GetSellMaterialListAsync(id).Reply).BazaarMaterialResponses)
        {
            await market.BuyMaterialAsync(offer.BazaarMaterialId).Reply;
        }

        Assert.Equal(0, (await market.GetBuyMaterialTopAsync().Reply).BazaarRecommendItemResponses[0].LowestPrice);
    }

    [Fact]
    public async Task What_is_taken_back_counts_only_as_far_as_there_is_room()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var market = ann.Service<IBazaar>();
        await GiveAsync(ann, stones);
        await market.PutMaterialAsync(RiverStone, 10, 5000, false).Reply;
        var id = (await market.GetBazaarMyDataAsync().Reply).BazaarMyDataElementResponses.Single().BazaarId;
        await GiveAsync(ann, stones with { Count = 9996 - (int)await CountAsync(ann, stones.Category, RiverStone) });

        Assert.Equal(3, (await market.CancelMaterialAsync(id).Reply).Num);
    }

    [Theory]
    [InlineData(PreparedPlayer.Veteran, PreparedPlayer.Veteran, true)]
    [InlineData(PreparedPlayer.PastTutorial, PreparedPlayer.Veteran, false)]
    [InlineData(PreparedPlayer.Veteran, PreparedPlayer.PastTutorial, false)]
    public async Task Newcomers_trade_with_residents_only(PreparedPlayer one, PreparedPlayer other, bool isOffered)
    {
        var (seller, buyer) = (await JoinAsync(one), await JoinAsync(other));
        await GiveAsync(seller, stones);
        await seller.Service<IBazaar>().PutMaterialAsync(RiverStone, 10, 10, false).Reply;
        var id = (await seller.Service<IBazaar>().GetBazaarMyDataAsync().Reply).BazaarMyDataElementResponses.Single().BazaarId;

        var offers = (await buyer.Service<IBazaar>().GetSellMaterialListAsync(RiverStone).Reply).BazaarMaterialResponses;
        Assert.Equal(isOffered, offers.Any(offer => offer.BazaarMaterialId == id));
        Assert.Contains(offers, static offer => offer.Uid < Players.UidBase);
        Assert.Equal(isOffered, await buyer.Service<IBazaar>().BuyMaterialAsync(id).Reply is not null);
        await PassAsync(2.Minutes());
        Assert.Equal(1, (await seller.Service<IBazaar>().TopAsync().Reply).SelledItemNum);
    }

    [Fact]
    public async Task Two_who_trade_with_each_other_make_no_money_of_the_day_s_sale()
    {
        var (ann, ben) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var sale = (await ben.Service<IBazaar>().GetBuyMaterialTopAsync().Reply).BazaarRecommendItemResponses.Single(static item => item.IsSeleAvailable);
        await GiveAsync(ann, new Reward(ObjectCategory.AccessoryMaterial, sale.ObjectId, 9));
        var before = await CountAsync(ann, ObjectCategory.Gil) + await CountAsync(ben, ObjectCategory.Gil);
        await ann.Service<IBazaar>().PutMaterialAsync(sale.ObjectId, 9, (sale.DefinedLowestPrice * 2) - 1, false).Reply;
        var id = (await ann.Service<IBazaar>().GetBazaarMyDataAsync().Reply).BazaarMyDataElementResponses.Single().BazaarId;

        Assert.True((await ben.Service<IBazaar>().BuyMaterialAsync(id).Reply).BuyPrice < 9 * ((sale.DefinedLowestPrice * 2) - 1));
        await ann.Service<IBazaar>().TopAsync().Reply;

        Assert.True(await CountAsync(ann, ObjectCategory.Gil) + await CountAsync(ben, ObjectCategory.Gil) < before);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    [InlineData(1000, false)]
    public async Task A_coupon_pays_for_a_piece_only_at_a_sensible_price(int times, bool isSold)
    {
        var (ann, ben) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        await ben.Service<IBazaar>().TopAsync().Reply;
        await GiveAsync(ann, new Reward(ObjectCategory.Accessory, Hat, 1));
        var (piece, price) = await TurnOf(ann, player => (player.Accessories[^1].Id, MarketGoods.OfferFor(ObjectCategory.Accessory, Get<MarketGoods>().WorthOf(ObjectCategory.Accessory, Hat)) * times));
        await ann.Service<IBazaar>().PutAccessoryAsync(piece, price).Reply;
        var id = (await ann.Service<IBazaar>().GetBazaarMyDataAsync().Reply).BazaarMyDataElementResponses.Single().BazaarId;

        var offers = (await ben.Service<ICoupon>().SearchAccessoryFromUserBazaarAsync(AccessoryCategory.Head, HatRecipe).Reply).BazaarAccessoryResponses;
        Assert.Equal(isSold, offers.Any(offer => offer.BazaarAccessoryId == id));
        if (isSold)
        {
            Assert.Equal(0, (await ben.Service<IBazaar>().BuyAccessoryAsync(id, true).Reply).BuyPrice);
            Assert.Equal(0, (await ben.Service<IBazaar>().GetTradingHistoryAsync().Reply).AccessoryPurchasedHisotries.Single().Price);
            await RefusalOf(ben.Service<IBazaar>().PutAccessoryAsync(await TurnOf(ben, static player => player.Accessories[^1].Id), price).Reply);
        }
        else
        {
            await RefusalOf(ben.Service<IBazaar>().BuyAccessoryAsync(id, true).Reply);
        }
    }

    [Fact]
    public async Task A_coupon_is_only_offered_what_is_on_sale()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        Assert.Contains(HatRecipe, await SearchAsync());

        foreach (var hat in (await ann.Service<ICoupon>().SearchAccessoryFromUserBazaarAsync(AccessoryCategory.Head, HatRecipe).Reply).BazaarAccessoryResponses)
        {
            await ann.Service<IBazaar>().BuyAccessoryAsync(hat.BazaarAccessoryId, false).Reply;
        }

        Assert.DoesNotContain(HatRecipe, await SearchAsync());

        async Task<int[]> SearchAsync() => (await ann.Service<ICoupon>().SearchBuyableAccessoryRecipesAsync(AccessoryCategory.Head).Reply).BuyableAccessoryRecipeIds;
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(10, true)]
    public async Task A_sale_is_recommended_only_if_it_brings_more_than_it_costs(int count, bool isRecommended)
    {
        var ann = await JoinAsync();
        await TurnOf(ann, player =>
        {
            var useless = Get<MarketGoods>().Materials.First(material => !Get<MarketGoods>().IsOfUse(material.AccessoryMaterialId, player) && material.ShopSellPrice == 10).AccessoryMaterialId;
            foreach (var material in Get<MarketGoods>().Materials.Select(static material => material.AccessoryMaterialId))
            {
                var held = Get<Possessions>().Count(player, ObjectCategory.AccessoryMaterial, material);
                Get<Possessions>().Take(player, new Reward(ObjectCategory.AccessoryMaterial, material, (int)held));
            }

            Get<Possessions>().Give(player, new Reward(ObjectCategory.AccessoryMaterial, useless, count));
        });

        Assert.Equal(isRecommended, (await ann.Service<IBazaar>().GetRecommendPutTargetMaterialAsync().Reply).AccessoryMaterialId > 0);
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(-1, 10)]
    [InlineData(100, 10)]
    [InlineData(1, 0)]
    [InlineData(10, int.MaxValue)]
    public async Task A_senseless_listing_is_refused_and_costs_nothing(int count, int price)
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        await GiveAsync(ann, stones * 20);
        var before = (await CountAsync(ann, ObjectCategory.Gil), await CountAsync(ann, stones.Category, RiverStone));

        await RefusalOf(ann.Service<IBazaar>().PutMaterialAsync(RiverStone, count, price, false).Reply);

        Assert.Equal(before, (await CountAsync(ann, ObjectCategory.Gil), await CountAsync(ann, stones.Category, RiverStone)));
    }
}
