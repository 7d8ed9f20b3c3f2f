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

    /// <summary>Those that the player's crafter can make.</summary>
    public IEnumerable<AccessoryRecipe> GetAvailable()
    {
        var crafter = ApplicationContext.Current.User.CrafterList.CurrentCrafter;
        return All.Where(recipe => recipe.IsAvailable(crafter.CraftCategory, crafter.CrafterLevel));
    }

    /// <summary>Those of them that are worth announcing.</summary>
    public AccessoryRecipe[] GetReleaseDispRecipe(int[] recipeIds) => [.. GetAvailable().Where(recipe => recipeIds.Contains(recipe.RecipeId))];

    /// <summary>
    /// Announces recipes that the player's crafter can make from now on. Gives one value at once if there are none, or if the server
    /// can't note that they were announced: then it will remind the player of them.
    /// </summary>
    /// <param name="hasWait">Waits until the player has read it, not only until it is shown.</param>
    public IObservable<Unit> OpenReleaseRecipeScene(int[]? recipeIds, bool hasWait) => Announce(
        recipeIds is { Length: > 0 } ? GetReleaseDispRecipe(recipeIds) : [],
        AccessoryRecipeUnlockReadTriggerType.KeyMaterialObtained,
        hasWait);

    /// <summary>Announces the recipes that a crafter's new levels have opened. Those for beginners are no news once any crafter has come so far.</summary>
    public IObservable<Unit> OpenReleaseRecipeSceneByLevelUp(CraftCategory craftCategory, int beforeLevel, int afterLevel)
    {
        // The list of crafters knows only the levels afterwards.
        var others = ApplicationContext.Current.User.CrafterList.Crafters.Values.Where(crafter => crafter.CraftCategory != craftCategory);
        var bestBefore = others.Select(static crafter => crafter.CrafterLevel).Append(beforeLevel).Max();
        var opened = All.Where(recipe =>
            recipe.IsAvailable(craftCategory, afterLevel) && recipe.RequireLevel > (recipe.CraftCategory == CraftCategory.Initial ? bestBefore : beforeLevel));
        return Announce([.. opened], AccessoryRecipeUnlockReadTriggerType.CrafterLevelReached, hasWait: false);
    }

    private static IObservable<Unit> Announce(AccessoryRecipe[] recipes, AccessoryRecipeUnlockReadTriggerType trigger, bool hasWait)
    {
        var popup = new AccessoryRecipeReleasePopupSceneArgs(recipes);
        return recipes.Length == 0
            ? Observable.ReturnUnit()
            : new SolvaneClient().Accessory
                .AddUnlockReadRecipeIdsAsync(Array.ConvertAll(recipes, static recipe => recipe.RecipeId), trigger)
                .Select(static _ => true)
                .DefaultIfEmpty()
                .SelectMany(isNoted => !isNoted ? Observable.ReturnUnit() : hasWait ? NavigationService.Current.ShowPopupAsync(popup) : NavigationService.Current.NavigateAsync(popup, keepCurrentScene: true));
    }
}
