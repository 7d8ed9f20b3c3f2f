namespace Solvane.Share.HubResponses.Battle.Guild;

[MessagePackObject]
public class GuildBattleClimaxResponse
{
    /// <summary>Member id the entry is meant for.</summary>
    [Key(0)]
    public int MemberId { get; set; }

    /// <summary>TP restored to that member.</summary>
    [Key(1)]
    public int HealTp { get; set; }

    /// <summary>Damage multiplier.</summary>
    [Key(2)]
    public double DamageMultipleRate { get; set; }

    /// <summary>Winning selects the winning variant of the effect, any other value the other variant.</summary>
    [Key(3)]
    public GuildBattleSituationState SituationState { get; set; }

    /// <summary>Minutes of battle left.</summary>
    [Key(4)]
    public int RemainMinutes { get; set; }
}

[MessagePackObject]
public class GuildBattleFieldCreateResponse
{
    /// <summary>The field was created.</summary>
    [Key(0)]
    public bool IsSuccess { get; set; }

    [Key(1)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>The refusal, when not created.</summary>
    [Key(2)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleFieldResponse : IGuildFieldResponse<GuildBattleFieldState>
{
    /// <summary>The match of the two guilds.</summary>
    [Key(0)]
    public int MatchId { get; set; }

    [Key(1)]
    public int RivalId { get; set; }

    /// <summary>Which field of the guild battle this is.</summary>
    [Key(2)]
    public GuildBattleFieldType FieldType { get; set; }

    /// <summary>State of the field at join.</summary>
    [Key(3)]
    public GuildBattleFieldState State { get; set; }

    /// <summary>Time until the battle starts, in milliseconds.</summary>
    [Key(4)]
    public double StartTimeLimitMilliseconds { get; set; }

    /// <summary>Battle time left, in milliseconds.</summary>
    [Key(5)]
    public double RamainTimeLimitMilliseconds { get; set; }

    /// <summary>First marks the first segment of the battle.</summary>
    [Key(6)]
    public GuildBattleSegment Segment { get; set; }

    [Key(7)]
    public string BattleFieldId { get; set; } = null!;

    [Key(8)]
    public bool IsInitializeChargeTime { get; set; }

    /// <summary>Number of this battle within the match.</summary>
    [Key(9)]
    public int BattleNo { get; set; }
}

[MessagePackObject]
public class GuildBattleFrameResponse : IBattleFrameResponse
{
    /// <summary>The frame common to all modes.</summary>
    [Key(0)]
    public BattleFrameResponse BattleFrameResponse { get; set; } = null!;

    /// <summary>Receipt time in seconds on the battle's interactive time counter.</summary>
    [Key(1)]
    public float ReceivedElapsed { get; set; }

    /// <summary>The current GP of each guild, keyed by guild id.</summary>
    [Key(2)]
    public Dictionary<long, GuildBattleSituationResponse> SituationsByGuildId { get; set; } = null!;

    /// <summary>Members who died in this frame, keyed by member id.</summary>
    [Key(3)]
    public Dictionary<int, long> DeathPenaltyByMemberId { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleGuildResponse
{
    [Key(0)]
    public long GuildId { get; set; }

    [Key(1)]
    public string GuildName { get; set; } = null!;

    /// <summary>The guild's points on each field of the guild battle.</summary>
    [Key(2)]
    public Dictionary<GuildBattleFieldType, long> GpByField { get; set; } = null!;

    /// <summary>The guild's players on this field.</summary>
    [Key(3)]
    public PlayerResponse[] Players { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleJoinResponse
{
    [Key(0)]
    public GuildBattleFieldResponse Field { get; set; } = null!;

    /// <summary>The player's guild on this field.</summary>
    [Key(1)]
    public GuildBattleGuildResponse MyGuildResponse { get; set; } = null!;

    /// <summary>The opposing guild on this field.</summary>
    [Key(2)]
    public GuildBattleGuildResponse EnemyGuildResponse { get; set; } = null!;

    /// <summary>Battle parameters common to all modes.</summary>
    [Key(3)]
    public BattleParametersResponse Parameters { get; set; } = null!;

    /// <summary>Parameters particular to the guild battle.</summary>
    [Key(4)]
    public GuildBattleParametersResponse GuildBattleParameters { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleJoinResultResponse : IGuildFieldJoinResult
{
    /// <summary>The player joined the field.</summary>
    [Key(0)]
    public bool IsJoinSuccess { get; set; }

    /// <summary>The refusal to show.</summary>
    [Key(1)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;

    /// <summary>The field as joined.</summary>
    [Key(2)]
    public GuildBattleJoinResponse JoinResponse { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleOnJoinStatusDetailResponse : IGuildFieldJoinStatusDetail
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
public class GuildBattleOnJoinStatusResponse : IGuildFieldJoinStatus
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

    /// <summary>Connection flags by member id.</summary>
    [Key(3)]
    public Dictionary<int, bool> IsConnectById { get; set; } = null!;

    /// <summary>State of each player member, keyed by member id.</summary>
    [Key(5)]
    public Dictionary<int, GuildBattleOnJoinStatusDetailResponse> DetailStatusById { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleParametersResponse
{
    /// <summary>Position pattern id of the own guild's party.</summary>
    [Key(0)]
    public int RightSidePositionPatternId { get; set; }

    /// <summary>Position pattern id of the enemy guild's party.</summary>
    [Key(1)]
    public int LeftSidePositionPatternId { get; set; }

    /// <summary>Margin of the header's situation, in basis points.</summary>
    [Key(2)]
    public int SituationStateThreshold { get; set; }
}

[MessagePackObject]
public class GuildBattleSituationResponse
{
    [Key(0)]
    public long GuildId { get; set; }

    /// <summary>The guild's current GP on each listed field.</summary>
    [Key(1)]
    public Dictionary<GuildBattleFieldType, long> GpByField { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleSpSkillRateBoostResponse
{
    /// <summary>Length of the boost in minutes.</summary>
    [Key(0)]
    public int? BoostMinutes { get; set; }

    [Key(1)]
    public int BoostRate { get; set; }
}

[MessagePackObject]
public class ResurrectReserveStatusResponse
{
    /// <summary>Member id of the player member whose resurrection is reserved.</summary>
    [Key(0)]
    public int MemberId { get; set; }

    /// <summary>Time until the resurrection, as a duration in ticks of 100 ns.</summary>
    [Key(1)]
    public long Remain { get; set; }

    /// <summary>The reservation is a resurrection of all players.</summary>
    [Key(2)]
    public bool ReservedAllPlayerResurrect { get; set; }
}
