using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>The shops where players pay with money. Only their states are known yet, nothing can be bought.</summary>
public static class PaymentShop
{
    private static IReadOnlyDictionary<PaymentShopType, LimitedPaymentShopOpenResponse>? uniqueShopStatus;

    /// <summary>The states of the shops that are open for a time.</summary>
    /// <param name="noCache">Asks the server even if it has been asked before.</param>
    public static IObservable<IReadOnlyDictionary<PaymentShopType, LimitedPaymentShopOpenResponse>> GetUniqueShopStatus(bool noCache) =>
        uniqueShopStatus is not null && !noCache
            ? Observable.Return(uniqueShopStatus)
            : new SolvaneClient().Shop.GetOpenLimitedShopAsync()
                .Select(static reply => uniqueShopStatus = reply.ToDictionary(static shop => (PaymentShopType)shop.PaymentShopType));

    public static IObservable<Unit> OpenJewelShopAsync() => NavigationService.Current.NavigateAsync(new UnbuiltAreaSceneArgs("魔寶石商店"));
}
