namespace Solvane.Share.HubResponses.Battle;

[MessagePackObject]
public class BattleMemberParameterResponse
{
    /// <summary>Version number of the member's parameters.</summary>
    [Key(0)]
    public int Version { get; set; }

    [Key(1)]
    public int MemberId { get; set; }

    [Key(2)]
    public int Hp { get; set; }

    [Key(3)]
    public int MaxHp { get; set; }

    [Key(4)]
    public int Mp { get; set; }

    [Key(5)]
    public int MaxMp { get; set; }

    [Key(6)]
    public int Tp { get; set; }

    [Key(7)]
    public int MaxTp { get; set; }

    /// <summary>Death state as flags.</summary>
    [Key(8)]
    public DeadType Dead { get; set; }

    /// <summary>Whether the member is in its mode, the state that a mode skill brings about.</summary>
    [Key(9)]
    public bool IsInMode { get; set; }

    /// <summary>The member's current status effects.</summary>
    [Key(10)]
    public StatusEffectResponse[] StatusEffects { get; set; } = null!;

    /// <summary>Statuses of the member's executable skills.</summary>
    [Key(11)]
    public ExecutableSkillStatusResponse[] SkillStatus { get; set; } = null!;

    [Key(12)]
    public int InModeRemainSeconds { get; set; }

    /// <summary>Cause of the death.</summary>
    [Key(13)]
    public HpParameterChangeReason? DeadReason { get; set; }
}

[MessagePackObject]
public class BattleParametersResponse
{
    /// <summary>Ids of the number-image assets the battle uses.</summary>
    [Key(0)]
    public int[] AvailableNumberAssetIds { get; set; } = null!;

    [Key(1)]
    public CommandSkillEffectType CommandSkillEffectType { get; set; }

    [Key(2)]
    public int StoneLockTryBreakIntervalMilliSeconds { get; set; }
}

[MessagePackObject]
public class BattleSelfParameterResponse
{
    /// <summary>User id of the user the values are for.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public CommandSkillParameterResponse[] CommandSkills { get; set; } = null!;

    /// <summary>Whether the user switched auto mode on by hand.</summary>
    [Key(2)]
    public bool IsManuallyAuto { get; set; }

    /// <summary>Battle member id of the member the user operates.</summary>
    [Key(3)]
    public int MemberId { get; set; }
}

[MessagePackObject]
public class PlayerBattleMemberParameterResponse
{
    /// <summary>The member's common parameters.</summary>
    [Key(0)]
    public BattleMemberParameterResponse BattleMemberParameterResponse { get; set; } = null!;

    [Key(1)]
    public CommandSkillResponse GrewSkillInWave { get; set; } = null!;

    /// <summary>Battle member id of the friendly member this player targets.</summary>
    [Key(2)]
    public int? FriendTarget { get; set; }

    /// <summary>Battle member id of the enemy this player targets.</summary>
    [Key(3)]
    public int? EnemyTarget { get; set; }

    /// <summary>Battle member id of the enemy the operating user has fixed as target.</summary>
    [Key(4)]
    public int? EnemyFixTarget { get; set; }

    /// <summary>Whether the player's client is connected to the battle.</summary>
    [Key(5)]
    public bool IsConnected { get; set; }

    /// <summary>Whether the player fights in auto mode.</summary>
    [Key(6)]
    public bool IsAuto { get; set; }

    /// <summary>Whether friendly members may resurrect this player with the resurrect button.</summary>
    [Key(7)]
    public bool IsFriendMemberResurrect { get; set; }

    /// <summary>The fixed enemy target was released in this frame.</summary>
    [Key(8)]
    public bool IsDetachEnemyFixTargetInBattleFrame { get; set; }

    /// <summary>User id of the user who operates this member.</summary>
    [Key(9)]
    public uint? OperationPlayerUid { get; set; }
}
