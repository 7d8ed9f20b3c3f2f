/*
 * Serves the master rows about jobs: the jobs themselves, their parameter ranks, boards, seals,
 * command skills and removable parts. Each cache class wraps one MasterTable, given one delegate
 * that picks the rows and one that makes the key, and exposes read-only views of it. Some add a
 * TableIndex to find rows by one part of the key, or a TableDigest for a result worked out from
 * the rows as a whole. Where the key is a pair of ints its order matters, since swapped numbers
 * still compile and just find the wrong row or none.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Data.Job;

using Solvane.Quorin.Areas.Job.Scripts;

public static class JobMasterCache
{
    internal static readonly MasterTable<int, JobMasterResponse> Table =
        new(nameof(JobMasterCache), data => data.JobMasterResponses, job => job.JobId);

    /// <summary>
    /// The digest yields only a Lazy, so the Job objects are made when DefaultDataByJobId is first
    /// read, not when the digest is worked out. The Lazy runs its delegate once, even if several
    /// threads ask together, and the callers then share that one dictionary. Must stay below Table,
    /// which it uses while static fields are initialized in written order.
    /// </summary>
    private static readonly TableDigest<Lazy<Dictionary<int, Job>>> defaults = Table.Digest(jobs => new Lazy<Dictionary<int, Job>>(() => jobs.ToDictionary(job => job.JobId, ToDefault)));

    public static IReadOnlyList<JobMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, JobMasterResponse> ByJobId => Table.Unique;

    /// <summary>Every job as it is for a player who doesn't have it.</summary>
    public static IReadOnlyDictionary<int, Job> DefaultDataByJobId => defaults.Value.Value;

    /// <summary>
    /// Pairs the master row with an empty player record: a new tree, a new board and the row's own
    /// two command skills. The flag given with each skill is true only if the row names one, so a
    /// job with just CommandSkill1 gets true for the first and false for the second.
    /// </summary>
    private static Job ToDefault(JobMasterResponse job) => new(job, new()
    {
        JobId = job.JobId,
        JobTreeResponse = new(),
        JobBoardTopResponse = new(),
        CommandSkill1 = new(job.CommandSkill1, job.CommandSkill1 is not null),
        CommandSkill2 = new(job.CommandSkill2, job.CommandSkill2 is not null),
    });
}

public static class JobMasterCacheExtensions
{
    /// <summary>What the job's ranks add to a deck.</summary>
    public static IPower ToParameterRankRatePower(this JobMasterResponse source)
    {
        // Each of the four ranks on the job row is an id into the same rank table, whose BonusNum
        // is the value used. The order of the arguments is attack, dexterity, heal power, HP; keep
        // it when changing this, because the ranks are alike in type and a swap would go
        // unnoticed. An id without a rank row throws.
        var ranks = JobParameterRankMasterCache.ByRankId;
        return Power.Create(
            ranks[source.AttackPowerRank].BonusNum, ranks[source.DexterityRank].BonusNum, ranks[source.HealPowerRank].BonusNum, ranks[source.HpRank].BonusNum);
    }
}

public static class JobParameterRankMasterCache
{
    internal static readonly MasterTable<int, JobParameterRankMasterResponse> Table =
        new(nameof(JobParameterRankMasterCache), data => data.JobParameterRankMasterResponse, rank => rank.RankId);

    public static IReadOnlyDictionary<int, JobParameterRankMasterResponse> ByRankId => Table.Unique;
}

/// <summary>Where the nodes of each type of board lie.</summary>
public static class JobBoardTypeMasterCache
{
    /// <summary>
    /// The pair is the key because a node number alone doesn't say on which type of board it lies;
    /// node 1 can occur on several.
    /// </summary>
    internal static readonly MasterTable<(int, int), JobBoardTypeMasterResponse> Table =
        new(nameof(JobBoardTypeMasterCache), data => data.JobBoardTypeMasterResponses, node => (node.JobBoardType, node.NodeId));

    private static readonly TableIndex<int, JobBoardTypeMasterResponse> byType = Table.By(node => node.JobBoardType);

    public static IReadOnlyDictionary<(int JobBoardType, int NodeId), JobBoardTypeMasterResponse> ByBoardTypeAndNodeId => Table.Unique;

    public static ILookup<int, JobBoardTypeMasterResponse> ByBoardType => byType.Groups;
}

/// <summary>What the nodes of each job's board give.</summary>
public static class JobBoardNodeMasterCache
{
    internal static readonly MasterTable<(int, int), JobBoardNodeMasterResponse> Table =
        new(nameof(JobBoardNodeMasterCache), data => data.JobBoardNodeMasterResponses, node => (node.JobId, node.NodeId));

    private static readonly TableIndex<int, JobBoardNodeMasterResponse> byJob = Table.By(node => node.JobId);
    /// <summary>
    /// Several nodes can raise the same skill, so the triples are made distinct before they become
    /// a dictionary: three nodes with job 5, skill 70 and group 9 leave the one entry (5, 70) to 9.
    /// If nodes gave the same job and skill different groups, both triples would survive Distinct
    /// and ToDictionary would throw on the repeated key. HasFlag also lets in nodes that combine
    /// the skill type with others.
    /// </summary>
    private static readonly TableDigest<Dictionary<(int, int), int>> skillGroups = Table.Digest(nodes => nodes
        .Where(node => node.NodeType.HasFlag(JobBoardNodeType.JobSkillLevelUp))
        .Select(node => (node.JobId, node.SkillId, node.CommandSkillGroupId))
        .Distinct()
        .ToDictionary(skill => (skill.JobId, skill.SkillId), skill => skill.CommandSkillGroupId));

    public static IReadOnlyDictionary<(int JobId, int NodeId), JobBoardNodeMasterResponse> ByJobIdAndNodeId => Table.Unique;

    public static ILookup<int, JobBoardNodeMasterResponse> ByJobId => byJob.Groups;

    /// <summary>The groups of those skills that the board raises.</summary>
    public static IReadOnlyDictionary<(int JobId, int CommandSkillId), int> GetGroupIdByJobIdAndCommandSkillId => skillGroups.Value;
}

/// <summary>What keeps jobs locked.</summary>
public static class JobBoardSealMasterCache
{
    /// <summary>
    /// The seal comes first in the key and the job second, the other way round from the board
    /// nodes, where the job leads.
    /// </summary>
    internal static readonly MasterTable<(int, int), JobBoardSealMasterResponse> Table =
        new(nameof(JobBoardSealMasterCache), data => data.JobBoardSealMasterResponses, seal => (seal.SealId, seal.TargetJobId));

    private static readonly TableIndex<int, JobBoardSealMasterResponse> bySeal = Table.By(seal => seal.SealId);

    public static IReadOnlyDictionary<(int SealId, int JobId), JobBoardSealMasterResponse> BySealIdAndJobId => Table.Unique;

    public static ILookup<int, JobBoardSealMasterResponse> BySealId => bySeal.Groups;
}

public static class JobCommandSkillMasterCache
{
    internal static readonly MasterTable<(int, int), JobCommandSkillMasterResponse> Table =
        new(nameof(JobCommandSkillMasterCache), data => data.JobCommandSkillMasterResponses, skill => (skill.JobId, skill.CommandSkillId));

    public static IReadOnlyDictionary<(int JobId, int SkillId), JobCommandSkillMasterResponse> ByJobIdAndSkillId => Table.Unique;
}

public static class JobCommandSkillGroupMasterCache
{
    internal static readonly MasterTable<int, JobCommandSkillGroupMasterResponse> Table =
        new(nameof(JobCommandSkillGroupMasterCache), data => data.JobCommandSkillGroupMasterResponses, group => group.SkillId);

    public static IReadOnlyDictionary<int, JobCommandSkillGroupMasterResponse> BySkillId => Table.Unique;
}

public static class JobCommandSkillNodeDetailMasterCache
{
    internal static readonly MasterTable<int, JobCommandSkillNodeDetailMasterResponse> Table =
        new(nameof(JobCommandSkillNodeDetailMasterCache), data => data.JobCommandSkillNodeDetailMasterResponses, detail => detail.DetailId);

    public static IReadOnlyDictionary<int, JobCommandSkillNodeDetailMasterResponse> ByDetailId => Table.Unique;
}

/// <summary>Parts of the avatar's figure that jobs can go without.</summary>
public static class JobRemovablePartMasterCache
{
    /// <summary>
    /// The rows of this table are not those of the master data: these name one part each and are
    /// first gathered into one JobRemovablePartInfo per job. A job without any such part has no
    /// entry in ByJobId, so callers have to expect a missing key.
    /// </summary>
    internal static readonly MasterTable<int, JobRemovablePartInfo> Table = new(
        nameof(JobRemovablePartMasterCache),
        data => data.JobRemovablePartMasterResponses.GroupBy(part => part.JobId).Select(job => new JobRemovablePartInfo(job.Key, job)),
        job => job.JobId);

    public static IReadOnlyDictionary<int, JobRemovablePartInfo> ByJobId => Table.Unique;
}
