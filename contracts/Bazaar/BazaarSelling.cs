using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Responses.Bazaar;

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
