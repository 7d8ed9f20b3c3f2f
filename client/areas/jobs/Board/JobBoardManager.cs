using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>What the board and its popups share: whose board it is, its nodes on the screen, and whether the player may tap.</summary>
public sealed class JobBoardManager : JobManager
{
    /// <summary>0 for the job of the current deck.</summary>
    public int TargetJobId { get; set; }

    public PlayerDeck TargetDeck { get; set; } = null!;

    public bool CanChangeRole { get; set; }

    public Dictionary<int, JobBoardNodePresenter> Nodes { get; set; } = [];

    /// <summary>The nodes that the player has agreed to light.</summary>
    public int[] ActivateTargetNodeIds { get; set; } = [];

    /// <summary>How far the job was mastered before the last nodes were lit.</summary>
    public JobMasterLevel beforeMasterLevel { get; set; }

    public ReactiveProperty<bool> CanTap { get; } = new(false);

    public Job TargetJob => JobOf(TargetJobId);

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    /// <summary>The player's own, or the job as it is before anyone has it.</summary>
    public Job JobOf(int jobId) => jobId == 0 ? JobOf(Decks.GetCurrentDeck().Job.JobId) : Jobs.GetValueOrDefault(jobId) ?? JobMasterCache.DefaultDataByJobId[jobId];

    public void UpdateJobBoardManager(int targetJobId, bool canChangeRole, bool isLobbyDeckModifying, PlayerDeck? targetDeck)
    {
        (TargetJobId, CanChangeRole, IsLobbyDeckModifying) = (targetJobId, canChangeRole, isLobbyDeckModifying);
        beforeMasterLevel = TargetJob.MasterLevel;
        TargetDeck = Decks.LatestOf(targetDeck);
    }

    /// <summary>Brings the job up to date, if the player has it, and the points, which also come from battles that the player has left.</summary>
    public IObservable<Unit> GetBoardData() => TargetJob is { IsActivated: true } job
        ? new SolvaneClient().Job.UserJobAsync(job.JobId, doesCalculateJobPoints: true).Do(job.UpdateByResponse)
            .SelectMany(static _ => new SolvaneClient().User.GetUserDataAsync().Do(ApplicationContext.Current.User.UserStatusInfo.UpdateByResponse)).ToUnit()
        : Observable.ReturnUnit();

    /// <summary>The nodes that would be lit together with one.</summary>
    public IObservable<JobBoardNode[]> CalculateActivation(int jobId, int nodeId, bool isTutorial) =>
        new SolvaneClient().Job.CalculateActivationAsync(jobId, nodeId, isTutorial).Select(NodesOf);

    public JobBoardNode[] NodesOf(JobBoardAutoGetCheckResponse response)
    {
        JobBoardNode[] nodes = [.. response.ActivatedNodes.Select(id => Nodes[id].Node)];
        Array.ForEach(nodes, node => node.SetTotalNeedJobPoints(response));
        return nodes;
    }

    /// <summary>Takes the board as it is after nodes were lit. Their views keep their looks until they are told.</summary>
    public void UpdateBoardDataByResponse(JobResponse jobResponse)
    {
        TargetJob.UpdateByResponse(jobResponse);
        UpdateMasterLevel(TargetJob.JobId, jobResponse.JobBoardTopResponse.JobMasterLevel);
        foreach (var node in TargetJob.JobBoard!.JobBoardNodes)
        {
            Nodes[node.NodeId].Node = node;
        }

        ApplicationContext.Current.User.JobInfo.OnUpdateJobInfos.OnNext(Unit.Default);
    }

    /// <summary>Brings up to date the role's other jobs, which share the skills that the last nodes have raised, if there were any. One whose arrival was missed comes with the tree.</summary>
    public IObservable<Unit> RenewRelatives() => !ActivateTargetNodeIds.Any(id => Nodes[id].Node.NodeType.HasFlag(JobBoardNodeType.JobSkillLevelUp))
        ? Observable.ReturnUnit()
        : new SolvaneClient().Job.GetUserJobsRelatedToReleaseJobAsync(TargetJobId, TargetJobId).Do(related =>
        {
            foreach (var response in related.Where(response => response.JobId != TargetJobId))
            {
                Jobs.GetValueOrDefault(response.JobId)?.UpdateByResponse(response);
            }

            ApplicationContext.Current.User.JobInfo.OnUpdateJobInfos.OnNext(Unit.Default);
        }).ToUnit();
}
