using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Quest;

/// <summary>One rare monster on a symbol of the area map.</summary>
[MessagePackObject]
public class MainQuestAreaMapRareMonsterResponse
{
    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public int AreaId { get; set; }

    [Key(2)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The symbol on which it stands.</summary>
    [Key(3)]
    public int SymbolNo { get; set; }

    /// <summary>The quests that the monster offers.</summary>
    [Key(4)]
    public UnlockedEventQuestResponse[] Quests { get; set; } = null!;

    /// <summary>The asset path of the monster's figure, filled into the area-map template BossBasePath.</summary>
    [Key(5)]
    public string BossSpriteAssetPath { get; set; } = null!;

    /// <summary>The sorting-order offset given to the figure's effect.</summary>
    [Key(6)]
    public int BossSpriteSortingOrder { get; set; }

    /// <summary>Added to the figure's local horizontal position on the symbol.</summary>
    [Key(7)]
    public float PositionCorrectionX { get; set; }

    /// <summary>Added to the figure's local vertical position.</summary>
    [Key(8)]
    public float PositionCorrectionY { get; set; }

    /// <summary>Multiplies the figure's local horizontal scale.</summary>
    [Key(9)]
    public float ScaleCorrectionX { get; set; }

    /// <summary>Multiplies the figure's local vertical scale.</summary>
    [Key(10)]
    public float ScaleCorrectionY { get; set; }

    [Key(11)]
    public float OrderIfDuplicated { get; set; }

    [Key(12)]
    public int RareMonsterId { get; set; }
}

/// <summary>One treasure box on a symbol of the area map at one difficulty.</summary>
[MessagePackObject]
public class MainQuestAreaMapTreasureMasterResponse
{
    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public int AreaId { get; set; }

    /// <summary>The symbol on which the box stands.</summary>
    [Key(2)]
    public int SymbolNo { get; set; }

    /// <summary>The difficulty at which the box is there.</summary>
    [Key(3)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(4)]
    public TreasureBoxType TreasureBoxType { get; set; }

    /// <summary>What the box holds.</summary>
    [Key(5)]
    public SolvaneObjectResponse[] Contents { get; set; } = null!;

    /// <summary>Whether the symbol is public or secret.</summary>
    [Key(6)]
    public MainQuestAreaSymbolType SymbolType { get; set; }

    [Key(7)]
    public bool IsAutoOpening { get; set; }

    /// <summary>The balloon shown over the box while it is not yet opened, announcing its best content.</summary>
    [Key(8)]
    public TreasureBoxBalloonType BalloonType { get; set; }
}

[MessagePackObject]
public class MainQuestAreaMapUnseenEffectResponse
{
    /// <summary>Quests of the area newly unlocked and not yet seen.</summary>
    [Key(0)]
    public UserQuestUnlockStatusResponse[] Quests = null!;

    /// <summary>Treasure boxes of the area whose new state the player has not yet seen.</summary>
    [Key(1)]
    public UserMainQuestAreaMapTreasureResponse[] MapTreasures = null!;

    /// <summary>Areas newly opened at a difficulty.</summary>
    [Key(2)]
    public WorldIdAndAreaIdAndDifficultyResponse[] UnlockedOtherAreas = null!;

    /// <summary>Quest states that changed.</summary>
    [Key(3)]
    public UserQuestStatusResponse[] QuestStatusForUpdate = null!;
}

/// <summary>The result of opening a treasure box.</summary>
[MessagePackObject]
public class OpenAreaTreasureResponse : IGotItemsResponse
{
    /// <summary>The player's treasure states after the opening.</summary>
    [Key(0)]
    public UserMainQuestAreaMapTreasureResponse[] UserMainQuestAreaMapTreasureResponses { get; set; } = null!;

    /// <summary>The player data after the opening.</summary>
    [Key(1)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>Accessory recipes released by the opening.</summary>
    [Key(2)]
    public int[] ReleasedRecipeIds { get; set; } = null!;

    /// <summary>The objects granted.</summary>
    [Key(3)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>How many of the granted objects went beyond the player's holding limit.</summary>
    [Key(4)]
    public int MaxHasNumOverCount { get; set; }

    /// <summary>The characters obtained.</summary>
    [Key(5)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;
}
