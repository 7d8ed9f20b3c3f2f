/*
 * Wraps one accessory row of the master data and forwards its values, so that callers don't handle
 * the response object itself. Of the members here, the row alone carries a MessagePack key. The
 * luck caps are worked out from the rank at each read, and the icons come from the recipe, which
 * is looked up in AccessoryRecipeMasterCache when an icon is first asked for. That cache therefore
 * has to hold the recipe by then, though not yet when the accessory is constructed.
 */
using MessagePack;
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Logics.Accessory;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>An accessory at one quality. Everybody shares the instance of the master data.</summary>
[MessagePackObject(AllowPrivate = true)]
public sealed partial class AccessoryMaster(AccessoryMasterResponse response) : IHasRankObject
{
    [Key(0)]
    private readonly AccessoryMasterResponse response = response;

    /// <summary>
    /// Null until Recipe is first read, then kept for the life of this instance.
    /// </summary>
    private AccessoryRecipeMaster? recipe;

    public int AccessoryId => response.AccessoryId;

    /// <summary>Shared by all qualities of the accessory.</summary>
    public int RecipeId => response.RecipeId;

    public string Name => response.Name;

    public string Desc => response.Desc;

    public AccessoryRank Rank => response.Rank;

    public int BookId => response.BookId;

    public AccessoryQuality Quality => response.Quality;

    public int CraftCategory => response.CraftCategory;

    public AccessoryCategory AccessoryCategory => response.AccessoryCategory;

    public int AvatarPartSlotPatternId => response.AvatarPartSlotPatternId;

    public int CreateExp => response.CreateExp;

    public int MaterialExp => response.MaterialExp;

    public int ExtraEffectNum => response.ExtraEffectNum;

    public bool CanDeal => response.CanDeal;

    public int LuckBonusId => response.LuckBonusId;

    /// <summary>The total luck that a player needs to make and wear it; 0 for none.</summary>
    public int RequireTotalLuck => response.RequireTotalLuck;

    /// <summary>Whether avatars can wear it for its looks.</summary>
    public bool IsFashionable => response.IsFashionable;

    /// <summary>
    /// No copy is made here; treat the list as read-only, because the instance is shared.
    /// </summary>
    public IList<AccessoryBookRewardMasterResponse> BookRewardMasters => response.BookRewardMasters;

    public IList<AccessoryEquipConditionResponse> AccessoryEquipConditions => response.AccessoryEquipConditions;

    public int[] SupportSkillGroupIds => response.SupportSkillGroupIds;

    public int MaxNormalMixLuck => AccessoryLogics.GetMaxNormalMixLuck(Rank);

    public int MaxLimitBreakMixLuck => AccessoryLogics.GetMaxLimitBreakMixLuck(Rank);

    public AsyncSpriteCache Icon => Recipe.Icon;

    public AsyncSpriteCache IconLarge => Recipe.IconLarge;

    /// <summary>
    /// Explicit because the public Rank already returns the enum; only callers holding the
    /// interface get the number.
    /// </summary>
    int IHasRankObject.Rank => (int)Rank;

    private AccessoryRecipeMaster Recipe => recipe ??= AccessoryRecipeMasterCache.ByRecipeId[RecipeId];
}
