/*
 * Builds the board of each job from layout rows shared by its board type and from the job's own
 * line, and derives the master records for clients from the result. Complete drives it: it
 * resolves the command skills, calls Lay for each job, then flattens the boards into node, type
 * and skill group records. Lay turns rows into linked nodes through Fill, which decides what a
 * node gives. Missing or misordered rows end in a FormatException.
 */
using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server;

/// <summary>A board is its type's layout, filled with what the job's line names.</summary>
internal sealed class JobTables : ITables
{
    /// <summary>
    /// Base of the ids made in SupportOf.
    /// </summary>
    private const int FirstSupportSkillId = 6_000_000;

    public JobLayoutRow[] JobBoardLayout { get; set; } = [];

    public JobLineRow[] JobLine { get; set; } = [];

    public JobSupportRow[] JobSupport { get; set; } = [];

    /// <summary>Each job's nodes, parents before their children.</summary>
    internal Dictionary<int, BoardNode[]> Boards { get; private set; } = [];

    /// <summary>
    /// The order matters: Fill reads the ExtraSkillId set in the first loop, the node records come
    /// from the finished Boards, and the skill groups come from those node records.
    /// </summary>
    public void Complete(GameTables tables)
    {
        var master = tables.Master;
        foreach (var job in master.JobMasterResponses)
        {
            // The rows of jobs only name their skills.
            job.CommandSkill1 = tables.SkillOf(job.CommandSkill1.CommandSkillId);
            job.CommandSkill2 = tables.SkillOf(job.CommandSkill2.CommandSkillId);
            // The extra skill is found by the command skill it targets; without such a row its id
            // is 0.
            job.CommandSkill1.ExtraSkillId = master.JobCommandSkillNodeDetailMasterResponses
                .FirstOrDefault(extra => extra.TargetCommandSkillId == job.CommandSkill1.CommandSkillId)?.DetailId ?? 0;
            job.CommandSkill1.RawExtraSkillLevel = GameTables.RawSkillLevel;
        }

        Boards = master.JobMasterResponses.ToDictionary(static job => job.JobId, job => Lay(job, master.JobBoardSealMasterResponses));
        master.JobBoardNodeMasterResponses = [.. Boards.Values.SelectMany(static board => board).Select(static node => node.Master)];
        master.JobBoardTypeMasterResponses = [.. JobBoardLayout.Select(static row => new JobBoardTypeMasterResponse
        {
            JobBoardType = row.BoardType, NodeId = row.NodeId, ParentNodeIds = string.Join(',', row.ParentIds), CoordinateX = row.X, CoordinateY = row.Y,
        })];
        // A skill may sit on several nodes, so groups are reduced to one per skill. A group id of
        // 0 marks nodes that raise no command skill.
        master.JobCommandSkillGroupMasterResponses = [.. master.JobBoardNodeMasterResponses
            .Where(static node => node.CommandSkillGroupId != 0)
            .DistinctBy(static node => node.SkillId)
            .Select(static node => new JobCommandSkillGroupMasterResponse { GroupId = node.CommandSkillGroupId, SkillId = node.SkillId })];
    }

    /// <summary>The line that leads to a job; none for the first of a role.</summary>
    public JobLineRow? LineTo(int jobId) => Array.Find(JobLine, line => line.LeftJobId == jobId || line.RightJobId == jobId);

    /// <summary>
    /// Rows are taken by ascending NodeId and parents are sought among the nodes already made, so a
    /// parent needs a lower id than its child. This also gives Boards its promised order.
    /// </summary>
    private BoardNode[] Lay(JobMasterResponse job, JobBoardSealMasterResponse[] seals)
    {
        var line = Array.Find(JobLine, line => line.JobId == job.JobId) ?? throw new FormatException($"{nameof(JobLine)} has no row for the job {job.JobId}.");
        var nodes = new List<BoardNode>();
        foreach (var row in JobBoardLayout.Where(row => row.BoardType == job.JobBoardType).OrderBy(static row => row.NodeId))
        {
            var parents = row.ParentIds.Select(id => nodes.Find(node => node.Id == id)
                ?? throw new FormatException($"The node {row.NodeId} of the board type {row.BoardType} comes before its parent {id}."));
            // Seals go to Key nodes alone, and are matched by a SealId equal to the job's id.
            nodes.Add(new(Fill(row, job, line), [.. parents], row.Gift == JobNodeGift.Key ? [.. seals.Where(seal => seal.SealId == job.JobId)] : []));
        }

        // Needs the full list, since a node's children come after it. A main node for sale without
        // such a child is terminal.
        foreach (var node in nodes.Where(static node => node.IsMain && node.IsForSale))
        {
            var next = nodes.FindAll(child => child.IsMain && child.IsForSale && child.Parents.Contains(node));
            node.IsTerminal = next.Count == 0;
            // Node 3 with children 4 and 5 is a branch if the two never meet again. If a node 6
            // needs both, the player walks both anyway and has nothing to choose.
            node.IsBranch = next.Count > 1 && !nodes.Exists(join => next.TrueForAll(join.Needs));
        }

        return [.. nodes];
    }

