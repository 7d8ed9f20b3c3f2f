using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Areas.Skill.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;

namespace Solvane.Quorin.Areas.Job.Scenes;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>Tells what a node gives, and what it costs to get there. The server is asked for the way each time.</summary>
public abstract class JobBoardSkillPopupSceneBase : SolvanePopupSceneBase
{
    private JobBoardNode[] path = [];

    [Stored]
    private JobLearnPresenter learnPresenter = null!;

    protected Button ShowJobBoardButton => learnPresenter.ShowJobBoardButton;

    protected ReactiveProperty<JobBoardNode> Node { get; } = new(Observable.Never<JobBoardNode>());

    protected JobBoardSkillPopupSceneBaseArgs Args => (JobBoardSkillPopupSceneBaseArgs)RawArg!;

    protected JobBoardManager Manager => Args.Manager;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (TutorialJobGrow.IsTutorial)
        {
            TutorialJobGrow.OnNode(this, learnPresenter.GetSkillButton);
        }
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Manager.CanTap.Value ? base.GlobalBack(backType) : Observable.ReturnUnit();

    public IObservable<Unit> GetSkillButton() => Args.Node.CanActivate
        ? NavigationService.Current.NavigateAsync(
            new JobBoardSkillConfirmPopupSceneArgs { TargetNodeId = Args.Node.NodeId, Nodes = learnPresenter.Path, Manager = Manager }, keepCurrentScene: true)
        : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        BindClick(learnPresenter.GetSkillButton, GetSkillButton);
        RegisterAsDefaultCancelButton(learnPresenter.CloseButton);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Manager.CalculateActivation(Args.Node.JobId, Args.Node.NodeId, isTutorial: false).Do(found => path = found).ToUnit();

    protected override void Fill(Arrival arrival)
    {
        learnPresenter.SetButtonView(Args.Node, path, Manager);
        Node.SetValueAndForceNotify(Args.Node);
    }
}

public class JobBoardCommandSkillPopupScene : JobBoardSkillPopupSceneBase
{
    [Stored]
    private CommandSkillDetailPresenter commandSkillDetailPresenter = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        commandSkillDetailPresenter.Initialize(Node.Select(node => Manager.TargetJob.SkillRaisedBy(node)), SceneShared);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Manager.GetBoardData().SelectMany(_ => base.ArriveAsync(arrival));
}

/// <summary>The same for the extra of a skill.</summary>
public sealed class JobBoardCommandSkillDetailPopupScene : JobBoardCommandSkillPopupScene;

public sealed class JobBoardOtherSkillPopupScene : JobBoardSkillPopupSceneBase;

public sealed class JobBoardSPSkillPopupScene : JobBoardSkillPopupSceneBase
{
    [Stored]
    private SupportSkillDetailPresenter spSkillDetailPresenter = null!;

    [Stored]
    private JobBoardSpSkillTargetBasePanelPresenter spSkillTargetBasePresenter = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Node.Take(1).Subscribe(node => spSkillDetailPresenter.Initialize(node.Skill!, SceneShared)).AddTo(LifetimeDisposables);
        Node.Subscribe(node => spSkillDetailPresenter.Skill.Value = node.Skill!).AddTo(LifetimeDisposables);
        spSkillTargetBasePresenter.Initialize(Node, SceneShared);
    }
}

/// <summary>Lists which jobs must be mastered before a key opens.</summary>
public sealed class JobBoardLockPopupScene : JobBoardSkillPopupSceneBase
{
    [Stored]
    private JobSpriteSelector spriteSelector = null!;

    [Stored]
    private Image lockImage = null!;

    [Stored]
    private TextElement conditionText = null!;

    [Stored]
    private PanelBase conditions = null!;

    [Stored]
    private JobBoardLockConditionPresenter conditionPrefab = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Node.Subscribe(SetConditionInfo).AddTo(LifetimeDisposables);
    }

    private void SetConditionInfo(JobBoardNode node)
    {
        lockImage.Sprite = spriteSelector.GetLockIconForeSprite(!node.IsUnlocked);
        conditionText.Text = node.IsUnlocked ? "封印已經解開了" : Term.Job.SealedBody.GetTerm();
        conditions.Refill(conditionPrefab, node.Seals ?? [], (row, seal) => row.Initialize(seal, SceneShared));
    }
}

public sealed class JobBoardNextJobPopupScene : JobBoardSkillPopupSceneBase
{
    private readonly ReactiveProperty<Job> targetJob = new(Observable.Never<Job>());

    [Stored]
    private JobDetailPresenter jobDetailPresenter = null!;

    [Stored]
    private Button toJobBoardButton = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Node.Subscribe(_ => targetJob.SetValueAndForceNotify(Manager.JobOf(((JobBoardNextJobPopupSceneArgs)Args).ShowJobId))).AddTo(LifetimeDisposables);
        jobDetailPresenter.Initialize(targetJob, SceneShared);
        BindClick(toJobBoardButton, ShowJobBoard);
        BindClick(ShowJobBoardButton, ShowJobBoard);
    }

    private IObservable<Unit> ShowJobBoard()
    {
        Manager.TargetJobId = targetJob.Value.JobId;
        return CancelDefault();
    }
}
