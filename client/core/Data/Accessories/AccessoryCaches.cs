/*
 * Gives access to the master data about accessories, their support skills, recipes, materials and
 * crafters. Each class describes one table by its name, the rows to take from the loaded data and
 * the key of a row, then exposes views of it. A key that names a single row is served as a
 * dictionary, one that several rows may share as a lookup. Recipes tie the tables together: an
 * accessory's RecipeId finds both the recipe and the rows of materials it requires.
 */
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Data.Accessory;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>Every accessory at every quality.</summary>
public static class AccessoryMasterCache
{
    internal static readonly MasterTable<int, AccessoryMaster> Table =
        new(nameof(AccessoryMasterCache), data => data.AccessoryMasterResponse.Select(row => new AccessoryMaster(row)), accessory => accessory.AccessoryId);

    /// <summary>
    /// Groups the same rows by a second key, as several accessories can share a recipe. It must
    /// stay below Table: static fields are initialised in the order they are written, and Table
    /// would still be null here otherwise.
    /// </summary>
    private static readonly TableIndex<int, AccessoryMaster> byRecipe = Table.By(accessory => accessory.RecipeId);

    public static IReadOnlyList<AccessoryMaster> All => Table.All;

    public static IReadOnlyDictionary<int, AccessoryMaster> ByAccessoryId => Table.Unique;

    public static ILookup<int, AccessoryMaster> ByRecipeId => byRecipe.Groups;
}

/// <summary>Support skills that an accessory always has.</summary>
public static class AccessoryBaseEffectMasterCache
{
    internal static readonly MasterTable<int, AccessoryBaseEffectMasterResponse> Table =
        new(nameof(AccessoryBaseEffectMasterCache), data => data.AccessoryBaseEffectMasterResponse, effect => effect.AccessoryId);

    public static ILookup<int, AccessoryBaseEffectMasterResponse> ByAccessoryId => Table.Groups;
}

/// <summary>Support skills that an accessory may turn out to have.</summary>
public static class AccessoryExtraEffectMasterCache
{
    /// <summary>
    /// The key is the accessory alone, so a group mixes the rows of all its slots and readers must
    /// filter by Slot.
    /// </summary>
    internal static readonly MasterTable<int, AccessoryExtraEffectMasterResponse> Table =
        new(nameof(AccessoryExtraEffectMasterCache), data => data.AccessoryExtraEffectMasterResponse, effect => effect.AccessoryId);

    /// <summary>
    /// The numbering below sorts a slot's rows by Sequence and counts places, so gaps don't matter.
    /// If Sequences 10, 20 and 30 hold skills 7, 0 and 9, the empty row drops out and skill 9 gets
    /// number 2. A skill that occurs twice gets its first place.
    /// </summary>
    public static ILookup<int, AccessoryExtraEffectMasterResponse> ByAccessoryId => Table.Groups;

    /// <summary>The number, from 1, of a skill among those of its slot; 0 if it isn't there. Empty entries don't count.</summary>
    public static int GetNumberByAccessoryIdAndSlotAndSkillId(int accessoryId, int slot, int skillId) => ByAccessoryId[accessoryId]
        .Where(effect => effect.SupportSkillId != 0 && effect.Slot == slot)
        .OrderBy(effect => effect.Sequence)
        .Select((effect, index) => effect.SupportSkillId == skillId ? index + 1 : 0)
        .FirstOrDefault(number => number > 0);
}

public static class AccessoryMaterialMasterCache
{
    internal static readonly MasterTable<int, AccessoryMaterialMasterResponse> Table =
        new(nameof(AccessoryMaterialMasterCache), data => data.AccessoryMaterialMasterResponse, material => material.AccessoryMaterialId);

    public static IReadOnlyList<AccessoryMaterialMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, AccessoryMaterialMasterResponse> ByAccessoryMaterialId => Table.Unique;
}

public static class AccessoryRecipeMasterCache
{
    /// <summary>
    /// Rows are wrapped in AccessoryRecipeMaster, while the required materials stay in a table of
    /// their own under the same RecipeId.
    /// </summary>
    internal static readonly MasterTable<int, AccessoryRecipeMaster> Table =
        new(nameof(AccessoryRecipeMasterCache), data => data.AccessoryRecipeMasterResponse.Select(row => new AccessoryRecipeMaster(row)), recipe => recipe.RecipeId);

    public static IReadOnlyList<AccessoryRecipeMaster> All => Table.All;

    public static IReadOnlyDictionary<int, AccessoryRecipeMaster> ByRecipeId => Table.Unique;
}

public static class AccessoryRecipeRequireMaterialMasterCache
{
    /// <summary>
    /// RecipeId repeats here, once for each material row of a recipe, hence the lookup instead of a
    /// dictionary.
    /// </summary>
    internal static readonly MasterTable<int, AccessoryRecipeRequireMaterialMasterResponse> Table =
        new(nameof(AccessoryRecipeRequireMaterialMasterCache), data => data.AccessoryRecipeRequireMaterialMasterResponse, material => material.RecipeId);

    public static ILookup<int, AccessoryRecipeRequireMaterialMasterResponse> ByRecipeId => Table.Groups;
}

public static class CrafterMasterCache
{
    /// <summary>
    /// The category is cast to int to fit the table's key type, so callers look crafters up by the
    /// category's number.
    /// </summary>
    internal static readonly MasterTable<int, CrafterMasterResponse> Table =
        new(nameof(CrafterMasterCache), data => data.CrafterMasterResponse, crafter => (int)crafter.CraftCategory);

    public static IReadOnlyDictionary<int, CrafterMasterResponse> ByCraftCategory => Table.Unique;
}
