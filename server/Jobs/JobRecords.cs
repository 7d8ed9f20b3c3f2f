/*
 * Turns the state of a player's jobs into the records that clients read, and into the supports and
 * skill levels that a battle starts with. The initial data gets a JobResponse for each job the
 * player holds and the tables know, plus a tree for each role. Both are built on PlaceOf, so a job
 * shows the same rank, parent and mastery in its own record and in its tree. Levels, costs and
 * points are asked of the boards.
 */
using Solvane.Server.Battles;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Job;

namespace Solvane.Server;

/// <summary>A player's jobs as clients see them, and as they go into battle.</summary>
internal sealed class JobRecords(GameTables tables, JobTables jobs, JobBoards boards, DeckRecords decks) : IFills<InitialUserDataResponse>, IFills<BattleKit>
{
    public void Fill(Player player, InitialUserDataResponse record) => record.JobInfoResponse = Of(player);

    /// <summary>
    /// The kit must already hold its JobId and Skills: the job is looked up by the first, and the
    /// second is rewritten in place.
    /// </summary>
    public void Fill(Player player, BattleKit record)
    {
        var job = tables.Jobs[record.JobId];
        record.Supports.AddRange(boards.SupportsOf(player, job).Select(Supports.Of));
        // ToArray takes a snapshot, because the loop writes into the collection it reads from.
        // Slots that belong to a character keep the level they came with.
        foreach (var (index, slot) in record.Skills.Index().Where(static skill => skill.Item.CharacterId is null).ToArray())
        {
            // An extra level of 1 adds nothing. With level 3 and extra level 2, the first command
            // skill goes in at 3 + 1 = 4 times RawSkillLevel, while other slots get their plain
            // level.
            var extra = slot.SkillId == job.CommandSkill1.CommandSkillId ? boards.ExtraLevelOf(player, job.JobId) - 1 : 0;
            record.Skills[index] = slot with { RawLevel = (boards.LevelOf(player, slot.SkillId) + extra) * GameTables.RawSkillLevel };
        }
    }

    /// <summary>
    /// Ids that the job table lacks are dropped first, since Of(player, id) indexes that table and
    /// would throw.
    /// </summary>
    public JobInfoResponse Of(Player player) => new()
    {
        JobResponses = [.. player.Jobs.Where(tables.Jobs.ContainsKey).Select(id => Of(player, id))],
        JobTree = JobConstants.AllRoleTypes.ToDictionary(static role => role, role => TreeOf(player, role)),
    };

    public JobResponse Of(Player player, int jobId)
    {
        var board = boards.Of(jobId);
        var job = tables.Jobs[jobId];
        var place = PlaceOf(player, job);
        var (first, second) = (SkillOf(job.CommandSkill1.CommandSkillId), SkillOf(job.CommandSkill2.CommandSkillId));
        (first.ExtraSkillId, first.RawExtraSkillLevel) = (job.CommandSkill1.ExtraSkillId, boards.ExtraLevelOf(player, jobId) * GameTables.RawSkillLevel);
        // The next price is the cheapest path to a node for sale, leaving out sealed paths and
        // those that cost nothing: costs of 0, 30 and 50 give 30. Without a candidate
        // DefaultIfEmpty makes it 0, where Min alone would throw. LastNodeId is null until a node
        // of this job is recorded.
        return new()
        {
            JobId = jobId,
            IsActivated = place.IsActivated,
            MasterLevel = place.MasterLevel,
            JobTreeResponse = place,
            CommandSkill1 = new(first, true),
            CommandSkill2 = new(second, true),
            JobBoardTopResponse = new()
            {
                JobId = jobId,
                BoardType = job.JobBoardType,
                JobMasterLevel = place.MasterLevel,
                LastNodeId = player.JobNodes.GetValueOrDefault(jobId) is [.., var last] ? last : null,
                JobBoardNodeResponses = [.. board.Select(node => ToRecord(player, node))],
                NextActivateNodeNeedPoint = board
                    .Where(static node => node.IsForSale)
                    .Select(node => boards.PathTo(player, node))
                    .Where(path => !boards.IsSealed(player, path))
                    .Select(JobBoards.CostOf)
                    .Where(static cost => cost > 0)
                    .DefaultIfEmpty()
                    .Min(),
            },
        };

        Share.Responses.Character.ViewableCommandSkillResponse SkillOf(int id) => tables.SkillOf(id, boards.LevelOf(player, id));
    }

    /// <summary>
    /// Lists the role's jobs whether the player holds them or not; IsActivated tells them apart.
    /// Points belong to the player, so each role's tree shows the same sum.
    /// </summary>
    public JobTreeTopResponse TreeOf(Player player, RoleType role) => new()
    {
        RoleType = role,
        CurrentJobId = decks.JobOf(player.DeckOf(role)).JobId,
        JobPoint = boards.PointsOf(player),
        JobTreeResponses = [.. tables.Master.JobMasterResponses.Where(job => job.RoleType == role).Select(job => PlaceOf(player, job))],
    };

    /// <summary>
    /// If a line leads left to 11 and right to 12, then 12 is Lower and 11 UpperOrSingle. A job
    /// without a line leading to it compares null with its id and is UpperOrSingle too.
    /// </summary>
    private JobTreeDispSeq SideOf(int jobId) => jobs.LineTo(jobId)?.RightJobId == jobId ? JobTreeDispSeq.Lower : JobTreeDispSeq.UpperOrSingle;

    /// <summary>
    /// The first job of a role has no line leading to it, hence parent 0 and None.
    /// </summary>
    private JobTreeResponse PlaceOf(Player player, JobMasterResponse job) => new()
    {
        JobId = job.JobId,
        JobName = job.JobName,
        JobRank = job.JobRank,
        ParentJobId = jobs.LineTo(job.JobId)?.JobId ?? 0,
        DispSeq = SideOf(job.JobId),
        ParentDispSeq = jobs.LineTo(job.JobId) is { } parent ? SideOf(parent.JobId) : JobTreeDispSeq.None,
        IsActivated = player.Jobs.Contains(job.JobId),
        MasterLevel = boards.MasterLevelOf(player, job.JobId),
    };

    /// <summary>
    /// A node without seals sends null, not an empty array. A ReleaseJobId that is not in the job
    /// table gets an empty name.
    /// </summary>
    private JobBoardNodeResponse ToRecord(Player player, BoardNode node) => new()
    {
        JobId = node.Master.JobId,
        NodeId = node.Id,
        NodeType = node.Master.NodeType,
        RouteType = node.Master.RouteType,
        NeedJobPoint = node.Master.NeedJobPoint,
        SkillId = node.Master.SkillId,
        Skill = node.Master.Skill,
        ReleaseJobId = node.Master.ReleaseJobId,
        ReleaseJobName = tables.Jobs.GetValueOrDefault(node.Master.ReleaseJobId)?.JobName ?? "",
        IsBranch = node.IsBranch,
        IsTerminal = node.IsTerminal,
        IsActivated = JobBoards.IsLit(player, node),
        CanActivate = boards.CanLight(player, node),
        Seals = node.Seals.Length == 0 ? null! : [.. node.Seals.Select(seal => new JobBoardSealResponse
        {
            JobId = node.Master.JobId, SealId = seal.SealId, TargetJobId = seal.TargetJobId, IsUnlocked = boards.IsOpen(player, seal),
        })],
    };
}
