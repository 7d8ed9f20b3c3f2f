using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The player's crafters, one for each craft. One of them is the current one.</summary>
public sealed class CrafterList : DisposableLogicBase
{
    public CrafterList(IEnumerable<CrafterResponse> responses)
    {
        Crafters = responses.ToDictionary(response => response.CraftCategory, response => new Crafter(response));
        CurrentCraftCategory = new(Crafters.Values.FirstOrDefault(crafter => crafter.IsActive)?.CraftCategory ?? CraftCategory.Initial);
        MaxCrafterLevel = Crafters.Values.Select(crafter => crafter.CrafterLevel).DefaultIfEmpty().Max();
    }

    public ReactiveProperty<CraftCategory> CurrentCraftCategory { get; }

    public Dictionary<CraftCategory, Crafter> Crafters { get; }

    /// <summary>The highest level that the player has reached with any of them.</summary>
    public int MaxCrafterLevel { get; private set; }

    public Crafter CurrentCrafter => Crafters[CurrentCraftCategory.Value];

    /// <summary>The level that counts for recipes of a craft when a crafter of that level makes them. Those for beginners go by the player's best crafter.</summary>
    public int LevelFor(CraftCategory recipes, int crafterLevel) => recipes == CraftCategory.Initial ? MaxCrafterLevel : crafterLevel;

    public void UpdateCrafter(CrafterResponse response) => UpdateCrafter(new Crafter(response));

    public void UpdateCrafter(Crafter crafter)
    {
        Crafters[crafter.CraftCategory] = crafter;
        CheckUpdateMaxLevel(crafter.CrafterLevel);
    }

    public void CheckUpdateMaxLevel(int level) => MaxCrafterLevel = Math.Max(MaxCrafterLevel, level);
}
