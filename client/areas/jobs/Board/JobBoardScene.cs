using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Areas.Tutorial.Scripts;

namespace Solvane.Quorin.Areas.Job.Scenes;

/// <summary>The board of one job, on which the player spends job points.</summary>
public sealed class JobBoardScene : CampSceneBase
{
    private bool isTutorialSummary;

    [Stored]
    private JobBoardPresenter jobBoardPresenter = null!;

    [Stored]
    private JobPointPresenter jobPointPresenter = null!;

    [Stored]
    private UIElement footerRoom = null!;

    public JobBoardManager Manager => field ??= new();

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => !Args.IsLobbyDeckModifying;

    public override bool UseDefaultTransitionAnimation => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new JobBoardBackgroundSceneArgs());

    /// <summary>The player sees the nodes light up that they have tapped.</summary>
    protected override bool KeepsPlace => Args.ActivatedNodeId > 0;

    /// <summary>The popup of a node may have turned to another job.</summary>
    protected override bool IsOutdated => base.IsOutdated || Manager.TargetJobId != Args.TargetJobId;

    private JobBoardSceneArgs Args => (JobBoardSceneArgs)RawArg!;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (TutorialJobGrow.IsTutorial && isTutorialSummary)
        {
            isTutorialSummary = false;
            TutorialJobGrow.AfterActivation(this);
        }
        else if (TutorialJobGrow.IsTutorial)
        {
            TutorialJobGrow.OnBoard(this);
        }
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Manager.CanTap.Value ? base.GlobalBack(backType) : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        jobBoardPresenter.Initialize(Manager, SceneShared);
        jobPointPresenter.Initialize(Observable.Never<Scripts.Job>(), SceneShared);
        NavigationService.Current.CurrentScene.CombineLatest(OnNavigation, (top, isOnItsWay) => top == this && !isOnItsWay).Where(static isFree => isFree)
            .Subscribe(_ => jobBoardPresenter.HideChoiceAnimation()).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        Manager.UpdateJobBoardManager(Args.TargetJobId, Args.CanChangeRole, Args.IsLobbyDeckModifying, Args.TargetDeck);
        return Manager.GetBoardData();
    }

    protected override IObservable<Unit> RenewAsync()
    {
        if (Manager.TargetJobId == Args.TargetJobId)
        {
            return base.RenewAsync();
        }

        Args.TargetJobId = Manager.TargetJobId;
        return ComeBackAsync();
    }

    protected override void Fill(Arrival arrival)
    {
        // Whoever comes back to these arguments later must not light the node again.
        var activated = Args.ActivatedNodeId;
        (Args.ActivatedNodeId, Args.TargetJobId) = (0, Manager.TargetJobId);
        footerRoom.Show(HasFooter);
        jobBoardPresenter.UpdateInfo(isOtherBoard: activated == 0);
        if (activated > 0)
        {
            isTutorialSummary = TutorialJobGrow.IsTutorial;
            jobBoardPresenter.ActivateNodes(activated, Args.IsAutoActivation);
        }
    }
}
