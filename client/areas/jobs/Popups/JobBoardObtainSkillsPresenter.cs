using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Job.Presenters;

/// <summary>What some nodes give together, and the job points before and after.</summary>
public sealed class JobBoardObtainSkillsPresenter : ScriptComponent
{
    [Stored]
    private TextElement gotJobText = null!;

    [Stored]
    private TextElement jobSkillText = null!;

    [Stored]
    private TextElement spSkillText = null!;

    [Stored]
    private TextElement needJobPointText = null!;

    [Stored]
    private TextElement jobPointTransitionText = null!;

    public void UpdateInfo(JobBoardManager manager, JobBoardNode[] nodes)
    {
        JobBoardNode[] lit = [.. manager.Nodes.Values.Select(static view => view.Node).Where(static node => node.IsActivated)];
        List(gotJobText, nodes.Select(static node => node.ReleaseJobName).Where(static name => name.Length > 0).Take(1));
        List(jobSkillText, JobSkillTransition.CreateJobSkillTransition(nodes, manager));
        List(spSkillText, SpSkillTransition.CreateSpSkillTransition(nodes, lit));

        var isFree = ApplicationContext.Current.Tutorial?.IsJobGrowTutorial == true;
        var (cost, balance) = (isFree ? 0 : nodes.Sum(static node => node.NeedJobPoint), manager.JobPoint.Value);
        needJobPointText.Text = $"{cost}";
        jobPointTransitionText.Text = Term.Job.JobPointTransition.GetTermFormat(balance, balance - cost);
    }

    /// <summary>The text's parent, which holds its heading too, goes when there is nothing to list.</summary>
    private static void List<T>(TextElement text, IEnumerable<T> lines)
    {
        text.Text = string.Join('\n', lines);
        text.Transform.Parent!.Show(text.Text.Length > 0);
    }
}

/// <summary>A command skill's level before and after. Other boards may have raised it, too: jobs that share a skill share its level.</summary>
public sealed record JobSkillTransition(int CommandSkillId, string SkillName, int LevelBefore, int LevelAfter)
{
    public static IEnumerable<JobSkillTransition> CreateJobSkillTransition(JobBoardNode[] nodes, JobBoardManager manager) =>
        from node in nodes
        where node.NodeType.HasFlag(JobBoardNodeType.JobSkillLevelUp)
        group node by node.SkillId into gained
        let before = (int)(manager.TargetJob.SkillRaisedBy(gained.First())?.SkillLevel ?? 1)
        orderby gained.Key
        select new JobSkillTransition(gained.Key, CommandSkillMasterCache.ByCommandSkillId[gained.Key].Name, before, before + gained.Count());

    public override string ToString() => $"{SkillName} Lv{LevelBefore} → <color=#970814>{LevelAfter}</color>";
}

/// <summary>A support skill's rate before and after, as far as one board has raised it.</summary>
public sealed record SpSkillTransition(int SKillTypeId, string? SkillName, string ValueBefore, string ValueAfter)
{
    public static IEnumerable<SpSkillTransition> CreateSpSkillTransition(JobBoardNode[] nodes, JobBoardNode[] lit) =>
        from gained in nodes.Select(static node => node.Skill).OfType<JobBoardSupportSkill>().AggregatenBySkillTypeId()
        let before = lit.Sum(node => node.Skill?.SupportSkillTypeId == gained.SupportSkillTypeId ? node.Skill.Rate : 0)
        orderby gained.SupportSkillTypeId
        select new SpSkillTransition(gained.SupportSkillTypeId, gained.ShortName, Format(gained, before), Format(gained, before + gained.Rate));

    public override string ToString() => $"{SkillName} {ValueBefore} → <color=#970814>{ValueAfter}</color>";

    private static string Format(ISupportSkill kind, int rate) => CompositeSupportSkill<JobBoardSupportSkill>.Create(kind, rate).FormatRate();
}
