using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Server;

namespace Walkthrough;

internal sealed class MarketJourneys : Journeys
{
    private const string Morning = "2026-03-16 09:05";
    private const int RiverStone = 1001;

    private long Coins => User.UserStatusInfo.Gil.Value;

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
        Buy("BazaarBuyTicketItemList");
        Open(new BazaarTradingHistorySceneArgs());
        See("BazaarTradingHistory");
        Assert.Equal(2, All<BazaarRowPresenter>().Count());

        Open(new BazaarLinkPopupSceneArgs(ObjectCategory.AccessoryMaterial, RiverStone, 5, 2));
        See("BazaarLinkPopup");
        Tap("market");
        Reach("BazaarBuyMaterialItemList");
    }

    [Journey(At = Morning)]
    public void An_accessory_is_searched_for_and_another_is_had_for_a_coupon()
    {
        Enter();
        var owned = User.AccessoryList.All.Count;
        Go("buy", "BazaarBuyTop");
        Go("coupons", "CouponList");
        Pick("BazaarBuyAccessorySearchSelect");
        Pick("BazaarBuyAccessoryItemList");
        var coins = Coins;
        Buy("CouponList", costsCoins: false);
        Assert.Equal(coins, Coins);
        Escape();
        Reach("BazaarBuyTop");

        Go("accessories", "BazaarBuyAccessoryTop");
        Go("skill/choice", "SelectListPopup");
        Escape();
        Reach("BazaarBuyAccessoryTop");
        Go("search", "BazaarBuyAccessoryItemList");
        Hold(All<BazaarRowPresenter>().First());
        See("BazaarAccessoryDetail");
        Escape();
        Reach("BazaarBuyAccessoryItemList");
        Buy("BazaarBuyAccessoryItemList");
        Assert.Equal(owned + 2, User.AccessoryList.All.Count);
    }

    [Journey(At = Morning)]
    public void Materials_are_listed_repriced_and_sold()
    {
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
        Escape();
        See("BazaarTopPopUp");
        Go("submit", "BazaarTop");
        Assert.Equal(coins + 9, Coins);
        AssertCoinsAreTheServers();
    }

    [Journey(At = Morning)]
    public void An_accessory_is_listed_until_it_comes_back_and_a_recommendation_is_withdrawn()
    {
        Enter();
        var owned = User.AccessoryList.All.Count;
        Open(new BazaarSellAccessorySelectListPopupSceneArgs(User.AccessoryList.All.First(piece => piece.CanDeal && !piece.IsEquipDeck && piece.LockedDateTime.Value is null)));
        See("BazaarSellAccessorySelectListPopup");
        Go("other", "BazaarSellAccessoryCompetitorList");
        Go("設定價格", "BazaarSellPricingAndSubmit");
        Ask("9999999");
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
        AssertCoinsAreTheServers();

        Open(new CouponAccessoryNotFoundSceneArgs());
        See("CouponAccessoryNotFound");
        Go("submit", "BazaarTop");
        Open(new BazaarMessagePopUpSceneArgs("找不到商品", "目前沒有符合條件的商品。"));
        See("BazaarMessagePopUp");
        Escape();
        Reach("BazaarTop");
    }

    private void Enter()
    {
        Await(Server.TakeTurnAsync(Uid, player => Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.AccessoryMaterial, RiverStone, 20))));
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
        AssertCoinsAreTheServers();
        Go("submit", backAt);
    }

    private void AssertCoinsAreTheServers() =>
        Assert.Equal(Await(Server.TakeTurnAsync(Uid, player => Server.Get<Possessions>().Count(player, ObjectCategory.Gil))), Coins);
}
