using Server.Tests;
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Accessory;
using Solvane.Server;

namespace Walkthrough;

internal sealed class MarketJourneys : Journeys
{
    private const string Morning = "2026-03-16 09:05";
    private const int RiverStone = 1001;
    private const int Ticket = 1;

    private long Coins => User.UserStatusInfo.Gil.Value;

    /// <summary>Those that the list of items shows.</summary>
    private static int Coupons => User.UserItems.All.Where(static item => item.ItemId is >= 20010 and <= 20060).Sum(static item => item.Num);

    [Journey(At = Morning)]
    public void Materials_and_tickets_are_bought()
    {
        Enter();
        Go("buy", "BazaarBuyTop");
        Go("materials", "BazaarBuyMaterialTop");
        Go("stone", "BazaarBuyMaterialCategoryItemList");
        Pick("BazaarBuyMaterialItemList");
        Tap("成交紀錄");
        Read("商品一覽");
        Look("trades");
        Escape();
        Reach("BazaarBuyMaterialCategoryItemList");
        Escape();
        Reach("BazaarBuyMaterialTop");
        Tap(All<BazaarRecommendThumbnailPresenter>().First(tile => tile.Price.Text.Contains("<color", StringComparison.Ordinal)));
        See("BazaarBuyMaterialItemList");
        Read("特賣中");
        Buy("BazaarBuyMaterialItemList");

        Open(new BazaarBuyTopSceneArgs());
        Reach("BazaarBuyTop");
        Go("tickets", "BazaarBuyTicketCategoryItemList");
        Pick("BazaarBuyTicketItemList");
        Tap("單價由低到高");
        Read("總價由低到高");
        Buy("BazaarBuyTicketItemList");
        Read("總價由低到高");
        Open(new BazaarTradingHistorySceneArgs());
        See("BazaarTradingHistory");
        Assert.Equal(2, All<BazaarRowPresenter>().Count());

        Open(new BazaarLinkPopupSceneArgs(ObjectCategory.AccessoryMaterial, RiverStone, 5, 2));
        See("BazaarLinkPopup");
        Tap("market");
        Reach("BazaarBuyMaterialItemList");
        CompareWithServer();
    }

