using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>What keeps a key node closed until another job is mastered.</summary>
public sealed class JobBoardSeal
{
    public JobBoardSeal(JobBoardSealResponse response) => UpdateByResponse(response);

    /// <summary>As it is for the player now, for boards that the server hasn't told.</summary>
    public JobBoardSeal(JobBoardSealMasterResponse response)
    {
        SealId = response.SealId;
        TargetJobId = response.TargetJobId;
        IsUnlocked = ApplicationContext.Current.User.JobInfo.Jobs.TryGetValue(TargetJobId, out var job) && job.MasterLevel >= response.MasterCondition;
    }

    public int SealId { get; private set; }

    /// <summary>The job to master.</summary>
    public int TargetJobId { get; private set; }

    public bool IsUnlocked { get; private set; }

    public void UpdateByResponse(JobBoardSealResponse response)
    {
        SealId = response.SealId;
        TargetJobId = response.TargetJobId;
        IsUnlocked = response.IsUnlocked;
    }

    internal void UnlockBy(int jobId, JobMasterLevel masterLevel) =>
        IsUnlocked |= TargetJobId == jobId && JobBoardSealMasterCache.BySealIdAndJobId[(SealId, TargetJobId)].MasterCondition <= masterLevel;
}

public static class JobBoardSealExtension
{
    public static bool IsAllUnlocked(this JobBoardSeal[] seals) => seals.All(seal => seal.IsUnlocked);

    /// <summary>Opens what waited for that level of the job.</summary>
    public static void UnlockJob(this IEnumerable<JobBoardSeal> seals, int targetJobId, JobMasterLevel masterLevel)
    {
        foreach (var seal in seals)
        {
            seal.UnlockBy(targetJobId, masterLevel);
        }
    }
}
