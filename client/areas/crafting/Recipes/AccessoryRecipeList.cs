using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Data;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The player's recipes.</summary>
public sealed class AccessoryRecipeList(AccessoryRecipe[] recipes) : SolvaneObjectUserDataCacheBase<AccessoryRecipe, int>(recipes)
{
    /// <summary>The recipe has been made.</summary>
    public void UpdateNew(int recipeId) => ByKey[recipeId].IsNew = false;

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

    /// <summary>Announces recipes that the player's crafter can make from now on. Gives one value at once if there are none.</summary>
    /// <param name="hasWait">Waits until the player has read it, not only until it is shown.</param>
    public IObservable<Unit> OpenReleaseRecipeScene(int[]? recipeIds, bool hasWait)
    {
        AccessoryRecipe[] recipes = recipeIds is { Length: > 0 } ? ApplicationContext.Current.User.AccessoryRecipeList.GetReleaseDispRecipe(recipeIds) : [];
        if (recipes.Length == 0)
        {
            return Observable.ReturnUnit();
        }

        var popup = new AccessoryRecipeReleasePopupSceneArgs(recipes);
        return new SolvaneClient().Accessory
            .AddUnlockReadRecipeIdsAsync(Array.ConvertAll(recipes, static recipe => recipe.RecipeId), AccessoryRecipeUnlockReadTriggerType.KeyMaterialObtained)
            .SelectMany(_ => hasWait
                ? NavigationService.Current.NavigateWithWaitResultAsync<object?>(popup, keepCurrentScene: true).ToUnit()
                : NavigationService.Current.NavigateAsync(popup, keepCurrentScene: true));
    }
}
