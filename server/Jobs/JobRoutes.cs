/*
 * Works out which nodes of a job board a player could light next and reports them with a result
 * code, without lighting anything. Propose first gathers goals from the unlit ends and side
 * routes, then takes the first goal towards which a node can be lit, and wraps the path in
 * ToRecord. Only if no goal offers a step does it answer with a code that says why.
 */
using Solvane.Share.Responses.Job;

namespace Solvane.Server;

/// <summary>Proposes what to light next: a main route first, then the side routes one by one, the other main route last.</summary>
internal sealed class JobRoutes(JobBoards boards)
{
    /// <summary>
    /// An empty path yields LastNodeId 0 and no nodes, which is how the answers without a proposal
    /// are made.
    /// </summary>
    public static JobBoardAutoGetCheckResponse ToRecord(JobBoardActivationResultCode code, BoardNode[] path) => new()
    {
        ResultCode = code,
        TotalNeedJobPoint = JobBoards.CostOf(path),
        LastNodeId = path.LastOrDefault()?.Id ?? 0,
        LastNodeName = "",
        ActivatedNodes = [.. path.Select(static node => node.Id)],
    };

    /// <param name="turn">The node after the branch that the player has chosen, if any.</param>
    public JobBoardAutoGetCheckResponse Propose(Player player, int jobId, BoardNode? turn)
    {
        var board = boards.Of(jobId);
        var ends = Array.FindAll(board, node => node.IsTerminal && !JobBoards.IsLit(player, node));
        // A side route is represented by its last node, one that is no other node's parent.
        var sides = Array.FindAll(board, node => !node.IsMain && !JobBoards.IsLit(player, node) && !Array.Exists(board, child => child.Parents.Contains(node)));
        BoardNode[] goals = [.. sides, .. ends];
        if (boards.MasterLevelOf(player, jobId) == JobMasterLevel.NotMastered)
        {
            // Before mastery there is a single goal. A turn already lit stands in for a missing
            // choice; if none is lit but one could be, the player is asked with Branch. Otherwise
            // the goal is the end behind the turn, or the first unlit end, so an unmastered board
            // must still have one.
            var turns = Array.FindAll(board, static node => node.IsMain && Array.Exists(node.Parents, static parent => parent.IsBranch));
            turn ??= Array.Find(turns, node => JobBoards.IsLit(player, node));
            if (turn is null && Array.Exists(turns, node => boards.CanLight(player, node)))
            {
                return ToRecord(JobBoardActivationResultCode.Branch, []);
            }

            goals = [Array.Find(ends, end => turn is not null && end.Needs(turn)) ?? ends[0]];
        }

        foreach (var goal in goals)
        {
            // Takes the last node on the path that has no seals and can be lit. If that holds for
            // the first two of three nodes, the path to the second is proposed with
            // CompleteActivation.
            if (boards.PathTo(player, goal).LastOrDefault(node => node.Seals.Length == 0 && boards.CanLight(player, node)) is { } farthest)
            {
                var reached = goal.IsMain ? JobBoardActivationResultCode.CompleteMainRoute : JobBoardActivationResultCode.CompleteSubRoute;
                return ToRecord(farthest == goal ? reached : JobBoardActivationResultCode.CompleteActivation, boards.PathTo(player, farthest));
            }
        }

        // The empty case comes first because TrueForAll holds for an empty array. Just the first
        // step of each path counts as locked: a seal further on leaves something to buy before it.
        return ToRecord(
            goals.Length == 0 ? JobBoardActivationResultCode.NeedNotActivate
            : Array.TrueForAll(goals, goal => boards.IsSealed(player, boards.PathTo(player, goal).Take(1))) ? JobBoardActivationResultCode.Locked
            : JobBoardActivationResultCode.LackOfJobPoints,
            []);
    }
}
