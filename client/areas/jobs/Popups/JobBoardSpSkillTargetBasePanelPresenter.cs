using Solvane.Quorin.Areas.Job.Scripts;

namespace Solvane.Quorin.Areas.Job.Presenters;

/// <summary>Tells which jobs the support skill of a node serves.</summary>
public sealed class JobBoardSpSkillTargetBasePanelPresenter : SolvanePresenterBase<ReactiveProperty<JobBoardNode>>
{
    [Stored]
    private JobSpriteSelector spriteSelector = null!;

    [Stored]
    private Image targetIcon = null!;

    [Stored]
    private TextElement text = null!;

    public override void Initialize(ReactiveProperty<JobBoardNode> shown, SceneSharedParameters sceneShared) => shown.Subscribe(node =>
    {
        targetIcon.Sprite = spriteSelector.GetTargetJobIconSprite(node.NodeType, node.JobMaster.RoleType);
        text.Text = node.NodeType switch
        {
            JobBoardNodeType.JobSpSkill => $"職業專用：{node.JobMaster.JobName}",
            JobBoardNodeType.RoleSpSkill => $"對所有{node.JobMaster.RoleType.ToLabelName()}的職業都有效",
            _ => "對所有職業都有效",
        };
    }).AddTo(LifetimeDisposables);
}
