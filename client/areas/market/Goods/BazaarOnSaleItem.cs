using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Quest;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A listing, which can be bought, or withdrawn by its seller.</summary>
public class BazaarOnSaleItem(long id, ObjectCategory objectCategory, int objectId, int num, int unitPrice, DateTime closeDateTime) : BazaarGoods(objectCategory, objectId, num, unitPrice)
{
    public long Id => id;

    public DateTime CloseDateTime => closeDateTime;

    /// <summary>The sale that covers this listing. It may have ended since.</summary>
    public BazaarRecommendItemResponse? Discount { get; protected init; }

    public bool IsDiscount => Discount is { DiscountRate: >= 1, LeftCount: >= 1 } sale && sale.ToDate > SystemClock.Now;

    public override int DiscountRate => IsDiscount ? Discount!.DiscountRate : 0;

    public override long DiscountPrice => IsCouponTarget ? 0 : base.DiscountPrice;

    /// <summary>It was found through a coupon, and is paid with it.</summary>
    public bool IsCouponTarget { get; protected init; }

    /// <summary>Gives none if the listing is gone.</summary>
    public IObservable<string> GetSellerName() =>
        Call<string>(() => Service.GetAccessorySellerNameAsync(id), () => Service.GetMaterialSellerNameAsync(id), () => Service.GetTicketSellerNameAsync(id));

    /// <summary>Gives the recipes that the purchase releases, or nothing if the listing is gone.</summary>
    public IObservable<int[]?> Buy() => Call(BuyAccessory, BuyMaterial, BuyTicket);

    /// <summary>Gives false if the listing is gone.</summary>
    public IObservable<bool> Cancel() => Call(
        () => Service.CancelAccessoryAsync(id).Select(static reply => Receive(reply)),
        () => Service.CancelMaterialAsync(id).Select(static reply => Receive(reply)),
        () => Service.CancelTicketAsync(id).Select(static reply => Receive(reply)));

    /// <summary>Back to the listings of the same search, or to where it began if none are left.</summary>
    public IObservable<Unit> ReturnBuy() => Call(
        () => IsCouponTarget ? ReturnToCoupons() : BazaarAccessory.SearchAccessory(ApplicationContext.Current.BazaarContextSearchParam.AccessorySearchParam!)
            .SelectMany(static found => GoOn(found.Length > 0, new BazaarBuyAccessoryItemListSceneArgs(found), new BazaarBuyAccessoryTopSceneArgs())),
        () => BazaarMaterial.GetSellMaterialList(ObjectId)
            .SelectMany(found => GoOn(found.Length > 0, new BazaarBuyMaterialItemListSceneArgs(ObjectId, found), new BazaarBuyMaterialTopSceneArgs())),
        () => NavigationService.Current.NavigateAsync(new BazaarBuyTicketItemListSceneArgs(ObjectId), SceneStackOperation.Pop));

    protected static BazaarRecommendItemResponse? FindSale(BazaarRecommendItemResponse[]? sales, int objectId, int unitPrice, int num, DateTime created) =>
        sales?.FirstOrDefault(sale => sale.ObjectId == objectId) is { } first && first.Covers(unitPrice, num, created) ? first : null;

    private static IObservable<Unit> ReturnToCoupons() => Coupons.FetchAsync().SelectMany(static held => NavigationService.Current.NavigateBackAsync(null)
        .SelectMany(_ => GoOn(held.Length > 0, new CouponListSceneArgs(), new BazaarBuyTopSceneArgs())));

    private static IObservable<Unit> GoOn(bool hasMore, SceneArgsBase list, SceneArgsBase menu) =>
        NavigationService.Current.NavigateAsync(hasMore ? list : menu, hasMore ? SceneStackOperation.Pop : SceneStackOperation.Clear);

    private static int[] Pay(long price, int[]? releasedRecipeIds)
    {
        User.UserStatusInfo.Gil.Value -= price;
        return releasedRecipeIds ?? [];
    }

    private static bool Receive(AccessoryResponse? accessory)
    {
        User.AccessoryList.Add(accessory is null ? [] : [new Accessory(accessory)]);
        return accessory is not null;
    }

    private static bool Receive(AccessoryMaterialResponse? material)
    {
        User.AccessoryMaterialList.Add(material is null ? [] : [new AccessoryMaterial(material)]);
        return material is not null;
    }

    /// <summary>The reply counts all that the player now has.</summary>
    private static bool Receive(UserQuestTicketResponse? tickets)
    {
        User.UserQuestTickets.ReplaceOrAdd(tickets is null ? [] : [tickets]);
        return tickets is not null;
    }

    private IObservable<int[]?> BuyAccessory() =>
        Service.BuyAccessoryAsync(id, IsCouponTarget).Select(static reply => Receive(reply?.BuyAccessoryResponse) ? Pay(reply!.BuyPrice, []) : null);

    private IObservable<int[]?> BuyMaterial() =>
        Service.BuyMaterialAsync(id).Select(static reply => Receive(reply?.BuyMaterialResponse) ? Pay(reply!.BuyPrice, reply.ReleasedRecipeIds) : null);

    private IObservable<int[]?> BuyTicket() => Service.BuyTicketAsync(id).Select(reply => ReceiveTickets(reply is { Result: true }) ? Pay(TotalPrice, []) : null);

    private bool ReceiveTickets(bool areSent)
    {
        User.UserQuestTickets.Add(ObjectId, areSent ? Num : 0);
        return areSent;
    }
}
