using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Accessory;

[MessagePackObject]
public class AccessoryBaseEffectMasterResponse
{
    [Key(0)]
    public int AccessoryId { get; set; }

    [Key(1)]
    public int SupportSkillId { get; set; }

    /// <summary>Order of the effect among the accessory's base effects.</summary>
    [Key(2)]
    public int Order { get; set; }

    [Key(3)]
    public int SupportSkillTypeId { get; set; }
}

/// <summary>One equip restriction, an element of AccessoryEquipConditions.</summary>
[MessagePackObject]
public class AccessoryEquipConditionResponse
{
    /// <summary>Kind of restriction.</summary>
    [Key(0)]
    public AccessoryEquipConditionCategory ConditionCategory { get; set; }

    /// <summary>For RoleRestriction, the role that may equip.</summary>
    [Key(1)]
    public int ConditionParam { get; set; }
}

/// <summary>One candidate extra effect of one extra-effect slot of an accessory.</summary>
[MessagePackObject]
public class AccessoryExtraEffectMasterResponse
{
    [Key(0)]
    public int AccessoryId { get; set; }

    [Key(1)]
    public int Slot { get; set; }

    /// <summary>Order of the row within its slot.</summary>
    [Key(2)]
    public int Sequence { get; set; }

    /// <summary>Support skill of the candidate.</summary>
    [Key(3)]
    public int SupportSkillId { get; set; }

    /// <summary>Rate of the candidate.</summary>
    [Key(4)]
    public int Rate { get; set; }

    /// <summary>Support-skill type of the candidate.</summary>
    [Key(5)]
    public int SupportSkillTypeId { get; set; }
}

[MessagePackObject]
public class AccessoryMasterResponse : IHasRankObject
{
    [Key(0)]
    public int AccessoryId { get; set; }

    /// <summary>The recipe that crafts this accessory.</summary>
    [Key(1)]
    public int RecipeId { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    [Key(3)]
    public string Desc { get; set; } = null!;

    /// <summary>Rarity.</summary>
    [Key(4)]
    public AccessoryRank Rank { get; set; }

    /// <summary>Entry of the accessory in the collection book.</summary>
    [Key(5)]
    public int BookId { get; set; }

    [Key(6)]
    public AccessoryQuality Quality { get; set; }

    [Key(7)]
    public int CraftCategory { get; set; }

    [Key(8)]
    public AccessoryCategory AccessoryCategory { get; set; }

    [Key(9)]
    public int AvatarPartSlotPatternId { get; set; }

    /// <summary>Experience value of crafting it.</summary>
    [Key(10)]
    public int CreateExp { get; set; }

    /// <summary>Experience value of the accessory used as a material.</summary>
    [Key(11)]
    public int MaterialExp { get; set; }

    [Key(12)]
    public int ExtraEffectNum { get; set; }

    /// <summary>Whether the accessory may be traded.</summary>
    [Key(13)]
    public bool CanDeal { get; set; }

    /// <summary>Luck bonus group of the accessory.</summary>
    [Key(14)]
    public int LuckBonusId { get; set; }

    [Key(15)]
    public IList<AccessoryBookRewardMasterResponse> BookRewardMasters { get; set; } = null!;

    /// <summary>Equip restrictions.</summary>
    [Key(16)]
    public IList<AccessoryEquipConditionResponse> AccessoryEquipConditions { get; set; } = null!;

    [Key(17)]
    public int[] SupportSkillGroupIds { get; set; } = null!;

    /// <summary>Total luck that the player needs before the accessory may be put into a deck.</summary>
    [Key(18)]
    public int RequireTotalLuck { get; set; }

    /// <summary>Fashion accessory.</summary>
    [Key(19)]
    public bool IsFashionable { get; set; }

    int IHasRankObject.Rank => (int)Rank;
}

[MessagePackObject]
public class AccessoryMaterialMasterResponse : IHasRankObject, IIconWithFrameResource
{
    /// <summary>Kind of material.</summary>
    [Key(0)]
    public AccessoryMaterialCategory AccessoryMaterialCategory { get; set; }

    [Key(1)]
    public int AccessoryMaterialId { get; set; }

    /// <summary>Whether the material may be traded.</summary>
    [Key(2)]
    public bool CanDeal { get; set; }

    [Key(3)]
    public string Desc { get; set; } = null!;

    /// <summary>Experience value of the material.</summary>
    [Key(4)]
    public int Exp { get; set; }

    /// <summary>Price when sold to the shop.</summary>
    [Key(5)]
    public int ShopSellPrice { get; set; }

    [Key(6)]
    public QuorinAssetSourceResponse IconWithFrame { get; set; } = null!;

    [Key(7)]
    public QuorinAssetSourceResponse IconWithoutFrame { get; set; } = null!;

    [Key(8)]
    public string Name { get; set; } = null!;

    [Key(9)]
    public int Rank { get; set; }

    /// <summary>Where the material can be obtained.</summary>
    [Key(10)]
    public AccessoryMaterialGetTypes GetTypes { get; set; }

    /// <summary>What the material is used for.</summary>
    [Key(11)]
    public AccessoryMaterialUseTypes UseTypes { get; set; }

    /// <summary>Crafts under which the market's sell list recommends the material.</summary>
    [Key(12)]
    public AccessoryMaterialSellRecommendCraftCategories SellRecommendCraftCategories { get; set; }
}

[MessagePackObject]
public class AccessoryRecipeMasterResponse : IIconResource, IIconLargeResource
{
    [Key(0)]
    public int RecipeId { get; set; }

    /// <summary>Accessory that represents the recipe.</summary>
    [Key(1)]
    public int BaseAccessoryId { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    [Key(3)]
    public string Desc { get; set; } = null!;

    [Key(4)]
    public int CraftCategory { get; set; }

    /// <summary>Crafter level the recipe requires.</summary>
    [Key(5)]
    public int RequireLevel { get; set; }

    /// <summary>The recipe must be released by a key before it can be used.</summary>
    [Key(6)]
    public bool IsNeedReleaseKey { get; set; }

    /// <summary>Start of the recipe's availability.</summary>
    [Key(7)]
    public DateTime ReleaseDateTime { get; set; }

    /// <summary>End of the recipe's availability.</summary>
    [Key(8)]
    public DateTime CloseDateTime { get; set; }

    [Key(9)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    [Key(10)]
    public QuorinAssetSourceResponse IconLarge { get; set; } = null!;

    /// <summary>When the collection book shows the recipe.</summary>
    [Key(11)]
    public AccessoryBookViewType AccessoryBookViewType { get; set; }

    /// <summary>Ids of the accessory materials that are the recipe's key materials.</summary>
    [Key(12)]
    public int[] KeyMaterialIds { get; set; } = null!;
}

/// <summary>One required object of a recipe.</summary>
[MessagePackObject]
public class AccessoryRecipeRequireMaterialMasterResponse
{
    [Key(0)]
    public int RecipeId { get; set; }

    [Key(1)]
    public SolvaneObjectResponse RequireAccessoryMaterial { get; set; } = null!;
}

/// <summary>One crafter kind.</summary>
[MessagePackObject]
public class CrafterMasterResponse
{
    [Key(0)]
    public int CraftCategory { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;
}
