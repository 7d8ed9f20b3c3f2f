/*
 * Repaints an icon, a coloured plate and a line of text whenever the shown node changes, telling
 * whether its skill works for one job, for a role or for all jobs.
 */
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Job.Presenters;

/// <summary>Tells which jobs the support skill of a node serves.</summary>
public sealed class JobBoardSpSkillTargetBasePanelPresenter : SolvanePresenterBase<ReactiveProperty<JobBoardNode>>
{
    [Stored]
    private JobSpriteSelector spriteSelector = null!;

    [Stored]
    private Image targetIcon = null!;

    /// <summary>Lies below the name of a job, in the colour of its role.</summary>
    [Stored]
    private Image plate = null!;

    [Stored]
    private TextElement text = null!;

    /// <summary>
    /// Subscribing passes on the value already held, so the panel is painted at once. The
    /// subscription lasts until LifetimeDisposables is disposed.
    /// </summary>
    public override void Initialize(ReactiveProperty<JobBoardNode> shown, SceneSharedParameters sceneShared) => shown.Subscribe(node =>
    {
        var (role, isForJob) = (node.JobMaster.RoleType, node.NodeType == JobBoardNodeType.JobSpSkill);
        // A skill for a single job borrows the icon of its role, since the text already names the
        // job.
        targetIcon.Sprite = spriteSelector.GetTargetJobIconSprite(isForJob ? JobBoardNodeType.RoleSpSkill : node.NodeType, role);
        // Clear hides the plate from the eye while the object stays active.
        plate.Color = isForJob ? SolvaneColor.RoleTagColor.GetColor(role) : Color.Clear;
        text.Source!.Color = isForJob ? Color.White : node.NodeType == JobBoardNodeType.RoleSpSkill ? role.ToFontColor() : SolvaneColor.UIFontColor.Dark;
        text.Text = node.NodeType switch
        {
            JobBoardNodeType.JobSpSkill => $"職業專用：{node.JobMaster.JobName}",
            JobBoardNodeType.RoleSpSkill => $"對所有{node.JobMaster.RoleType.ToLabelName()}的職業都有效",
            _ => "對所有職業都有效",
        };
    }).AddTo(LifetimeDisposables);
}
