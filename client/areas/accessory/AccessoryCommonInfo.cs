using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>From where the player looks at a recipe's accessory.</summary>
public enum AccessoryCommonInfoViewType
{
    /// <summary>It can be crafted from there.</summary>
    TypeA,

    /// <summary>It can only be read about.</summary>
    TypeB,

    /// <summary>As the book shows it, with the level and the key materials that it needs.</summary>
    Book,
}

/// <summary>What all accessories of a recipe have in common: what they are made of, and the skills that they have or may have.</summary>
/// <param name="accessoryId">One of the recipe's accessories, whose quality is then the only one shown.</param>
public sealed class AccessoryCommonInfo(
    AccessoryCommonInfoResponse response, AccessoryCommonInfoViewType viewType, int? accessoryId = null, bool isGrayoutIcon = false, bool canOpenMaterialDetail = true)
    : DisposableLogicBase
{
    public int RecipeId => response.RecipeId;

    public int AccessoryId => accessoryId ?? response.BaseAccessoryId;

    public AccessoryCommonInfoViewType ViewType => viewType;

    public bool IsFixedQuality => accessoryId is not null;

    public bool IsGrayoutIcon => isGrayoutIcon;

    public AccessoryMaster Master => AccessoryMasterCache.ByAccessoryId[AccessoryId];

    public AccessoryLuckBonusResponse[] LuckBonusResponses => response.LuckBonusResponses;

    public AccessoryRequireMaterial[] RequireObjects => field ??=
        Array.ConvertAll(response.RequireObjectResponses, entry => new AccessoryRequireMaterial(RecipeId, SolvaneObjectBase.Create(entry), viewType, canOpenMaterialDetail));

    public Dictionary<AccessoryQuality, AccessorySupportSkill[]> BaseSkillsAll => field ??=
        response.BaseSkills2.ToDictionary(static entry => entry.Key, static entry => ToSkills(entry.Value));

    /// <summary>For each quality, what each of the three slots may turn out to hold.</summary>
    public Dictionary<AccessoryQuality, List<AccessorySupportSkill[]>> ExtraSkillsAll => field ??=
        response.ExtraSkills2.ToDictionary(static entry => entry.Key, static entry => entry.Value.ConvertAll(ToSkills));

    public AccessorySupportSkill[] BaseSkills => BaseSkillsAll[Master.Quality];

    private static Crafter CurrentCrafter => ApplicationContext.Current.User.CrafterList.CurrentCrafter;

    private AccessoryRecipe? OwnRecipe => ApplicationContext.Current.User.AccessoryRecipeList.ByKey.GetValueOrDefault(RecipeId);

    public static IObservable<AccessoryCommonInfoResponse> GetInfo(int recipeId) => new SolvaneClient().Accessory.GetCommonInfoAsync(recipeId);

    public bool GetCanCraft() => OwnRecipe?.CanCraft() ?? false;

    public bool GetIsAvailable() => OwnRecipe?.IsAvailable(CurrentCrafter.CraftCategory, CurrentCrafter.CrafterLevel) ?? false;

    public bool GetIsCraftCategory() => OwnRecipe?.IsCraftCategory(CurrentCrafter.CraftCategory) ?? false;

    /// <summary>The same, as another screen shows it.</summary>
    public AccessoryCommonInfo As(AccessoryCommonInfoViewType type) => new(response, type, accessoryId, isGrayoutIcon, canOpenMaterialDetail);

    private static AccessorySupportSkill[] ToSkills(AccessorySupportSkillResponse[] skills) => Array.ConvertAll(skills, static skill => new AccessorySupportSkill(skill));
}

/// <summary>Something that a recipe asks for, with its count.</summary>
public sealed class AccessoryRequireMaterial(int recipeId, ISolvaneObject material, AccessoryCommonInfoViewType viewType, bool canOpenMaterialDetail)
{
    public ISolvaneObject Material => material;

    /// <summary>Whether it is marked as what releases the recipe.</summary>
    public bool IsViewKeyIcon { get; } = material.ObjectCategory == ObjectCategory.AccessoryMaterial && viewType == AccessoryCommonInfoViewType.Book
        && AccessoryRecipeMasterCache.ByRecipeId[recipeId].KeyMaterialIds.Contains(material.ObjectId);

    public bool CanOpenMaterialDetail => canOpenMaterialDetail;
}
