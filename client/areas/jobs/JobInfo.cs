using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>The player's jobs.</summary>
public sealed class JobInfo
{
    public JobInfo(JobInfoResponse jobInfoResponse) => UpdateByResponse(jobInfoResponse);

    /// <summary>Replaced with every update, so don't keep it.</summary>
    public Dictionary<int, Job> Jobs { get; private set; } = [];

    public ReactiveDictionary<RoleType, JobTree> JobTree { get; } = new();

    /// <summary>Told when a board has changed.</summary>
    public Subject<Unit> OnUpdateJobInfos { get; } = new();

    public void UpdateByResponse(JobInfoResponse jobInfoResponse)
    {
        Jobs = jobInfoResponse.JobResponses.Select(response => new Job(response)).ToDictionary(job => job.JobId);
        foreach (var (role, tree) in jobInfoResponse.JobTree ?? [])
        {
            JobTree[role] = new(tree);
        }
    }
}
