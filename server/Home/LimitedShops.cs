using Solvane.Share.Responses.Shop;

namespace Solvane.Server;

/// <summary>Shops that are open on some days of a player. They count as unread on the first.</summary>
internal sealed class LimitedShops(Session session, HomeTables tables) : IAnswers<IShop>
{
    public LimitedPaymentShopOpenResponse[] GetOpenLimitedShopAsync()
    {
        var today = session.Player.Logins.Days;
        return
        [
            .. tables.LimitedShop.Where(shop => shop.FirstDay <= today && today <= shop.LastDay).Select(shop => new LimitedPaymentShopOpenResponse
            {
                PaymentShopType = shop.Type,
                IsOpen = true,
                IsAlreadyRead = today > shop.FirstDay,
                Desc = new(),
            }),
        ];
    }
}
