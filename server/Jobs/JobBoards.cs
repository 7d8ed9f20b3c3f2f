using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server;

/// <summary>How far players have come on the boards of their jobs, and what that gives them.</summary>
internal sealed class JobBoards(GameTables tables, JobTables jobs, Possessions possessions, Deeds deeds)
{
    public static bool IsLit(Player player, BoardNode node) => node.Master.NodeType == JobBoardNodeType.StartPoint
        ? player.Jobs.Contains(node.Master.JobId)
        : player.JobNodes.GetValueOrDefault(node.Master.JobId)?.Contains(node.Id) == true;

    public static int CostOf(IEnumerable<BoardNode> nodes) => nodes.Sum(static node => node.Master.NeedJobPoint);

    public BoardNode[] Of(int jobId) => jobs.Boards.GetValueOrDefault(jobId) ?? throw Refusal.Because("找不到這個職業。");

    public BoardNode NodeOf(int jobId, int nodeId) => Array.Find(Of(jobId), node => node.Id == nodeId) ?? throw Refusal.Because("職業盤上沒有這一格。");

    public int PointsOf(Player player) => (int)possessions.Count(player, ObjectCategory.JobPoint, 0);

    /// <summary>What is still dark on the way to a node, in the order in which it is lit.</summary>
    public BoardNode[] PathTo(Player player, BoardNode target) => [.. Of(target.Master.JobId).Where(node => target.Needs(node) && !IsLit(player, node))];

    public bool IsOpen(Player player, JobBoardSealMasterResponse seal) => MasterLevelOf(player, seal.TargetJobId) >= seal.MasterCondition;

    public bool IsSealed(Player player, IEnumerable<BoardNode> path) => path.SelectMany(static node => node.Seals).Any(seal => !IsOpen(player, seal));

    public bool CanLight(Player player, BoardNode target) => target.IsForSale && player.Jobs.Contains(target.Master.JobId)
        && PathTo(player, target) is { Length: > 0 } path && !IsSealed(player, path) && CostOf(path) <= PointsOf(player);

    public bool CanLightAny(Player player) => jobs.Boards.Values.Any(board => Array.Exists(board, node => CanLight(player, node)));

    public JobMasterLevel MasterLevelOf(Player player, int jobId) =>
        !Array.Exists(Of(jobId), node => node.IsTerminal && IsLit(player, node)) ? JobMasterLevel.NotMastered
        : Array.Exists(Of(jobId), node => node.IsForSale && !IsLit(player, node)) ? JobMasterLevel.Mastered
        : JobMasterLevel.FullyMastered;

    /// <summary>Buys a node with all that lie before it.</summary>
    public void Buy(Player player, BoardNode target)
    {
        var jobId = target.Master.JobId;
        var path = PathTo(player, target);
        Refusal.Unless(player.Jobs.Contains(jobId), "還沒有取得這個職業。");
        Refusal.Unless(target.IsForSale && path.Length > 0, "這一格無法習得。");
        Refusal.Unless(!IsSealed(player, path), "途中還有沒解開的封印。");
        Refusal.Unless(possessions.TryTake(player, new Reward(ObjectCategory.JobPoint, 0, CostOf(path))), "職業P不足。");
        Learn(player, target);
    }

    /// <summary>The player lights a node with all that lie before it. Nobody pays here.</summary>
    public void Learn(Player player, BoardNode target)
    {
        var jobId = target.Master.JobId;
        var count = PathTo(player, target).Length;
        var wasMastered = MasterLevelOf(player, jobId) != JobMasterLevel.NotMastered;
        Light(player, target);
        deeds.Report(player, Deed.ActivateJobNode, count, jobId);
        if (target.Master.ReleaseJobId != 0)
        {
            deeds.Report(player, Deed.ReleaseJob, 1, target.Master.ReleaseJobId);
        }

        if (!wasMastered && MasterLevelOf(player, jobId) != JobMasterLevel.NotMastered)
        {
            deeds.Report(player, Deed.MasterJob, 1, jobId);
        }
    }

    /// <summary>Lights the way to a node without anybody's doing.</summary>
    public void Light(Player player, BoardNode target)
    {
        var jobId = target.Master.JobId;
        player.JobNodes[jobId] = [.. player.JobNodes.GetValueOrDefault(jobId) ?? [], .. PathTo(player, target).Select(static node => node.Id)];
        if (target.Master.ReleaseJobId is > 0 and var released && !player.Jobs.Contains(released))
        {
            player.Jobs.Add(released);
        }
    }

    /// <summary>What all boards give to someone who has taken up a job.</summary>
    public IEnumerable<SupportSkillMasterResponse> SupportsOf(Player player, JobMasterResponse job) => LitNodes(player)
        .Where(node => node.NodeType switch
        {
            JobBoardNodeType.SpSkill => true,
            JobBoardNodeType.RoleSpSkill => tables.Jobs[node.JobId].RoleType == job.RoleType,
            JobBoardNodeType.JobSpSkill => node.JobId == job.JobId,
            _ => false,
        })
        .Select(static node => node.Skill.Master);

    /// <summary>Every board that has a skill raises it for all jobs.</summary>
    public int LevelOf(Player player, int skillId) => 1 + LitNodes(player).Count(node => node.CommandSkillGroupId == skillId);

    /// <summary>Only the job's own board raises the extra of its first skill.</summary>
    public int ExtraLevelOf(Player player, int jobId) =>
        1 + Of(jobId).Count(node => node.Master.NodeType == JobBoardNodeType.JobSkillEffectLevelUp && IsLit(player, node));

    private IEnumerable<JobBoardNodeMasterResponse> LitNodes(Player player) => player.JobNodes
        .SelectMany(board => (jobs.Boards.GetValueOrDefault(board.Key) ?? []).Where(node => board.Value.Contains(node.Id)))
        .Select(static node => node.Master);
}
