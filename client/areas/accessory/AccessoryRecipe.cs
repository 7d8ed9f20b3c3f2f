/*
 * Holds what the server told of one recipe and answers whether it can be crafted. CanCraft joins
 * two questions: IsAvailable checks the level and leaves craft, release key and dates to
 * IsCraftCategory, while IsEnoughMaterial compares the response's requirements with what the user
 * holds. The checks read the current user, tutorial and clock at each call, so an answer can
 * change although the recipe didn't. The settable flags are changed in place, by
 * AccessoryRecipeList or by ToggleFavorite.
 */
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.SolvaneObject;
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

    private IEnumerable<SolvaneObjectResponse> Required => response.BaseAccessoryCommonInfo.RequireObjectResponses;

    public static IObservable<AccessoryCraftResultResponse> CraftAccessory(int recipeId, long[] ids) => new SolvaneClient().Accessory.CraftAccessoryAsync(recipeId, ids);

    /// <summary>Recipes for beginners are open to every crafter and go by the best one.</summary>
    public bool IsAvailable(CraftCategory craftCategory, int crafterLevel)
    {
        // The best level counts just when a beginners' recipe meets a crafter of another craft. If
        // it requires level 10, a crafter at level 3 passes when the player's best one is at 12;
        // for a recipe of any other craft the 3 would count, and 10 <= 3 fails.
        var level = craftCategory != CraftCategory.Initial && CraftCategory == CraftCategory.Initial
            ? ApplicationContext.Current.User.CrafterList.MaxCrafterLevel
            : crafterLevel;
        return RequireLevel <= level && IsCraftCategory(craftCategory);
    }

    /// <summary>Whether it is open to the craft now, whatever the crafter's level.</summary>
    public bool IsCraftCategory(CraftCategory craftCategory)
    {
        // Read once, so that both ends of the period are held against the same moment. Both ends
        // are inclusive.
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
    public bool IsEnoughMaterial()
    {
        var user = ApplicationContext.Current.User;
        // During the craft tutorial nothing is counted; without a tutorial the null falls through
        // to the count. A recipe that requires nothing passes, and so does a requirement that is
        // neither an accessory nor a material.
        return ApplicationContext.Current.Tutorial?.IsCraftTutorial == true || Required.All(required => required.ObjectCategory switch
        {
            ObjectCategory.Accessory => user.AccessoryList.GetHasNumByAccessoryId(required.ObjectId) >= required.Num,
            ObjectCategory.AccessoryMaterial => user.AccessoryMaterialList.GetHasNumByMaterialId(required.ObjectId) >= required.Num,
            _ => true,
        });
    }

    /// <summary>
    /// The flag takes the value that the call gives back rather than being flipped here, so it
    /// stays as it was until the answer comes.
    /// </summary>
    public IObservable<bool> ToggleFavorite() => new SolvaneClient().Accessory.ToggleFavoriteAsync(RecipeId).Do(isFavorite => IsFavorite = isFavorite);
}
