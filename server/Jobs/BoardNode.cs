using Solvane.Share.Responses.Job;

namespace Solvane.Server;

/// <summary>A node of one job's board. It can be lit once all its parents are.</summary>
internal sealed class BoardNode(JobBoardNodeMasterResponse master, BoardNode[] parents, JobBoardSealMasterResponse[] seals)
{
    public JobBoardNodeMasterResponse Master => master;

    public BoardNode[] Parents => parents;

    public JobBoardSealMasterResponse[] Seals => seals;

    public int Id => master.NodeId;

    public bool IsMain => master.RouteType == JobBoardRouteType.MainRoute;

    /// <summary>The boards of the highest jobs end in nodes that lead nowhere.</summary>
    public bool IsForSale => master is not { NodeType: JobBoardNodeType.AdvancedJobEvolution, ReleaseJobId: 0 };

    /// <summary>Whether the main route divides here for good.</summary>
    public bool IsBranch { get; set; }

    /// <summary>Whether a main route ends here.</summary>
    public bool IsTerminal { get; set; }

    /// <summary>Whether the other node is this one or lies on the way here.</summary>
    public bool Needs(BoardNode other) => other == this || Array.Exists(parents, parent => parent.Needs(other));
}
