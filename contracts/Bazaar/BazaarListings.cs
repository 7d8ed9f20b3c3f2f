using MessagePack;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Responses.Bazaar;

/// <summary>One accessory on sale.</summary>
[MessagePackObject]
public class BazaarAccessoryResponse
{
    /// <summary>Id of the listing.</summary>
    [Key(0)]
    public long BazaarAccessoryId { get; set; }

    /// <summary>User id of the seller, who owns the accessory.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>Id of the accessory among the seller's possessions.</summary>
    [Key(2)]
    public long UserAccessoryId { get; set; }

    /// <summary>Accessory master id.</summary>
    [Key(3)]
    public int AccessoryId { get; set; }

    /// <summary>Asking price in gil.</summary>
    [Key(4)]
    public int Price { get; set; }

    /// <summary>Support-skill id in base slot 1.</summary>
    [Key(5)]
    public int BaseSupportSkillId1 { get; set; }

    /// <summary>Support-skill id in base slot 2.</summary>
    [Key(6)]
    public int BaseSupportSkillId2 { get; set; }

    /// <summary>Support-skill id in base slot 3.</summary>
    [Key(7)]
    public int BaseSupportSkillId3 { get; set; }

    /// <summary>Support-skill id in base slot 4.</summary>
    [Key(8)]
    public int BaseSupportSkillId4 { get; set; }

    /// <summary>Support-skill id in base slot 5.</summary>
    [Key(9)]
    public int BaseSupportSkillId5 { get; set; }

    /// <summary>Support-skill id in extra slot 1.</summary>
    [Key(10)]
    public int ExtraSupportSkillId1 { get; set; }

    /// <summary>Support-skill id in extra slot 2.</summary>
    [Key(11)]
    public int ExtraSupportSkillId2 { get; set; }

    /// <summary>Support-skill id in extra slot 3.</summary>
    [Key(12)]
    public int ExtraSupportSkillId3 { get; set; }

    /// <summary>Name of the player who crafted the accessory.</summary>
    [Key(13)]
    public string CrafterName { get; set; } = null!;

    /// <summary>When the listing closes.</summary>
    [Key(14)]
    public DateTime CloseDateTime { get; set; }

    /// <summary>When the listing was made.</summary>
    [Key(15)]
    public DateTime Created { get; set; }
}

/// <summary>One support-skill type within its group.</summary>
[MessagePackObject]
public class BazaarAccessorySearchCategoryResponse
{
    [Key(0)]
    public int SupportSkillGroupId { get; set; }

    /// <summary>Display name of the group.</summary>
    [Key(1)]
    public string SupportSkillGroupName { get; set; } = null!;

    [Key(2)]
    public int SupportSkillTypeId { get; set; }

    /// <summary>Display name of the type.</summary>
    [Key(3)]
    public string SupportSkillTypeName { get; set; } = null!;

    /// <summary>Decimal places of the value that the search filter's input takes for this type.</summary>
    [Key(4)]
    public int DecimalPlace { get; set; }

    /// <summary>Largest value that this input accepts.</summary>
    [Key(5)]
    public int MaxNum { get; set; }

    /// <summary>Unit text shown after the value.</summary>
    [Key(6)]
    public string Suffix { get; set; } = null!;
}

/// <summary>One accessory that a search by name can pick.</summary>
[MessagePackObject]
public class BazaarAccessorySearchItemNameResponse
{
    /// <summary>Accessory recipe id.</summary>
    [Key(0)]
    public int RecipeId { get; set; }

    /// <summary>Accessory name shown in the name list.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;
}

[MessagePackObject]
public class BazaarAccessorySearchJobResponse
{
    [Key(0)]
    public int JobId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Role of the job.</summary>
    [Key(2)]
    public RoleType RoleType { get; set; }
}

/// <summary>What the accessory search offers.</summary>
[MessagePackObject]
public class BazaarAccessorySearchTopResponse
{
    /// <summary>The support-skill types that a search can filter on, with their groups.</summary>
    [Key(0)]
    public BazaarAccessorySearchCategoryResponse[] BazaarAccessorySearchCategoryResponses { get; set; } = null!;

