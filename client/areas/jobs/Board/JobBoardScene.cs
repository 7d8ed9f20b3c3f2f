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

    private JobBoardSceneArgs Args => (JobBoardSceneArgs)RawArg!;

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        if (options.HasFlag(NavigationOptions.NavigateBack))
        {
            jobBoardPresenter.HideChoiceAnimation();
        }

        return base.Enter(stayVisible, options);
    }

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (TutorialJobGrow.IsTutorial && isTutorialSummary)
        {
            isTutorialSummary = false;
            TutorialJobGrow.AfterActivation(this);
        }
        else if (TutorialJobGrow.IsTutorial && !stayVisible)
        {
            TutorialJobGrow.OnBoard(this);
        }
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Manager.CanTap.Value ? base.GlobalBack(backType) : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        jobBoardPresenter.Initialize(Manager, SceneShared);
        jobPointPresenter.Initialize(Observable.Never<Scripts.Job>(), SceneShared);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (IsAsItWas(arrival))
        {
            return base.ArriveAsync(arrival);
        }

        Manager.UpdateJobBoardManager(
            arrival == Arrival.Staying ? Manager.TargetJobId : Args.TargetJobId, Args.CanChangeRole, Args.IsLobbyDeckModifying, Args.TargetDeck);
        return Manager.GetBoardData();
    }

    protected override void Fill(Arrival arrival)
    {
        if (IsAsItWas(arrival))
        {
            return;
        }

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

    /// <summary>A popup above the board may have turned to another job.</summary>
    private bool IsAsItWas(Arrival arrival) => arrival == Arrival.Staying && Manager.TargetJobId == Args.TargetJobId;
}
