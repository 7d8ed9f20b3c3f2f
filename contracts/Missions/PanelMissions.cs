using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.PanelMission;

/// <summary>The home screen's panel mission button.</summary>
[MessagePackObject]
public class HomePanelMissionResponse
{
    /// <summary>A panel is running.</summary>
    [Key(0)]
    public bool HasCurrentPanelMission { get; set; }

    /// <summary>Number shown in the button's badge.</summary>
    [Key(1)]
    public int AchievedCount { get; set; }

    /// <summary>Whether the player has finished the training battle.</summary>
    [Key(2)]
    public bool IsTrainingBattleComplete { get; set; }
}

/// <summary>One cell of the panel.</summary>
[MessagePackObject]
public class PanelMissionDetailResponse
{
    /// <summary>Number of the cell within its panel.</summary>
    [Key(0)]
    public int Number { get; set; }

    /// <summary>Progress of the cell's mission.</summary>
    [Key(1)]
    public MissionStatus Status { get; set; }

    /// <summary>Description picture of the cell.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse DescImage { get; set; } = null!;

    /// <summary>Picture of the cell.</summary>
    [Key(3)]
    public QuorinAssetSourceResponse PanelDetailImage { get; set; } = null!;

    /// <summary>Clear icon of the cell.</summary>
    [Key(4)]
    public QuorinAssetSourceResponse ClearIconImage { get; set; } = null!;

    /// <summary>Screen that following the cell's mission opens.</summary>
    [Key(5)]
    public ConductingWire ConductingWire { get; set; }

    /// <summary>The cell's reward.</summary>
    [Key(6)]
    public SolvaneObjectResponse MissionReward { get; set; } = null!;

    /// <summary>Text of the cell's mission.</summary>
    [Key(7)]
    public string MissionDesc { get; set; } = null!;
}

/// <summary>The result of receiving a cell's reward.</summary>
[MessagePackObject]
public class PanelMissionOpenResultResponse
{
    /// <summary>What the cell's reward gave.</summary>
    [Key(0)]
    public PanelMissionRewardItemResponse[] PanelMissionNormalRewards { get; set; } = null!;

    /// <summary>What completing the panel gave.</summary>
    [Key(1)]
    public PanelMissionRewardItemResponse[] PanelMissionCompleteRewards { get; set; } = null!;
}

/// <summary>The running panel.</summary>
[MessagePackObject]
public class PanelMissionResponse
{
    [Key(0)]
    public int PanelMissionId { get; set; }

    /// <summary>Sprite of the panel's header banner.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse HeaderBanner { get; set; } = null!;

    /// <summary>Sprite of the board's base picture.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse Base { get; set; } = null!;

    /// <summary>The cells.</summary>
    [Key(3)]
    public PanelMissionDetailResponse[] PanelMissionDetails { get; set; } = null!;
}

/// <summary>The items that one reward gave.</summary>
[MessagePackObject]
public class PanelMissionRewardItemResponse : IGotItemsResponse
{
    /// <summary>The objects received.</summary>
    [Key(0)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>Number of received objects beyond the possession limit.</summary>
    [Key(1)]
    public int MaxHasNumOverCount { get; set; }

    /// <summary>Changes of the player's data.</summary>
    [Key(2)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>Accessory recipes that the reward unlocked.</summary>
    [Key(3)]
    public int[] ReleasedRecipeIds { get; set; } = null!;

    /// <summary>Characters obtained through the reward.</summary>
    [Key(4)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;
}
