using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Job;

[MessagePackObject]
public class JobCommandSkillGroupMasterResponse
{
    [Key(0)]
    public int GroupId { get; set; }

    [Key(1)]
    public int SkillId { get; set; }
}

/// <summary>A command skill that a job offers.</summary>
[MessagePackObject]
public class JobCommandSkillMasterResponse
{
    [Key(0)]
    public int JobId { get; set; }

    [Key(1)]
    public int CommandSkillId { get; set; }

    /// <summary>Display order among the job's command skills.</summary>
    [Key(2)]
    public int DispOrder { get; set; }
}

/// <summary>The detail of one extra skill.</summary>
[MessagePackObject]
public class JobCommandSkillNodeDetailMasterResponse
{
    [Key(0)]
    public int DetailId { get; set; }

    /// <summary>Name of the extra skill.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Description of the extra skill.</summary>
    [Key(2)]
    public string Desc { get; set; } = null!;

    /// <summary>Icon of the extra skill.</summary>
    [Key(3)]
    public QuorinAssetSourceResponse IconImage { get; set; } = null!;

    /// <summary>Command skill that the extra skill raises.</summary>
    [Key(4)]
    public int TargetCommandSkillId { get; set; }

    /// <summary>Level type that the extra skill targets.</summary>
    [Key(5)]
    public int TargetLevelType { get; set; }
}

[MessagePackObject]
public class JobSkillResponse
{
    [Key(0)]
    public int JobId { get; set; }

    [Key(1)]
    public int SkillId { get; set; }

    /// <summary>Display name of the skill.</summary>
    [Key(2)]
    public string SkillName { get; set; } = null!;

    /// <summary>MP cost of the skill.</summary>
    [Key(3)]
    public int Mp { get; set; }

    /// <summary>Wait time of the skill.</summary>
    [Key(4)]
    public int Wait { get; set; }

    /// <summary>Recast time of the skill.</summary>
    [Key(5)]
    public int Recast { get; set; }

    [Key(6)]
    public string SkillDescription { get; set; } = null!;
}

[MessagePackObject]
public class JobSkillTopResponse
{
    [Key(0)]
    public RoleType RoleType { get; set; }

    [Key(1)]
    public int JobId { get; set; }

    /// <summary>Display name of the job.</summary>
    [Key(2)]
    public string JobName { get; set; } = null!;

    [Key(3)]
    public JobSkillResponse[] jobSkillResponses { get; set; } = null!;
}

/// <summary>One job's place in its role's tree.</summary>
[MessagePackObject]
public class JobTreeResponse
{
    [Key(0)]
    public int JobId { get; set; }

    /// <summary>Display name of the job.</summary>
    [Key(1)]
    public string JobName { get; set; } = null!;

    /// <summary>Tier of the job in the tree.</summary>
    [Key(2)]
    public int JobRank { get; set; }

    /// <summary>Job that this job follows in the tree.</summary>
    [Key(3)]
    public int ParentJobId { get; set; }

    /// <summary>Slot of the job in its tier.</summary>
    [Key(4)]
    public JobTreeDispSeq DispSeq { get; set; }

    /// <summary>Slot of the parent job in the parent's tier.</summary>
    [Key(5)]
    public JobTreeDispSeq ParentDispSeq { get; set; }

    /// <summary>The job is open to the player.</summary>
    [Key(6)]
    public bool IsActivated { get; set; }

    /// <summary>How far the player has mastered the job.</summary>
    [Key(7)]
    public JobMasterLevel MasterLevel { get; set; }
}

/// <summary>The job tree of one role.</summary>
[MessagePackObject]
public class JobTreeTopResponse
{
    [Key(0)]
    public RoleType RoleType { get; set; }

    /// <summary>Current job id of the role.</summary>
    [Key(1)]
    public int CurrentJobId { get; set; }

    [Key(2)]
    public int JobPoint { get; set; }

    /// <summary>Every job of the tree.</summary>
    [Key(3)]
    public JobTreeResponse[] JobTreeResponses { get; set; } = null!;
}
