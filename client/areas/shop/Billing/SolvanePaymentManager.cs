using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Core;

/// <summary>The shops' one way to the store.</summary>
public static class SolvanePaymentManager
{
    public static PlatformStore PlatformStore { get; } = new SolvaneGooglePlayStore();

    /// <summary>The products of a shop that the store knows too.</summary>
    public static IObservable<SolvaneGetProductsResult> GetProducts(AgeRange ageRange, PaymentShopType shopType) =>
        from shop in Observable.Defer(() => AskShop(ageRange, shopType))
        from fetched in PlatformStore.FetchStoreItemsAsync(Array.ConvertAll(shop.ShopItems, static item => item.GooglePlayProductId))
        select new SolvaneGetProductsResult(
            fetched.Success
                ? [.. fetched.FetchedStoreItems.Join(shop.ShopItems, static product => product.ID, static item => item.GooglePlayProductId, static (product, item) => new PaymentShopItem(item, product))]
                : throw new PaymentException(PaymentErrorReason.PlatformError),
            shop.RemainPayLimit);

    /// <summary>Gives no value if the server refuses.</summary>
    public static IObservable<Unit> BeginTransaction(AgeRange ageRange, int paymentShopItemId) => new SolvaneClient().Shop.BeginTransactionAsync(ageRange, paymentShopItemId).ToUnit();

    /// <summary>A unit that is left from an earlier purchase and was never credited is delivered instead of a new one.</summary>
    public static IObservable<PlatformStoreItemPurchaseResult> PurchaseProduct(PlatformStoreItem storeItem, SolvanePurchaseOption purchaseOption) =>
        PlatformStore.PurchaseAndConsumeStoreItemAsync(storeItem, purchaseOption);

    public static IObservable<ReceiptValidateResult> ResendReceipt(PlatformStoreReceipt receipt) => PlatformStore.ValidateReceiptAsync(receipt);

    private static IObservable<PaymentShopResponse> AskShop(AgeRange ageRange, PaymentShopType shopType) => shopType switch
    {
        PaymentShopType.JewelShop => new SolvaneClient().Shop.GetPaymentShopAsync(ageRange),
        PaymentShopType.BeginnerShop => new SolvaneClient().Shop.GetBeginnerPaymentShopAsync((int)ageRange),
        PaymentShopType.ComebackShop => new SolvaneClient().Shop.GetComebackPaymentShopAsync((int)ageRange),
        _ => new SolvaneClient().Shop.GetPaymentPackShopAsync((int)ageRange, (int)shopType),
    };
}
