namespace Solvane.Share.HubResponses.Battle;

/// <summary>The executor's motion at the start of an execution.</summary>
[MessagePackObject]
public class CommandSkillMotionResponse
{
    /// <summary>Milliseconds from the start of the motion to the start of the skill's feature effects.</summary>
    [Key(0)]
    public int Offset { get; set; }

    /// <summary>Name of the motion state that the executor's figure plays.</summary>
    [Key(1)]
    public string MotionStateName { get; set; } = null!;

    /// <summary>Id of extra rows of the command skill timeline master that play together with the motion.</summary>
    [Key(2)]
    public long? TimelineId { get; set; }
}

/// <summary>The current parameters of one command skill of the local player.</summary>
[MessagePackObject]
public class CommandSkillParameterResponse
{
    [Key(0)]
    public int MemberSkillId { get; set; }

    /// <summary>Command skill master id.</summary>
    [Key(1)]
    public int CommandSkillId { get; set; }

    /// <summary>Current wait time in seconds after all modifiers.</summary>
    [Key(2)]
    public int WaitTime { get; set; }

    /// <summary>Current recast time in seconds.</summary>
    [Key(3)]
    public int RecastTime { get; set; }

    [Key(4)]
    public int Cost { get; set; }

    /// <summary>All statuses that hold on the skill now.</summary>
    [Key(5)]
    public Dictionary<CommandSkillStatusType, CommandSkillStatusResponse> CommandSkillStatusByType { get; set; } = null!;

    /// <summary>Number of executions.</summary>
    [Key(6)]
    public int ExecuteCount { get; set; }

    /// <summary>Charge time still to run.</summary>
    [Key(7)]
    public TimeSpan? CurrentChargeTime { get; set; }

    /// <summary>Wait time still to run.</summary>
    [Key(8)]
    public TimeSpan? CurrentWaitTime { get; set; }
}

/// <summary>One command skill of one battle member.</summary>
[MessagePackObject]
public class CommandSkillResponse
{
    /// <summary>Id of the skill in the command skill master.</summary>
    [Key(0)]
    public int CommandSkillId { get; set; }

    [Key(1)]
    public CommandSkillType CommandSkillType { get; set; }

    /// <summary>Attack, support, weakening or heal.</summary>
    [Key(2)]
    public CommandSkillCategory CommandSkillCategory { get; set; }

    /// <summary>Skill name as the presentation effects of the skill show it.</summary>
    [Key(3)]
    public string Name { get; set; } = null!;

    /// <summary>Name shown on the skill's button.</summary>
    [Key(4)]
    public string NameFormatted { get; set; } = null!;

    [Key(5)]
    public string Description { get; set; } = null!;

    [Key(6)]
    public string ShortDescription { get; set; } = null!;

    [Key(7)]
    public Elements Element { get; set; }

    /// <summary>Points one execution costs.</summary>
    [Key(8)]
    public int Cost { get; set; }

    /// <summary>Seconds the member waits between the preparation of the skill and its execution.</summary>
    [Key(9)]
    public int WaitTime { get; set; }

    /// <summary>Seconds the skill charges before it can be used again.</summary>
    [Key(10)]
    public int RecastTime { get; set; }

    /// <summary>Length of the skill's effect timeline in milliseconds.</summary>
    [Key(11)]
    public double Duration { get; set; }

    [Key(12)]
    public CommandSkillFeatureType MainFeatureType { get; set; }

    [Key(13)]
    public bool IsSpecial { get; set; }

    /// <summary>Slot of the skill on the command panel.</summary>
    [Key(14)]
    public int Position { get; set; }

    /// <summary>Seconds the skill charges at the start of a battle.</summary>
    [Key(15)]
    public int InitialChargeTime { get; set; }

    [Key(16)]
    public int IconAssetId { get; set; }

    [Key(17)]
    public CommandSkillRoleBonusResponse[] RoleBonuses { get; set; } = null!;

    /// <summary>Motion of the executor that opens the skill's effects.</summary>
    [Key(18)]
    public CommandSkillMotionResponse MotionResponse { get; set; } = null!;

    /// <summary>Character master id of the character that brings the skill.</summary>
    [Key(19)]
    public int? SourceCharacterId { get; set; }

    /// <summary>Voice played with the executor's motion.</summary>
    [Key(20)]
    public int VoiceId { get; set; }

