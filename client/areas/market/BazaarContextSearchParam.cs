namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>What the player last looked for on the market, of each kind.</summary>
public sealed class BazaarContextSearchParam
{
    public BazaarAccessorySearchParam? AccessorySearchParam { get; private set; }

    public int MaterialSearchId { get; set; }

    public int TicketSearchId { get; set; }

    public void SetBazaarAccessorySearchParam(int? recipeId, int[] skillTypeIds, AccessoryCategory? category, int? rank, int? quality, int? filterSupportSkillTypeId, int amount) =>
        AccessorySearchParam = new(recipeId, skillTypeIds, category, rank, quality, filterSupportSkillTypeId, amount);
}

/// <summary>The conditions of a search for accessories; what is missing doesn't matter.</summary>
/// <param name="Amount">What the skill of the filter must at least come to.</param>
public sealed record BazaarAccessorySearchParam(
    int? RecipeId, int[] SkillTypeIds, AccessoryCategory? Category, int? Rank, int? Quality, int? FilterSupportSkillTypeId, int Amount);
