namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>What can be bought with money. The server makes further types, one for each pack.</summary>
public enum PaymentShopType
{
    JewelShop,
    BeginnerShop,
    ComebackShop,
    PaymentPackShop,
}
