using Solvane.Share.Responses.Accessory;

namespace Solvane.Server;

/// <summary>Answers the calls about crafters, recipes and crafting.</summary>
internal sealed class Workshop(Session session, WorkshopTables tables, Crafters crafters, Recipes recipes, Crafting crafting, Possessions possessions) : IAnswers<IAccessory>
{
    public AccessoryCommonInfoResponse GetCommonInfoAsync(int recipeId) => recipes.InfoOf(recipes.Get(recipeId));

    public AccessoryCraftResultResponse CraftAccessoryAsync(int recipeId, long[] userAccessoryIds) => crafting.Craft(session.Player, recipes.Get(recipeId), userAccessoryIds);

    public bool ToggleFavoriteAsync(int recipeId)
    {
        var favorites = session.Player.Workshop.Favorites;
        return !favorites.Remove(recipeId) && favorites.Add(recipes.Get(recipeId).RecipeId);
    }

    public CrafterTopResponse GetCrafterTopInfoAsync() => new() { CrafterResponse = crafters.Of(session.Player), UnlockRecipeIds = recipes.TakeNews(session.Player) };

    public void AddUnlockReadRecipeIdsAsync(int[] recipeIds, AccessoryRecipeUnlockReadTriggerType triggerType) =>
        session.Player.Workshop.Announced.UnionWith((recipeIds ?? []).Where(id => recipes.IsAvailable(session.Player, recipes.Get(id))));

    public CrafterResponse GetCurrentCrafterAsync() => crafters.Of(session.Player);

    public CrafterDetailResponse GetCrafterDetailAsync() => crafters.DetailOf(session.Player);

    public CrafterChangeTopResponse GetCrafterChangeTopAsync() => new()
    {
        ActiveCrafterResponse = crafters.Of(session.Player),
        TargetCrafterResponses = [.. tables.Workshop.Where(static row => row.Craft != CraftCategory.Initial).Select(row => crafters.Of(session.Player, row.Craft))],
        ItemHasNum = (int)possessions.Count(session.Player, ObjectCategory.ConsumableItem, BazaarConstants.CrafterChangeBookId),
    };

    public CrafterResponse ChangeCrafterAsync(int craftCategory)
    {
        crafters.Change(session.Player, (CraftCategory)craftCategory);
        return crafters.Of(session.Player);
    }
}
