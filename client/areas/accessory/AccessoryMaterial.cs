/*
 * Holds the player's count of one kind of material, built either from the player's own record or
 * from a market reply. Everything but the count, owner and date is looked up in the master data by
 * AccessoryMaterialId at each reading. AccessoryMaterialList keeps one such object per material
 * and changes its count in place.
 */
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>How much the player has of a material.</summary>
public sealed class AccessoryMaterial : DisposableLogicBase, ISolvaneObjectUserData<int>
{
    public AccessoryMaterial(AccessoryMaterialResponse response)
    {
        AccessoryMaterialId = response.AccessoryMaterialId;
        Uid = response.Uid;
        Num = response.Num;
        GetDate = response.GetDate;
    }

    /// <summary>
    /// This reply fills no date here, so GetDate stays at its default value.
    /// </summary>
    public AccessoryMaterial(BazaarMaterialResponse response)
    {
        AccessoryMaterialId = response.AccessoryMaterialId;
        Uid = response.Uid;
        Num = response.Num;
    }

    public int AccessoryMaterialId { get; }

    public uint Uid { get; }

    /// <summary>
    /// Changed by AccessoryMaterialList when materials are added or spent. It is a plain number, so
    /// nobody is told of a change and screens have to read it again.
    /// </summary>
    public int Num { get; internal set; }

    public DateTime GetDate { get; }

    public int ObjectId => AccessoryMaterialId;

    /// <summary>
    /// The same as ObjectId, because materials of one kind are counted together and not kept as
    /// single pieces like accessories.
    /// </summary>
    public int Key => AccessoryMaterialId;

    public AccessoryMaterialMasterResponse Master => AccessoryMaterialMasterCache.ByAccessoryMaterialId[AccessoryMaterialId];

    public string Name => Master.Name;

    public string Desc => Master.Desc;

    public AccessoryRank Rank => (AccessoryRank)Master.Rank;

    public AccessoryMaterialCategory AccessoryMaterialCategory => Master.AccessoryMaterialCategory;

    public bool CanDeal => Master.CanDeal;

    public int ShopSellPrice => Master.ShopSellPrice;

    public AccessoryMaterialGetTypes GetTypes => Master.GetTypes;

    public AccessoryMaterialUseTypes UseTypes => Master.UseTypes;

    public AccessoryMaterialSellRecommendCraftCategories SellRecommendCraftCategories => Master.SellRecommendCraftCategories;

    public AsyncSpriteCache IconWithFrame => IconResources.GetIconWithFrameSpriteAsync(Master);

    public AsyncSpriteCache IconWithoutFrame => IconResources.GetIconWithoutFrameSpriteAsync(Master);

    /// <summary>
    /// Carries over only the id and the count; the owner and the date of the reply are left behind.
    /// </summary>
    public static ISolvaneObject CreateAccessoryMaterialObjectFromResponse(AccessoryMaterialResponse response) =>
        AccessoryMaterialObject.CreateByMaterialIdAndNum(response.AccessoryMaterialId, response.Num);

    /// <summary>The recipes that ask for it.</summary>
    public AccessoryNameWithCraftCategoryResponse[] GetContainsRecipe() =>
    [
        .. ApplicationContext.Current.User.AccessoryRecipeList.All
            .Where(recipe => recipe.Needs(AccessoryMaterialId))
            .Select(static recipe => new AccessoryNameWithCraftCategoryResponse { Name = recipe.BaseAccessoryName, CraftCategory = recipe.CraftCategory }),
    ];
}
