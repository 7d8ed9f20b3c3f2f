using Solvane.Share.Logics;
using Solvane.Share.Logics.Accessory;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Server;

/// <summary>Makes accessories from recipes.</summary>
internal sealed class Crafting(
    AccessoryTables tables, Recipes recipes, Crafters crafters, AccessoryKeeper keeper, AccessoryRecords records, Reels reels, Possessions possessions, Deeds deeds, Random random)
{
    /// <param name="givenIds">The accessories that the recipe asks for.</param>
    public AccessoryCraftResultResponse Craft(Player player, RecipeRow recipe, long[] givenIds)
    {
        Refusal.Unless(recipes.IsAvailable(player, recipe), "目前的工匠無法生產這件飾品。");
        Refusal.Unless(player.Accessories.Count < player.AccessoryBox.Size, "飾品持有數已達上限。");
        var given = AccessoryKeeper.Spare(player, givenIds);
        var wanted = recipe.Needs.Where(static need => need.Category == ObjectCategory.Accessory).SelectMany(static need => Enumerable.Repeat(need.Id, need.Count));
        Refusal.Unless(wanted.Order().SequenceEqual(given.Select(static piece => piece.AccessoryId).Order()), "選擇的飾品和配方不符。");

        possessions.Take(player, recipe.Materials);
        AccessoryKeeper.Remove(player, given);
        return Deliver(player, keeper.Make(tables.KindOf(recipe, RollQuality(player, random)), random, player.Name));
    }

    /// <summary>The player has crafted it, and the crafter learns by that.</summary>
    public AccessoryCraftResultResponse Deliver(Player player, OwnedAccessory piece)
    {
        var kind = records.KindOf(piece);
        var before = crafters.GaugeOf(player);
        var isFirst = player.Workshop.Crafted.Add(kind.Recipe.RecipeId);
        var percent = (isFirst ? AccessoryLogics.GetFirstCraftExpPercent(kind.Recipe.Rank) : 100) + crafters.SkillsOf(player).Sum(static skill => skill.ExpPercent);
        keeper.Add(player, piece, isSelfCraft: true);
        crafters.AddExp(player, player.Workshop.Craft, kind.Grade.CreateExp * percent / 100);
        deeds.Report(player, Deed.Craft, 1, kind.Recipe.RecipeId);

        var result = Show(player, piece);
        (result.BeforeCrafterLevel, result.BeforeCrafterCurrentGaugeExp, result.BeforeCrafterMaxGaugeExp) = before;
        result.FirstBonus = isFirst ? kind.Recipe.Rank : null;
        result.CanRepeat = possessions.Has(player, kind.Recipe.Needs);
        return result;
    }

    /// <summary>A craft that has changed nothing.</summary>
    public AccessoryCraftResultResponse Show(Player player, OwnedAccessory piece)
    {
        var (kind, gauge) = (records.KindOf(piece), crafters.GaugeOf(player));
        return new()
        {
            RecipeId = kind.Recipe.RecipeId,
            CraftedAccessory = records.Of(player, piece),
            UseMaterials = Array.ConvertAll(kind.Recipe.Needs, static need => need.ToRecord()),
            CraftCategory = player.Workshop.Craft,
            BeforeCrafterLevel = gauge.Level,
            BeforeCrafterCurrentGaugeExp = gauge.Exp,
            BeforeCrafterMaxGaugeExp = gauge.NeededExp,
            AfterCrafterLevel = gauge.Level,
            AfterCrafterCurrentGaugeExp = gauge.Exp,
            AfterCrafterMaxGaugeExp = gauge.NeededExp,
            MaxLevel = crafters.MaxLevel,
            EffectReelList = reels.Of(kind.Recipe, kind.Master.Quality, piece.Extras),
            EffectReelListDummyNQ = reels.Of(kind.Recipe, AccessoryQuality.CQ, piece.Extras),
            EffectReelListDummyHQ = reels.Of(kind.Recipe, AccessoryQuality.HQ, piece.Extras),
        };
    }

    /// <summary>What the crafter's skills add to the better qualities, the lowest one loses.</summary>
    public AccessoryQuality RollQuality(Player player, Random luck)
    {
        var skills = crafters.SkillsOf(player);
        var (high, top) = (skills.Sum(static skill => skill.HighChance), skills.Sum(static skill => skill.TopChance));
        return luck.Pick(tables.AccessoryQualityOdds, odds => odds.Chance + odds.Quality switch
        {
            AccessoryQuality.SHQ => top,
            AccessoryQuality.HQ => high,
            _ => -high - top,
        }).Quality;
    }
}
