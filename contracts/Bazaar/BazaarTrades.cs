using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Coupon;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Responses.Bazaar;

/// <summary>One accessory sale.</summary>
[MessagePackObject]
public class BazaarAccessoryHistoryResponse
{
    /// <summary>Id of the listing that sold.</summary>
    [Key(0)]
    public long BazaarAccessoryId { get; set; }

    /// <summary>Accessory master id.</summary>
    [Key(1)]
    public int AccessoryId { get; set; }

    /// <summary>Price of the listing in gil, before any discount.</summary>
    [Key(2)]
    public int Price { get; set; }

    /// <summary>The accessory's base support skills with their slots.</summary>
    [Key(3)]
    public AccessorySupportSkillResponse[] BaseSupportSkills { get; set; } = null!;

    /// <summary>The accessory's extra support skills with their slots.</summary>
    [Key(4)]
    public AccessorySupportSkillResponse[] ExtraSupportSkills { get; set; } = null!;

    /// <summary>Name of the player who crafted the accessory.</summary>
    [Key(5)]
    public string CrafterName { get; set; } = null!;

    [Key(6)]
    public string SellerName { get; set; } = null!;

    [Key(7)]
    public string BuyerName { get; set; } = null!;

    /// <summary>When the sale took place.</summary>
    [Key(8)]
    public DateTime SoldDateTime { get; set; }

    /// <summary>Discount of the sale in basis points.</summary>
    [Key(9)]
    public int DiscountRate { get; set; }
}

/// <summary>The result of BuyAccessoryAsync.</summary>
[MessagePackObject]
public class BazaarBuyAccessoryResultResponse
{
    /// <summary>The bought accessory as it now stands among the buyer's possessions.</summary>
    [Key(0)]
    public AccessoryResponse BuyAccessoryResponse { get; set; } = null!;

    /// <summary>Gil paid.</summary>
    [Key(1)]
    public long BuyPrice { get; set; }
}

/// <summary>The result of BuyMaterialAsync.</summary>
[MessagePackObject]
public class BazaarBuyMaterialResultResponse
{
    /// <summary>The bought material as an entry of the buyer's possessions.</summary>
    [Key(0)]
    public AccessoryMaterialResponse BuyMaterialResponse { get; set; } = null!;

    /// <summary>Gil paid.</summary>
    [Key(1)]
    public long BuyPrice { get; set; }

    /// <summary>Ids of the accessory recipes that this purchase makes available.</summary>
    [Key(2)]
    public int[] ReleasedRecipeIds { get; set; } = null!;
}

/// <summary>The result of BuyTicketAsync.</summary>
[MessagePackObject]
public class BazaarBuyTicketResponse
{
    [Key(0)]
    public bool Result { get; set; }
}

[MessagePackObject]
public class BazaarCheckCanChangeItemInfoResponse
{
    [Key(0)]
    public bool CanChangeInfo { get; set; }

    /// <summary>Why not, when CanChangeInfo is false.</summary>
    [Key(1)]
    public BazaarCantChangeInfoReason FailedReason { get; set; }
}

/// <summary>One sale of a material lot.</summary>
[MessagePackObject]
public class BazaarMaterialHistoryResponse
{
    /// <summary>Id of the listing that sold.</summary>
    [Key(0)]
    public long BazaarMaterialId { get; set; }

    /// <summary>Accessory material master id.</summary>
    [Key(1)]
    public int AccessoryMaterialId { get; set; }

    [Key(2)]
    public string SellerName { get; set; } = null!;

    [Key(3)]
    public string BuyerName { get; set; } = null!;

    /// <summary>Units in the lot.</summary>
    [Key(4)]
    public int Num { get; set; }

    /// <summary>When the sale took place.</summary>
    [Key(5)]
    public DateTime SoldDateTime { get; set; }

    /// <summary>Price of one unit in gil, before any discount.</summary>
    [Key(6)]
    public int UnitPrice { get; set; }

    /// <summary>Discount of the sale in basis points.</summary>
    [Key(7)]
    public int DiscountRate { get; set; }
}

/// <summary>One of the player's listings, of any kind.</summary>
[MessagePackObject]
public class BazaarMyDataElementResponse
{
    /// <summary>Id of the listing.</summary>
    [Key(0)]
    public long BazaarId { get; set; }

    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>An ObjectCategory value held in a plain integer field.</summary>
    [Key(2)]
    public int ObjectCategory { get; set; }

    /// <summary>Id of the item within its category.</summary>
    [Key(3)]
    public int ObjectId { get; set; }

    [Key(4)]
    public string Name { get; set; } = null!;

    [Key(5)]
    public string Desc { get; set; } = null!;

    /// <summary>Price of one unit in gil.</summary>
    [Key(6)]
    public int UnitPrice { get; set; }

    /// <summary>Units.</summary>
    [Key(7)]
    public int Num { get; set; }

    /// <summary>When the listing closes.</summary>
    [Key(8)]
    public DateTime CloseDateTime { get; set; }

    /// <summary>Rank of the item.</summary>
    [Key(9)]
    public AccessoryRank Rank { get; set; }

    /// <summary>The full accessory listing when ObjectCategory is 601.</summary>
    [Key(10)]
    public BazaarAccessoryResponse BazaarAccessory { get; set; } = null!;

