using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>The nodes on which the player raises a job.</summary>
public sealed class JobBoard
{
    public int JobId { get; private set; }

    public JobBoardActivationResultCode ResultCode { get; private set; }

    /// <summary>New objects with every update.</summary>
    public JobBoardNode[] JobBoardNodes { get; private set; } = [];

    public JobMasterLevel MasterLevel { get; private set; }

    /// <summary>The jobs that the board leads to, if any; one job stands on both sides.</summary>
    public Dictionary<JobBoardNextJobRouteType, Job>? NextJobsByRouteType { get; private set; }

    /// <summary>Where the main route divides, if it does.</summary>
    public Dictionary<JobBoardNextJobRouteType, int>? BranchChildNodeIdByRouteType { get; private set; }

    public int NextActivateNodeNeedPoint { get; private set; }

    public void UpdateByResponse(JobBoardTopResponse jobBoardTopResponse)
    {
        JobId = jobBoardTopResponse.JobId;
        ResultCode = jobBoardTopResponse.ReturnCode;
        MasterLevel = jobBoardTopResponse.JobMasterLevel;
        JobBoardNodes = [.. (jobBoardTopResponse.JobBoardNodeResponses ?? []).Select(node => new JobBoardNode(node))];
        NextActivateNodeNeedPoint = jobBoardTopResponse.NextActivateNodeNeedPoint;

        foreach (var node in JobBoardNodes)
        {
            var parentIds = node.ParentIdsOn(node.JobId);
            node.ParentNodes = [.. JobBoardNodes.Where(other => parentIds.Contains(other.NodeId))];
        }

        NextJobsByRouteType = ToSides(JobBoardNodeMasterCache.ByJobId[JobId].Select(node => node.ReleaseJobId).Where(id => id > 0))
            ?.ToDictionary(side => side.Key, side => JobMasterCache.DefaultDataByJobId[side.Value]);
        if (JobBoardNodes.FirstOrDefault(node => node is { IsBranch: true, RouteType: JobBoardRouteType.MainRoute }) is { } branch)
        {
            BranchChildNodeIdByRouteType = ToSides(branch.GetChildren(JobBoardNodes).Select(node => node.NodeId));
        }
    }

    /// <summary>The smallest id lies on the left, the largest on the right.</summary>
    private static Dictionary<JobBoardNextJobRouteType, int>? ToSides(IEnumerable<int> ids) => ids.Any()
        ? new() { [JobBoardNextJobRouteType.Left] = ids.Min(), [JobBoardNextJobRouteType.Right] = ids.Max() }
        : null;
}
