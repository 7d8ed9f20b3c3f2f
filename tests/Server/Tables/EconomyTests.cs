using Solvane.Server;
using Solvane.Share.Enums;

namespace Server.Tests.Tables;

/// <summary>What the game asks for can be had, and what it gives is good for something.</summary>
public class EconomyTests : TableChecks
{
    private IEnumerable<Reward> Asked =>
    [
        .. Tables.Of<AccessoryTables>().Recipe.SelectMany(static recipe => recipe.Needs),
        .. Tables.Of<DeckTables>().DeckSlot.SelectMany(static slot => slot.Materials),
        .. Tables.Master.CharacterMasterResponse.SelectMany(static character => character.EvolutionMaterials)
            .Select(static need => new Reward(ObjectCategory.AccessoryMaterial, need.MaterialId, need.Num)),
    ];

    private IEnumerable<Reward> Dropped => Tables.Master.QuestStageDropMasterResponses.SelectMany(static drops => drops.Items).Select(static item => Reward.Of(item.SolvaneObject));

    [Fact]
    public void Whatever_a_recipe_a_slot_or_an_evolution_asks_for_drops_or_is_sold()
    {
        var had = Dropped
            .Concat(Tables.Of<ShopTables>().ShopOffer.Select(static offer => Reward.Of(offer.Object)))
            .Concat(Tables.Of<AccessoryTables>().Kinds.Keys.Select(static id => new Reward(ObjectCategory.Accessory, id, 1)))
            .Select(static thing => (thing.Category, thing.Id)).ToHashSet();

        AssertNone(Asked.Where(need => !had.Contains((need.Category, need.Id))).Select(static need => $"{need.Category} {need.Id} is asked for, but can't be had").Distinct());
    }

    [Fact]
    public void Whatever_drops_has_a_use()
    {
        var asked = Asked.Select(static need => (need.Category, need.Id)).ToHashSet();

        AssertNone(Dropped.Where(thing => !IsUseful(thing)).Select(static thing => $"{thing.Category} {thing.Id} drops, but is good for nothing").Distinct());

        bool IsUseful(Reward thing) => thing.Category switch
        {
            ObjectCategory.Gil or ObjectCategory.Jewel or ObjectCategory.PotIngredient => true,
            ObjectCategory.CharacterGrowMaterial => Tables.Master.GrowMaterialMasterResponses.Any(row => row.MaterialId == thing.Id),
            ObjectCategory.QuestTicket => Tables.Master.QuestRequireItemMasterResponses.Any(row => row.TicketId == thing.Id),
            ObjectCategory.ConsumableItem => Tables.Master.ItemMasterResponses.Any(row => row.ItemId == thing.Id && row.EffectType != ItemEffectType.None),
            _ => asked.Contains((thing.Category, thing.Id)),
        };
    }
}
