using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Core;

using MessagePack;

public enum PaymentErrorReason
{
    InternalSystemError,
    GameServerApiError,
    PlatformError,
    ReceiptValidationError,
    CancelError,
    SuccessButFinished,
}

public sealed class PaymentException(PaymentErrorReason reason, string? message = null) : Exception(message ?? $"{reason}")
{
    public PaymentErrorReason Reason => reason;

    /// <summary>What the server says of a receipt that it has credited before.</summary>
    public PaymentShopResultResponse? Response { get; init; }
}

/// <summary>A product as the store describes it.</summary>
[MessagePackObject]
public sealed record PlatformStoreItem(
    [property: Key(0)] string ID,
    [property: Key(1)] string Name,
    [property: Key(2)] string Description,
    [property: Key(3)] decimal Price,
    [property: Key(4)] string FormattedPrice);

/// <summary>The proof of one purchase.</summary>
[MessagePackObject]
public sealed record PlatformStoreReceipt([property: Key(0)] PlatformStoreItem PurchasedStoreItem, [property: Key(1)] string ReceiptBody, [property: Key(2)] string Signature)
{
    [IgnoreMember]
    public object? UserOption { get; init; }

    /// <summary>A receipt is worth what it proves, and stays out of logs.</summary>
    public override string ToString() => nameof(PlatformStoreReceipt);
}

/// <summary>What the server needs besides the receipt.</summary>
[MessagePackObject]
public sealed record SolvanePurchaseOption([property: Key(0)] AgeRange UserAgeRange, [property: Key(1)] int PaymentShopItemId);

/// <summary>A receipt and its option, each packed.</summary>
[MessagePackObject]
public sealed record StoreReceipt([property: Key(0)] byte[] Receipt, [property: Key(1)] byte[] Option);

public sealed record PlatformStoreItemFetchResult(PlatformStoreItem[] FetchedStoreItems, bool Success);

public sealed record PlatformStoreItemConsumeResult(PlatformStoreItem ConsumedStoreItem, bool Success);

public sealed record PlatformStoreItemPurchaseResult(ReceiptValidateResult ReceiptValidateReuslt, PlatformStoreItem PurchasedStoreItem, object UserOption);

public sealed record ReceiptValidateResult(PlatformStoreReceipt Receipt, PaymentShopResultResponse Response);

/// <param name="PaymentShopItems">The products of a shop.</param>
/// <param name="RemainPayLimit">What the player may still spend this month; none if there is no limit.</param>
public sealed record SolvaneGetProductsResult(PaymentShopItem[] PaymentShopItems, int? RemainPayLimit);
