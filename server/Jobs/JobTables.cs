namespace Solvane.Server;

internal sealed class JobTables : ITables
{
    /// <summary>The rows of jobs only name their skills.</summary>
    public void Complete(GameTables tables)
    {
        foreach (var job in tables.Master.JobMasterResponses)
        {
            job.CommandSkill1 = tables.SkillOf(job.CommandSkill1.CommandSkillId);
            job.CommandSkill2 = tables.SkillOf(job.CommandSkill2.CommandSkillId);
        }
    }
}
