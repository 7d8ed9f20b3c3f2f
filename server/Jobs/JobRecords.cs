using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Job;

namespace Solvane.Server;

/// <summary>A player's jobs as clients see them.</summary>
internal sealed class JobRecords(GameTables tables, DeckRecords decks) : IFills<InitialUserDataResponse>
{
    public void Fill(Player player, InitialUserDataResponse record) => record.JobInfoResponse = Of(player);

    public JobInfoResponse Of(Player player) => new()
    {
        JobResponses = [.. tables.Master.JobMasterResponses.Select(job => new JobResponse
        {
            JobId = job.JobId,
            IsActivated = player.Jobs.Contains(job.JobId),
            JobTreeResponse = TreeOf(player, job),
            JobBoardTopResponse = new() { JobId = job.JobId, BoardType = job.JobBoardType, JobBoardNodeResponses = [] },
            CommandSkill1 = new(job.CommandSkill1, true),
            CommandSkill2 = new(job.CommandSkill2, true),
        })],
        JobTree = tables.Master.JobMasterResponses.GroupBy(job => job.RoleType).ToDictionary(role => role.Key, role => new JobTreeTopResponse
        {
            RoleType = role.Key,
            CurrentJobId = decks.JobOf(player.DeckOf(role.Key)).JobId,
            JobTreeResponses = [.. role.Select(job => TreeOf(player, job))],
        }),
    };

    private static JobTreeResponse TreeOf(Player player, JobMasterResponse job) => new()
    {
        JobId = job.JobId,
        JobName = job.JobName,
        JobRank = job.JobRank,
        DispSeq = JobTreeDispSeq.UpperOrSingle,
        IsActivated = player.Jobs.Contains(job.JobId),
    };
}
