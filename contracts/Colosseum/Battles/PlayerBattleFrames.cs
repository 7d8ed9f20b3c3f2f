using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.Enums;

namespace Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

/// <summary>The reply of both creation calls.</summary>
[MessagePackObject]
public class ColosseumPlayerBattleFieldCreateResponse
{
    /// <summary>Whether the field was created.</summary>
    [Key(0)]
    public bool IsSuccess { get; set; }

    /// <summary>Id of the new field.</summary>
    [Key(1)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>The refusal.</summary>
    [Key(2)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;
}

/// <summary>The item of the stream IColosseumPlayerBattleFieldHub.OnBattleFrameProcessed.</summary>
[MessagePackObject]
public class ColosseumPlayerBattleFrameResponse : IBattleFrameResponse
{
    /// <summary>The common battle frame.</summary>
    [Key(0)]
    public BattleFrameResponse BattleFrameResponse { get; set; } = null!;

    /// <summary>Per member.</summary>
    [Key(2)]
    public ColosseumPlayerParameterResponse[] ColosseumPlayerParameters { get; set; } = null!;

    /// <summary>Per side.</summary>
    [Key(3)]
    public ColosseumPlayerSideParameterResponse[] ColosseumPlayerSideParameters { get; set; } = null!;

    /// <summary>Seconds on the field's interactive time counter when the frame arrived; set by the receiver.</summary>
    [IgnoreMember]
    public float ReceivedElapsed { get; set; }
}

[MessagePackObject]
public class ColosseumPlayerBattleJoinResponse
{
    /// <summary>The field's state.</summary>
    [Key(0)]
    public ColosseumPlayerBattleFieldState State { get; set; }

    [Key(1)]
    public string OpponentName { get; set; } = null!;

    /// <summary>The local side.</summary>
    [Key(2)]
    public PlayerResponse[] MyPartyMembers { get; set; } = null!;

    /// <summary>The opposing side.</summary>
    [Key(3)]
    public PlayerResponse[] EnemyPartyMembers { get; set; } = null!;

    /// <summary>Total battle time in seconds.</summary>
    [Key(4)]
    public int TimeLimitSeconds { get; set; }

    /// <summary>Battle time left in seconds.</summary>
    [Key(5)]
    public int RemainTimeLimitSeconds { get; set; }

    /// <summary>Key of the battle background in ColosseumBattleBackgroundAssetMasterCache.</summary>
    [Key(6)]
    public int BackgroundAssetId { get; set; }

    /// <summary>Position pattern of the local side.</summary>
    [Key(7)]
    public int RightSidePositionPatternId { get; set; }

    /// <summary>Position pattern of the opposing side, on the left.</summary>
    [Key(8)]
    public int LeftSidePositionPatternId { get; set; }

    /// <summary>Battle parameters of the field.</summary>
    [Key(9)]
    public BattleParametersResponse Parameters { get; set; } = null!;

    [Key(10)]
    public ColosseumPlayerBattleFieldType PlayerBattleType { get; set; }

    /// <summary>Seconds during which a fallen member of the local side can be resurrected.</summary>
    [Key(11)]
    public int ResurrectionTimeoutSeconds { get; set; }

    [Key(12)]
    public ColosseumPlayerParameterResponse[] MyPartyParameters { get; set; } = null!;

    /// <summary>Initial counters of the local side.</summary>
    [Key(13)]
    public ColosseumPlayerSideParameterResponse MySideParameter { get; set; } = null!;

    /// <summary>Initial counters of the opposing side.</summary>
    [Key(14)]
    public ColosseumPlayerSideParameterResponse EnemySideParameter { get; set; } = null!;

    /// <summary>Whether the Goisu points of this battle are shown.</summary>
    [Key(15)]
    public bool EnableGoisu { get; set; }
}

/// <summary>The reply of JoinAsync.</summary>
[MessagePackObject]
public class ColosseumPlayerBattleJoinResultResponse
{
    /// <summary>Whether the join succeeded.</summary>
    [Key(0)]
    public bool IsJoinSuccess { get; set; }

    [Key(1)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;

    /// <summary>The battle as the joining player finds it.</summary>
    [Key(2)]
    public ColosseumPlayerBattleJoinResponse JoinResponse { get; set; } = null!;
}

/// <summary>The item of the stream IColosseumPlayerBattleFieldHub.OnResurrectionReserved.</summary>
[MessagePackObject]
public class ColosseumPlayerBattleResurrectionReservedResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public int RemainResurrectionCount { get; set; }
}
