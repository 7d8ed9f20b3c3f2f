using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Cooking;

[MessagePackObject]
public class CookingEatInfoResponse
{
    [Key(0)]
    public CookingFoodResponse Food { get; set; } = null!;

    /// <summary>The pot's satisfaction before and after eating.</summary>
    [Key(1)]
    public CookingSatisfactionGaugeResponse SatisfactionGauge { get; set; } = null!;

    /// <summary>The member named most valuable for this food.</summary>
    [Key(2)]
    public UserResponse MvpUser { get; set; } = null!;

    /// <summary>Materials that member put in.</summary>
    [Key(3)]
    public int MvpUserUseMaterialCount { get; set; }

    /// <summary>The pot's kind when the food was eaten.</summary>
    [Key(4)]
    public CookingPotType PotType { get; set; }

    /// <summary>The pot's jewels when the food was eaten.</summary>
    [Key(5)]
    public int PotJewelNum { get; set; }

    /// <summary>Reward for the satisfaction gained.</summary>
    [Key(6)]
    public SolvaneObjectResponse SatisfactionReward { get; set; } = null!;

    /// <summary>Text shown with the food.</summary>
    [Key(7)]
    public string Message { get; set; } = null!;

    /// <summary>The eater's reaction.</summary>
    [Key(8)]
    public CookingEmotionType EmotionType { get; set; }
}

[MessagePackObject]
public class CookingFoodResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public CookingQuality Quality { get; set; }

    [Key(3)]
    public int Score { get; set; }

    /// <summary>The order was fully met.</summary>
    [Key(4)]
    public bool IsOrderComplete { get; set; }

    /// <summary>Normal materials used.</summary>
    [Key(5)]
    public int UseNormalMaterialNum { get; set; }

    /// <summary>Rare materials used.</summary>
    [Key(6)]
    public int UseRareMaterialNum { get; set; }

    /// <summary>Picture of the food.</summary>
    [Key(7)]
    public QuorinAssetSourceResponse CookingFoodAssets { get; set; } = null!;

    /// <summary>Picture of the dish.</summary>
    [Key(8)]
    public QuorinAssetSourceResponse CookingFoodDishAssets { get; set; } = null!;

    [Key(9)]
    public long HistoryId { get; set; }
}

/// <summary>The pots the player may cook in.</summary>
[MessagePackObject]
public class CookingPotChoiceResponse
{
    /// <summary>Material count shown for the player's own guild.</summary>
    [Key(0)]
    public int GuildCookingMaterialNum { get; set; }

    /// <summary>Material count shown for the union.</summary>
    [Key(1)]
    public int UnionCookingMaterialNum { get; set; }

    /// <summary>The pot of the player's guild and the pots of the union's other guilds.</summary>
    [Key(2)]
    public CookingPotResponse[] Pots { get; set; } = null!;
}

/// <summary>The state of one guild's pot.</summary>
[MessagePackObject]
public class CookingPotResponse
{
    /// <summary>The guild that owns the pot.</summary>
    [Key(0)]
    public long GuildId { get; set; }

    [Key(1)]
    public string GuildName { get; set; } = null!;

    [Key(2)]
    public int Level { get; set; }

    /// <summary>Pot rank, a plain number.</summary>
    [Key(3)]
    public int Rank { get; set; }

    [Key(4)]
    public CookingPotType Type { get; set; }

    /// <summary>Number of jewels on the pot's picture.</summary>
    [Key(5)]
    public int JewelNum { get; set; }

    /// <summary>The pot's points.</summary>
    [Key(6)]
    public int Point { get; set; }

    [Key(7)]
    public int SatisfactionGauge { get; set; }

    /// <summary>Satisfaction at which the gauge is full.</summary>
    [Key(8)]
    public int SatisfactionGaugeMax { get; set; }

    /// <summary>Pieces the current order needs in all.</summary>
    [Key(9)]
    public int RequiredMaterialNum { get; set; }

    /// <summary>The current order.</summary>
    [Key(10)]
    public int OrderId { get; set; }

    /// <summary>What is in the pot, by category and rank.</summary>
    [Key(11)]
    public GuildCookingMaterialResponse[] PotMaterials { get; set; } = null!;

    /// <summary>User ids of the members shown at the pot.</summary>
    [Key(12)]
    public uint[] CookingMemberUids { get; set; } = null!;

    /// <summary>What the order asks for.</summary>
    [Key(13)]
    public GuildCookingMaterialResponse[] OrderMaterials { get; set; } = null!;

    /// <summary>Face of the navigation character at the pot.</summary>
    [Key(14)]
    public CookingFacialExpressionType NaviFacialExpression { get; set; }

    /// <summary>What the navigation character says.</summary>
    [Key(15)]
    public string NaviMessage { get; set; } = null!;

    /// <summary>The union's points, measured against the union reward ladder.</summary>
    [Key(16)]
    public int UnionPoint { get; set; }

    /// <summary>Log entries of the pot.</summary>
    [Key(17)]
    public CookingLogResponse[] CookingLogs { get; set; } = null!;
}

[MessagePackObject]
public class CookingSatisfactionGaugeResponse
{
    [Key(0)]
    public int BeforeValue { get; set; }

    [Key(1)]
    public int AfterValue { get; set; }

    /// <summary>The gauge before and after eating, and its full value.</summary>
    [Key(2)]
    public int MaxValue { get; set; }
}
