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

/// <summary>The top of material buying.</summary>
[MessagePackObject]
public class BazaarByMaterialTopResponse
{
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

/// <summary>How many of one material are on sale.</summary>
[MessagePackObject]
public class BazaarMaterialItemCountResponse
{
    /// <summary>Accessory material id.</summary>
    [Key(0)]
    public int MaterialId { get; set; }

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
