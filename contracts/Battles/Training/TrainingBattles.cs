using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;

namespace Solvane.Share.HubResponses.Battle.Training;

/// <summary>The reply to the create call.</summary>
[MessagePackObject]
public class TrainingBattleFieldCreateResponse
{
    /// <summary>The creation succeeded.</summary>
    [Key(0)]
    public bool IsSuccess { get; set; }

    /// <summary>Id of the new battle field.</summary>
    [Key(1)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>Refusal to show when IsSuccess is false.</summary>
    [Key(2)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;

    [Key(3)]
    public TrainingBattleJoinResponse JoinResponse { get; set; } = null!;
}

[MessagePackObject]
public class TrainingBattleFieldResponse
{
    [Key(0)]
    public TrainingBattleFieldState State { get; set; }

    [Key(1)]
    public DateTime CreateTime { get; set; }

    /// <summary>Remaining time of the battle's time limit, in whole seconds.</summary>
    [Key(2)]
    public int RamainTimeLimitSeconds { get; set; }

    /// <summary>Battle message rows of this battle.</summary>
    [Key(3)]
    public BattleMessageMasterResponse[] BattleMessageMasterResponses { get; set; } = null!;

    /// <summary>Enemy message condition rows of this battle.</summary>
    [Key(4)]
    public EnemyMessageConditionMasterResponse[] EnemyMessageConditionMasterResponses { get; set; } = null!;
}

/// <summary>One processing step of the field.</summary>
[MessagePackObject]
public class TrainingBattleFrameResponse : IBattleFrameResponse
{
    [Key(0)]
    public BattleFrameResponse BattleFrameResponse { get; set; } = null!;

    /// <summary>Current parameters of the enemies.</summary>
    [Key(1)]
    public EnemyBattleMemberParameterResponse[] Enemies { get; set; } = null!;

    /// <summary>The server has suspended the battle.</summary>
    [Key(2)]
    public bool IsSuspend { get; set; }

    /// <summary>Seconds on the field's interactive time counter when the frame arrived; set by the receiver.</summary>
    [IgnoreMember]
    public float ReceivedElapsed { get; set; }
}

[MessagePackObject]
public class TrainingBattleInfoResponse
{
    [Key(0)]
    public int TrainingBattleId { get; set; }

    [Key(1)]
    public string TrainingBattleGroupName { get; set; } = null!;

    [Key(2)]
    public string TrainingBattleName { get; set; } = null!;

    [Key(3)]
    public string HintDesc { get; set; } = null!;

    /// <summary>Key of the battle background asset master table whose asset is the field's background.</summary>
    [Key(4)]
    public int BackgroundAssetId { get; set; }

    /// <summary>Full time limit of the battle, in whole seconds.</summary>
    [Key(5)]
    public int TimeLimitSeconds { get; set; }

    /// <summary>Position pattern of the players' party.</summary>
    [Key(6)]
    public int PlayerPositionPatternId { get; set; }

    /// <summary>Position pattern of the enemies' party.</summary>
    [Key(7)]
    public int EnemyPositionPatternId { get; set; }

    [Key(8)]
    public EnemyResponse[] Enemies { get; set; } = null!;

    /// <summary>Text of the result panel when the battle is cleared.</summary>
    [Key(9)]
    public string ClearDesc { get; set; } = null!;

    /// <summary>Text of the result panel when the battle is not cleared.</summary>
    [Key(10)]
    public string FailedDesc { get; set; } = null!;
}

[MessagePackObject]
public class TrainingBattleJoinResponse
{
    /// <summary>State of the field and the message tables of this battle.</summary>
    [Key(0)]
    public TrainingBattleFieldResponse Field { get; set; } = null!;

    /// <summary>The local player.</summary>
    [Key(1)]
    public PlayerResponse Player { get; set; } = null!;

    /// <summary>The CPU allies, as players.</summary>
    [Key(2)]
    public PlayerResponse[] CpuPlayers { get; set; } = null!;

    /// <summary>What the training battle is.</summary>
    [Key(3)]
    public TrainingBattleInfoResponse TrainingBattleInfo { get; set; } = null!;

    /// <summary>Battle parameters of the field.</summary>
    [Key(4)]
    public BattleParametersResponse Parameters { get; set; } = null!;
}