    [Key(11)]
    public Dictionary<int, SupportSkillMasterResponse> BazaarAccessorySkillInfoResponses { get; set; } = null!;

    /// <summary>Quality of the item.</summary>
    [Key(12)]
    public AccessoryQuality Quality { get; set; }

    [Key(13)]
    public AccessoryMaterialCategory AccessoryMaterialCategory { get; set; }
}

/// <summary>The player's listings on sale, from GetBazaarMyDataAsync.</summary>
[MessagePackObject]
public class BazaarMyDataResponse
{
    /// <summary>One element per listing.</summary>
    [Key(0)]
    public BazaarMyDataElementResponse[] BazaarMyDataElementResponses { get; set; } = null!;
}

/// <summary>One sale of a quest-ticket lot.</summary>
[MessagePackObject]
public class BazaarTicketHistoryResponse
{
    /// <summary>Id of the listing that sold.</summary>
    [Key(0)]
    public long BazaarTicketId { get; set; }

    /// <summary>Quest ticket id.</summary>
    [Key(1)]
    public int TicketId { get; set; }

    [Key(2)]
    public string SellerName { get; set; } = null!;

    [Key(3)]
    public string BuyerName { get; set; } = null!;

    /// <summary>Tickets in the lot.</summary>
    [Key(4)]
    public int Num { get; set; }

    /// <summary>When the sale took place.</summary>
    [Key(5)]
    public DateTime SoldDateTime { get; set; }

    /// <summary>Price of one ticket in gil.</summary>
    [Key(6)]
    public int UnitPrice { get; set; }
}

[MessagePackObject]
public class BazaarTopResponse
{
    /// <summary>Number of the player's listings on sale.</summary>
    [Key(0)]
    public int OnReleaseItemNum { get; set; }

    /// <summary>Number of the player's listings reported as sold with this top.</summary>
    [Key(1)]
    public int SelledItemNum { get; set; }

    /// <summary>Gil that these sales bring the player.</summary>
    [Key(2)]
    public long ProceedsAmount { get; set; }

    /// <summary>Number of the player's listings reported as closed with this top.</summary>
    [Key(3)]
    public int ClosedItemNum { get; set; }

    /// <summary>Fee in gil for each listing made.</summary>
    [Key(4)]
    public int PutFee { get; set; }

    /// <summary>Fee on a sale in percent.</summary>
    [Key(5)]
    public float SalesFee { get; set; }

    /// <summary>Largest number of listings that a player may have on sale at once.</summary>
    [Key(6)]
    public int MaxReleaseNum { get; set; }

    /// <summary>Hours that a listing stays on sale.</summary>
    [Key(7)]
    public int CloseTimeLimitHour { get; set; }

    /// <summary>The player's whole accessory list.</summary>
    [Key(8)]
    public AccessoryResponse[] Accessories { get; set; } = null!;

    /// <summary>The player's whole accessory-material list.</summary>
    [Key(9)]
    public AccessoryMaterialResponse[] AccessoryMaterials { get; set; } = null!;

    [Key(10)]
    public UserQuestTicketResponse[] UserQuestTickets { get; set; } = null!;

    /// <summary>The accessory sales reported with this top.</summary>
    [Key(11)]
    public BazaarAccessoryHistoryResponse[] AccessorySoldHisotries { get; set; } = null!;

    /// <summary>The material sales reported with this top.</summary>
    [Key(12)]
    public BazaarMaterialHistoryResponse[] MaterialSoldHisotries { get; set; } = null!;

    /// <summary>The ticket sales reported with this top.</summary>
    [Key(13)]
    public BazaarTicketHistoryResponse[] TicketSoldHisotries { get; set; } = null!;

    /// <summary>The coupons that the player can use in the market.</summary>
    [Key(14)]
    public CouponAvailableInfoResponse CouponAvailableInfo { get; set; } = null!;
}

/// <summary>The player's own sales and purchases, from GetTradingHistoryAsync.</summary>
[MessagePackObject]
public class BazaarTradingHistoryResponse
{
    /// <summary>Accessories that the player sold.</summary>
    [Key(0)]
    public BazaarAccessoryHistoryResponse[] AccessorySoldHisotries { get; set; } = null!;

    /// <summary>Accessories that the player bought.</summary>
    [Key(1)]
    public BazaarAccessoryHistoryResponse[] AccessoryPurchasedHisotries { get; set; } = null!;

    /// <summary>Material lots that the player sold.</summary>
    [Key(2)]
    public BazaarMaterialHistoryResponse[] MaterialSoldHisotries { get; set; } = null!;

    /// <summary>Material lots that the player bought.</summary>
    [Key(3)]
    public BazaarMaterialHistoryResponse[] MaterialPurchasedHisotries { get; set; } = null!;

    /// <summary>Ticket lots that the player sold.</summary>
    [Key(4)]
    public BazaarTicketHistoryResponse[] TicketSoldHisotries { get; set; } = null!;

    /// <summary>Ticket lots that the player bought.</summary>
    [Key(5)]
    public BazaarTicketHistoryResponse[] TicketPurchasedHisotries { get; set; } = null!;
}
