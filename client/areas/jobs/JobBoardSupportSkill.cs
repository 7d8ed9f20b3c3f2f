using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Job.Scripts;

/// <summary>A support skill from a node of a job's board.</summary>
public sealed class JobBoardSupportSkill(JobBoardSupportSkillResponse response, JobBoardNode jobBoardNode) : SupportSkill(response.Master)
{
    public JobBoardNodeType SupportSkillMaskedNodeType { get; } = response.SupportSkillMaskedNodeType;

    public JobBoardNode JobBoardNode => jobBoardNode;

    /// <summary>Some skills serve every job, some the jobs of their role, some their own job alone.</summary>
    public bool IsEnableFor(Job targetJob)
    {
        if (JobBoardNode.NodeType.HasFlag(JobBoardNodeType.RoleSpSkill) && JobBoardNode.JobMaster.RoleType != targetJob.RoleType)
        {
            return false;
        }

        return !JobBoardNode.NodeType.HasFlag(JobBoardNodeType.JobSpSkill) || JobBoardNode.JobId == targetJob.JobId;
    }
}
