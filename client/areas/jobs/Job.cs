using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>What the player can be within a role: a job, its board and its two command skills.</summary>
public sealed class Job
{
    private const int RawLevel = 10000;

    private readonly JobMasterResponse master;

    public Job(JobResponse response)
        : this(JobMasterCache.ByJobId[response.JobId], response)
    {
    }

    public Job(JobMasterResponse master, JobResponse response)
    {
        this.master = master;
        UpdateByResponse(response);
    }

    public RoleType RoleType => master.RoleType;

    public int JobId => master.JobId;

    public string JobName => master.JobName;

    public string JobDescription => master.JobDescription;

    public int JobRank => master.JobRank;

    public DateTime? ReleaseDate => master.ReleaseDate;

    public int ModeSkillId => master.ModeSkillId;

    public AvatarMotionType MotionType => master.MotionType;

    /// <summary>Whether the player has the job.</summary>
    public bool IsActivated { get; private set; }

    public int SpecialJobPoint { get; private set; }

    public JobMasterLevel MasterLevel { get; set; }

    /// <summary>Only jobs whose nodes the server has told have one.</summary>
    public JobBoard? JobBoard { get; private set; }

    public JobTreeNode JobTreeNode { get; private set; } = null!;

    public ViewableCommandSkill? CommandSkill1 { get; private set; }

    public ViewableCommandSkill? CommandSkill2 { get; private set; }

    public ViewableCommandSkill?[] JobSkills => [CommandSkill1, CommandSkill2];

    public JobParameterRankMasterResponse HpRank => JobParameterRankMasterCache.ByRankId[master.HpRank];

    public JobParameterRankMasterResponse AttackPowerRank => JobParameterRankMasterCache.ByRankId[master.AttackPowerRank];

    public JobParameterRankMasterResponse HealPowerRank => JobParameterRankMasterCache.ByRankId[master.HealPowerRank];

    public JobParameterRankMasterResponse DexterityRank => JobParameterRankMasterCache.ByRankId[master.DexterityRank];

    /// <summary>Takes a newer record. The board stays the same object.</summary>
    public void UpdateByResponse(JobResponse response)
    {
        IsActivated = response.IsActivated;
        SpecialJobPoint = response.SpecialJobPoint;
        MasterLevel = response.MasterLevel;
        JobTreeNode = new(response.JobTreeResponse);
        if (response.JobBoardTopResponse is { JobBoardNodeResponses: not null } board)
        {
            JobBoard ??= new();
            JobBoard.UpdateByResponse(board);
        }

        CommandSkill1 = GetCommandSkill(response.CommandSkill1);
        CommandSkill2 = GetCommandSkill(response.CommandSkill2);
    }

    /// <summary>What boards give to this job; those of other jobs may serve it too.</summary>
    public IEnumerable<JobBoardSupportSkill> GetSupportSkills(IEnumerable<Job> jobs, bool includeNotActivated) => jobs
        .SelectMany(job => job.JobBoard?.JobBoardNodes ?? [])
        .Where(node => includeNotActivated || node.IsActivated)
        .Select(node => node.Skill)
        .OfType<JobBoardSupportSkill>()
        .Where(skill => skill.IsEnableFor(this));

    /// <summary>The command skill whose level or extra a node of the job's board raises, if it does.</summary>
    public ViewableCommandSkill? SkillRaisedBy(JobBoardNode node) => Array.Find(JobSkills, skill => node.NodeType.HasFlag(JobBoardNodeType.JobSkillLevelUp)
        ? skill?.CommandSkillId == node.SkillId
        : node.NodeType.HasFlag(JobBoardNodeType.JobSkillEffectLevelUp) && skill?.ExtraSkillMaster?.DetailId == node.SkillId);

    private static int CountLevelUps(int jobId, JobBoardNodeType type, Func<JobBoardNodeMasterResponse, bool> condition) =>
        JobBoardNodeMasterCache.ByJobId[jobId].Count(node => node.NodeType.HasFlag(type) && condition(node));

    private ViewableCommandSkill? GetCommandSkill(ViewableCommandSkillResponseNullable optional)
    {
        if (optional is not { HasValue: true, Value: { } skill })
        {
            return null;
        }

        var levels = new SkillLevelInfo(skill.RawSkillLevel, MaxSkillLevelOf(skill), skill.RawExtraSkillLevel, MaxExtraSkillLevelOf(skill));
        return new(skill, levels, ignoreRoleBonus: false);
    }

    /// <summary>Every board of the role may raise the skill's group.</summary>
    private int? MaxSkillLevelOf(ViewableCommandSkillResponse skill)
    {
        if (skill is not { IsOwned: true, RawSkillLevel: > 0 }
            || !JobBoardNodeMasterCache.GetGroupIdByJobIdAndCommandSkillId.TryGetValue((JobId, skill.CommandSkillId), out var groupId))
        {
            return null;
        }

        return RawLevel + (RawLevel * JobMasterCache.All
            .Where(job => job.RoleType == RoleType)
            .Sum(job => CountLevelUps(job.JobId, JobBoardNodeType.JobSkillLevelUp, node => node.CommandSkillGroupId == groupId)));
    }

    /// <summary>Only the job's own board raises the extra skill.</summary>
    private int MaxExtraSkillLevelOf(ViewableCommandSkillResponse skill) => skill is { IsOwned: true, RawExtraSkillLevel: > 0 }
        ? RawLevel + (RawLevel * CountLevelUps(JobId, JobBoardNodeType.JobSkillEffectLevelUp, node => node.SkillId == skill.ExtraSkillId))
        : 0;
}
