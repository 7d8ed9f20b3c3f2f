using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Share.HubResponses.Battle;

[Union(1, typeof(CommandSkillExecutionResponse))]
[Union(2, typeof(FeatureExecutionResponse))]
[Union(3, typeof(SystemCommandExecutionResponse))]
[Union(4, typeof(StatusEffectFeatureExecutionResponse))]
public interface IBattleExecutionResponse
{
}

[MessagePackObject]
public class CommandSkillExecutionResponse : IBattleExecutionResponse
{
    [Key(0)]
    public int ExecutionId { get; set; }

    /// <summary>Battle member id of the executing member.</summary>
    [Key(1)]
    public int ExecutorId { get; set; }

    /// <summary>Command skill master id of the executed skill.</summary>
    [Key(2)]
    public int CommandSkillId { get; set; }

    /// <summary>Member skill id of the executed skill within the executor.</summary>
    [Key(3)]
    public int MemberSkillId { get; set; }

    [Key(4)]
    public bool Kill { get; set; }

    /// <summary>Support skills that this execution set off, per member.</summary>
    [Key(5)]
    public MemberSupportSkillExecutionsResponse[] SupportSkills { get; set; } = null!;

    [Key(6)]
    public FeatureExecutionResponse[] Features { get; set; } = null!;

    /// <summary>What executed.</summary>
    [Key(7)]
    public ExecutableSkillType ExecutableSkillType { get; set; }

    /// <summary>State changes of skills that the execution caused.</summary>
    [Key(8)]
    public ExecutableSkillStatusResponse[] SkillStatusChanges { get; set; } = null!;

    /// <summary>Enemies that leave the field because of the execution.</summary>
    [Key(9)]
    public LeaveEnemyResponse[] LeaveEnemies { get; set; } = null!;

    /// <summary>The executor's MP after the execution.</summary>
    [Key(10)]
    public int AfterMp { get; set; }

    /// <summary>Executions that this one set off.</summary>
    [Key(11)]
    public IBattleExecutionResponse[] Children { get; set; } = null!;
}

/// <summary>The result of one action of one feature of an execution.</summary>
[MessagePackObject]
public class FeatureExecutionResponse : IBattleExecutionResponse
{
    /// <summary>Sequence number of the feature within its skill, system command or status effect.</summary>
    [Key(0)]
    public int FeatureSequense { get; set; }

    /// <summary>Which repetition of the feature's action this is, counted from 1.</summary>
    [Key(1)]
    public int ActionCount { get; set; }

    /// <summary>Per affected member.</summary>
    [Key(2)]
    public MemberActivityResponse[] MemberActivities { get; set; } = null!;

    /// <summary>The feature is the main feature of its skill.</summary>
    [Key(3)]
    public bool IsMainFeature { get; set; }

    /// <summary>Executions that this feature set off.</summary>
    [Key(4)]
    public IBattleExecutionResponse[] Children { get; set; } = null!;
}

/// <summary>The support skills that fired for one member.</summary>
[MessagePackObject]
public class MemberSupportSkillExecutionsResponse
{
    /// <summary>Battle member id of the member.</summary>
    [Key(0)]
    public int MenberId { get; set; }

    /// <summary>The support skills that fired, each with its activities.</summary>
    [Key(1)]
    public SupportSkillExecutionResponse[] SupportSkills { get; set; } = null!;
}

/// <summary>One execution of a status effect's features on a member.</summary>
[MessagePackObject]
public class StatusEffectFeatureExecutionResponse : IBattleExecutionResponse
{
    /// <summary>History id of the effect whose features ran.</summary>
    [Key(0)]
    public int StatusEffectHistoryId { get; set; }

    /// <summary>The affected member and its activities.</summary>
    [Key(1)]
    public MemberActivityResponse Target { get; set; } = null!;

    /// <summary>Executions that this one set off.</summary>
    [Key(2)]
    public IBattleExecutionResponse[] Children { get; set; } = null!;

    /// <summary>Status effect master id.</summary>
    [Key(3)]
    public int StatusEffectId { get; set; }

    [Key(4)]
    public int Seq { get; set; }

    /// <summary>Results of the effect's features.</summary>
    [Key(5)]
    public FeatureExecutionResponse[] Features { get; set; } = null!;

    /// <summary>Battle member id of the member that executes the features.</summary>
    [Key(6)]
    public int? ExecutorId { get; set; }
}

/// <summary>One support skill that fired, with what it did.</summary>
[MessagePackObject]
public class SupportSkillExecutionResponse
{
    /// <summary>Battle member id of the member whose support skill fired.</summary>
    [Key(0)]
    public int ExecutorId { get; set; }

    /// <summary>Type id of the support skill that fired.</summary>
    [Key(1)]
    public int SupportSkillTypeId { get; set; }

    /// <summary>Activities to apply to the member.</summary>
    [Key(2)]
    public BattleActivityResponse[] Activities { get; set; } = null!;
}

[MessagePackObject]
public class SupportSkillResponse
{
    [Key(0)]
    public int SupportSkillTypeId { get; set; }

    [Key(1)]
    public int Rate { get; set; }
}

[MessagePackObject]
public class SystemCommandExecutionResponse : IBattleExecutionResponse
{
    [Key(0)]
    public int ExecutionId { get; set; }

    [Key(1)]
    public int SystemCommandId { get; set; }

    /// <summary>Results of the command's features.</summary>
    [Key(2)]
    public FeatureExecutionResponse[] Features { get; set; } = null!;

    /// <summary>Battle member id of the member that executes the command.</summary>
    [Key(3)]
    public int? ExecutorId { get; set; }

    [IgnoreMember]
    public static readonly IBattleExecutionResponse[] EmptyChildren = [];
}

[MessagePackObject]
public class TargetChangedResponse
{
    /// <summary>Battle member id of the player whose target changed.</summary>
    [Key(0)]
    public int MemberId { get; set; }

    [Key(1)]
    public SkillTargetSideType TargetSideType { get; set; }

    /// <summary>Battle member id of the new target.</summary>
    [Key(2)]
    public int? TargetId { get; set; }

    public TargetChangedResponse()
    {
    }

    public TargetChangedResponse(int memberId, SkillTargetSideType targetSideType, int? targetId)
    {
        MemberId = memberId;
        TargetSideType = targetSideType;
        TargetId = targetId;
    }
}
