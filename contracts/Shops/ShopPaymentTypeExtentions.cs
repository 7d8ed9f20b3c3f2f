/*
 * Maps a shop's currency to the object category that pays for it, with one switch arm per declared
 * ShopPaymentType. A new currency needs its own arm, because a value without one, 0 included,
 * throws ArgumentOutOfRangeException.
 */
namespace Solvane.Share.Enums;

public static class ShopPaymentTypeExtentions
{
    /// <summary>What the player pays with.</summary>
    public static ObjectCategory ToObjectCategory(this ShopPaymentType type) => type switch
    {
        ShopPaymentType.Gil => ObjectCategory.Gil,
        ShopPaymentType.Medal => ObjectCategory.RareMedal,
        ShopPaymentType.GachaPoint => ObjectCategory.FriendPoint,
        ShopPaymentType.GachaTicket => ObjectCategory.GachaTicket,
        ShopPaymentType.GoisuPoint => ObjectCategory.GoisuPoint,
        ShopPaymentType.Jewel => ObjectCategory.Jewel,
        ShopPaymentType.PaidJewel => ObjectCategory.PaidJewel,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
