using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;

namespace Solvane.Server;

/// <summary>Which recipes a player can use, and what clients know of them. A key material releases its recipe by whatever road it comes.</summary>
internal sealed class Recipes(AccessoryTables tables, Crafters crafters) : IFills<InitialUserDataResponse>, IHears<Gained>
{
    public int Order => HookOrder.Accessories;

    /// <summary>Clients never learn of a recipe later, so they get all.</summary>
    public void Fill(Player player, InitialUserDataResponse record) =>
        record.AccessoryRecipeListResponse = new() { AccessoryRecipeResponses = Array.ConvertAll(tables.Recipe, recipe => Of(player, recipe)) };

    public void Hear(Gained happening)
    {
        if (happening.Reward is { Category: ObjectCategory.AccessoryMaterial, Id: var materialId })
        {
            var opened = tables.Recipe.Where(recipe => recipe.KeyMaterialIds.Contains(materialId)).Select(static recipe => recipe.RecipeId);
            happening.Receipt.ReleasedRecipeIds.AddRange(opened.Where(id => happening.Player.Workshop.Released.Add(id)));
        }
    }

    /// <summary>Refuses the call if there is no such recipe.</summary>
    public RecipeRow Get(int recipeId) => tables.FindRecipe(recipeId) ?? throw Refusal.Because("找不到這張配方。");

    /// <summary>The beginner's recipes are open at every workshop, and go by the best crafter.</summary>
    public bool IsAvailable(Player player, RecipeRow recipe)
    {
        var craft = player.Workshop.Craft;
        var level = recipe.Craft == craft ? crafters.LevelOf(player, craft) : recipe.Craft == CraftCategory.Initial ? crafters.HighestLevelOf(player) : 0;
        return IsReleased(player, recipe) && recipe.RequireLevel <= level;
    }

    /// <summary>Those that the player can use and hasn't heard of; from now on they have. What everybody starts with is no news.</summary>
    public int[] TakeNews(Player player) =>
    [
        .. tables.Recipe
            .Where(recipe => recipe is not { Craft: CraftCategory.Initial, RequireLevel: 1, NeedsKey: false } && IsAvailable(player, recipe))
            .Select(static recipe => recipe.RecipeId)
            .Where(player.Workshop.Announced.Add),
    ];

    public AccessoryCommonInfoResponse InfoOf(RecipeRow recipe)
    {
        var kinds = Enum.GetValues<AccessoryQuality>().ToDictionary(static quality => quality, quality => tables.KindOf(recipe, quality));
        return new()
        {
            RecipeId = recipe.RecipeId,
            BaseAccessoryId = tables.KindOf(recipe).Master.AccessoryId,
            BaseSkills = [],
            ExtraSkills = [],
            RequireObjectResponses = Array.ConvertAll(recipe.Needs, static need => need.ToRecord()),
            LuckBonusResponses = tables.KindOf(recipe).LuckSteps,
            BaseSkills2 = kinds.ToDictionary(static kind => kind.Key, static kind => kind.Value.BaseSkills),
            ExtraSkills2 = kinds.ToDictionary(
                static kind => kind.Key,
                static kind => Enumerable.Range(0, AccessoryTables.MostExtraSlots).Select(slot => kind.Value.ExtraSlots.ElementAtOrDefault(slot) ?? []).ToList()),
        };
    }

    private static bool IsReleased(Player player, RecipeRow recipe) => !recipe.NeedsKey || player.Workshop.Released.Contains(recipe.RecipeId);

    private AccessoryRecipeResponse Of(Player player, RecipeRow recipe) => new()
    {
        RecipeId = recipe.RecipeId,
        CraftCategory = recipe.Craft,
        RequireLevel = recipe.RequireLevel,
        IsNeedReleaseKey = recipe.NeedsKey,
        BaseAccessoryId = tables.KindOf(recipe).Master.AccessoryId,
        BaseAccessoryCommonInfo = InfoOf(recipe),
        IsNew = !player.Workshop.Crafted.Contains(recipe.RecipeId),
        ReleaseDatetime = RecipeRow.Opens,
        CloseDatetime = RecipeRow.Closes,
        IsAvailableByReleaseKey = IsReleased(player, recipe),
        IsFavorite = player.Workshop.Favorites.Contains(recipe.RecipeId),
    };
}
