using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Solvane.Server;

/// <summary>Sells potions that bring stamina back.</summary>
internal sealed class StaminaShop(Session session, Possessions possessions, StackRecords stock) : IAnswers<IShop>
{
    /// <summary>Who has too few jewels keeps them, and gets nothing.</summary>
    public ShopBuyStaminaByGemResponse BuyStaminaByGemAsync(int num)
    {
        Refusal.Unless(num is >= 1 and <= StaminaPotions.MostAtOnce);
        var player = session.Player;
        var isPaid = possessions.TryTake(player, Reward.Jewels(num * StaminaPotions.Price));
        if (isPaid)
        {
            possessions.Give(player, Reward.Item(StaminaPotions.ItemId, num));
        }

        var jewels = stock.Jewels(player);
        return new() { UserItems = stock.Items(player), PayJewel = jewels.PayJewel, FreeJewel = jewels.FreeJewel, IsJewelDeficiency = !isPaid };
    }
}
