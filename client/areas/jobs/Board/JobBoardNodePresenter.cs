using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Job.Presenters;

public sealed record JobBoardNodePresenterArgs(JobBoardNode Node, JobBoardManager Manager);

/// <summary>A node on the board: its picture, its price, and the popup that a tap opens.</summary>
public sealed class JobBoardNodePresenter : SolvanePresenterBase<JobBoardNodePresenterArgs>
{
    private const float SheetMiddle = 320;

    private JobBoardManager manager = null!;

    [Stored]
    private JobSpriteSelector spriteSelector = null!;

    [Stored]
    private ObservableLongPointerDownTrigger tapTrigger = null!;

    [Stored]
    private UIElement jobPointBase = null!;

    [Stored]
    private TextElement jobPointText = null!;

    [Stored]
    private Image activatedFrameImage = null!;

    [Stored]
    private UIElement choiceMarker = null!;

    [Stored]
    private LightBurst skillOpenEffect = null!;

    [Stored]
    private DynamicImage background = null!;

    [Stored]
    private Image? targetJobIcon = null;

    /// <summary>Only nodes that release a job have it, like the name.</summary>
    [Stored]
    private AvatarView? avatarImage = null;

    [Stored]
    private JobNamePlate? namePlate = null;

    [Stored]
    private float secondsOfUpdateBackgroundImage = 0.12f;

    [Stored]
    private float secondsOfActivationAnimationInterval = 0.3f;

    public JobBoardNode Node { get; set; } = null!;

    /// <summary>From the middle of the board's lower edge.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>As the player sees it, which lags behind the node while others are lit before it.</summary>
    public ReactiveProperty<bool> IsLit { get; } = new();

    public bool IsSelected
    {
        get;
        private set => choiceMarker.ShowInPlace(field = value);
    }

    public string SkillName => Node.Skill?.Name ?? Node.NodeType switch
    {
        JobBoardNodeType.StartPoint => Term.Job.NodeStart.GetTerm(),
        JobBoardNodeType.AdvancedJobEvolution => Node.ReleaseJobName,
        JobBoardNodeType.JobSkillLevelUp => "技能等級提升",
        JobBoardNodeType.JobSkillEffectLevelUp => "技能等級提升",
        _ => Term.Job.NodeNoData.GetTerm(),
    };

    private bool LeadsNowhere => Node is { NodeType: JobBoardNodeType.AdvancedJobEvolution, ReleaseJobId: 0 };

    private JobBoardSkillPopupSceneBaseArgs PopupArgs => Node.NodeType switch
    {
        var type when type.HasFlag(JobBoardNodeType.SpSkill) => new JobBoardSpSkillPopupSceneArgs(),
        var type when type.HasFlag(JobBoardNodeType.JobSkillLevelUp) => new JobBoardCommandSkillPopupSceneArgs(),
        JobBoardNodeType.JobSkillEffectLevelUp => new JobBoardCommandSkillDetailPopupSceneArgs(),
        JobBoardNodeType.Key => new JobBoardLockPopupSceneArgs(),
        JobBoardNodeType.AdvancedJobEvolution => new JobBoardNextJobPopupSceneArgs(Node.ReleaseJobId),
        _ => new JobBoardOtherSkillPopupSceneArgs(),
    };

    public override void Initialize(JobBoardNodePresenterArgs argument, SceneSharedParameters sceneShared)
    {
        (Node, manager) = argument;
        var row = JobBoardTypeMasterCache.ByBoardTypeAndNodeId[(Node.JobMaster.JobBoardType, Node.NodeId)];
        var element = GetComponent<UIElement>()!;
        Place = new(row.CoordinateX, row.CoordinateY);
        element.Margin.Value = new(SheetMiddle + Place.X - (UIElement.Absolute(element.Width, 0) / 2), 0, 0, Place.Y - (UIElement.Absolute(element.Height, 0) / 2));
        SceneObject.Name = Term.Job.NodeName.GetTermFormat(Node.NodeId);
        HideChoiceAnimation();
        ShowPicture();
        SetBackGround();
        if (Node.NodeType != JobBoardNodeType.StartPoint && !LeadsNowhere)
        {
            tapTrigger.SubscribeClick(sceneShared.CanUserInput, OpenPopup).AddTo(LifetimeDisposables);
            tapTrigger.SubscribeLongPointerDown(sceneShared.CanUserInput, OpenJobDetail).AddTo(LifetimeDisposables);
        }
    }

