using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Core;

/// <summary>The device's way to buy things.</summary>
public abstract class PlatformStore
{
    public abstract bool IsPurchasePermission { get; }

    /// <summary>The products that the store knows. A failed query is no error of the stream.</summary>
    public abstract IObservable<PlatformStoreItemFetchResult> FetchStoreItemsAsync(string[] requestProductItemIds);

    /// <summary>Runs the store's dialog, has the receipt validated and consumes the product. Fails with a payment exception.</summary>
    public abstract IObservable<PlatformStoreItemPurchaseResult> PurchaseAndConsumeStoreItemAsync(PlatformStoreItem storeItem, object userOption);

    public abstract IObservable<PlatformStoreItemConsumeResult> ConsumeStoreItemAsync(PlatformStoreItem storeItem);

    /// <summary>The receipt stays on the device from before the call until the server says that it has dealt with it.</summary>
    public IObservable<ReceiptValidateResult> ValidateReceiptAsync(PlatformStoreReceipt receipt)
    {
        var option = receipt.UserOption as SolvanePurchaseOption ?? throw new PaymentException(PaymentErrorReason.ReceiptValidationError);
        ReceiptStore.SaveReceipt(receipt, option);
        return TransactAsync(receipt, option).Select(reply =>
        {
            if (reply.ResultStatus == PaymentResultStatus.Error)
            {
                throw new PaymentException(PaymentErrorReason.ReceiptValidationError);
            }

            ReceiptStore.DeleteStoredReceipt();
            return reply.ResultStatus == PaymentResultStatus.ResendReceipt
                ? throw new PaymentException(PaymentErrorReason.SuccessButFinished) { Response = reply }
                : new ReceiptValidateResult(receipt, reply);
        });
    }

    /// <summary>Hands a receipt of this store to the server.</summary>
    protected abstract IObservable<PaymentShopResultResponse> TransactAsync(PlatformStoreReceipt receipt, SolvanePurchaseOption option);
}
