using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Shop;

namespace Solvane.Server;

/// <summary>Sells potions that bring stamina back, and lets players drink them.</summary>
internal sealed class StaminaShop(Session session, GameTables tables, Ranks ranks, Possessions possessions, StackRecords stock) : IAnswers<IShop>, IAnswers<IQuest>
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

    /// <summary>Stamina may go above its maximum.</summary>
    public QuestApHealResultResponse HealApByItemAsync(int itemId, int num)
    {
        var player = session.Player;
        var potion = tables.Master.ItemMasterResponses.FirstOrDefault(item => item.ItemId == itemId && item.EffectType == ItemEffectType.ApRecovery);
        Refusal.Unless(potion is not null && num >= 1);
        possessions.Take(player, Reward.Item(itemId, num));
        ranks.AddStamina(player, potion.EffectValue * num);
        return new() { AfterAp = ranks.StaminaRecord(player), UserItems = stock.Items(player), UserJewel = stock.Jewels(player) };
    }
}
