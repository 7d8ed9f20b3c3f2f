using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Accessory;

[MessagePackObject]
public class AccessoryCraftResultResponse
{
    [Key(0)]
    public int RecipeId { get; set; }

    /// <summary>The new accessory.</summary>
    [Key(1)]
    public AccessoryResponse CraftedAccessory { get; set; } = null!;

    /// <summary>What the craft consumed.</summary>
    [Key(2)]
    public SolvaneObjectResponse[] UseMaterials { get; set; } = null!;

    /// <summary>Crafter that crafted it.</summary>
    [Key(3)]
    public CraftCategory CraftCategory { get; set; }

    [Key(4)]
    public int BeforeCrafterLevel { get; set; }

    /// <summary>Crafter experience within the level, before.</summary>
    [Key(5)]
    public long BeforeCrafterCurrentGaugeExp { get; set; }

    /// <summary>Experience that filled the gauge, before.</summary>
    [Key(6)]
    public long BeforeCrafterMaxGaugeExp { get; set; }

    [Key(7)]
    public int AfterCrafterLevel { get; set; }

    /// <summary>Crafter experience within the level, after.</summary>
    [Key(8)]
    public long AfterCrafterCurrentGaugeExp { get; set; }

    /// <summary>Experience that fills the gauge, after.</summary>
    [Key(9)]
    public long AfterCrafterMaxGaugeExp { get; set; }

    /// <summary>Highest crafter level.</summary>
    [Key(10)]
    public int MaxLevel { get; set; }

    /// <summary>Present when this craft earned a first-craft bonus.</summary>
    [Key(11)]
    public AccessoryRank? FirstBonus { get; set; }

    /// <summary>The reels of the effect roulette.</summary>
    [Key(12)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelList { get; set; } = null!;

    /// <summary>Cells, reel by reel.</summary>
    [Key(13)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelListDummyNQ { get; set; } = null!;

    /// <summary>Cells, reel by reel.</summary>
    [Key(14)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelListDummyHQ { get; set; } = null!;

    /// <summary>Crafting the same recipe again is offered.</summary>
    [Key(15)]
    public bool CanRepeat { get; set; }
}

/// <summary>The result of dissolving accessories.</summary>
[MessagePackObject]
public class AccessoryDissolutionResultResponse
{
    /// <summary>What the dissolution gave for certain.</summary>
    [Key(0)]
    public SolvaneObjectResponse[] DissolutionFixObjectResponses { get; set; } = null!;

    /// <summary>What it gave by chance.</summary>
    [Key(1)]
    public SolvaneObjectResponse[] DissolutionRandomObjectResponses { get; set; } = null!;

    /// <summary>All of the player's material stacks after the dissolution.</summary>
    [Key(2)]
    public AccessoryMaterialResponse[] AfterMaterialResponses { get; set; } = null!;

    [Key(3)]
    public int[] ReleasedRecipeIds { get; set; } = null!;
}

/// <summary>One cell of a roulette reel.</summary>
[MessagePackObject]
public class AccessoryEffectReelElementResponse
{
    /// <summary>Support skill of the cell.</summary>
    [Key(0)]
    public int SupportSkillId { get; set; }

    /// <summary>Text shown as the cell's effect name.</summary>
    [Key(1)]
    public string EffectName { get; set; } = null!;

    /// <summary>Text shown as the cell's rate.</summary>
    [Key(2)]
    public string EffectRate { get; set; } = null!;

    /// <summary>The reel stops on this cell.</summary>
    [Key(3)]
    public bool IsSelected { get; set; }
}

[MessagePackObject]
public class AccessoryMixResultResponse
{
    [Key(0)]
    public AccessoryResponse AfterBaseAccessory { get; set; } = null!;

    [Key(1)]
    public int BeforeLuck { get; set; }

    /// <summary>Materials received from the mix.</summary>
    [Key(2)]
    public AccessoryMaterialResponse[] MixRewardMaterialResponse { get; set; } = null!;

    /// <summary>Decks that the mix changed.</summary>
    [Key(3)]
    public DeckResponse[] Decks { get; set; } = null!;
}

/// <summary>The end of a remake.</summary>
[MessagePackObject]
public class AccessoryRemakeFinishedResponse
{
    /// <summary>The new effects were taken.</summary>
    [Key(0)]
    public bool IsChanged { get; set; }

    /// <summary>The accessory as it now is.</summary>
    [Key(1)]
    public AccessoryResponse RemadeAccessory { get; set; } = null!;
}

/// <summary>The accessories that can be remade.</summary>
[MessagePackObject]
public class AccessoryRemakeListResponse
{
    /// <summary>One entry per accessory that can be remade.</summary>
    [Key(0)]
    public AccessoryRemakeResponse[] AccessoryRemakeResponses { get; set; } = null!;
}

/// <summary>The cost of remaking one owned accessory.</summary>
[MessagePackObject]
public class AccessoryRemakeResponse
{
    /// <summary>The owned accessory.</summary>
    [Key(0)]
    public long UserAccessoryId { get; set; }

    /// <summary>Item that a remake consumes.</summary>
    [Key(1)]
    public int RequireItemId { get; set; }

    [Key(2)]
    public int RequireItemNum { get; set; }
}

[MessagePackObject]
public class AccessoryRemakeResultResponse
{
    [Key(0)]
    public int RecipeId { get; set; }

    /// <summary>The accessory with the newly rolled effects.</summary>
    [Key(1)]
    public AccessoryResponse RemadeAccessory { get; set; } = null!;

    /// <summary>What the remake consumed.</summary>
    [Key(2)]
    public SolvaneObjectResponse[] UseMaterials { get; set; } = null!;

    [Key(3)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelList { get; set; } = null!;

    [Key(4)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelListDummyNQ { get; set; } = null!;

    [Key(5)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelListDummyHQ { get; set; } = null!;
}