    /// <summary>
    /// The meaning of id depends on the gift: a support type, a command skill, the extra skill or
    /// the job itself.
    /// </summary>
    private JobBoardNodeMasterResponse Fill(JobLayoutRow row, JobMasterResponse job, JobLineRow line)
    {
        var (type, id) = row.Gift switch
        {
            JobNodeGift.First => (JobBoardNodeType.SpSkill, line.FirstSupport),
            JobNodeGift.Second => (JobBoardNodeType.SpSkill, line.SecondSupport),
            JobNodeGift.Role => (JobBoardNodeType.RoleSpSkill, line.RoleSupport),
            JobNodeGift.Own => (JobBoardNodeType.JobSpSkill, line.OwnSupport),
            JobNodeGift.FirstSkill => (JobBoardNodeType.JobSkillLevelUp, job.CommandSkill1.CommandSkillId),
            JobNodeGift.SecondSkill => (JobBoardNodeType.JobSkillLevelUp, job.CommandSkill2.CommandSkillId),
            JobNodeGift.Extra => (JobBoardNodeType.JobSkillEffectLevelUp, job.CommandSkill1.ExtraSkillId),
            JobNodeGift.Key => (JobBoardNodeType.Key, job.JobId),
            JobNodeGift.Left or JobNodeGift.Right => (JobBoardNodeType.AdvancedJobEvolution, 0),
            _ => (JobBoardNodeType.StartPoint, 0),
        };
        // For types with the SpSkill flag, id is a support type and is replaced by the skill's id
        // for this rank. For the others id goes into SkillId as it is.
        var support = type.HasFlag(JobBoardNodeType.SpSkill) ? SupportOf(id, job.JobRank) : null;
        return new()
        {
            JobId = job.JobId,
            NodeId = row.NodeId,
            NodeType = type,
            RouteType = row.Route,
            NeedJobPoint = row.Cost,
            SkillId = support?.SupportSkillId ?? id,
            CommandSkillGroupId = type == JobBoardNodeType.JobSkillLevelUp ? id : 0,
            ReleaseJobId = row.Gift switch { JobNodeGift.Left => line.LeftJobId, JobNodeGift.Right => line.RightJobId, _ => 0 },
            Skill = support is null ? null! : new() { Master = support, SupportSkillMaskedNodeType = type },
        };
    }

    /// <summary>
    /// Type 12 at rank 3 gets 6000000 + 120 + 3 = 6000123, so ranks must stay below 10 or ids of
    /// neighbouring types collide. The rate grows by half per rank and is rounded down: a rate of 5
    /// gives 5 at rank 1 and 15 / 2 = 7 at rank 2.
    /// </summary>
    private SupportSkillMasterResponse SupportOf(int type, int jobRank)
    {
        var row = Array.Find(JobSupport, row => row.SupportSkillTypeId == type) ?? throw new FormatException($"{nameof(JobSupport)} has no row for the skill type {type}.");
        return new() { SupportSkillId = FirstSupportSkillId + (type * 10) + jobRank, SupportSkillType = type, Rate = row.Rate * (jobRank + 1) / 2 };
    }
}

/// <summary>
/// What a layout row places on its node. Start is the default value, so a row that names no gift
/// becomes a StartPoint.
/// </summary>
internal enum JobNodeGift
{
    Start,
    First,
    Second,
    Role,
    Own,
    FirstSkill,
    SecondSkill,
    Extra,
    Key,
    Left,
    Right,
}

/// <summary>
/// One node of a board type; jobs with the same type share it.
/// </summary>
internal sealed class JobLayoutRow
{
    public int BoardType { get; set; }

    public int NodeId { get; set; }

    /// <summary>
    /// Each id must be lower than this row's NodeId and exist in the same board type.
    /// </summary>
    public int[] ParentIds { get; set; } = [];

    public float X { get; set; }

    public float Y { get; set; }

    public JobNodeGift Gift { get; set; }

    public JobBoardRouteType Route { get; set; }

    public int Cost { get; set; }
}

/// <summary>The jobs that a job leads to, and the types of the support skills on its board.</summary>
internal sealed class JobLineRow
{
    public int JobId { get; set; }

    public int LeftJobId { get; set; }

    public int RightJobId { get; set; }

    /// <summary>
    /// This and the next three hold support types, not skill ids; SupportOf turns them into skills.
    /// </summary>
    public int FirstSupport { get; set; }

    public int SecondSupport { get; set; }

    public int RoleSupport { get; set; }

    public int OwnSupport { get; set; }
}

internal sealed class JobSupportRow
{
    public int SupportSkillTypeId { get; set; }

    /// <summary>
    /// The value at job rank 1, from which SupportOf scales.
    /// </summary>
    public int Rate { get; set; }
}
