using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>A shop with a single product.</summary>
/// <param name="updateItemInfoTrigger">Takes the pack's later states, for the list that shows it.</param>
public sealed class PaymentPack(PaymentPackInfoResponse response, Subject<PaymentPack>? updateItemInfoTrigger = null)
{
    public Subject<PaymentPack>? UpdateItemInfoTrigger => updateItemInfoTrigger;

    public int PaymentShopItemId => response.Master.PaymentShopItemId;

    public PaymentShopType PaymentShopType => (PaymentShopType)response.Master.PaymentShopType;

    public int DisplayOrder => response.Master.DisplayOrder;

    public string? ListTitle => response.Master.ListTitle;

    public string? DetailTitle => response.DescMaster.Title;

    public string? DetailDesc => response.DescMaster.Description;

    public string? DetailNotice => response.DescMaster.Notice;

    public string? DetailHeadline => response.DescMaster.Headline;

    public QuorinAssetSourceResponse? BannerAsset => response.Master.BannerAsset;

    /// <summary>The picture of its own screen.</summary>
    public QuorinAssetSourceResponse? TitleImageAsset => response.DescMaster.TitleImageAsset;

    public QuorinAssetSourceResponse?[] InfoImageAssets =>
    [
        response.DescMaster.ItemInfoImagePath1,
        response.DescMaster.ItemInfoImagePath2,
        response.DescMaster.ItemInfoImagePath3,
        response.DescMaster.ItemInfoImagePath4,
        response.DescMaster.ItemInfoImagePath5,
    ];

    public PaymentPackCategory PaymentPackCategory => SellEndDate is null ? default : PaymentPackCategory.LimitedTime;

    public bool IsAlreadyRead => response.IsAlreadyRead;

    /// <summary>None if there is no limit.</summary>
    public int? BuyableCount => response.BuyableCount;

    public DateTime? SellEndDate => response.SellEndDate;

    public static IObservable<PaymentPackInfoTopResponse> GetPaymentPackPage(int currentPage, PaymentPackCategory? category) =>
        new SolvaneClient().Shop.GetPaymentPackPageAsync(currentPage, category);

    public static IObservable<PaymentPack> GetPaymentPack(int paymentShopItemId, Subject<PaymentPack>? updateItemInfoTrigger) =>
        new SolvaneClient().Shop.GetPaymentPackAsync(paymentShopItemId).Select(reply => new PaymentPack(reply, updateItemInfoTrigger));

    public static IObservable<PaymentPack> GetPaymentPackByShopType(PaymentShopType shopType) =>
        new SolvaneClient().Shop.GetPaymentPackByShopTypeAsync((int)shopType).Select(static reply => new PaymentPack(reply));

    public static IObservable<Unit> SetPaymentPacksAlreadyRead(IEnumerable<PaymentPack> models) => new SolvaneClient().Shop
        .SetPaymentPacksAlreadyReadAsync([.. models.Where(static pack => !pack.IsAlreadyRead).Select(static pack => pack.PaymentShopItemId)]).ToUnit();

    /// <summary>Asks nothing of the server for a pack that the player knows.</summary>
    public static IObservable<Unit> SetPaymentPackAlreadyRead(PaymentPack? model) => model is { IsAlreadyRead: false }
        ? new SolvaneClient().Shop.SetPaymentPackAlreadyReadAsync(model.PaymentShopItemId).ToUnit()
        : Observable.ReturnUnit();
}

public static class LimitedShopWays
{
    /// <summary>Opens the shop that a banner stands for.</summary>
    public static IObservable<Unit> NavigateAsync(this PaymentShopBannerType banner) => banner == PaymentShopBannerType.PaymentPackShop
        ? NavigationService.Current.NavigateAsync(new PaymentPackListSceneArgs())
        : PaymentShop.DoTransitionUniqueShopScene(AgeRange.Over20, (PaymentShopType)banner);
}
