using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.TrainingBattle;

/// <summary>A group of training battles.</summary>
[MessagePackObject]
public class TrainingBattleGroupMasterResponse
{
    [Key(0)]
    public int TrainingBattleGroupId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Reward for clearing every battle of the group.</summary>
    [Key(2)]
    public SolvaneObjectResponse CompleteReward { get; set; } = null!;

    /// <summary>Banner of the group on the group list.</summary>
    [Key(3)]
    public QuorinAssetSourceResponse BannerAsset { get; set; } = null!;

    /// <summary>The group list shows the groups in ascending order of it.</summary>
    [Key(4)]
    public int Order { get; set; }

    /// <summary>When the group opens.</summary>
    [Key(5)]
    public DateTime OpenDate { get; set; }
}

/// <summary>A group as the player sees it.</summary>
[MessagePackObject]
public class TrainingBattleGroupResponse
{
    [Key(0)]
    public int TrainingBattleGroupId { get; set; }

    [Key(1)]
    public TrainingBattleGroupMasterResponse Master { get; set; } = null!;

    [Key(2)]
    public TrainingBattleResponse[] TrainingBattleResponses { get; set; } = null!;

    /// <summary>The player has cleared every battle of the group.</summary>
    [Key(3)]
    public bool IsComplete { get; set; }
}

[MessagePackObject]
public class TrainingBattleMasterResponse
{
    [Key(0)]
    public int TrainingBattleId { get; set; }

    [Key(1)]
    public int TrainingBattleGroupId { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    [Key(3)]
    public string Desc { get; set; } = null!;

    [Key(4)]
    public RoleType RoleType { get; set; }

    [Key(5)]
    public SolvaneObjectResponse ClearReward { get; set; } = null!;

    /// <summary>When it opens.</summary>
    [Key(6)]
    public DateTime OpenDate { get; set; }

    /// <summary>Place of the battle in its group.</summary>
    [Key(7)]
    public int Order { get; set; }
}

/// <summary>One training battle as the player sees it.</summary>
[MessagePackObject]
public class TrainingBattleResponse
{
    [Key(0)]
    public int TrainingBattleId { get; set; }

    [Key(1)]
    public TrainingBattleMasterResponse Master { get; set; } = null!;

    [Key(2)]
    public bool IsClear { get; set; }
}

/// <summary>The outcome of one training battle.</summary>
[MessagePackObject]
public class TrainingBattleResultResponse
{
    /// <summary>The battle played.</summary>
    [Key(0)]
    public TrainingBattleMasterResponse TrainingBattle { get; set; } = null!;

    [Key(1)]
    public TrainingBattleGroupMasterResponse TrainingBattleGroup { get; set; } = null!;

    /// <summary>The battle was cleared.</summary>
    [Key(3)]
    public bool IsClear { get; set; }

    [Key(4)]
    public bool IsFirstClear { get; set; }

    /// <summary>This clear completes the group for the first time.</summary>
    [Key(5)]
    public bool IsFirstComplete { get; set; }

    /// <summary>Player data after the result.</summary>
    [Key(6)]
    public SolvaneUserDataResponse SolvaneUserDataResponse { get; set; } = null!;
}
