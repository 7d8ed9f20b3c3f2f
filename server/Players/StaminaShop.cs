using Grpc.Core;
using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Shop;

namespace Solvane.Server;

/// <summary>Sells potions that bring stamina back, and lets players drink them.</summary>
internal sealed class StaminaShop(Session session, GameTables tables, PlayerRecords records, Possessions possessions, TimeProvider time) : IAnswers<IShop>, IAnswers<IQuest>
{
    /// <summary>Who has too few jewels keeps them, and gets nothing.</summary>
    public ShopBuyStaminaByGemResponse BuyStaminaByGemAsync(int num)
    {
        if (num is < 1 or > StaminaPotions.MostAtOnce)
        {
            throw Refuse($"Nobody can buy {num} potions at once.");
        }

        var player = session.Player;
        var isDeficient = player.Jewels < num * StaminaPotions.Price;
        if (!isDeficient)
        {
            player.Jewels -= num * StaminaPotions.Price;
            possessions.Give(player, new(ObjectCategory.ConsumableItem, StaminaPotions.ItemId, num));
        }

        var jewels = PlayerRecords.Jewels(player);
        return new() { UserItems = PlayerRecords.Items(player), PayJewel = jewels.PayJewel, FreeJewel = jewels.FreeJewel, IsJewelDeficiency = isDeficient };
    }

    /// <summary>Stamina may go above its maximum.</summary>
    public QuestApHealResultResponse HealApByItemAsync(int itemId, int num)
    {
        var player = session.Player;
        var potion = tables.Master.ItemMasterResponses.FirstOrDefault(item => item.ItemId == itemId && item.EffectType == ItemEffectType.ApRecovery)
            ?? throw Refuse($"Item {itemId} brings no stamina back.");
        if (num < 1 || player.Items.GetValueOrDefault(itemId) < num)
        {
            throw Refuse($"The player hasn't {num} of item {itemId}.");
        }

        var stamina = player.Ap.At(time.GetUtcNow(), records.User(player).MaxAp);
        player.Ap = stamina with { Points = stamina.Points + (potion.EffectValue * num) };
        player.Items[itemId] -= num;
        return new() { AfterAp = records.User(player).UserAp, UserItems = PlayerRecords.Items(player), UserJewel = PlayerRecords.Jewels(player) };
    }

    private static RpcException Refuse(string reason) => new(new Status(StatusCode.FailedPrecondition, reason));
}
