namespace Solvane.Share.Responses.Bazaar;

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

    [Key(2)]
    public BazaarRecommendItemResponse[] BazaarRecommendItemResponses { get; set; } = null!;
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

    /// <summary>Lowest price of the item in gil, 0 if nobody offers it.</summary>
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
