using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>Hair, a face, clothes or a weapon for the player's avatar.</summary>
public class AvatarPartObject : SolvaneObjectBase
{
    public AvatarPartObject(SolvaneObjectResponse entry, AvatarPartCategory partCategory)
        : this(entry, AvatarPartMasterCache.PartsByPartCategoryAndPartId[(partCategory, entry.ObjectId)])
    {
    }

    private AvatarPartObject(SolvaneObjectResponse entry, AvatarPartMasterResponse master)
        : base(entry, IconResources.GetIconSpriteAsync(master))
    {
        (Name, Description, Sex, IconNumVisibility) = (master.Name, master.Desc, master.Sex, Visibility.Collapsed);
        ConfigurableJobs = [.. (master.ConfigurableJobIds ?? []).Select(static job => JobMasterCache.ByJobId[job.JobId])];
    }

    /// <summary>The jobs that can wear it.</summary>
    public JobMasterResponse[] ConfigurableJobs { get; }

    public CharacterSex Sex { get; }

    public AvatarPartConfigurableJobInfo GetConfigurableJobInfo() => AvatarPartConfigurableJobInfo.CreateInfo(ConfigurableJobs);
}

public enum AvatarPartConfigurableJobInfoType
{
    AllJobs,
    SpecificRole,
    OtherJobs,
    SpecificJob,
}

/// <summary>Which jobs can wear a part, in the fewest words.</summary>
public sealed record AvatarPartConfigurableJobInfo(AvatarPartConfigurableJobInfoType Type, RoleType TargetRoleType, JobMasterResponse[] TargetJobs)
{
    public static AvatarPartConfigurableJobInfo CreateInfo(JobMasterResponse[]? jobs) => jobs switch
    {
        null or [] => new(AvatarPartConfigurableJobInfoType.AllJobs, RoleType.None, []),
        _ when jobs.Length == JobMasterCache.All.Count => new(AvatarPartConfigurableJobInfoType.AllJobs, RoleType.None, jobs),
        [_] => new(AvatarPartConfigurableJobInfoType.SpecificJob, RoleType.None, jobs),
        [var first, ..] when IsWholeRole(jobs, first.RoleType) => new(AvatarPartConfigurableJobInfoType.SpecificRole, first.RoleType, jobs),
        _ => new(AvatarPartConfigurableJobInfoType.OtherJobs, RoleType.None, jobs),
    };

    private static bool IsWholeRole(JobMasterResponse[] jobs, RoleType role) =>
        Array.TrueForAll(jobs, job => job.RoleType == role) && jobs.Length == JobMasterCache.All.Count(job => job.RoleType == role);
}
