using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Share.HubResponses.Battle;

[MessagePackObject]
public class AutoHealResponse
{
    /// <summary>Battle member id of the recovering member.</summary>
    [Key(0)]
    public int Id { get; set; }

    /// <summary>The member's MP after the recovery.</summary>
    [Key(1)]
    public int Mp { get; set; }
}

[MessagePackObject]
public class BattleFrameResponse
{
    /// <summary>Step counter of the battle field at which the server produced the frame.</summary>
    [Key(0)]
    public long Tick { get; set; }

    /// <summary>Automatic MP recovery of members in this step.</summary>
    [Key(1)]
    public AutoHealResponse[] AutoHeals { get; set; } = null!;

    [Key(2)]
    public CommandSkillExecutionResponse[] Skills { get; set; } = null!;

    /// <summary>Support skill executions, grouped per member.</summary>
    [Key(3)]
    public MemberSupportSkillExecutionsResponse[] SupportSkills { get; set; } = null!;

    /// <summary>Interval executions of status effect features.</summary>
    [Key(4)]
    public StatusEffectFeatureExecutionResponse[] Effects { get; set; } = null!;

    /// <summary>Current parameters of the player members.</summary>
    [Key(5)]
    public PlayerBattleMemberParameterResponse[] Players { get; set; } = null!;

    [Key(6)]
    public ModeSkillExecutionResponse[] ModeSkills { get; set; } = null!;

    /// <summary>State of the field's time counters, time limit and speed.</summary>
    [Key(7)]
    public FieldResponse Field { get; set; } = null!;

    /// <summary>Flash state of status effects, by member and status effect history id.</summary>
    [Key(8)]
    public StatusEffectFlashStatusResponse[] FlashStatusEffects { get; set; } = null!;

    [Key(9)]
    public SystemCommandExecutionResponse[] SystemCommands { get; set; } = null!;

    /// <summary>Per-user display values of the command skills of the member each user operates.</summary>
    [Key(10)]
    public BattleSelfParameterResponse[] DisplayParameters { get; set; } = null!;

    /// <summary>Front effects, elements of the union IBattleFrontEffectResponse.</summary>
    [Key(11)]
    public IBattleFrontEffectResponse[] FrontEffects { get; set; } = null!;
}

[MessagePackObject]
public class FieldEventResponse
{
    [Key(0)]
    public int EventId { get; set; }
}

[MessagePackObject]
public class FieldResponse
{
    /// <summary>Whether the field's global time counter runs.</summary>
    [Key(0)]
    public bool IsGlobalTimerRunning { get; set; }

    /// <summary>Whether the field's interactive time counter runs.</summary>
    [Key(1)]
    public bool IsInteractiveTimerRunning { get; set; }

    /// <summary>Remaining time limit of the battle in milliseconds.</summary>
    [Key(2)]
    public int RamainTimeLimitMilliseconds { get; set; }

    [Key(3)]
    public double GlobalTimeCounterRate { get; set; }

    /// <summary>Rate of the interactive time counter, applied the same way.</summary>
    [Key(4)]
    public double InteractiveTimeCounterRate { get; set; }

    [Key(5)]
    public BattleSpeedType BattleSpeedType { get; set; }
}
