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

    /// <summary>The player's look with it on, in a job that can wear it.</summary>
    public (int JobId, AvatarInfoResponse Look) TryOn()
    {
        var user = ApplicationContext.Current.User;
        var present = user.DeckManager.CurrentDeck.Value.Job.JobId;
        var job = ConfigurableJobs.Length == 0 || Array.Exists(ConfigurableJobs, each => each.JobId == present) ? present : ConfigurableJobs[0].JobId;
        var look = new AvatarInfoResponse(user.UserInfo.AvatarInfos.Value![Sex == CharacterSex.Unknown ? user.UserInfo.AvatarSex.Value : Sex]);
        switch (ObjectCategory)
        {
            case ObjectCategory.Hairstyle:
                (look.AvatarHairId, look.AvatarHeaddressId) = (ObjectId, 0);
                break;
            case ObjectCategory.AvatarFace:
                (look.AvatarFaceId, look.AvatarFaceAccessoryId) = (ObjectId, 0);
                break;
            case ObjectCategory.Costume:
                look.AvatarJobInfos = [new() { JobId = job, ClothId = ObjectId }];
                break;
            default:
                look.AvatarJobInfos = [new() { JobId = job, WeaponId = ObjectId }];
                break;
        }

        return (job, look);
    }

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
