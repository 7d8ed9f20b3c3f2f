namespace Solvane.Server;

/// <summary>What a new player finds in the workshop, and what those who have come further have made there.</summary>
internal sealed class AccessorySetUp(
    AccessoryTables tables, WorkshopTables workshops, Crafters crafters, Crafting crafting, Recipes recipes, AccessoryKeeper keeper, Possessions possessions)
    : IEquipsPlayers, IGrowsPlayers
{
    private const int BeginnerLevel = 10;
    private const int HighestLevel = 22;
    private const int VeteranCopies = 3;

    public int Order => HookOrder.Accessories;

    public void Equip(Player player)
    {
        if (!player.IsResident)
        {
            possessions.Give(player, workshops.NewCrafter.Stock);
        }
    }

    public void Grow(Player player, Growth growth)
    {
        if (growth.Progress == 0)
        {
            return;
        }

        var level = growth.IsVeteran ? HighestLevel : growth.Between(1, HighestLevel);
        Train(player, CraftCategory.Initial, Math.Min(level * 2, BeginnerLevel));
        if (level * 2 > BeginnerLevel)
        {
            crafters.Change(player, growth.IsVeteran ? CraftCategory.Smithing : growth.Random.Pick(workshops.Workshop.Where(static row => row.Craft != CraftCategory.Initial).ToArray()).Craft);
            Train(player, player.Workshop.Craft, level);
        }

        // One of every kind but the rarest, and for a veteran some more of the plain ones to mix.
        foreach (var recipe in tables.Recipe.Where(recipe => recipe.Rank < AccessoryRank.SSR && !recipe.NeedsKey && recipe.RequireLevel <= level))
        {
            var isOwn = recipes.IsAvailable(player, recipe);
            var copies = growth.IsVeteran ? isOwn && recipe.Rank < AccessoryRank.SR ? VeteranCopies : 1 : growth.Random.Chance(isOwn ? 0.7 : 0.2) ? 1 : 0;
            for (var i = 0; i < copies; i++)
            {
                Craft(player, recipe, isOwn, growth.Random);
            }
        }

        recipes.TakeNews(player);
    }

    private void Train(Player player, CraftCategory craft, int level) => crafters.AddExp(player, craft, workshops.CrafterLevel[level - 1].TotalExp);

    /// <summary>What isn't of the player's own craft counts as bought.</summary>
    private void Craft(Player player, RecipeRow recipe, bool isOwn, Random luck)
    {
        keeper.Add(player, keeper.Make(tables.KindOf(recipe, crafting.RollQuality(player, luck)), luck, isOwn ? player.Name : ""), isOwn);
        if (isOwn)
        {
            player.Workshop.Crafted.Add(recipe.RecipeId);
        }
    }
}
