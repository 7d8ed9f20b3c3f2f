using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Share.HubResponses.Battle.Ragnarok;

[MessagePackObject]
public class RagnarokBattleFieldResponse : IGuildFieldResponse<RagnarokBattleFieldState>
{
    [Key(0)]
    public int MatchId { get; set; }

    [Key(1)]
    public int RivalId { get; set; }

    [Key(2)]
    public GuildBattleFieldType FieldType { get; set; }

    /// <summary>State of the field at join.</summary>
    [Key(3)]
    public RagnarokBattleFieldState State { get; set; }

    /// <summary>Time until the battle starts, in milliseconds.</summary>
    [Key(4)]
    public double StartTimeLimitMilliseconds { get; set; }

    /// <summary>Battle time left, in milliseconds.</summary>
    [Key(5)]
    public double RamainTimeLimitMilliseconds { get; set; }

    /// <summary>First marks the first segment of the battle.</summary>
    [Key(6)]
    public RagnarokBattleSegment Segment { get; set; }

    [Key(7)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>Charge times at battle start, as for GuildBattleFieldResponse.</summary>
    [Key(8)]
    public bool IsInitializeChargeTime { get; set; }
}

[MessagePackObject]
public class RagnarokBattleFrameResponse : IBattleFrameResponse
{
    /// <summary>The frame common to all modes.</summary>
    [Key(0)]
    public BattleFrameResponse BattleFrameResponse { get; set; } = null!;

    /// <summary>Receipt time in seconds on the battle's interactive time counter.</summary>
    [Key(1)]
    public float ReceivedElapsed { get; set; }

    /// <summary>A guild's GP by field.</summary>
    [Key(2)]
    public RagnarokBattleSituationResponse Situation { get; set; } = null!;

    /// <summary>The current parameters of the wave's enemies.</summary>
    [Key(3)]
    public EnemyBattleMemberParameterResponse[] Enemies { get; set; } = null!;
}

[MessagePackObject]
public class RagnarokBattleGuildResponse
{
    [Key(0)]
    public long GuildId { get; set; }

    /// <summary>The guild's name, kept by the party.</summary>
    [Key(1)]
    public string GuildName { get; set; } = null!;

    /// <summary>The guild's points on each field.</summary>
    [Key(2)]
    public Dictionary<GuildBattleFieldType, long> GpByField { get; set; } = null!;

    /// <summary>The guild's players on this field.</summary>
    [Key(3)]
    public PlayerResponse[] Players { get; set; } = null!;
}

[MessagePackObject]
public class RagnarokBattleJoinResponse
{
    [Key(0)]
    public RagnarokBattleFieldResponse Field { get; set; } = null!;

    /// <summary>The player's guild on this field.</summary>
    [Key(1)]
    public RagnarokBattleGuildResponse MyGuildResponse { get; set; } = null!;

    /// <summary>The wave in progress at join.</summary>
    [Key(2)]
    public RagnarokBattleWaveResponse CurrentWaveResponse { get; set; } = null!;

    /// <summary>Battle parameters common to all modes.</summary>
    [Key(3)]
    public BattleParametersResponse Parameters { get; set; } = null!;

    /// <summary>Parameters particular to the raid battle.</summary>
    [Key(4)]
    public RagnarokBattleParametersResponse RagnarokBattleParameters { get; set; } = null!;
}

[MessagePackObject]
public class RagnarokBattleJoinResultResponse : IGuildFieldJoinResult
{
    /// <summary>The player joined the field.</summary>
    [Key(0)]
    public bool IsJoinSuccess { get; set; }

    /// <summary>The refusal to show.</summary>
    [Key(1)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;

    /// <summary>The field as joined.</summary>
    [Key(2)]
    public RagnarokBattleJoinResponse JoinResponse { get; set; } = null!;
}

[MessagePackObject]
public class RagnarokBattleOnJoinStatusDetailResponse : IGuildFieldJoinStatusDetail
{
    [Key(0)]
    public bool IsConnected { get; set; }

    /// <summary>The player is in auto battle.</summary>
    [Key(1)]
    public bool IsAuto { get; set; }

    /// <summary>Copied to the player's flag of the same name.</summary>
    [Key(2)]
    public bool IsFriendMemberResurrect { get; set; }

    /// <summary>The member's parameters.</summary>
    [Key(3)]
    public PlayerBattleMemberParameterResponse ParameterResponse { get; set; } = null!;
}

[MessagePackObject]
public class RagnarokBattleOnJoinStatusResponse : IGuildFieldJoinStatus
{
    /// <summary>Battle time left, in milliseconds.</summary>
    [Key(0)]
    public double TimeLimit { get; set; }

    /// <summary>Time until the battle starts, in milliseconds.</summary>
    [Key(1)]
    public double WaitingTime { get; set; }

    /// <summary>The current player's reserved member skills, in reserve order.</summary>
    [Key(2)]
    public int[] ReserveMemberSkillIds { get; set; } = null!;

    /// <summary>State of each player member, keyed by member id.</summary>
    [Key(3)]
    public Dictionary<int, RagnarokBattleOnJoinStatusDetailResponse> DetailStatusById { get; set; } = null!;
}

[MessagePackObject]
public class RagnarokBattleParametersResponse
{
    /// <summary>Position pattern id of the own guild's party.</summary>
    [Key(0)]
    public int RightSidePositionPatternId { get; set; }
}

[MessagePackObject]
public class RagnarokBattleSituationResponse
{
    [Key(0)]
    public long GuildId { get; set; }

    /// <summary>The guild's current GP on each listed field.</summary>
    [Key(1)]
    public Dictionary<GuildBattleFieldType, long> GpByField { get; set; } = null!;
}

[MessagePackObject]
public class RagnarokBattleWaveResponse
{
    /// <summary>Id of the raid.</summary>
    [Key(0)]
    public int RagnarokId { get; set; }

    [Key(1)]
    public int BossGroupId { get; set; }

    [Key(2)]
    public int WaveId { get; set; }

    /// <summary>Number of the wave within the raid.</summary>
    [Key(3)]
    public int WaveNo { get; set; }

    /// <summary>Position pattern id of the wave's enemy party.</summary>
    [Key(4)]
    public int PositionPattern { get; set; }

    /// <summary>The wave's enemies.</summary>
    [Key(5)]
    public EnemyResponse[] Enemies { get; set; } = null!;
}
