using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>Which of the shops that are open for a time have a button on the home screen.</summary>
/// <param name="UnreadCount">Open ones that the player hasn't looked at.</param>
internal readonly record struct OpenShops(bool HasBeginnerShop, bool HasComebackShop, bool HasPacks, int UnreadCount)
{
    public static OpenShops Of(IReadOnlyDictionary<PaymentShopType, LimitedPaymentShopOpenResponse> shops)
    {
        var open = shops.Where(static shop => shop is { Key: >= 0, Value.IsOpen: true }).Select(static shop => shop.Value).ToArray();
        var hasBeginnerShop = Sells(PaymentShopType.BeginnerShop);
        var hasPacks = Array.Exists(open, static shop => !shop.IsSellout);

        // There is room for two.
        var hasComebackShop = !(hasBeginnerShop && hasPacks) && Sells(PaymentShopType.ComebackShop);
        return new(hasBeginnerShop, hasComebackShop, hasPacks, open.Count(static shop => !shop.IsAlreadyRead));

        bool Sells(PaymentShopType type) => shops.GetValueOrDefault(type) is { IsOpen: true, IsSellout: false };
    }
}
