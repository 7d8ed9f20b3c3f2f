using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.General;

namespace Solvane.Server;

internal sealed class WorkshopTables : ITables
{
    public WorkshopRow[] Workshop { get; set; } = [];

    /// <summary>From level 1 up.</summary>
    public CrafterLevelRow[] CrafterLevel { get; set; } = [];

    public CrafterSkillRow[] CrafterSkill { get; set; } = [];

    public NewCrafterRow NewCrafter { get; set; } = new();

    /// <summary>Also notes with each material where it comes from and what it is for, as far as the other tables tell.</summary>
    public void Complete(GameTables tables)
    {
        var master = tables.Master;
        master.CrafterMasterResponse = Array.ConvertAll(Workshop, static row => new CrafterMasterResponse { CraftCategory = (int)row.Craft, Name = row.Name, Desc = row.Desc });

        var recipes = tables.Of<AccessoryTables>().Recipe;
        foreach (var material in master.AccessoryMaterialMasterResponse)
        {
            var id = material.AccessoryMaterialId;
            var crafts = recipes.Where(recipe => recipe.Materials.Any(need => need.Id == id)).Select(static recipe => recipe.Craft).ToArray();
            material.GetTypes |= (MaterialSources.DropsOf(master, id).Any() ? AccessoryMaterialGetTypes.Quest : 0) | (material.CanDeal ? AccessoryMaterialGetTypes.Bazaar : 0);
            material.UseTypes |= (crafts.Length > 0 ? AccessoryMaterialUseTypes.Crafting : 0) | (IsForEvolving(master, id) ? AccessoryMaterialUseTypes.CharacterEvolution : 0);
            material.SellRecommendCraftCategories = crafts.Aggregate(AccessoryMaterialSellRecommendCraftCategories.None, static (all, craft) => all | FlagOf(craft));
        }
    }

    private static bool IsForEvolving(InitialMasterDataResponse master, int materialId) =>
        master.CharacterMasterResponse.Any(character => character.EvolutionMaterials?.Any(need => need.MaterialId == materialId) == true);

    private static AccessoryMaterialSellRecommendCraftCategories FlagOf(CraftCategory craft) =>
        craft == CraftCategory.Initial ? AccessoryMaterialSellRecommendCraftCategories.None : Enum.Parse<AccessoryMaterialSellRecommendCraftCategories>($"{craft}");
}

internal sealed class WorkshopRow
{
    public CraftCategory Craft { get; set; }

    public string Name { get; set; } = "";

    /// <summary>What its crafter is called.</summary>
    public string ShortName { get; set; } = "";

    public string Desc { get; set; } = "";

    public string NaviMessage { get; set; } = "";
}

internal sealed class CrafterLevelRow
{
    public int Level { get; set; }

    public int TotalExp { get; set; }
}

internal sealed class CrafterSkillRow
{
    public int CrafterSkillId { get; set; }

    public CraftCategory Craft { get; set; }

    public string Name { get; set; } = "";

    public string Desc { get; set; } = "";

    public int RequireLevel { get; set; }

    /// <summary>Added to the chance of HQ, in basis points.</summary>
    public int HighChance { get; set; }

    /// <summary>Added to the chance of SHQ, in basis points.</summary>
    public int TopChance { get; set; }

    /// <summary>Added to the experience of each craft.</summary>
    public int ExpPercent { get; set; }

    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

internal sealed class NewCrafterRow
{
    /// <summary>What a new player finds in the workshop.</summary>
    public Reward[] Stock { get; set; } = [];
}
