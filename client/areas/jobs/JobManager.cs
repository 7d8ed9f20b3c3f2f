using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>What screens about jobs work with. Each makes its own; the player's data behind them are the same.</summary>
public class JobManager : DisposableLogicBase
{
    private static UserModel User => ApplicationContext.Current.User;

    public ReactiveProperty<int> CurrentJobId { get; } = new(User.DeckManager.GetCurrentDeck().Job.JobId);

    public ReactiveProperty<Job> CurrentJob { get; } = new(User.DeckManager.GetCurrentDeck().Job);

    public ReactiveProperty<int> JobPoint { get; } = User.UserStatusInfo.JobPoint;

    public ReactiveDictionary<RoleType, JobTree> JobTree { get; } = User.JobInfo.JobTree;

    public bool IsLobbyDeckModifying { get; set; }

    public Dictionary<int, Job> Jobs => User.JobInfo.Jobs;

    public IObservable<JobTreeTopResponse> UpdateTreeInfo(RoleType roleType) =>
        new SolvaneClient().Job.UserJobTreeInfoAsync(roleType).Do(UpdateTreeByResponse).SelectMany(reply => FetchMissedAsync(roleType).Select(_ => reply));

    public void UpdateTreeByResponse(JobTreeTopResponse response) => JobTree[response.RoleType] = new(response);

    public void UpdateMasterLevel(int targetJobId, JobMasterLevel jobMasterLevel)
    {
        Jobs[targetJobId].MasterLevel = jobMasterLevel;
        if (CurrentJob.Value.JobId == targetJobId)
        {
            CurrentJob.Value.MasterLevel = jobMasterLevel;
        }
    }

    /// <summary>Adds a job that the player has just got, and takes the others that have changed with it.</summary>
    public Job UpdateJobsByResponse(JobResponse[] jobResponses, int nextJobId)
    {
        foreach (var response in jobResponses)
        {
            Jobs[response.JobId] = new(response);
        }

        var job = Jobs[nextJobId];
        JobTree[job.RoleType].JobTreeNodes.First(node => node.JobId == nextJobId).IsActivated = true;
        User.JobInfo.OnUpdateJobInfos.OnNext(Unit.Default);
        return job;
    }

    /// <summary>Fetches jobs that the player has got while the call for them failed.</summary>
    private IObservable<Unit> FetchMissedAsync(RoleType roleType) =>
        JobTree[roleType].JobTreeNodes.FirstOrDefault(node => node.IsActivated && !Jobs.ContainsKey(node.JobId)) is { JobId: var missed }
            ? new SolvaneClient().Job.GetUserJobsRelatedToReleaseJobAsync(CurrentJobId.Value, missed).Do(related => UpdateJobsByResponse(related, missed)).ToUnit()
            : Observable.ReturnUnit();
}