    [Key(1)]
    public BazaarAccessorySearchJobResponse[] BazaarAccessorySearchJobResponses { get; set; } = null!;

    /// <summary>Recommended accessories.</summary>
    [Key(2)]
    public BazaarRecommendItemResponse[] BazaarRecommendItemResponses { get; set; } = null!;
}

/// <summary>The top of material buying.</summary>
[MessagePackObject]
public class BazaarByMaterialTopResponse
{
    /// <summary>Recommended materials.</summary>
    [Key(0)]
    public BazaarRecommendItemResponse[] BazaarRecommendItemResponses { get; set; } = null!;
}

/// <summary>Counts for the market badge of the home screen.</summary>
[MessagePackObject]
public class BazaarCountNoticeResponse
{
    /// <summary>Number of the player's listings that have sold.</summary>
    [Key(0)]
    public int SelledCount { get; set; }

    /// <summary>Number of the player's listings returned.</summary>
    [Key(1)]
    public int ReturnedCount { get; set; }
}

/// <summary>The verdict of a price check.</summary>
[MessagePackObject]
public class BazaarMarketReasonablePriceResponse
{
    /// <summary>Where the price sent to IsReasonablePriceAsync lies.</summary>
    [Key(0)]
    public ReasonablePriceType ReasonableType { get; set; }
}

/// <summary>One material that sells at a high price.</summary>
[MessagePackObject]
public class BazaarMaterialHighPriceSalesResponse
{
    /// <summary>Position of the material in this ranking.</summary>
    [Key(0)]
    public int Order { get; set; }

    [Key(1)]
    public int AccessoryMaterialId { get; set; }
}

/// <summary>How many of one material are on sale.</summary>
[MessagePackObject]
public class BazaarMaterialItemCountResponse
{
    /// <summary>Accessory material id.</summary>
    [Key(0)]
    public int MaterialId { get; set; }

    /// <summary>Material name.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Number on sale.</summary>
    [Key(2)]
    public int Count { get; set; }
}

/// <summary>One lot of an accessory material on sale.</summary>
[MessagePackObject]
public class BazaarMaterialResponse
{
    /// <summary>Id of the listing.</summary>
    [Key(0)]
    public long BazaarMaterialId { get; set; }

    /// <summary>Accessory material master id.</summary>
    [Key(1)]
    public int AccessoryMaterialId { get; set; }

    /// <summary>User id of the seller.</summary>
    [Key(2)]
    public uint Uid { get; set; }

    /// <summary>Units in the lot.</summary>
    [Key(3)]
    public int Num { get; set; }

    /// <summary>When the listing closes.</summary>
    [Key(4)]
    public DateTime CloseDateTime { get; set; }

    /// <summary>When the listing was made.</summary>
    [Key(5)]
    public DateTime Created { get; set; }

    /// <summary>Price of one unit in gil.</summary>
    [Key(6)]
    public int UnitPrice { get; set; }
}

/// <summary>One recommended item with its discount, if any.</summary>
[MessagePackObject]
public class BazaarRecommendItemResponse
{
    /// <summary>Accessory or AccessoryMaterial.</summary>
    [Key(0)]
    public ObjectCategory ObjectCategory { get; set; }

