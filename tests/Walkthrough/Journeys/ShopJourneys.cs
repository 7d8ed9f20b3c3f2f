using System.Reactive.Linq;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Server;
using Solvane.Share.Logics.Shop;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal sealed class ShopJourneys : Journeys
{
    private const int MedalShop = (int)DefaultShopIds.MedalShop;
    private const int MedalTicket = 208;

    [Journey]
    public void A_daily_offer_is_bought_and_is_back_the_next_day()
    {
        var gil = User.UserStatusInfo.Gil.Value;
        EnterShops();
        See("ShopTop");
        Tap("gil");
        See("ShopList");
        Tap("tab2");
        Tap("buy");
        See("ShopPurchaseConfirm");
        Confirm("ShopPurchaseConfirm");
        Reach("ShopList");
        Assert.True(User.UserStatusInfo.Gil.Value < gil);
        Assert.Equal(ShopPaymentResultType.Purchased, Await(new SolvaneClient().Shop.BuyItemAsync(1, 104, 1)).Result);
        Escape();
        Reach("ShopTop");
        Refuse("GetShopWithUpdateLog", static () => Tap("medal"));
        Reach("ShopTop");
        Tap("medal");
        Reach("ShopList");
        Watch("medals", 0.3f);
        Escape();
        Reach("ShopTop");
        Escape();
        Reach("HomeMain");
        OnServer(static player =>
        {
            var yesterday = player.Purchases.Visits[1].Day.AddDays(-1);
            player.Purchases.Visits[1] = player.Purchases.Visits[1] with { Day = yesterday };
            player.Purchases.Offers[104] = new(1, yesterday);
        });
        Open(new ShopTopSceneArgs());
        See("ShopRestockPopup");
    }

    [Journey]
    public void Who_waits_for_a_late_server_sees_that_it_is_at_work()
    {
        EnterShops();
        Tap("gil");
        Tap("tab2");
        Tap("buy");
        Reach("ShopPurchaseConfirm");
        Tap("ok");
        Wait(1);
        Mishaps.Next["BuyItem"] = Mishap.Late;
        var signs = new List<bool>();
        using var watch = Observable.EveryUpdate().Select(static _ => SimplifiedLoadingDisplay.IsVisible).DistinctUntilChanged().Subscribe(signs.Add);
        Tap("ok");
        Wait(0.3f);
        Assert.Equal([false], signs);

        Wait(1);
        Look("late");
        Wait(4);
        Look("bought");
        Assert.Equal([false, true, false], signs);
    }

    [Journey]
    public void Who_was_led_past_the_shops_entrance_finds_no_news_of_yesterday_there()
    {
        Await(new SolvaneClient().Shop.GetShopWithUpdateLogAsync(MedalShop));
        Assert.Equal(ShopPaymentResultType.Purchased, Await(new SolvaneClient().Shop.BuyItemAsync(MedalShop, MedalTicket, 1)).Result);
        Skip(TimeSpan.FromDays(1));
        NavigationService.Current.NavigateAsync(new ShopTopSceneArgs())
            .SelectMany(static _ => NavigationService.Current.NavigateAsync(new ShopListSceneArgs(DefaultShopIds.MedalShop))).Subscribe();
        Reach("ShopList");
        Escape();
        Reach("ShopTop");
        Wait(2);
        Reach("ShopTop");
    }

    [Journey]
    public void Whoever_waits_in_the_shop_finds_a_daily_offer_back_at_midnight()
    {
        Assert.Equal(ShopPaymentResultType.Purchased, Await(new SolvaneClient().Shop.BuyItemAsync(1, 103, 3)).Result);
        EnterShops();
        Tap("gil");
        Reach("ShopList");
        Read("售完");
        Skip(TimeSpan.FromDays(1));
        Until(static () => !Shows("售完"));
    }

    [Journey]
    public void Whoever_waits_in_the_shop_finds_the_free_jewels_back_next_month()
    {
        EnterStore();
        TakeProduct();
        Reach("PaymentShopList");
        Read("售完");
        Skip(TimeSpan.FromDays(31));
        Until(static () => !Shows("售完"));
    }

    [Journey]
    public void A_sale_that_ends_at_the_till_costs_nothing()
    {
        EnterShops();
        Tap("gil");
        Reach("ShopList");
        Tap("tab2");
        Tap("buy");
        Reach("ShopPurchaseConfirm");
        var gil = User.UserStatusInfo.Gil.Value;
        Skip(TimeSpan.FromDays(2));
        Confirm("ShopPurchaseConfirm");
        Reach("ShopList");
        Assert.Equal(gil, User.UserStatusInfo.Gil.Value);
        See("ShopList");
    }

    [Journey]
    public void Who_has_bought_a_boost_can_use_it_at_once()
    {
        var boosts = User.ApBoostCount.ApBoostCount;
        var shop = new Shop();
        Await(shop.UpdateShop((int)DefaultShopIds.GilShop, isTabReset: true));
        EnterShops();
        Tap("gil");
        Reach("ShopList");
        Open(new ShopPurchaseConfirmSceneArgs(Array.Find(shop.Items, static offer => offer.ItemObject.ObjectCategory == ObjectCategory.StaminaBoostCount)!));
        See("ShopPurchaseConfirm");
        Confirm("ShopPurchaseConfirm");
        Reach("ShopList");
        Assert.Equal(boosts + 1, User.ApBoostCount.ApBoostCount);
        Read($"加倍還能用 {boosts + 1} 次");
        Look("bought");
    }

    [Journey]
    public void Materials_are_sold_and_room_for_accessories_is_bought()
    {
        var (gil, room) = (User.UserStatusInfo.Gil.Value, User.UserInfo.AccessoryMaxHasNum.Value);
        EnterShops();
        Tap("sell");
        See("ShopSellMaterialSelectList");
        Open(new ShopSellMaterialExecutePopupSceneArgs(User.AccessoryMaterialList.All.First(static material => material.Num > 0)));
        See("ShopSellMaterialExecutePopup");
        Confirm("ShopSellMaterialExecutePopup");
        Reach("ShopSellMaterialSelectList");
        Assert.True(User.UserStatusInfo.Gil.Value > gil);
        Escape();
        Reach("ShopTop");
        Tap("jewels");
        Watch("jewels", 1);
        Tap("looks");
        See("ShopList");
        Hold("goods");
        See("SolvaneObjectSimpleDetailPopup");
        Escape();
        Reach("ShopList");
        Escape();
        Reach("ShopTop");
        var (jewels, potions) = (User.UserJewel.TotalJewel.Value, Potions());
        Tap("stamina");
        See("ShopBuyStaminabyGem");
        Tap("ok");
        Watch("asked", 1);
        Tap("ok");
        Until(static () => Offers("go"));
        Watch("bought", 1);
        Tap("go");
        Reach("ShopTop");
        Assert.Equal((jewels - 5, potions + 1), (User.UserJewel.TotalJewel.Value, Potions()));

        Tap("room");
        See("ShopAccessoryExtend");
        while (Offers("ok"))
        {
            Tap("ok");
            Wait(1);
        }

        Assert.Equal(room + AccessoryExtension.Places, User.UserInfo.AccessoryMaxHasNum.Value);

        static int Potions() => User.UserItems.GetHasNum(100);
    }

    [Journey]
    public void Jewels_come_from_the_stand_in_store_unless_the_player_declines()
    {
        var paid = User.UserJewel.PayJewel.Value;
        EnterShops();
        Tap("jewels");
        Wait(1);
        Tap("store");
        See("PaymentShopList");
        Tap("law");
        See("SpecificTradeLaw");
        Tap("ok");
        Reach("PaymentShopList");
        TakeProduct();
        Reach("PaymentShopList");
        Read("售完");
        Look("taken");
        Tap("buy", 1);
        Reach("OkCancelPopUp");
        Tap("取消");
        Wait(2);
        Tap("ok");
        Reach("ShopTop");
        Assert.Equal(paid + 25, User.UserJewel.PayJewel.Value);

        // Who comes anew begins with all shops.
        Tap("home");
        Reach("HomeMain");
        EnterShops();
        Watch("anew", 1);
        Tap("gil");
        Reach("ShopList");
    }

    [Journey]
    public void Who_says_that_they_are_young_is_asked_for_their_parents()
    {
        var paid = User.UserJewel.PayJewel.Value;
        EnterShops();
        PaymentShop.ShowSelectAgePopupAsyncCore(isBack: false).SelectMany(static age => PaymentShop.DoTransitionPaymentShopListScene(age!.Value, withFooter: true)).Subscribe();
        See("ShopAgeConfirm");
        Tap("child");
        Reach("PaymentShopList");
        Tap("buy");
        See("ShopAgeConfirmPopup");
        Read("5,000元");
        Tap("cancel");
        Reach("OkCancelPopUp");
        Read("沒有家長或監護人的同意");
        Tap("ok");
        Reach("PaymentShopList");
        Tap("buy");
        Reach("ShopAgeConfirmPopup");
        Tap("ok");
        Reach("OkCancelPopUp");
        Tap("免費領取");
        Reach("PaymentShopPurchaseConfirm");
        Assert.Equal(paid + 25, User.UserJewel.PayJewel.Value);
    }

    [Journey(Traveller.Beginner)]
    public void The_beginners_pack_is_counted_until_it_has_been_looked_at()
    {
        var home = The<HomeMainScene>();
        Assert.Equal("4", home.BadgePresenter.BadgeText.Text);
        Tap("beginnerShop");
        See("UniqueShop");
        Escape();
        Reach("HomeMain");
        Assert.Equal("3", home.BadgePresenter.BadgeText.Text);
    }

    [Journey(Traveller.Beginner)]
    public void Listed_packs_are_counted_until_they_have_been_looked_at()
    {
        var home = The<HomeMainScene>();
        Assert.Equal("4", home.BadgePresenter.BadgeText.Text);
        Tap("packs");
        See("PaymentPackList");
        TakePack();
        Until(static () => !Shows("練功禮包"));
        Escape();
        Reach("HomeMain");
        Wait(3);
        Assert.Equal("1", home.BadgePresenter.BadgeText.Text);
    }

    [Journey]
    public void A_pack_sells_out_for_good_or_until_next_month()
    {
        EnterShops();
        Tap("packs");
        See("PaymentPackList");
        Read("練功禮包");
        Tap("pack");
        See("UniqueShop");
        Tap("law");
        Reach("SpecificTradeLaw");
        Tap("ok");
        Reach("UniqueShop");
        TakeProduct();
        Reach("UniqueShop");
        Watch("sold", 0.5f);
        Read("售完");
        Tap("back");
        Reach("PaymentPackList");
        Until(static () => !Shows("練功禮包"));

        // There are two of the crafters' pack, and one of the monthly one.
        for (var purchases = 0; purchases < 3; purchases++)
        {
            TakePack();
        }

        Read("本月天燈禮包");
        Tap("pack");
        Agree("無法購買的商品");
        Refuse("SetPaymentPacksAlreadyRead", Escape);
        Reach("ShopTop");
    }

    [Journey]
    public void A_receipt_that_was_cut_off_is_sent_again_and_a_strangers_is_discarded()
    {
        var paid = User.UserJewel.PayJewel.Value;
        EnterShops();
        var product = Await(SolvanePaymentManager.GetProducts(AgeRange.Over20, PaymentShopType.JewelShop)).PaymentShopItems.First();
        Leave("cut-off", Uid);
        Tap("jewels");
        Wait(1);
        Tap("store");
        See("OkCancelPopUp");
        Tap("ok");
        Reach("PaymentShopList");
        Assert.Equal((paid + 25, false), (User.UserJewel.PayJewel.Value, ReceiptStore.ExistsReceipt()));

        Leave("foreign", Uid + 1);
        Tap("buy", 1);
        Agree();
        Read("伺服器不接受這筆購買紀錄");
        Watch("refused", 0.5f);
        Tap("ok");
        Read("也不需要任何個人或付款資料");
        Assert.Equal((paid + 25, false), (User.UserJewel.PayJewel.Value, ReceiptStore.ExistsReceipt()));

        void Leave(string order, uint buyer) => ReceiptStore.SaveReceipt(
            new(product.StoreItem, new StandInReceipt(order, product.StoreItem.ID, $"{buyer}").ToJson(), StandInReceipt.Signature), new(AgeRange.Over20, product.ShopItem.PaymentShopItemId));
    }

    [Journey]
    public void What_was_bought_arrives_once_wherever_the_game_dies()
    {
        var paid = User.UserJewel.PayJewel.Value;

        // The store has sold it, and nothing else has happened.
        var product = Await(SolvanePaymentManager.GetProducts(AgeRange.Over20, PaymentShopType.JewelShop)).PaymentShopItems.First();
        StandInBilling.PurchaseProduct(product.StoreItem.ID).Subscribe();
        Reach("OkCancelPopUp");
        Tap("免費領取");
        Reach("HomeMain");
        Relaunch();
        ComeHome();
        Assert.Equal(paid, User.UserJewel.PayJewel.Value);
        EnterStore();
        Tap("buy");
        Reach("PaymentShopPurchaseConfirm");
        Tap("ok");
        Reach("PaymentShopList");
        Assert.Equal(paid + 25, User.UserJewel.PayJewel.Value);

        // The server has been asked, and its answer is lost.
        Tap("buy", 1);
        Reach("OkCancelPopUp");
        Input.Tap(MiddleOf(The<OkCancelPopUpScene>().OkButton));
        Until(ReceiptStore.ExistsReceipt);
        Relaunch();
        ComeHome();
        Open(new ShopTopSceneArgs());
        Reach("ShopTop");
        PaymentShop.ShowSelectAgePopupForJewelShopAsync().Subscribe();
        Reach("OkCancelPopUp");
        Read("有一筆購買還沒處理完成");
        Tap("ok");
        Reach("PaymentShopList");
        Assert.Equal(paid + 55, User.UserJewel.PayJewel.Value);

        // The server has paid out, and the store doesn't know yet.
        TakeProduct(2);
        Reach("PaymentShopList");
        Assert.Equal(paid + 100, User.UserJewel.PayJewel.Value);
        Assert.Equal(3, OnServer(static player => player.Purchases.Orders.Count));
        Assert.DoesNotContain(StandInReceipt.Signature, ReadLog());
        Assert.DoesNotContain(ApplicationContext.Current.AuthInfo!.Token, ReadLog());
        Assert.DoesNotContain(OnServer(static player => player.Purchases.Orders[^1].OrderId), ReadLog());
    }

    private static void EnterStore()
    {
        Open(new ShopTopSceneArgs());
        Reach("ShopTop");
        PaymentShop.ShowSelectAgePopupForJewelShopAsync().Subscribe();
        Reach("PaymentShopList");
    }

    private static void EnterShops()
    {
        Open(new ShopTopSceneArgs());
        Reach("ShopTop");
    }

    private void Confirm(string popup)
    {
        foreach (var step in new[] { "asked", "done" })
        {
            Tap("ok");
            Reach(popup);
            Watch(step, 1);
        }

        Tap("ok");
    }

    /// <summary>The first of the list, and back to it.</summary>
    private void TakePack()
    {
        Tap("pack");
        Reach("UniqueShop");
        TakeProduct();
        Reach("UniqueShop");
        Tap("back");
        Reach("PaymentPackList");
    }

    private void TakeProduct(int place = 0)
    {
        Tap("buy", place);
        See("OkCancelPopUp");
        Tap("免費領取");
        See("PaymentShopPurchaseConfirm");
        Tap("ok");
    }
}
