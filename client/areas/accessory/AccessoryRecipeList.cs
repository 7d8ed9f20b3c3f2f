/*
 * Keeps the player's recipes by their id and changes their flags in place. When a release key
 * opens recipes, call UpdateAvailableByReleaseKey before GetReleaseDispRecipe, which leaves out
 * recipes whose flag is still false.
 */
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The player's recipes.</summary>
public sealed class AccessoryRecipeList(AccessoryRecipe[] recipes) : SolvaneObjectUserDataCacheBase<AccessoryRecipe, int>(recipes)
{
    /// <summary>The recipe has been made.</summary>
    public void UpdateNew(int recipeId) => ByKey[recipeId].IsNew = false;

    /// <summary>
    /// The flag is set but not cleared for the others. Ids that the list doesn't hold are passed
    /// over.
    /// </summary>
    public void UpdateAvailableByReleaseKey(int[] recipeIds)
    {
        foreach (var recipe in All.Where(recipe => recipeIds.Contains(recipe.RecipeId)))
        {
            recipe.IsAvailableByReleaseKey = true;
        }
    }

    /// <summary>Those that the player's crafter can make, for the announcement.</summary>
    public AccessoryRecipe[] GetReleaseDispRecipe(int[] recipeIds)
    {
        var crafter = ApplicationContext.Current.User.CrafterList.CurrentCrafter;
        return [.. All.Where(recipe => recipeIds.Contains(recipe.RecipeId) && recipe.IsAvailable(crafter.CraftCategory, crafter.CrafterLevel))];
    }
}
