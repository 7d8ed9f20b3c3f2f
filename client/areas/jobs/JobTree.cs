using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>How the jobs of a role follow from each other.</summary>
public sealed class JobTree(JobTreeTopResponse response)
{
    public RoleType RoleType { get; } = response.RoleType;

    public JobTreeNode[] JobTreeNodes { get; } = [.. response.JobTreeResponses.Select(node => new JobTreeNode(node))];
}

/// <summary>A job's place in the tree.</summary>
public sealed class JobTreeNode(JobTreeResponse response)
{
    public int JobId { get; } = response.JobId;

    public string JobName { get; } = response.JobName;

    public int JobRank { get; } = response.JobRank;

    public int ParentJobId { get; } = response.ParentJobId;

    public JobTreeDispSeq DispSeq { get; } = response.DispSeq;

    public JobTreeDispSeq ParentDispSeq { get; } = response.ParentDispSeq;

    public bool IsActivated { get; set; } = response.IsActivated;

    public JobMasterLevel MasterLevel { get; } = response.MasterLevel;

    /// <summary>Set by whoever draws the tree, like <see cref="Children"/>.</summary>
    public JobTreeNode? Parent { get; set; }

    public JobTreeNode[]? Children { get; set; }
}
