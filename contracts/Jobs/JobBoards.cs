using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Responses.Job;

/// <summary>The outcome of an activation check from the player's position up to a target node.</summary>
[MessagePackObject]
public class JobBoardAutoGetCheckResponse
{
    [Key(0)]
    public JobBoardActivationResultCode ResultCode { get; set; }

    /// <summary>Job points needed for all of ActivatedNodes.</summary>
    [Key(1)]
    public int TotalNeedJobPoint { get; set; }

    /// <summary>Node at which the activation stops.</summary>
    [Key(2)]
    public int LastNodeId { get; set; }

    [Key(3)]
    public string LastNodeName { get; set; } = null!;

    /// <summary>Ids of the nodes that the activation covers, in order.</summary>
    [Key(4)]
    public int[] ActivatedNodes { get; set; } = null!;
}

[MessagePackObject]
public class JobBoardNodeMasterResponse
{
    /// <summary>Job whose board holds the node.</summary>
    [Key(0)]
    public int JobId { get; set; }

    /// <summary>Node id within the board.</summary>
    [Key(1)]
    public int NodeId { get; set; }

    [Key(2)]
    public JobBoardNodeType NodeType { get; set; }

    /// <summary>Route the node lies on.</summary>
    [Key(3)]
    public JobBoardRouteType RouteType { get; set; }

    /// <summary>Id whose meaning follows the node kind.</summary>
    [Key(4)]
    public int SkillId { get; set; }

    /// <summary>Command-skill group of a JobBoardNodeType.JobSkillLevelUp node.</summary>
    [Key(5)]
    public int CommandSkillGroupId { get; set; }

    [Key(6)]
    public int NeedJobPoint { get; set; }

    [Key(7)]
    public int ReleaseJobId { get; set; }

    /// <summary>Support skill of a JobBoardNodeType.SpSkill node.</summary>
    [Key(8)]
    public JobBoardSupportSkillResponse Skill { get; set; } = null!;
}

/// <summary>The player's state of one node.</summary>
[MessagePackObject]
public class JobBoardNodeResponse
{
    [Key(0)]
    public int JobId { get; set; }

    /// <summary>Node id within the board.</summary>
    [Key(1)]
    public int NodeId { get; set; }

    [Key(2)]
    public JobBoardNodeType NodeType { get; set; }

    [Key(3)]
    public bool IsActivated { get; set; }

    /// <summary>Seal states of a JobBoardNodeType.Key node.</summary>
    [Key(4)]
    public JobBoardSealResponse[] Seals { get; set; } = null!;

    [Key(5)]
    public int NeedJobPoint { get; set; }

    /// <summary>Route the node lies on.</summary>
    [Key(6)]
    public JobBoardRouteType RouteType { get; set; }

    /// <summary>Id whose meaning follows the node kind.</summary>
    [Key(7)]
    public int SkillId { get; set; }

    [Key(8)]
    public int ReleaseJobId { get; set; }

    [Key(9)]
    public string ReleaseJobName { get; set; } = null!;

    /// <summary>The node is a branching point of the routes.</summary>
    [Key(10)]
    public bool IsBranch { get; set; }

    /// <summary>Support skill granted by a JobBoardNodeType.SpSkill node.</summary>
    [Key(11)]
    public JobBoardSupportSkillResponse Skill { get; set; } = null!;

    /// <summary>The node can be activated now.</summary>
    [Key(12)]
    public bool CanActivate { get; set; }

    /// <summary>The node ends its route.</summary>
    [Key(13)]
    public bool IsTerminal { get; set; }
}

[MessagePackObject]
public class JobBoardSealMasterResponse
{
    [Key(0)]
    public int SealId { get; set; }

    /// <summary>Job whose mastery opens the seal.</summary>
    [Key(1)]
    public int TargetJobId { get; set; }

    /// <summary>Master level the target job must reach.</summary>
    [Key(2)]
    public JobMasterLevel MasterCondition { get; set; }
}

/// <summary>The state of one seal.</summary>
[MessagePackObject]
public class JobBoardSealResponse
{
    [Key(0)]
    public int SealId { get; set; }

    /// <summary>Job whose mastery opens the seal.</summary>
    [Key(1)]
    public int TargetJobId { get; set; }

    /// <summary>The seal is open.</summary>
    [Key(2)]
    public bool IsUnlocked { get; set; }

    [Key(3)]
    public int JobId { get; set; }
}

[MessagePackObject]
public class JobBoardTopResponse
{
    /// <summary>Job the board belongs to.</summary>
    [Key(0)]
    public int JobId { get; set; }

    [Key(1)]
    public int BoardType { get; set; }

    [Key(2)]
    public int SpecialJobPoint { get; set; }

    /// <summary>Last node reached.</summary>
    [Key(3)]
    public int? LastNodeId { get; set; }

    /// <summary>How far the job is mastered.</summary>
    [Key(4)]
    public JobMasterLevel JobMasterLevel { get; set; }

    /// <summary>Outcome of the activation that produced this board.</summary>
    [Key(5)]
    public JobBoardActivationResultCode ReturnCode { get; set; }

    /// <summary>Every node of the board with the player's state.</summary>
    [Key(6)]
    public JobBoardNodeResponse[] JobBoardNodeResponses { get; set; } = null!;

    [Key(7)]
    public int NextActivateNodeNeedPoint { get; set; }
}

/// <summary>The layout row of one node of a board type.</summary>
[MessagePackObject]
public class JobBoardTypeMasterResponse
{
    [Key(0)]
    public int JobBoardType { get; set; }

    /// <summary>Node id within the board.</summary>
    [Key(1)]
    public int NodeId { get; set; }

    /// <summary>The node's parent nodes as decimal ids separated by commas.</summary>
    [Key(2)]
    public string ParentNodeIds { get; set; } = null!;

    /// <summary>Horizontal position of the node on the board.</summary>
    [Key(3)]
    public float CoordinateX { get; set; }

    /// <summary>Vertical position of the node on the board.</summary>
    [Key(4)]
    public float CoordinateY { get; set; }
}

/// <summary>A board type alone.</summary>
[MessagePackObject]
public class JobBoardTypeResponse
{
    [Key(0)]
    public int JobBoardType { get; set; }
}
