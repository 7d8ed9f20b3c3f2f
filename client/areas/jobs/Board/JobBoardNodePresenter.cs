using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Job.Presenters;

public sealed record JobBoardNodePresenterArgs(JobBoardNode Node, JobBoardEditorPresenter Board);

/// <summary>A node on the board: its picture, its price, and the popup that a tap opens.</summary>
public sealed class JobBoardNodePresenter : SolvanePresenterBase<JobBoardNodePresenterArgs>
{
    private const float SheetMiddle = 320;

    private JobBoardEditorPresenter board = null!;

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
    private TextElement? nextJobNameText = null;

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
        set => choiceMarker.ShowInPlace(field = value);
    }

    public string SkillName => Node.Skill?.Name ?? Node.NodeType switch
    {
        JobBoardNodeType.StartPoint => Term.Job.NodeStart.GetTerm(),
        JobBoardNodeType.AdvancedJobEvolution => Node.ReleaseJobName,
        JobBoardNodeType.JobSkillLevelUp or JobBoardNodeType.JobSkillEffectLevelUp => "技能等級UP",
        _ => Term.Job.NodeNoData.GetTerm(),
    };

    private JobBoardManager Manager => board.Manager;

    private bool LeadsNowhere => Node is { NodeType: JobBoardNodeType.AdvancedJobEvolution, ReleaseJobId: 0 };

    private string PopupName => Node.NodeType switch
    {
        var type when type.HasFlag(JobBoardNodeType.SpSkill) => SceneNames.JobBoardSPSkillPopup,
        var type when type.HasFlag(JobBoardNodeType.JobSkillLevelUp) => SceneNames.JobBoardCommandSkillPopup,
        JobBoardNodeType.JobSkillEffectLevelUp => SceneNames.JobBoardCommandSkillDetailPopup,
        JobBoardNodeType.Key => SceneNames.JobBoardLockPopup,
        JobBoardNodeType.AdvancedJobEvolution => SceneNames.JobBoardNextJobPopup,
        _ => SceneNames.JobBoardOtherSkillPopup,
    };

    public override void Initialize(JobBoardNodePresenterArgs argument, SceneSharedParameters sceneShared)
    {
        (Node, board) = argument;
        var row = JobBoardTypeMasterCache.ByBoardTypeAndNodeId[(Node.JobMaster.JobBoardType, Node.NodeId)];
        var element = GetComponent<UIElement>()!;
        Place = new(row.CoordinateX, row.CoordinateY);
        element.Margin.Value = new(SheetMiddle + Place.X - (UIElement.Absolute(element.Width, 0) / 2), 0, 0, Place.Y - (UIElement.Absolute(element.Height, 0) / 2));
        SceneObject.Name = Term.Job.NodeName.GetTermFormat(Node.NodeId);
        IsSelected = false;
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
            background.Image.Sprite = spriteSelector.GetLockIconSprite(!Node.IsUnlocked);
        }
    }

    /// <summary>Ends when the next node may follow.</summary>
    public IObservable<Unit> ShowOpenAnimation()
    {
        Node.IsActivated = IsLit.Value = true;
        SolvaneAudioPlayer.SE.Play("SE_0414");
        if (ApplicationContext.Current.Tutorial?.IsJobGrowTutorial != true)
        {
            Manager.JobPoint.Value -= Node.NeedJobPoint;
        }

        IsSelected = false;
        jobPointBase.ShowInPlace(false);
        skillOpenEffect.PlayAsync().Subscribe().AddTo(LifetimeDisposables);
        Observable.ReturnUnit().Delay(secondsOfUpdateBackgroundImage).Subscribe(_ => SetBackGround()).AddTo(LifetimeDisposables);
        return Observable.ReturnUnit().Delay(secondsOfActivationAnimationInterval);
    }

    private void ShowPicture()
    {
        var role = Node.JobMaster.RoleType;
        var badge = spriteSelector.GetTargetJobIconSprite(Node.NodeType, role);
        targetJobIcon?.Sprite = badge;
        targetJobIcon?.Show(badge is not null);
        avatarImage?.JobId = Node.ReleaseJobId;
        nextJobNameText?.Text = LeadsNowhere ? Term.Job.NodeNoData.GetTerm() : Node.ReleaseJobName;
        if (Node.Skill is { } support)
        {
            background.Bind(support.GetIcon());
        }
        else if (Manager.TargetJob.SkillRaisedBy(Node) is { } skill)
        {
            var icon = Node.NodeType.HasFlag(JobBoardNodeType.JobSkillLevelUp) ? skill.Icon : skill.ExtraSkillIcon;
            icon?.Subscribe(sprite => background.Image.Sprite = sprite).AddTo(LifetimeDisposables);
        }
        else if (Node.NodeType == JobBoardNodeType.StartPoint)
        {
            background.Image.Sprite = spriteSelector.GetRoleSprite(role);
        }
        else if (avatarImage is not null)
        {
            background.ShowInPlace(LeadsNowhere);
        }
    }

    public IObservable<Unit> OpenPopup()
    {
        if (!Manager.CanTap.Value)
        {
            return Observable.ReturnUnit();
        }

        board.Choose(this);
        return NavigationService.Current.NavigateAsync(new JobBoardSkillPopupSceneBaseArgs(PopupName, Node, Manager), keepCurrentScene: true);
    }

    private IObservable<Unit> OpenJobDetail() => Node.ReleaseJobId == 0 || !Manager.CanTap.Value
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateAsync(
            new JobDetailSceneArgs
            {
                TargetJob = Manager.JobOf(Node.ReleaseJobId), TargetDeck = Manager.TargetDeck, IsLobbyDeckModifying = Manager.IsLobbyDeckModifying, IsStackOperationNone = true,
            },
            SceneStackOperation.None);
}
