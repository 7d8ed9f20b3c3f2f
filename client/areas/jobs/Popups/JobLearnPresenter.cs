/*
 * Decides what the foot of a node's popup shows, and paints the seals that a key asks for.
 * SetButtonView works everything out from the node, the path to it and the manager, and keeps the
 * path so that its user can read which nodes are meant. JobBoardLockConditionPresenter stands
 * apart from it and paints one seal, from the job and the mastery level found in the master
 * caches.
 */
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Job.Presenters;

/// <summary>The foot of a node's popup: the price of the way there, and the button that leads on.</summary>
public sealed class JobLearnPresenter : ScriptComponent
{
    [Stored]
    private UIElement jobPointBase = null!;

    [Stored]
    private TextElement jobPointText = null!;

    [Stored]
    private TextElement getSkillsNoteText = null!;

    [Stored]
    private TextElement getSkillButtonText = null!;

    /// <summary>Marks a job that the player has got here.</summary>
    [Stored]
    private UIElement earnedImage = null!;

    /// <summary>Leads to the board of that job.</summary>
    [Stored]
    public Button ShowJobBoardButton { get; set; } = null!;

    [Stored]
    public Button GetSkillButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    /// <summary>What would be lit, the node itself last.</summary>
    public JobBoardNode[] Path { get; private set; } = [];

    public void SetButtonView(JobBoardNode node, JobBoardNode[] path, JobBoardManager manager)
    {
        Path = path;
        var isKey = node.NodeType.HasFlag(JobBoardNodeType.Key);
        // Decides whether a price is shown. The node must be no key and not yet lit, the board's
        // job must be the player's, and each step of the path must be unlocked. An empty path
        // passes the last test.
        var isOpen = !isKey && !node.IsActivated && manager.TargetJob.IsActivated && Array.TrueForAll(path, static step => step.IsUnlocked);
        var cost = path.Sum(static step => step.NeedJobPoint);
        // Steps costing 10, 20 and 30 against 50 points give 60 > 50, so the price turns red. In
        // the job growth tutorial this is false whatever the cost; with no tutorial running, the
        // null compares as not true and the cost counts.
        var isTooDear = cost > manager.JobPoint.Value && ApplicationContext.Current.Tutorial?.IsJobGrowTutorial != true;

        jobPointBase.Show(isOpen);
        jobPointText.Text = isTooDear ? $"<color=red>{cost}</color>" : $"{cost}";
        getSkillsNoteText.Text = isOpen && path.Length > 1 ? Term.Job.GetSkillsNote.GetTermFormat(path.Length) : "";
        // A lit node that releases a job swaps the learning button for the one that leads to that
        // job's board.
        var hasGivenJob = node is { IsActivated: true, ReleaseJobId: not 0 };
        earnedImage.Show(hasGivenJob);
        ShowJobBoardButton.Show(hasGivenJob);
        GetSkillButton.Show(!isKey && !hasGivenJob);
        // The price is not read here, so a dear path changes the label but does not by itself
        // disable the button.
        GetSkillButton.Interactable = node is { CanActivate: true, IsActivated: false };
        // The order matters: a lit node reads as learned whatever its price, a closed one never
        // complains of missing points, and a path of several steps speaks of skills even when its
        // last node gives a job.
        getSkillButtonText.Text = node.IsActivated ? "已習得"
            : !isOpen ? Term.Job.GetSkill.GetTerm()
            : isTooDear ? Term.Job.LackOfJobPointsTitle.GetTerm()
            : path.Length > 1 ? Term.Job.GetSkills.GetTerm()
            : node.ReleaseJobId != 0 ? "取得職業"
            : Term.Job.GetSkill.GetTerm();
    }
}

/// <summary>One seal of a key: the job, and how far it must be mastered.</summary>
public sealed class JobBoardLockConditionPresenter : SolvanePresenterBase<JobBoardSeal>
{
    [Stored]
    private UIElement achievedImage = null!;

    [Stored]
    private RoleIconMiniSetter roleIcon = null!;

    [Stored]
    private TextElement jobNameText = null!;

    [Stored]
    private JobMasterSpriteSelector masterSpriteSelector = null!;

    [Stored]
    private TextElement masterText = null!;

    public override void Initialize(JobBoardSeal seal, SceneSharedParameters sceneShared)
    {
        // This and the next lookup index directly, so the job, and the pair of seal and job, must
        // be in the master data.
        var job = JobMasterCache.ByJobId[seal.TargetJobId];
        var level = JobBoardSealMasterCache.BySealIdAndJobId[(seal.SealId, seal.TargetJobId)].MasterCondition;
        achievedImage.ShowInPlace(seal.IsUnlocked);
        // A seal already met is dimmed to 0.6 so that the open ones stand out. The CanvasGroup
        // must sit on this same object.
        GetComponent<CanvasGroup>()!.Alpha = seal.IsUnlocked ? 0.6f : 1;
        (roleIcon.RoleType, jobNameText.Text) = (job.RoleType, Term.Job.SealTargetJob.GetTermFormat(job.JobName));
        (masterSpriteSelector.JobMasterLevel, masterText.Text) = ((int)level, level.ToLabelName());
    }
}
