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

    public JobBoardManager Manager { get; private set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => !Args.IsLobbyDeckModifying;

    public override bool UseDefaultTransitionAnimation => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new JobBoardBackgroundSceneArgs());

    private JobBoardSceneArgs Args => (JobBoardSceneArgs)RawArg!;

    public override IObservable<Unit> PrepareAsync()
    {
        Manager = new(Args.TargetJobId, Args.CanChangeRole, Args.IsLobbyDeckModifying, Args.TargetDeck);
        return Manager.GetBoardData().SelectMany(_ => base.PrepareAsync());
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        if (options.HasFlag(NavigationOptions.NavigateBack))
        {
            jobBoardPresenter.HideChoiceAnimation();
        }

        if (stayVisible && Args.ActivatedNodeId < 1 && Manager.TargetJobId == Args.TargetJobId)
        {
            return base.AdaptAsync(stayVisible, options);
        }

        var (args, activated) = (Args, Args.ActivatedNodeId);
        var isOtherBoard = !stayVisible || (activated < 1 && Manager.TargetJobId != args.TargetJobId);
        Manager.UpdateJobBoardManager(stayVisible ? Manager.TargetJobId : args.TargetJobId, args.CanChangeRole, args.IsLobbyDeckModifying, args.TargetDeck);
        return Manager.GetBoardData().SelectMany(_ =>
        {
            // Whoever comes back to these arguments later must not light the node again.
            (args.ActivatedNodeId, args.TargetJobId) = (0, Manager.TargetJobId);
            FitToFooter();
            jobBoardPresenter.UpdateInfo(isOtherBoard);
            if (activated > 0)
            {
                isTutorialSummary = TutorialJobGrow.IsTutorial;
                jobBoardPresenter.ActivateNodes(activated, args.IsAutoActivation);
            }

            return base.AdaptAsync(stayVisible, options);
        });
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
        FitToFooter();
        jobBoardPresenter.Initialize(Manager, SceneShared);
        jobPointPresenter.Initialize(Observable.Return(Manager.TargetJob), SceneShared);
    }

    private void FitToFooter() => footerRoom.Show(HasFooter);
}
