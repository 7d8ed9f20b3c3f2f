using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;
using Solvane.Shared.HubResponses.Battle.Colosseum.EnemyBattle;

namespace Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;

[MessagePackObject]
public class ColosseumEnemyBattleFieldCreateResponse
{
    [Key(0)]
    public bool IsSuccess { get; set; }

    [Key(1)]
    public string BattleFieldId { get; set; } = null!;

    [Key(2)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;

    [Key(3)]
    public ColosseumEnemyBattleJoinResponse JoinResponse { get; set; } = null!;
}

/// <summary>The state of the battle field when a client joins.</summary>
[MessagePackObject]
public class ColosseumEnemyBattleFieldResponse
{
    /// <summary>The field's state.</summary>
    [Key(0)]
    public ColosseumEnemyBattleFieldState State { get; set; }

    [Key(1)]
    public DateTime CreateTime { get; set; }

    /// <summary>Seconds left of the time limit.</summary>
    [Key(2)]
    public int RamainTimeLimitSeconds { get; set; }

    /// <summary>Battle message rows for this battle.</summary>
    [Key(3)]
    public BattleMessageMasterResponse[] BattleMessageMasterResponses { get; set; } = null!;

    [Key(4)]
    public EnemyMessageConditionMasterResponse[] EnemyMessageConditionMasterResponses { get; set; } = null!;

    /// <summary>Resurrections left, by battle member id.</summary>
    [Key(5)]
    public Dictionary<int, int> RemainResurrectionCountById { get; set; } = null!;
}

[MessagePackObject]
public class ColosseumEnemyBattleFrameResponse : IBattleFrameResponse
{
    [Key(0)]
    public BattleFrameResponse BattleFrameResponse { get; set; } = null!;

    [Key(1)]
    public EnemyBattleMemberParameterResponse[] Enemies { get; set; } = null!;

    /// <summary>Seconds on the field's interactive time counter when the frame arrived; set by the receiver.</summary>
    [IgnoreMember]
    public float ReceivedElapsed { get; set; }
}

/// <summary>Everything a joining client needs.</summary>
[MessagePackObject]
public class ColosseumEnemyBattleJoinResponse
{
    /// <summary>The field's state.</summary>
    [Key(0)]
    public ColosseumEnemyBattleFieldResponse Field { get; set; } = null!;

    /// <summary>The joining player's own battle member.</summary>
    [Key(1)]
    public PlayerResponse Player { get; set; } = null!;

    /// <summary>The computer-controlled allies.</summary>
    [Key(2)]
    public PlayerResponse[] CpuPlayers { get; set; } = null!;

    /// <summary>The rank, its enemies and its time limit.</summary>
    [Key(3)]
    public ColosseumEnemyBattleRankResponse RankInfo { get; set; } = null!;

    [Key(4)]
    public BattleParametersResponse Parameters { get; set; } = null!;

    [Key(5)]
    public Dictionary<int, int> RemainResurrectionCountById { get; set; } = null!;
}

/// <summary>Reply of IColosseumEnemyBattleFieldService.JoinAsync.</summary>
[MessagePackObject]
public class ColosseumEnemyBattleJoinResultResponse
{
    /// <summary>True when the join succeeded.</summary>
    [Key(0)]
    public bool IsJoinSuccess { get; set; }

    [Key(1)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;

    [Key(2)]
    public ColosseumEnemyBattleJoinResponse JoinResponse { get; set; } = null!;
}