    [Key(21)]
    public int MemberSkillId { get; set; }

    /// <summary>Raw amount by which the skill's level grew.</summary>
    [Key(22)]
    public int GrewRawLevel { get; set; }

    [Key(23)]
    public bool AlwaysHitStunSkill { get; set; }

    /// <summary>Which set of the skill's feature effects plays.</summary>
    [Key(24)]
    public CommandSkillEffectType CommandSkillEffectType { get; set; }

    [Key(25)]
    public int RawSkillLevel { get; set; }

    /// <summary>Milliseconds between the start of an execution and the display of the skill name.</summary>
    [Key(26)]
    public int SkillNameDelay { get; set; }

    [Key(27)]
    public int RawExtraSkillLevel { get; set; }

    /// <summary>The skill has a special presentation.</summary>
    [Key(28)]
    public bool IsSpecialEffect { get; set; }

    [Key(29)]
    public CommandSkillLimitationType LimitationType { get; set; }

    /// <summary>Number of executions.</summary>
    [Key(30)]
    public int ExecuteCount { get; set; }

    /// <summary>Seconds of charge still to run when the member joins a battle already under way.</summary>
    [Key(31)]
    public float CurrentChargeTimeSeconds { get; set; }
}

/// <summary>One bonus that a command skill gets for a role.</summary>
[MessagePackObject]
public class CommandSkillRoleBonusResponse
{
    [Key(0)]
    public SkillBonusType BonusType { get; set; }

    /// <summary>First value of the bonus.</summary>
    [Key(1)]
    public int Value1 { get; set; }

    /// <summary>Second value of the bonus.</summary>
    [Key(2)]
    public int Value2 { get; set; }

    /// <summary>Third value of the bonus.</summary>
    [Key(3)]
    public int Value3 { get; set; }
}

/// <summary>One status that currently holds on a command skill.</summary>
[MessagePackObject]
public class CommandSkillStatusResponse
{
    [Key(0)]
    public CommandSkillStatusType StatusType { get; set; }

    [Key(1)]
    public int Value1 { get; set; }

    /// <summary>History id of the status effect on the member that causes the status.</summary>
    [Key(2)]
    public int Value2 { get; set; }

    [Key(3)]
    public int Value3 { get; set; }

    [Key(4)]
    public TimeSpan? ReleasedCoolTime { get; set; }

    /// <summary>While any status of the skill has this flag set, the skill cannot be reserved.</summary>
    [Key(5)]
    public bool IsInActive { get; set; }
}

/// <summary>A visual and sound effect of a skill on a set of targets.</summary>
[MessagePackObject]
public class CommandSkillVisualEffectResponse
{
    /// <summary>Battle member ids of the targets.</summary>
    [Key(0)]
    public int[] TargetMemberIds { get; set; } = null!;

    [Key(1)]
    public int EffectTimingId { get; set; }

    [Key(2)]
    public int? VisualEffectId { get; set; }

    [Key(3)]
    public int? SoundEffectId { get; set; }
}

/// <summary>A change in the state of one member skill.</summary>
[MessagePackObject]
public class ExecutableSkillStatusResponse
{
    /// <summary>Battle member id of the member that owns the skill.</summary>
    [Key(0)]
    public int BattleMemberId { get; set; }

    /// <summary>Member skill id of a command skill of the member.</summary>
    [Key(1)]
    public int MemberSkillId { get; set; }

    /// <summary>Seconds of wait that start now.</summary>
    [Key(2)]
    public int WaitTime { get; set; }

    /// <summary>Seconds of charge that start now.</summary>
    [Key(3)]
    public int ChargeTime { get; set; }

    /// <summary>The prepared skill failed.</summary>
    [Key(4)]
    public bool Failed { get; set; }

    /// <summary>Battle message ids that an enemy shows for the skill.</summary>
    [Key(5)]
    public int[] MessageIds { get; set; } = null!;

    /// <summary>Flags of the change, below.</summary>
    [Key(6)]
    public SkillStatus Status { get; set; }

    /// <summary>Statuses that now hold on the skill.</summary>
    [Key(7)]
    public Dictionary<CommandSkillStatusType, CommandSkillStatusResponse> CommandStatusByType { get; set; } = null!;

    /// <summary>Status effect feature that caused the change, or None.</summary>
    [Key(8)]
    public StatusEffectFeatureType FactorStatusEffectFeatureType { get; set; }
}
