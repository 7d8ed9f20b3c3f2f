/*
 * Lists the available recipes that need the material in the arguments. The browser gets one
 * function that wraps the recipes of GetTarget as elements and another that sorts those it kept;
 * Fill decides whether the sort setting survives the arrival.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryMaterialUsesListSceneArgs(int materialId) : SolvaneSceneArgsBase(SceneNames.AccessoryMaterialUsesList)
{
    public int MaterialId => materialId;
}

/// <summary>The recipes of the player's crafter that need a material.</summary>
public sealed class AccessoryMaterialUsesListScene : CrafterSceneBase
{
    [Stored]
    public AccessoryRecipeBrowserPresenter Browser { get; set; } = null!;

    /// <summary>
    /// Ordered by id, so the browser starts from a fixed order whatever the player's list has.
    /// </summary>
    public static AccessoryRecipe[] GetTarget(int materialId) =>
        [.. ApplicationContext.Current.User.AccessoryRecipeList.GetAvailable().Where(recipe => recipe.Needs(materialId)).OrderBy(static recipe => recipe.RecipeId)];

    protected override void InitializeCore() => Browser.Initialize(
        new(
            () => Array.ConvertAll(GetTarget(((AccessoryMaterialUsesListSceneArgs)RawArg!).MaterialId), static recipe => new AccessoryRecipeElement(recipe)),
            static (kept, setting) => AccessoryRecipeElement.GetSorted(kept, setting.AccessoryRecipeSortType)),
        SceneShared);

    protected override void Fill(Arrival arrival)
    {
        // The default must be in place before Reload, or a fresh visit would load with the setting
        // of the last one. Other arrivals keep what the player chose.
        if (arrival == Arrival.Anew)
        {
            Browser.SortSetting.Value = AccessoryRecipeSortSettingResult.DefaultSetting();
        }

        Browser.Reload(arrival);
    }
}
