using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>A node of a job's board: what it gives, and whether the player has it.</summary>
public sealed class JobBoardNode
{
    public JobBoardNode(JobBoardNodeResponse jobBoardNodeResponse) => UpdateByResponse(jobBoardNodeResponse);

    /// <summary>A node of a job that the player doesn't have.</summary>
    public JobBoardNode(JobBoardNodeMasterResponse nodeMasterResponse)
    {
        JobId = nodeMasterResponse.JobId;
        NodeId = nodeMasterResponse.NodeId;
        NodeType = nodeMasterResponse.NodeType;
        RouteType = nodeMasterResponse.RouteType;
        SkillId = nodeMasterResponse.SkillId;
        NeedJobPoint = nodeMasterResponse.NeedJobPoint;
        ReleaseJobId = nodeMasterResponse.ReleaseJobId;
        ReleaseJobName = ReleaseJobId == 0 ? "" : JobMasterCache.ByJobId[ReleaseJobId].JobName;
        Skill = nodeMasterResponse.Skill is { } skill ? new(skill, this) : null;
        Seals = NodeType.HasFlag(JobBoardNodeType.Key) ? [.. JobBoardSealMasterCache.BySealId[SkillId].Select(seal => new JobBoardSeal(seal))] : null;
    }

    public int JobId { get; set; }

    public int NodeId { get; set; }

    public JobBoardNodeType NodeType { get; set; }

    public bool IsActivated { get; set; }

    public JobBoardSeal[]? Seals { get; set; }

    public int NeedJobPoint { get; set; }

    /// <summary>What it takes to come here from the last active node; known after a calculation.</summary>
    public int TotalNeedJobPoint { get; set; }

    public JobBoardNode[]? ParentNodes { get; set; }

    public JobBoardRouteType RouteType { get; set; }

    /// <summary>The job that the node opens; 0 for none.</summary>
    public int ReleaseJobId { get; set; }

    public string ReleaseJobName { get; set; } = "";

    public bool IsBranch { get; private set; }

    public bool CanActivate { get; private set; }

    public bool IsTerminal { get; private set; }

    /// <summary>A command skill, an extra skill or a seal, after the node's type.</summary>
    public int SkillId { get; set; }

    public JobBoardSupportSkill? Skill { get; set; }

    public bool IsUnlocked => Seals?.IsAllUnlocked() ?? true;

    public JobMasterResponse JobMaster => JobMasterCache.ByJobId[JobId];

    public JobBoardNodeMasterResponse Master => JobBoardNodeMasterCache.ByJobIdAndNodeId[(JobId, NodeId)];

    public JobCommandSkillMasterResponse JobCommandSkill => JobCommandSkillMasterCache.ByJobIdAndSkillId[(JobId, SkillId)];

    public void UpdateByResponse(JobBoardNodeResponse jobBoardNodeResponse)
    {
        JobId = jobBoardNodeResponse.JobId;
        NodeId = jobBoardNodeResponse.NodeId;
        NodeType = jobBoardNodeResponse.NodeType;
        IsActivated = jobBoardNodeResponse.IsActivated;
        Seals = jobBoardNodeResponse.Seals?.Select(seal => new JobBoardSeal(seal)).ToArray();
        NeedJobPoint = jobBoardNodeResponse.NeedJobPoint;
        RouteType = jobBoardNodeResponse.RouteType;
        ReleaseJobId = jobBoardNodeResponse.ReleaseJobId;
        ReleaseJobName = jobBoardNodeResponse.ReleaseJobName;
        IsBranch = jobBoardNodeResponse.IsBranch;
        CanActivate = jobBoardNodeResponse.CanActivate || ApplicationContext.Current.Tutorial?.IsJobGrowTutorial == true;
        IsTerminal = jobBoardNodeResponse.IsTerminal;
        SkillId = jobBoardNodeResponse.SkillId;
        Skill = jobBoardNodeResponse.Skill is { } skill ? new(skill, this) : null;
    }

    public void SetTotalNeedJobPoints(JobBoardAutoGetCheckResponse response) => TotalNeedJobPoint = response.TotalNeedJobPoint;
}
