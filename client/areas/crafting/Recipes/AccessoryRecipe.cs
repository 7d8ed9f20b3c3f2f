using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A recipe of the player's: when and from what an accessory can be made.</summary>
public sealed class AccessoryRecipe(AccessoryRecipeResponse response) : DisposableLogicBase, ISolvaneObjectUserData<int>
{
    public int RecipeId { get; } = response.RecipeId;

    public CraftCategory CraftCategory { get; } = response.CraftCategory;

    public int RequireLevel { get; } = response.RequireLevel;

    public bool IsNeedReleaseKey { get; } = response.IsNeedReleaseKey;

    /// <summary>The accessory at its lowest quality.</summary>
    public int BaseAccessoryId { get; } = response.BaseAccessoryId;

    public DateTime ReleaseDatetime { get; } = response.ReleaseDatetime;

    public DateTime CloseDatetime { get; } = response.CloseDatetime;

    public bool IsFavorite { get; set; } = response.IsFavorite;

    /// <summary>Not made yet.</summary>
    public bool IsNew { get; set; } = response.IsNew;

    /// <summary>Whether the condition that releases it is met.</summary>
    public bool IsAvailableByReleaseKey { get; set; } = response.IsAvailableByReleaseKey;

    public int Key => RecipeId;

    public AccessoryMaster BaseAccessory => AccessoryMasterCache.ByAccessoryId[BaseAccessoryId];

    public AccessoryCommonInfo AccessoryCommonInfo => field ??= new(response.BaseAccessoryCommonInfo, AccessoryCommonInfoViewType.TypeA);

    public string BaseAccessoryName => BaseAccessory.Name;

    public AccessoryRank BaseAccessoryRank => BaseAccessory.Rank;

    public AccessoryCategory BaseAccessoryCategory => BaseAccessory.AccessoryCategory;

    public int[] BaseEffectSupportSkillGroupIds => BaseAccessory.SupportSkillGroupIds;

    public AccessorySupportSkill[] BaseAccessoryBaseSkills => AccessoryCommonInfo.BaseSkills;

    public SolvaneObjectBase[] RequireAccessoryIdWithNums => field ??= Required(ObjectCategory.Accessory);

    public SolvaneObjectBase[] RequireMaterialIdWithNums => field ??= Required(ObjectCategory.AccessoryMaterial);

    /// <summary>All that a craft uses up, accessories first.</summary>
    public SolvaneObjectBase[] Requirements => field ??= [.. RequireAccessoryIdWithNums, .. RequireMaterialIdWithNums];

    /// <summary>Crafts, and brings the player's things up to date.</summary>
    /// <param name="ids">The accessories that the player gives for it.</param>
    public static IObservable<AccessoryCraftResultResponse> CraftAccessory(int recipeId, long[] ids) =>
        new SolvaneClient().Accessory.CraftAccessoryAsync(recipeId, ids).Do(reply =>
        {
            var user = ApplicationContext.Current.User;
            user.AccessoryList.Remove(ids);
            user.AccessoryMaterialList.Reduce(
                reply.UseMaterials.Where(static used => used.ObjectCategory == ObjectCategory.AccessoryMaterial).Select(static used => (used.ObjectId, used.Num)));
            TakeCrafted(reply);
        });

    /// <summary>Only shows how a craft goes; the player neither pays nor gets anything.</summary>
    public static IObservable<AccessoryCraftResultResponse> CraftAccessoryTutorial() => new SolvaneClient().Accessory.CraftAccessoryTutorialAsync();

    public ISolvaneObject CreateAccessoryObject() => SolvaneObjectBase.Create(new() { ObjectCategory = ObjectCategory.Accessory, ObjectId = BaseAccessoryId });

    public bool Needs(int materialId) => Array.Exists(RequireMaterialIdWithNums, material => material.ObjectId == materialId);

    /// <summary>Whether a crafter can make it. The beginners' own crafter goes by himself.</summary>
    public bool IsAvailable(CraftCategory craftCategory, int crafterLevel)
    {
        var level = craftCategory == CraftCategory.Initial ? crafterLevel : ApplicationContext.Current.User.CrafterList.LevelFor(CraftCategory, crafterLevel);
        return RequireLevel <= level && IsCraftCategory(craftCategory);
    }

    /// <summary>Whether it is open to the craft now, whatever the crafter's level.</summary>
    public bool IsCraftCategory(CraftCategory craftCategory)
    {
        var now = SystemClock.Now;
        return (CraftCategory == CraftCategory.Initial || CraftCategory == craftCategory)
            && IsAvailableByReleaseKey
            && ReleaseDatetime <= now && now <= CloseDatetime;
    }

    public bool CanCraft()
    {
        var crafter = ApplicationContext.Current.User.CrafterList.CurrentCrafter;
        return IsAvailable(crafter.CraftCategory, crafter.CrafterLevel) && IsEnoughMaterial();
    }

    /// <summary>The tutorial asks for nothing.</summary>
    public bool IsEnoughMaterial() =>
        ApplicationContext.Current.Tutorial?.IsCraftTutorial == true || Array.TrueForAll(Requirements, static required => required.GetUserHasNum() >= required.Num);

    public IObservable<bool> ToggleFavorite() => new SolvaneClient().Accessory.ToggleFavoriteAsync(RecipeId).Do(isFavorite => IsFavorite = isFavorite);

    /// <summary>The player gets the accessory, and the crafter the level.</summary>
    internal static void TakeCrafted(AccessoryCraftResultResponse reply)
    {
        var user = ApplicationContext.Current.User;
        user.AccessoryList.Add(new Accessory(reply.CraftedAccessory));
        user.AccessoryRecipeList.UpdateNew(reply.RecipeId);
        user.CrafterList.CurrentCrafter.SetLevel(reply.AfterCrafterLevel);
    }

    private SolvaneObjectBase[] Required(ObjectCategory category) =>
        [.. response.BaseAccessoryCommonInfo.RequireObjectResponses.Where(entry => entry.ObjectCategory == category).Select(SolvaneObjectBase.Create).Cast<SolvaneObjectBase>()];
}
