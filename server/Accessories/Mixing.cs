using Solvane.Share.Logics;
using Solvane.Share.Logics.Accessory;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Server;

/// <summary>Answers the calls that raise an accessory's luck with others of its recipe.</summary>
internal sealed class Mixing(
    Session session, AccessoryTables tables, AccessoryRecords records, DeckRecords decks, Possessions possessions, Deeds deeds, TimeProvider time) : IAnswers<IAccessory>
{
    /// <summary>Luck adds up to the ordinary cap. A material that was at the final cap takes the base there.</summary>
    public AccessoryMixResultResponse NormalMixAsync(long baseId, long[] addIds)
    {
        var (piece, rank, materials) = Gather(baseId, addIds);
        var (cap, finalCap) = (AccessoryLogics.GetMaxNormalMixLuck(rank), AccessoryLogics.GetMaxLimitBreakMixLuck(rank));
        Refusal.Unless(piece.Luck < cap, "這件飾品的幸運已達上限。");

        deeds.Report(session.Player, Deed.Mix);
        var sum = piece.Luck + materials.Sum(static material => material.Luck);
        var luck = materials.Any(material => material.Luck >= finalCap) ? finalCap : Math.Min(sum, cap);
        var reply = Mix(piece, materials, luck);
        reply.MixRewardMaterialResponse = sum > luck ? GiveBack(records.KindOf(piece).Recipe) : [];
        return reply;
    }

    public AccessoryMixResultResponse LimitBreakMixAsync(long baseId, long addId)
    {
        var (piece, rank, materials) = Gather(baseId, [addId]);
        var finalCap = AccessoryLogics.GetMaxLimitBreakMixLuck(rank);
        Refusal.Unless(AccessoryLogics.GetMaxNormalMixLuck(rank) <= piece.Luck && piece.Luck < finalCap, "這件飾品現在無法突破上限。");
        Refusal.Unless(records.KindOf(materials[0]).Master.Quality == AccessoryQuality.SHQ, "突破上限需要SHQ品質的飾品。");

        deeds.Report(session.Player, Deed.LimitBreak);
        return Mix(piece, materials, Math.Min(piece.Luck + AccessoryQuality.SHQ.GetDefaultLuckValue(), finalCap));
    }

    private (OwnedAccessory Base, AccessoryRank Rank, OwnedAccessory[] Materials) Gather(long baseId, long[] addIds)
    {
        var piece = session.Player.GetAccessory(baseId);
        var recipe = records.KindOf(piece).Recipe;
        var materials = AccessoryKeeper.Spare(session.Player, addIds, mayBeInDeck: true);
        Refusal.Unless(materials.Length is > 0 and <= GameRules.MostMixMaterials && !materials.Contains(piece));
        Refusal.Unless(materials.All(material => records.KindOf(material).Recipe == recipe), "只有相同的飾品才能合成。");
        return (piece, recipe.Rank, materials);
    }

    private AccessoryMixResultResponse Mix(OwnedAccessory piece, OwnedAccessory[] materials, int luck)
    {
        var (player, before) = (session.Player, piece.Luck);
        var changed = player.Decks.FindAll(deck => TakePlace(deck, piece, materials));
        piece.Luck = luck;
        piece.IsUsed |= changed.Count > 0;
        AccessoryKeeper.Remove(player, materials);
        return new()
        {
            AfterBaseAccessory = records.Of(player, piece),
            BeforeLuck = before,
            MixRewardMaterialResponse = [],

            // The recommended decks may have chosen a material too.
            Decks = [.. player.Decks.Where(deck => deck.Id == DeckSetUp.RecommendedId || changed.Contains(deck)).Select(deck => decks.Of(player, deck))],
        };
    }

    /// <summary>For luck that the cap keeps out, the player gets some of what the accessory is made of, but nothing that releases a recipe.</summary>
    private AccessoryMaterialResponse[] GiveBack(RecipeRow recipe)
    {
        var material = recipe.Materials.Where(need => !Array.Exists(tables.Recipe, other => other.KeyMaterialIds.Contains(need.Id))).Take(1);
        return
        [
            .. possessions.Give(session.Player, material.Select(static need => need with { Count = 1 })).Objects.Select(given => new AccessoryMaterialResponse
            {
                AccessoryMaterialId = given.ObjectId, Uid = session.Uid, Num = given.Num, GetDate = time.ToLocal(time.GetUtcNow()),
            }),
        ];
    }

    /// <summary>The base is worn where a material was. Says whether the deck changed.</summary>
    private static bool TakePlace(Deck deck, OwnedAccessory piece, OwnedAccessory[] materials)
    {
        var slot = deck.Accessories.FindIndex(worn => materials.Any(material => material.Id == worn.UserAccessoryId));
        if (slot >= 0)
        {
            deck.Accessories[slot] = deck.Accessories[slot] with { UserAccessoryId = piece.Id };
        }

        return slot >= 0;
    }
}