    [Journey(At = Morning)]
    public void Tickets_are_listed_and_taken_back()
    {
        Enter();
        Go("sell", "BazaarSellTop");
        Go("tickets", "BazaarSellTicketSelectList");
        Pick("BazaarSellItemSelectListPopup");
        Answer("看看其他人的售價");
        Go("other", "BazaarSellTicketCompetitorList");
        Go("設定價格", "BazaarSellPricingAndSubmit");
        Ask("999999");
        Go("submit", "BazaarSellTop");
        CompareWithServer();

        Escape();
        Reach("BazaarTop");
        Go("stall", "BazaarMyData");
        Pick("BazaarMyDataManagement");
        Tap("other");
        Read("手續費不會退還");
        Wait(1);

        // What comes back has hardly any room.
        OnServer(player => Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.QuestTicket, Ticket, 9999)));
        Answer("取消上架完成");
        Go("submit", "BazaarMyData");
        CompareWithServer();
    }

    [Journey(At = Morning)]
    public void Who_has_no_room_for_an_accessory_buys_none()
    {
        OnServer(static player => player.AccessoryBox.Size = player.Accessories.Count);
        Restart();
        ComeHome();
        Enter();
        Go("buy", "BazaarBuyTop");
        Go("accessories", "BazaarBuyAccessoryTop");
        Go("search", "BazaarBuyAccessoryItemList");
        Pick("BazaarBuyConfirmAndSubmit");
        Read("持有數已達上限");
        Assert.False(The<BazaarBuyConfirmAndSubmitScene>().Dialog.Submit.Interactable);
    }

    [Journey(At = Morning)]
    public void What_is_recommended_may_be_gone()
    {
        Enter();
        Go("buy", "BazaarBuyTop");
        OnServer(player =>
        {
            var market = Server.Get<Market>();
            var sale = market.Recommend(player, ObjectCategory.Accessory)[0].ObjectId;
            foreach (var listing in market.OffersTo(player, ObjectCategory.Accessory).Where(listing => market.SubjectOf(listing) == sale).ToArray())
            {
                market.Buy(player, ObjectCategory.Accessory, listing.Id);
            }
        });
        Go("accessories", "BazaarBuyAccessoryTop");
        Tap(All<BazaarRecommendThumbnailPresenter>().First(static tile => tile.Price.Text.Length == 0));
        Read("目前沒有符合條件的商品");
        See("BazaarMessagePopUp");
    }

    [Journey(At = Morning)]
    public void A_ticket_from_the_market_opens_its_quest_to_a_room()
    {
        var held = new Reward(ObjectCategory.QuestTicket, Ticket, (int)Count(ObjectCategory.QuestTicket, Ticket));
        OnServer(player => Server.Get<Possessions>().Take(player, held));
        Enter();
        Go("buy", "BazaarBuyTop");
        Go("tickets", "BazaarBuyTicketCategoryItemList");
        Pick("BazaarBuyTicketItemList");
        Buy("BazaarBuyTicketItemList");
        Open(new CommonQuestSelectionSceneArgs(0, QuestDifficulty.None, isGrowable: false));
        Reach("CommonQuestSelection");
        Tap("tickets");
        Read("夜市大追緝");
    }

    [Journey(At = Morning)]
    public void An_accessory_is_searched_for_and_another_is_had_for_a_coupon()
    {
        var coupons = Coupons;
        Enter();
        Assert.Equal(coupons + 6, Coupons);
        var owned = User.AccessoryList.All.Count;
        Go("buy", "BazaarBuyTop");
        Go("coupons", "CouponList");
        Pick("BazaarBuyAccessorySearchSelect");
        Pick("BazaarBuyAccessoryItemList");
        var coins = Coins;
        var best = ((BazaarBuyAccessoryItemListSceneArgs)The<BazaarBuyAccessoryItemListScene>().RawArg!).BazaarAccessories.Max(static offer => offer.Detail!.Master.Quality);
        Tap("Goods");
        Read("購買完成");
        Wait(1);
        See("BazaarBuyConfirmAndSubmit");
        Go("submit", "CouponList");
        Assert.Equal((coins, coupons + 5), (Coins, Coupons));
        Assert.Equal(best, AccessoryMasterCache.ByAccessoryId[User.AccessoryList.All.MaxBy(static piece => piece.UserAccessoryId)!.AccessoryId].Quality);
        Escape();
        Reach("BazaarBuyTop");

        Go("accessories", "BazaarBuyAccessoryTop");
        Go("skill/choice", "SelectListPopup");
        Escape();
        Reach("BazaarBuyAccessoryTop");
        Go("piece/choice", "BazaarBuyAccessorySearchSelect");
        Tap("Goods");
        Reach("BazaarBuyAccessoryTop");
        Look("chosen");
        Go("search", "BazaarBuyAccessoryItemList");
        Assert.Single(((BazaarBuyAccessoryItemListSceneArgs)The<BazaarBuyAccessoryItemListScene>().RawArg!).BazaarAccessories.Select(static offer => offer.Detail!.Master.RecipeId).Distinct());
        Hold(All<BazaarRowPresenter>().First());
        See("BazaarAccessoryDetail");
        Escape();
        Reach("BazaarBuyAccessoryItemList");
        Tap("頭");
        Escape();
        Reach("BazaarBuyAccessoryTop");
        Assert.Equal(AccessoryCategory.Head, The<BazaarBuyAccessoryTopScene>().SelectedAccessoryCategory.Value);
        Tap("全部");
        Go("search", "BazaarBuyAccessoryItemList");
        Buy("BazaarBuyAccessoryItemList");
        Assert.Equal(owned + 2, User.AccessoryList.All.Count);
    }

    [Journey(At = Morning)]
    public void Materials_are_listed_repriced_and_sold()
    {
        Open(new SystemSettingSceneArgs());
        See("SystemSetting");
        Tap("sales");
        Enter();
        Go("sell", "BazaarSellTop");
        Go("accessories", "BazaarSellAccessorySelectList");
        Escape();
        Reach("BazaarSellTop");
        Go("tickets", "BazaarSellTicketSelectList");
        Escape();
        Reach("BazaarSellTop");
        Go("materials", "BazaarSellMaterialHowToSellSelectPopup");
        Go("free", "BazaarSellMaterialSelectList");
        Go("Tile", "BazaarSellItemSelectListPopup");
        Answer("看看其他人的售價");
        Go("other", "BazaarSellMaterialCompetitorList");
        Go("設定價格", "BazaarSellPricingAndSubmit");
        Ask("999999");
        Go("submit", "BazaarSellTop");
        Escape();
        Reach("BazaarTop");

        Go("stall", "BazaarMyData");
        Pick("BazaarMyDataManagement");
        Answer("目前價格");
        Go("submit", "BazaarSellPricingAndSubmit");
        Ask("10");
        Go("submit", "BazaarMyData");
        var coins = Coins;
        Skip(TimeSpan.FromMinutes(3));
        Read("你在市集的商品賣出了！");
        Look("sold");
        Escape();
        See("BazaarTopPopUp");
        Go("submit", "BazaarTop");
        Assert.Equal(coins + 9, Coins);
        CompareWithServer();
    }

    [Journey(At = Morning)]
    public void A_seller_sees_at_what_discount_the_goods_went()
    {
        OnServer(static player => player.Section<MarketStall>().Unsettled.Add(new(
            new(1, player.Uid, new Reward(ObjectCategory.AccessoryMaterial, RiverStone, 10), null, 100, DateTimeOffset.UnixEpoch), player.Uid, DateTimeOffset.UnixEpoch, DiscountRate: 2000)));
        TapFooter("town");
        Reach("MyTownTop");
        TapFooter("home");
        Reach("HomeMain");
        Tap("bazaar");
        See("BazaarTopPopUp");
        Read("降價20%");
        Read("800金幣");
        Read("720金幣");
        Tap("submit");
        Reach("BazaarTop");
        Escape();
        Reach("HomeMain");
        Assert.False(Offers("bazaar"));
    }

    [Journey(At = Morning)]
    public void An_accessory_is_listed_until_it_comes_back_and_a_recommendation_is_withdrawn()
    {
        SpareShells();
        Relaunch();
        ComeHome();
        Enter();
        var owned = User.AccessoryList.All.Count;
        Open(new BazaarSellAccessorySelectListPopupSceneArgs(User.AccessoryList.All.First(piece => piece.CanDeal && !piece.IsEquipDeck && piece.LockedDateTime.Value is null)));
        See("BazaarSellAccessorySelectListPopup");
        Go("other", "BazaarSellAccessoryCompetitorList");
        for (var turns = 0; turns < 3 && All<BazaarRowPresenter>().Any(); turns++)
        {
            Tap("first");
        }

        Read("沒有符合條件的飾品");
        Look("none of a quality");
        Go("設定價格", "BazaarSellPricingAndSubmit");
        Ask("9,999,999");
        Read("以9,999,999金幣上架了");
        Go("submit", "BazaarSellTop");
        Assert.Equal(owned - 1, User.AccessoryList.All.Count);
        Go("tickets", "BazaarSellTicketSelectList");
        Pick("BazaarSellItemSelectListPopup");
        Answer("看看其他人的售價");
        Go("other", "BazaarSellTicketCompetitorList");

        Open(new BazaarTopSceneArgs());
        Reach("BazaarTop");
        Go("advice", "BazaarSellPricingAndSubmit");
        Answer("上架完成");
        Go("submit", "BazaarTop");
        Go("stall", "BazaarMyData");
        Tap("Goods", 1);
        See("BazaarMyDataManagement");
        Tap("other");
        Read("手續費不會退還");
        Wait(1);
        Answer("取消上架完成");
        Go("submit", "BazaarMyData");

        Skip(TimeSpan.FromMinutes(56));
        Pick("BazaarMyDataManagement");
        Go("other", "BazaarNaviCharaPopup");
        Go("submit", "BazaarMyDataManagement");
        Go("cancel", "BazaarMyData");
        Skip(TimeSpan.FromMinutes(5));
        Escape();
        See("BazaarTopPopUp");
        Go("submit", "BazaarTop");
        Assert.Equal(owned, User.AccessoryList.All.Count);
        CompareWithServer();

        Open(new CouponAccessoryNotFoundSceneArgs());
        See("CouponAccessoryNotFound");
        Go("submit", "BazaarTop");
        Open(new BazaarMessagePopUpSceneArgs("找不到商品", "目前沒有符合條件的商品。"));
        See("BazaarMessagePopUp");
        Escape();
        Reach("BazaarTop");
    }

    [Journey(At = Morning)]
    public void The_power_follows_a_recommended_party_whose_accessory_is_sold_and_taken_back()
    {
        Await(User.DeckManager.GetDecks(RoleType.Sorcerer)[0].SetCurrentDeckId());
        Enter();
        var (power, worn) = (User.TotalPowor.Value, User.DeckManager.CurrentDeck.Value.DeckAccessories.Select(static slot => slot.Accessory).First(static piece => piece is { CanDeal: true })!);
        Open(new BazaarSellAccessorySelectListPopupSceneArgs(worn));
        See("BazaarSellAccessorySelectListPopup");
        Read("推薦牌組正戴著這件飾品");
        Go("submit", "BazaarSellPricingAndSubmit");
        Ask("9,999,999");
        ComparePower();
        Assert.True(User.TotalPowor.Value < power);
        Go("submit", "BazaarSellTop");

        Open(new BazaarMyDataScneneArgs());
        Reach("BazaarMyData");
        Pick("BazaarMyDataManagement");
        Tap("other");
        Wait(1);
        Answer("取消上架完成");
        ComparePower();
        Assert.Equal(power, User.TotalPowor.Value);
    }

    [Journey(At = Morning)]
    public void Others_buy_first_and_a_call_is_refused()
    {
        Enter();
        Go("buy", "BazaarBuyTop");
        Go("materials", "BazaarBuyMaterialTop");
        Go("stone", "BazaarBuyMaterialCategoryItemList");
        Pick("BazaarBuyMaterialItemList");
        var offers = All<BazaarRowPresenter>().Count();

        Refuse("GetMaterialHistory", static () => Tap("成交紀錄"));
        Reach("BazaarBuyMaterialItemList");
        Assert.Equal(offers, All<BazaarRowPresenter>().Count());
        Tap("成交紀錄");
        Read("商品一覽");
        Tap("商品一覽");
        Read("成交紀錄");

        var (rival, coins) = (Meet(), Coins);
        BuyFirst(rival);
        Pick("BazaarBuyConfirmAndSubmit");
        Read("已經不在架上");
        Go("submit", "BazaarBuyMaterialItemList");
        Assert.Equal(offers - 1, All<BazaarRowPresenter>().Count());
        Pick("BazaarBuyConfirmAndSubmit");
        BuyFirst(rival);
        Answer("已經不在架上");
        Go("submit", "BazaarBuyMaterialItemList");
        Assert.Equal((offers - 2, coins), (All<BazaarRowPresenter>().Count(), Coins));

        var market = Server.Get<Market>();
        OnServer(player => market.Put(player, new(ObjectCategory.AccessoryMaterial, RiverStone, 1), 10));
        Open(new BazaarMyDataScneneArgs());
        Reach("BazaarMyData");
        Pick("BazaarMyDataManagement");
        OnServer(player => market.Buy(Server.Get<Players>().Get(rival.Uid), ObjectCategory.AccessoryMaterial, market.ListingsOf(player)[0].Id));
        Go("other", "BazaarNaviCharaPopup");
        Read("已經不在架上");
        Go("submit", "BazaarMyDataManagement");
        Go("cancel", "BazaarMyData");
        Assert.Empty(All<BazaarRowPresenter>());
    }

    [Journey(At = "2026-03-16 23:58")]
    public void A_sale_ends_while_the_player_thinks_about_it()
    {
        Enter();
        Go("buy", "BazaarBuyTop");
        Go("materials", "BazaarBuyMaterialTop");
        Tap(All<BazaarRecommendThumbnailPresenter>().First(tile => tile.Price.Text.Contains("<color", StringComparison.Ordinal)));
        See("BazaarBuyMaterialItemList");
        var coins = Coins;
        Pick("BazaarBuyConfirmAndSubmit");
        Skip(TimeSpan.FromMinutes(3));
        Answer("特賣已經結束");
        Go("submit", "BazaarBuyTop");
        Assert.Equal(coins, Coins);
    }

    [Journey(At = Morning)]
    public void The_last_place_of_a_stall_is_taken_and_a_long_history_has_pages()
    {
        OnServer(player =>
        {
            var market = Server.Get<Market>();
            Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.AccessoryMaterial, RiverStone, 20));
            for (var listed = 1; listed < Market.MostListings; listed++)
            {
                market.Put(player, new(ObjectCategory.AccessoryMaterial, RiverStone, 1), 9999);
            }

            var offer = market.ListingsOf(player)[0];
            player.Section<MarketStall>().Trades.AddRange(Enumerable.Range(1, 105).Select(number => new Trade(offer with { UnitPrice = number }, player.Uid, offer.Created)));
        });
        Open(new BazaarTopSceneArgs());
        See("BazaarTop");
        Go("advice", "OkCancelPopUp");
        Read("沒有可以");
        Tap("ok");
        SpareShells();
        Go("advice", "BazaarSellPricingAndSubmit");
        Read("貝殼");
        Answer("上架完成");
        Answer("已達上架上限");
        Go("submit", "BazaarTop");
        Read("攤位已經擺滿了");
        Tap("sell");
        Wait(1);
        Reach("BazaarTop");

        Go("history", "BazaarTradingHistory");
        Read("第1～100件");
        Tap("later");
        Read("第101～105件");
        Assert.Equal(5, All<BazaarRowPresenter>().Count());
        Tap("日期順");
        Read("105金幣");
        Look("dearest");
        Tap("賣出的");
        Read("目前沒有成交紀錄");
    }

    /// <summary>Opens the slot for which the player still needs some.</summary>
    private void SpareShells() => OnServer(static player => player.Section<DeckBox>().OpenedSlots.Add(new(AccessoryCategory.FaceEar, 1)));

    private void ComparePower()
    {
        var counted = OnServer(player => Server.Get<PlayerRecords>().Own(player).MaxTotalPower);
        Until(() => User.TotalPowor.Value == counted);
    }

    /// <summary>Somebody else is faster with the first goods on the list.</summary>
    private void BuyFirst(GameClient rival) => Await(Server.TakeTurnAsync(rival.Uid, player =>
    {
        var market = Server.Get<Market>();
        var wanted = The<BazaarBuyMaterialItemListScene>().RawArg is BazaarBuyMaterialItemListSceneArgs { MaterialId: var id } ? id : 0;
        var first = market.OffersTo(player, ObjectCategory.AccessoryMaterial).Where(offer => offer.Goods.Id == wanted).MinBy(static offer => offer.UnitPrice)!;
        Assert.NotNull(market.Buy(player, ObjectCategory.AccessoryMaterial, first.Id));
    }));

    private void Enter()
    {
        OnServer(player => Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.AccessoryMaterial, RiverStone, 20)));
        Open(new BazaarTopSceneArgs());
        See("BazaarTop");
    }

    private void Go(string button, string scene)
    {
        Tap(button);
        See(scene);
    }

    private void Pick(string scene)
    {
        Tap("Goods");
        See(scene);
    }

    private void Answer(string next)
    {
        Tap("submit");
        Read(next);
        Wait(1);
        Look("step");
    }

    /// <summary>Names a price that is far from the usual one, and stands by it.</summary>
    private void Ask(string price)
    {
        Type("asked", price);
        Answer("上架確認");
        Go("submit", "OkCancelPopUp");
        Tap("ok");
        Reach("BazaarSellPricingAndSubmit");
        Read("上架完成");
        Wait(1);
    }

    private void Buy(string backAt, bool costsCoins = true)
    {
        var coins = Coins;
        Pick("BazaarBuyConfirmAndSubmit");
        Answer("購買完成");
        Assert.Equal(costsCoins, Coins < coins);
        CompareWithServer();
        Go("submit", backAt);
    }
}
