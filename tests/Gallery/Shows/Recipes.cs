using Gallery.Shows.Shared;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;

namespace Gallery.Shows;

internal static class Recipes
{
    /// <summary>Behind those that the game has.</summary>
    private const int FirstId = 9000;

    private static readonly string[] Names = ["燈籠耳環", "星光戒指", Widgets.LongName];

    [Show("Accessories/NewRecipes", 2.4f)]
    private static void New()
    {
        GameData.StartPlayer();
        AccessoryMaterialMasterCache.Table.Register([.. Names.Select(static (name, i) => new AccessoryMaterialMasterResponse { AccessoryMaterialId = i, Name = $"{name}的碎片" })]);
        AccessoryMasterCache.Table.Register([
            .. AccessoryMasterCache.All.Where(static known => known.AccessoryId < FirstId),
            .. Names.Select(static (name, i) => new AccessoryMaster(new() { AccessoryId = FirstId + i, RecipeId = FirstId + i, Name = name })),
        ]);
        AccessoryRecipeMasterCache.Table.Register([.. Names.Select(static (_, i) => new AccessoryRecipeMaster(new()
        {
            RecipeId = FirstId + i,
            BaseAccessoryId = FirstId + i,
            CraftCategory = (int)CraftCategory.Initial,
            RequireLevel = 12,
            KeyMaterialIds = i switch { 0 => [0], 1 => [1, 2], _ => [] },
            Icon = new() { AssetBundleName = "Icons", AssetName = i == 1 ? "Ring" : "Star", AssetPath = "Icons/Ring" },
        }))]);
        Widgets.Ask(new AccessoryRecipeReleasePopupSceneArgs([.. Names.Select(static (_, i) => new AccessoryRecipe(new() { RecipeId = FirstId + i }))]));
    }
}
