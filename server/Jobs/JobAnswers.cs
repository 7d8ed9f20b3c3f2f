using Solvane.Service;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.Job;

namespace Solvane.Server;

internal sealed class JobAnswers(Session session, GameTables tables, JobBoards boards, JobRoutes routes, JobRecords records) : IAnswers<IJob>
{
    private Player Player => session.Player;

    public JobInfoResponse UserJobContextInfoAsync() => records.Of(Player);

    public JobResponse UserJobAsync(int jobId, bool doesCalculateJobPoints) => records.Of(Player, jobId);

    public JobTreeTopResponse UserJobTreeInfoAsync(RoleType roleType)
    {
        Refusal.Unless(JobConstants.AllRoleTypes.Contains(roleType));
        return records.TreeOf(Player, roleType);
    }

    /// <summary>Players also look at nodes that they have or can't have, so nothing is refused for that.</summary>
    public JobBoardAutoGetCheckResponse CalculateActivationAsync(int jobId, int targetNodeId, bool isTutorial)
    {
        var path = boards.PathTo(Player, boards.NodeOf(jobId, targetNodeId));
        return JobRoutes.ToRecord(
            path.Length == 0 ? JobBoardActivationResultCode.NeedNotActivate
            : boards.IsSealed(Player, path) ? JobBoardActivationResultCode.Locked
            : JobBoards.CostOf(path) > boards.PointsOf(Player) ? JobBoardActivationResultCode.LackOfJobPoints
            : JobBoardActivationResultCode.CompleteActivation,
            path);
    }

    public JobBoardAutoGetCheckResponse AutoActivateCalculationAsync(int jobId, int targetNodeId)
    {
        Refusal.Unless(Player.Jobs.Contains(jobId), "還沒有取得這個職業。");
        return routes.Propose(Player, jobId, targetNodeId == 0 ? null : boards.NodeOf(jobId, targetNodeId));
    }

    public JobResponse ActivateNodesAsync(int jobId, int nodeId, bool isAutoActivation)
    {
        boards.Buy(Player, boards.NodeOf(jobId, nodeId));
        return records.Of(Player, jobId);
    }

    /// <summary>Skills and seals are shared within a role.</summary>
    public JobResponse[] GetUserJobsRelatedToReleaseJobAsync(int masterJobId, int releaseJobId)
    {
        Refusal.Unless(Player.Jobs.Contains(releaseJobId), "還沒有取得這個職業。");
        var role = tables.Jobs[releaseJobId].RoleType;
        return [.. Player.Jobs.Where(id => tables.Jobs.GetValueOrDefault(id)?.RoleType == role).Select(id => records.Of(Player, id))];
    }
}

internal sealed class JobChanges(Session session, GameTables tables, DeckRecords decks) : IAnswers<IDeck>
{
    public DeckResponse EditJobAsync(RoleType roleType, int deckId, int jobId)
    {
        var player = session.Player;
        var deck = player.GetDeck(roleType, deckId);
        Refusal.Unless(player.Jobs.Contains(jobId) && tables.Jobs.GetValueOrDefault(jobId)?.RoleType == roleType, "這個牌組無法換成這個職業。");
        deck.JobId = jobId;
        return decks.Of(player, deck);
    }
}
