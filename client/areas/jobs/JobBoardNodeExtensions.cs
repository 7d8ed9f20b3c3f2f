using System.Globalization;
using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>How the nodes of a board hang together.</summary>
public static class JobBoardNodeExtensions
{
    /// <summary>The parent to take next on the way here; none when all are active.</summary>
    public static JobBoardNode? GetTargetParent(this JobBoardNode targetNode)
    {
        var missing = (targetNode.ParentNodes ?? []).Where(parent => !parent.IsActivated).ToLookup(parent => parent.RouteType);
        return missing[JobBoardRouteType.MainRoute].FirstOrDefault() ?? missing[JobBoardRouteType.SideRoute].MinBy(parent => parent.NodeId);
    }

    public static JobBoardNode[] GetChildren(this JobBoardNode node, JobBoardNode[] allNodes) =>
        [.. allNodes.Where(other => other.ParentNodes?.Any(parent => parent.NodeId == node.NodeId) == true)];

    public static void SetParentNodes(this JobBoardNode node, int jobId, IEnumerable<JobBoardNodeResponse> responses)
    {
        var parentIds = node.ParentIdsOn(jobId);
        node.ParentNodes = [.. responses.Where(response => parentIds.Contains(response.NodeId)).Select(response => new JobBoardNode(response))];
    }

    /// <summary>The nodes before this one on the layout of a job's board.</summary>
    internal static int[] ParentIdsOn(this JobBoardNode node, int jobId) =>
        JobBoardTypeMasterCache.ByBoardTypeAndNodeId[(JobMasterCache.ByJobId[jobId].JobBoardType, node.NodeId)].ParentNodeIds is { Length: > 0 } ids
            ? [.. ids.Split(',').Select(id => int.Parse(id, CultureInfo.InvariantCulture))]
            : [];
}
