/*
 * Implements PlatformStore for three platforms, of which only SolvaneGooglePlayStore can run a
 * purchase. Its PurchaseAsync goes from the billing to the inherited ValidateReceiptAsync, which
 * calls back into TransactAsync to reach the server, and ends with the consumption. ForeignStore
 * refuses the store's operations by throwing; its subclasses override the few that they can answer
 * and supply their own TransactAsync, so that a receipt can still be validated.
 */
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Core;

/// <summary>The store in force.</summary>
public sealed class SolvaneGooglePlayStore : PlatformStore
{
    public override bool IsPurchasePermission => StandInBilling.IsAvailable;

    /// <summary>
    /// A null from the billing means that it is closed. It becomes an empty array with Success
    /// false, which sets it apart from a query that worked but found nothing.
    /// </summary>
    public override IObservable<PlatformStoreItemFetchResult> FetchStoreItemsAsync(string[] requestProductItemIds) =>
        StandInBilling.QueryInventory(requestProductItemIds).Select(static items => new PlatformStoreItemFetchResult(items ?? [], items is not null));

    /// <summary>
    /// What the server has credited is bought, even if the store fails to consume it. The store then hands out the same receipt the next time;
    /// the server knows it, so it is consumed, and the player buys anew.
    /// </summary>
    public override IObservable<PlatformStoreItemPurchaseResult> PurchaseAndConsumeStoreItemAsync(PlatformStoreItem storeItem, object userOption) =>
        PurchaseAsync(storeItem, userOption).Catch((PaymentException error) => error.Reason == PaymentErrorReason.SuccessButFinished
            ? ConsumeStoreItemAsync(storeItem).SelectMany(_ => PurchaseAsync(storeItem, userOption))
            : Observable.Throw<PlatformStoreItemPurchaseResult>(error));

    /// <summary>
    /// With nothing to consume, Success is false; that is a value and not an error, so a purchase
    /// goes on regardless.
    /// </summary>
    public override IObservable<PlatformStoreItemConsumeResult> ConsumeStoreItemAsync(PlatformStoreItem storeItem) =>
        StandInBilling.ConsumeProduct(storeItem.ID).Select(isConsumed => new PlatformStoreItemConsumeResult(storeItem, isConsumed));

    protected override IObservable<PaymentShopResultResponse> TransactAsync(PlatformStoreReceipt receipt, SolvanePurchaseOption option) =>
        new SolvaneClient(handleErrorMessageResponse: false).Shop.TransactJewelGoogleAsync(option.UserAgeRange, option.PaymentShopItemId, receipt.ReceiptBody, receipt.Signature);

    /// <summary>
    /// A failed step skips the rest: a null purchase ends as PlatformError before any receipt is
    /// saved, and a receipt that fails validation isn't consumed here. The userOption must be a
    /// SolvanePurchaseOption, or ValidateReceiptAsync throws. The caller's Catch covers only its
    /// first call of this method, so a second SuccessButFinished in a row is passed on and there is
    /// no endless retry.
    /// </summary>
    private IObservable<PlatformStoreItemPurchaseResult> PurchaseAsync(PlatformStoreItem storeItem, object userOption) =>
        from purchase in StandInBilling.PurchaseProduct(storeItem.ID)
        let body = purchase?.ToJson() ?? throw new PaymentException(PaymentErrorReason.PlatformError)
        from validation in ValidateReceiptAsync(new(storeItem, body, StandInReceipt.Signature) { UserOption = userOption })
        from consumption in ConsumeStoreItemAsync(storeItem)
        select new PlatformStoreItemPurchaseResult(validation, storeItem, userOption);
}

/// <summary>The store of another platform. Its receipts can be validated here, but nothing can be bought.</summary>
public abstract class ForeignStore(string refusal) : PlatformStore
{
    /// <summary>
    /// Throws when read instead of giving false, so a subclass that wants to be asked must override
    /// it.
    /// </summary>
    public override bool IsPurchasePermission => throw new NotImplementedException(refusal);

    public override IObservable<PlatformStoreItemFetchResult> FetchStoreItemsAsync(string[] requestProductItemIds) => throw new NotImplementedException(refusal);

    public override IObservable<PlatformStoreItemPurchaseResult> PurchaseAndConsumeStoreItemAsync(PlatformStoreItem storeItem, object userOption) =>
        throw new NotImplementedException(refusal);

    public override IObservable<PlatformStoreItemConsumeResult> ConsumeStoreItemAsync(PlatformStoreItem storeItem) => throw new NotImplementedException(refusal);
}

public sealed class SolvaneAmazonAppStore() : ForeignStore("AndroidAmazon以外では処理は実装されていません")
{
    /// <summary>
    /// Answers where the base throws; fetching, purchasing and consuming still throw.
    /// </summary>
    public override bool IsPurchasePermission => true;

    protected override IObservable<PaymentShopResultResponse> TransactAsync(PlatformStoreReceipt receipt, SolvanePurchaseOption option) =>
        new SolvaneClient(handleErrorMessageResponse: false).Shop.TransactJewelAmazonAsync(option.UserAgeRange, option.PaymentShopItemId, receipt.ReceiptBody, receipt.Signature);
}

public sealed class SolvaneITunesStore() : ForeignStore("iOS以外のオペレーティングシステムでは処理は実装されていません")
{
    /// <summary>
    /// Reports success without asking a store, so consuming changes nothing here.
    /// </summary>
    public override IObservable<PlatformStoreItemConsumeResult> ConsumeStoreItemAsync(PlatformStoreItem storeItem) => Observable.Return(new PlatformStoreItemConsumeResult(storeItem, true));

    /// <summary>
    /// Sends the receipt's body alone; the signature isn't part of this call.
    /// </summary>
    protected override IObservable<PaymentShopResultResponse> TransactAsync(PlatformStoreReceipt receipt, SolvanePurchaseOption option) =>
        new SolvaneClient().Shop.TransactJewelAppleAsync(option.UserAgeRange, option.PaymentShopItemId, receipt.ReceiptBody);
}
