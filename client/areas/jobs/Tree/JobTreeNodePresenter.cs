/*
 * Draws a job tree onto places laid out beforehand: nodes show jobs, and paths light the lines
 * between them. Each component knows its own position and looks itself up in the JobTree it is
 * handed, hiding itself when nothing stands there. The same components can therefore serve one
 * role after another. JobTreeScene calls UpdateInfo on the nodes and Initialize on the paths for
 * each redraw.
 */
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Job.Presenters;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>One place of the tree. It shows whichever job of the role stands there.</summary>
public sealed class JobTreeNodePresenter : ScriptComponent
{
    [Stored]
    private JobSpriteSelector spriteSelector = null!;

    [Stored]
    private Image jobBackGround = null!;

    [Stored]
    private AvatarView avatar = null!;

    [Stored]
    private JobNamePlate namePlate = null!;

    [Stored]
    private UIElement selectedPanel = null!;

    [Stored]
    private JobMasterSpriteSelector jobMasterSpriteSelector = null!;

    [Stored]
    public int JobRank { get; set; }

    [Stored]
    public JobTreeDispSeq OwnDispSeq { get; set; } = JobTreeDispSeq.UpperOrSingle;

    [Stored]
    public JobTreeDispSeq ParentDispSeq { get; set; } = JobTreeDispSeq.UpperOrSingle;

    [Stored]
    public ObservableLongPointerDownTrigger JobChangeLongPointerDownTrigger { get; set; } = null!;

    /// <summary>
    /// Null until UpdateInfo first finds a node. When a later tree has nothing at this place, the
    /// former job stays here while the place is hidden.
    /// </summary>
    public Job Job { get; private set; } = null!;

    /// <param name="currentJobId">The job to mark as the deck's.</param>
    public void UpdateInfo(JobTree tree, int currentJobId)
    {
        // The parent's position belongs to the key, because two jobs of one rank may share a
        // DispSeq under different parents.
        var node = Array.Find(tree.JobTreeNodes, node => (node.JobRank, node.DispSeq, node.ParentDispSeq) == (JobRank, OwnDispSeq, ParentDispSeq));
        this.ShowInPlace(node is not null);
        if (node is null)
        {
            return;
        }

        // The player's own data comes first. A job missing there falls back to the default master
        // data, so it can still be drawn, and that data must exist.
        Job = ApplicationContext.Current.User.JobInfo.Jobs.GetValueOrDefault(node.JobId) ?? JobMasterCache.DefaultDataByJobId[node.JobId];
        namePlate.ShowName(Job.JobName, Job.RoleType);
        jobBackGround.Sprite = spriteSelector.GetFrameSprite(JobBoardNodeType.AdvancedJobEvolution, Job.IsActivated);
        (avatar.JobId, avatar.Tint) = (Job.JobId, Job.IsActivated ? Color.White : JobCommon.Unlit);
        jobMasterSpriteSelector.JobMasterLevel = (int)Job.MasterLevel;
        selectedPanel.ShowInPlace(Job.JobId == currentJobId);
    }
}

/// <summary>The bracket from a job to the two that follow it. An arm shines when the player has the jobs at both its ends.</summary>
public sealed class JobTreePathPresenter : ScriptComponent
{
    [Stored]
    private int parentJobRank = 1;

    [Stored]
    private JobTreeDispSeq parentDispSeq = JobTreeDispSeq.UpperOrSingle;

    [Stored]
    private UIElement upperLight = null!;

    [Stored]
    private UIElement lowerLight = null!;

    /// <summary>
    /// Also writes Parent and Children into the tree's own node, so the links outlast this call and
    /// are seen by other users of the same tree.
    /// </summary>
    public void Initialize(JobTree jobTree)
    {
        var nodes = jobTree.JobTreeNodes;
        var parent = Array.Find(nodes, node => (node.JobRank, node.DispSeq) == (parentJobRank, parentDispSeq));
        this.ShowInPlace(parent is not null);
        if (parent is null)
        {
            return;
        }

        parent.Parent = Array.Find(nodes, node => node.JobId == parent.ParentJobId);
        // FindAll keeps the order of JobTreeNodes, and the arms rely on it: the first child
        // belongs to the upper arm, the second to the lower.
        parent.Children = Array.FindAll(nodes, node => node.ParentJobId == parent.JobId);
        // With the parent and only its second child activated, this arm stays dark and the lower
        // one shines. A lone child counts as the upper one.
        upperLight.ShowInPlace(parent is { IsActivated: true, Children: [{ IsActivated: true }, ..] });
        lowerLight.ShowInPlace(parent is { IsActivated: true, Children: [_, { IsActivated: true }, ..] });
    }
}