    public void SetBackGround()
    {
        var isLit = IsLit.Value = Node.IsActivated;
        var tint = isLit || LeadsNowhere ? Color.White : JobCommon.Unlit;
        activatedFrameImage.Sprite = spriteSelector.GetFrameSprite(Node.NodeType, isLit);
        background.Image.Color = Node.NodeType == JobBoardNodeType.Key ? Color.White : tint;
        avatarImage?.Tint = tint;
        jobPointBase.ShowInPlace(!isLit && !LeadsNowhere && Node.NodeType is not (JobBoardNodeType.Key or JobBoardNodeType.StartPoint));
        jobPointText.Text = Node.CanActivate ? $"{Node.NeedJobPoint}P" : $"<color=red>{Node.NeedJobPoint}P</color>";
        if (Node.NodeType == JobBoardNodeType.Key)
        {
            background.Image.Sprite = spriteSelector.GetLockIconForeSprite(!Node.IsUnlocked);
        }
    }

    /// <summary>Moves the marker here from whichever node has it.</summary>
    public void ShowChoiceAnimation()
    {
        foreach (var view in manager.Nodes.Values)
        {
            view.HideChoiceAnimation();
        }

        IsSelected = true;
    }

    public void HideChoiceAnimation() => IsSelected = false;

    /// <summary>Ends when the next node may follow.</summary>
    public IObservable<Unit> ShowOpenAnimation()
    {
        Node.IsActivated = IsLit.Value = true;
        SolvaneAudioPlayer.SE.Play("SE_0414");
        if (ApplicationContext.Current.Tutorial?.IsJobGrowTutorial != true)
        {
            manager.JobPoint.Value -= Node.NeedJobPoint;
        }

        HideChoiceAnimation();
        jobPointBase.ShowInPlace(false);
        skillOpenEffect.PlayAsync().Subscribe().AddTo(LifetimeDisposables);
        Observable.ReturnUnit().Delay(secondsOfUpdateBackgroundImage).Subscribe(_ => SetBackGround()).AddTo(LifetimeDisposables);
        return Observable.ReturnUnit().Delay(secondsOfActivationAnimationInterval);
    }

    public IObservable<Unit> OpenPopup()
    {
        if (!manager.CanTap.Value)
        {
            return Observable.ReturnUnit();
        }

        ShowChoiceAnimation();
        var args = PopupArgs;
        (args.Node, args.Manager) = (Node, manager);
        return NavigationService.Current.NavigateAsync(args, keepCurrentScene: true);
    }

    private void ShowPicture()
    {
        var role = Node.JobMaster.RoleType;
        var badge = spriteSelector.GetTargetJobIconSprite(Node.NodeType, role);
        targetJobIcon?.Sprite = badge;
        targetJobIcon?.Show(badge is not null);
        avatarImage?.JobId = Node.ReleaseJobId;
        namePlate?.ShowName(Node.ReleaseJobName, role);
        namePlate?.ShowInPlace(!LeadsNowhere);
        if (Node.Skill is { } support)
        {
            background.Bind(support.GetIcon());
        }
        else if (manager.TargetJob.SkillRaisedBy(Node) is { } skill)
        {
            var icon = Node.NodeType.HasFlag(JobBoardNodeType.JobSkillLevelUp) ? skill.Icon : skill.ExtraSkillIcon;
            icon?.Subscribe(sprite => background.Image.Sprite = sprite).AddTo(LifetimeDisposables);
        }
        else if (Node.NodeType == JobBoardNodeType.StartPoint)
        {
            background.Image.Sprite = spriteSelector.GetStartNodeSprite(role);
        }
        else if (avatarImage is not null)
        {
            background.ShowInPlace(LeadsNowhere);
        }
    }

    private IObservable<Unit> OpenJobDetail() => Node.ReleaseJobId == 0 || !manager.CanTap.Value
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateAsync(
            new JobDetailSceneArgs
            {
                TargetJob = manager.JobOf(Node.ReleaseJobId), TargetDeck = manager.TargetDeck, IsLobbyDeckModifying = manager.IsLobbyDeckModifying, IsStackOperationNone = true,
            },
            SceneStackOperation.None);
}