    /// <summary>For Accessory an accessory recipe id, for AccessoryMaterial an accessory material id.</summary>
    [Key(1)]
    public int ObjectId { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    /// <summary>Lowest price of the item in gil.</summary>
    [Key(3)]
    public long LowestPrice { get; set; }

    /// <summary>No screen reads it.</summary>
    [Key(4)]
    public bool IsDiscountSlot { get; set; }

    /// <summary>A discount sale is running for the item.</summary>
    [Key(5)]
    public bool IsSeleAvailable { get; set; }

    /// <summary>Discount in basis points.</summary>
    [Key(6)]
    public int DiscountRate { get; set; }

    /// <summary>Remaining count of the discount.</summary>
    [Key(7)]
    public int LeftCount { get; set; }

    /// <summary>When the discount ends.</summary>
    [Key(8)]
    public DateTime ToDate { get; set; }

    /// <summary>The discount covers listings made before this time.</summary>
    [Key(9)]
    public DateTime DefinedDate { get; set; }

    /// <summary>Reference price of the discount in gil.</summary>
    [Key(10)]
    public int DefinedLowestPrice { get; set; }

    [Key(11)]
    public int TargetPriceRange { get; set; }

    /// <summary>A material lot qualifies only when it holds fewer units than this.</summary>
    [Key(12)]
    public int MaxSetNum { get; set; }
}

/// <summary>A material that the server recommends putting on sale.</summary>
[MessagePackObject]
public class BazaarRecommendPutMaterialResponse
{
    [Key(0)]
    public int AccessoryMaterialId { get; set; }

    /// <summary>Recommended unit price in gil.</summary>
    [Key(1)]
    public int RecommendPutPrice { get; set; }
}

/// <summary>Accessories on sale.</summary>
[MessagePackObject]
public class BazaarSellAccessoryListResponse
{
    /// <summary>The listings.</summary>
    [Key(0)]
    public BazaarAccessoryResponse[] BazaarAccessoryResponses { get; set; } = null!;

    /// <summary>Support-skill master rows keyed by support-skill id.</summary>
    [Key(1)]
    public Dictionary<int, SupportSkillMasterResponse> BazaarAccessorySkillInfoResponses { get; set; } = null!;
}

/// <summary>Lots of one material on sale.</summary>
[MessagePackObject]
public class BazaarSellMaterialListResponse
{
    /// <summary>The lots.</summary>
    [Key(0)]
    public BazaarMaterialResponse[] BazaarMaterialResponses { get; set; } = null!;

    /// <summary>Discount entries for materials.</summary>
    [Key(1)]
    public BazaarRecommendItemResponse[] BazaarRecommendItemResponses { get; set; } = null!;
}

/// <summary>Lots of one quest ticket on sale.</summary>
[MessagePackObject]
public class BazaarSellTicketListResponse
{
    /// <summary>The lots.</summary>
    [Key(0)]
    public BazaarTicketResponse[] BazaarTicketResponses { get; set; } = null!;
}

/// <summary>How many of one quest ticket are on sale.</summary>
[MessagePackObject]
public class BazaarTicketItemCountResponse
{
    /// <summary>Quest ticket id.</summary>
    [Key(0)]
    public int TicketId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Number on sale.</summary>
    [Key(2)]
    public int Count { get; set; }
}

/// <summary>One lot of quest tickets on sale.</summary>
[MessagePackObject]
public class BazaarTicketResponse
{
    /// <summary>Id of the listing.</summary>
    [Key(0)]
    public long BazaarTicketId { get; set; }

    /// <summary>Quest ticket id.</summary>
    [Key(1)]
    public int TicketId { get; set; }

    /// <summary>User id of the seller.</summary>
    [Key(2)]
    public uint Uid { get; set; }

    /// <summary>Tickets in the lot.</summary>
    [Key(3)]
    public int Num { get; set; }

    /// <summary>When the listing closes.</summary>
    [Key(4)]
    public DateTime CloseDateTime { get; set; }

    /// <summary>Price of one ticket in gil.</summary>
    [Key(5)]
    public int UnitPrice { get; set; }
}

[MessagePackObject]
public class BazzarAccessoryPutResultResponse
{
    /// <summary>Number of the player's listings on sale, the new one included.</summary>
    [Key(0)]
    public int OnReleaseItemNum { get; set; }
}

[MessagePackObject]
public class BazzarMaterialPutResultResponse
{
    /// <summary>Number of the player's listings on sale, the new one included.</summary>
    [Key(0)]
    public int OnReleaseItemNum { get; set; }
}

[MessagePackObject]
public class BazzarTicketPutResultResponse
{
    /// <summary>Number of the player's listings on sale, the new one included.</summary>
    [Key(0)]
    public int OnReleaseItemNum { get; set; }
}
