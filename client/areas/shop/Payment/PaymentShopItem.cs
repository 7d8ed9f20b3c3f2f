using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>A product as the server and as the store know it.</summary>
public sealed record PaymentShopItem(PaymentShopItemResponse ShopItem, PlatformStoreItem StoreItem)
{
    /// <summary>Buys it from a list.</summary>
    public PaymentShop? PaymentShop { get; init; }
}
