namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>Shops that are open for a time.</summary>
public enum PaymentShopBannerType
{
    BeginnerShop = 1,
    ComebackShop = 2,
    PaymentPackShop = 3,
}
