using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Job;
using Talmet.Quorin.Components.UI.Animation;
using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Solvane.Quorin.Areas.Job.Presenters;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>Lights nodes, by the player's choice or the server's proposal, and celebrates what comes of it.</summary>
public sealed class JobBoardPresenter : SolvanePresenterBase<JobBoardManager>
{
    private const int FramesAfterActivation = 30;
    private const float ScrollSeconds = 0.5f;

    private readonly SerialDisposable activation = new();
    private JobBoardManager manager = null!;

    /// <summary>The way that the server has proposed last.</summary>
    private int[] proposedNodeIds = [];

    [Stored]
    private JobHeadingPresenter heading = null!;

    [Stored]
    private Button autoGetButton = null!;

    [Stored]
    private Button jobSkillListButton = null!;

    [Stored]
    private Button changeJobButton = null!;

    [Stored]
    private ObservableLongPointerDownTrigger backgroundButton = null!;

    [Stored]
    private ScrollContentHost scrollHost = null!;

    /// <summary>Takes the taps on everything, the footer included, while the board is busy.</summary>
    [Stored]
    private UIElement footerPlaceHolder = null!;

    [Stored]
    private LightBurst jobMasterEffect = null!;

    [Stored]
    private LightBurst badgeEffect = null!;

    [Stored]
    public JobBoardEditorPresenter EditorPresenter { get; set; } = null!;

    private static INavigationService Navigation => NavigationService.Current;

    private Job Job => manager.TargetJob;

    public override void Initialize(JobBoardManager argument, SceneSharedParameters sceneShared)
    {
        manager = argument;
        activation.AddTo(LifetimeDisposables);
        EditorPresenter.Initialize(manager, sceneShared);
        manager.CanTap.Not().SubscribeToShow(footerPlaceHolder).AddTo(LifetimeDisposables);
        backgroundButton.SubscribeClick(sceneShared.CanUserInput, () => Observable.ReturnUnit().Do(_ => HideChoiceAnimation())).AddTo(LifetimeDisposables);
        Bind(autoGetButton, () => AutoActivateCalculation(0));
        Bind(jobSkillListButton, () => Navigation.NavigateAsync(new JobSkillListSceneArgs { TargetJob = Job }));
        Bind(changeJobButton, () => Navigation.NavigateAsync(new JobTreeSceneArgs
        {
            CanChangeRole = manager.CanChangeRole = true, TargetDeck = manager.TargetDeck, IsBoardChange = true, IsLobbyDeckModifying = manager.IsLobbyDeckModifying,
        }));

        void Bind(Button button, Func<IObservable<Unit>> action) =>
            button.SubscribeClick(sceneShared.CanUserInput, () => manager.CanTap.Value ? action() : Observable.ReturnUnit()).AddTo(LifetimeDisposables);
    }

    /// <summary>Draws the board anew.</summary>
    public void UpdateInfo(bool isOtherBoard)
    {
        EditorPresenter.Import();
        heading.ShowJob(Job, isNameColored: true);
        SetAutoGetButtonState();
        EnableUserInput();
        if (isOtherBoard)
        {
            LayoutScheduler.Instance.Layout(nameof(JobBoardPresenter));
            scrollHost.ScrollRect.VerticalNormalizedPosition = 0;
        }
    }

    public void HideChoiceAnimation()
    {
        foreach (var view in manager.Nodes.Values)
        {
            view.HideChoiceAnimation();
        }
    }

    public void DisableUserInput() => manager.CanTap.Value = false;

    public void EnableUserInput() => manager.CanTap.Value = true;

    public void ActivateNodes(int targetNodeId, bool isAutoActivation)
    {
        activation.Disposable = null;
        DisableUserInput();

        // The tutorial only pretends.
        var lit = ApplicationContext.Current.Tutorial?.IsJobGrowTutorial == true
            ? Observable.Defer(manager.Nodes[targetNodeId].ShowOpenAnimation)
            : Observable.Defer(() => new SolvaneClient().Job.ActivateNodesAsync(Job.JobId, targetNodeId, isAutoActivation))
                .Do(manager.UpdateBoardDataByResponse)
                .SelectMany(_ => OpenInTurn(isAutoActivation))
                .SelectMany(_ => AfterActivateAnimation())
                .SelectMany(_ => ShowJobRelease(targetNodeId));
        var arrived = SolvaneSceneBase.OnNavigation.Where(static isOnItsWay => !isOnItsWay).Take(1).DelayFrames(1);
        activation.Disposable = arrived.SelectMany(lit)
            .DelayFrames(FramesAfterActivation)
            .Ensure(() =>
            {
                manager.ActivateTargetNodeIds = [];
                EnableUserInput();
            })
            .Subscribe(_ => EditorPresenter.Redraw());
    }

    /// <param name="targetBranchNodeId">The node after the branch that the player has chosen, or 0.</param>
    public IObservable<Unit> AutoActivateCalculation(int targetBranchNodeId)
    {
        DisableUserInput();
        return new SolvaneClient().Job.AutoActivateCalculationAsync(Job.JobId, targetBranchNodeId)
            .SelectMany(reply => reply switch
            {
                { ResultCode: JobBoardActivationResultCode.Branch } => DecideMainRoute(),
                { ResultCode: JobBoardActivationResultCode.LackOfJobPoints } => Navigation.TellAsync(Term.Job.LackOfJobPointsTitle, Term.Job.LackOfJobPointsBody),
                { ResultCode: JobBoardActivationResultCode.Locked, ActivatedNodes: [] } => Navigation.TellAsync(Term.Job.SealedTitle, Term.Job.SealedBody),
                { ActivatedNodes: [] } => Navigation.TellAsync(Term.Job.AutoGet, Term.Job.JobBoardCannotGetSkills),
                _ => Propose(reply),
            })
            .Ensure(EnableUserInput);
    }

    private void SetAutoGetButtonState() => autoGetButton.Interactable = Job is { IsActivated: true, MasterLevel: not JobMasterLevel.FullyMastered };

    private IObservable<Unit> Propose(JobBoardAutoGetCheckResponse reply)
    {
        var last = manager.Nodes[reply.LastNodeId];
        proposedNodeIds = reply.ActivatedNodes;
        last.ShowChoiceAnimation();
        return ScrollAnimation(last.Place.Y).SelectMany(_ => Navigation.NavigateAsync(
            new JobBoardSkillConfirmPopupSceneArgs { TargetNodeId = reply.LastNodeId, Nodes = manager.NodesOf(reply), Manager = manager, IsAutoConfirmation = true },
            keepCurrentScene: true));
    }

    private IObservable<Unit> DecideMainRoute()
    {
        var board = Job.JobBoard!;
        var args = new JobDecideRouteSceneArgs
        {
            NextJobIdLeft = board.NextJobsByRouteType?[JobBoardNextJobRouteType.Left].JobId ?? 0,
            NextJobIdRight = board.NextJobsByRouteType?[JobBoardNextJobRouteType.Right].JobId ?? 0,
        };
        return Navigation.NavigateWithWaitResultAsync<JobBoardNextJobRouteType>(args, keepCurrentScene: true).SelectMany(route =>
            route == JobBoardNextJobRouteType.Cancel ? Observable.ReturnUnit() : AutoActivateCalculation(board.BranchChildNodeIdByRouteType![route]));
    }

    /// <summary>Brings a height of the board to the middle of what is seen of it.</summary>
    private IObservable<Unit> ScrollAnimation(float dest)
    {
        var (scroll, seen) = (scrollHost.ScrollRect, scrollHost.RectTransform.GetHeight());
        var (from, to) = (scroll.VerticalNormalizedPosition, Math.Clamp((dest - (seen / 2)) / (EditorPresenter.BoardHight - seen), 0, 1));
        scroll.StopMovement();
        return ObservableEasing.EaseInOutQuad(ScrollSeconds).Do(done => scroll.VerticalNormalizedPosition = float.Lerp(from, to, done)).LastOrDefaultAsync().ToUnit();
    }

    /// <summary>What is left when all ways have been walked to their ends lies scattered, and opens in the order of the proposal.</summary>
    private IObservable<Unit> OpenInTurn(bool isAutoActivation)
    {
        var ends = manager.Nodes.Values.Select(static view => view.Node).Where(static node => node.NodeType.HasFlag(JobBoardNodeType.AdvancedJobEvolution));
        if (Job.JobBoard?.NextJobsByRouteType is null)
        {
            ends = ends.SelectMany(static node => node.ParentNodes ?? []);
        }

        int[] order = isAutoActivation && ends.All(static node => node.IsActivated) ? proposedNodeIds : [.. manager.ActivateTargetNodeIds.Order()];
        return order.Select(id => Observable.Defer(manager.Nodes[id].ShowOpenAnimation)).Concat().LastOrDefaultAsync();
    }

    private IObservable<Unit> AfterActivateAnimation()
    {
        var level = Job.MasterLevel;
        if (level == manager.beforeMasterLevel)
        {
            return Observable.ReturnUnit();
        }

        manager.beforeMasterLevel = level;
        heading.MasterAtlas.JobMasterLevel = (int)JobMasterLevel.NotMastered;
        SetAutoGetButtonState();
        var shown = level == JobMasterLevel.FullyMastered ? ShowGoldMasterAnimation() : ShowSilverMasterAnimation();
        return shown.Do(_ => heading.MasterAtlas.JobMasterLevel = (int)level);
    }

    private IObservable<Unit> ShowSilverMasterAnimation() => ShineOnBadge(0.33f);

    private IObservable<Unit> ShowGoldMasterAnimation()
    {
        SolvaneAudioPlayer.SE.Play("SE_0421");
        return jobMasterEffect.PlayAsync().Delay(1f).SelectMany(_ => ShineOnBadge(0.27f));
    }

    private IObservable<Unit> ShineOnBadge(float seconds)
    {
        badgeEffect.PlayAsync().Subscribe().AddTo(LifetimeDisposables);
        return Observable.ReturnUnit().Delay(seconds);
    }

    private IObservable<Unit> ShowJobRelease(int activatedNodeId)
    {
        var (masteredId, releaseJobId) = (Job.JobId, manager.Nodes[activatedNodeId].Node.ReleaseJobId);
        return releaseJobId == 0 || manager.Jobs.ContainsKey(releaseJobId)
            ? manager.RenewRelatives().OrNothing()
            : new SolvaneClient().Job.GetUserJobsRelatedToReleaseJobAsync(masteredId, releaseJobId).SelectMany(related =>
            {
                var newJob = manager.UpdateJobsByResponse(related, releaseJobId);
                var isForCurrentDeck = newJob.RoleType == ApplicationContext.Current.User.DeckManager.GetCurrentDeck().Job.RoleType;
                UpdateSealInfo(masteredId);
                return Navigation.ShowPopupAsync(new JobReleaseSceneArgs(manager, newJob) { IsFollowed = isForCurrentDeck }).SelectMany(_ => isForCurrentDeck
                    ? Navigation.ShowPopupAsync(new JobChangePopupSceneArgs { TargetJob = newJob, Manager = manager })
                    : Observable.ReturnUnit());
            });
    }

    private void UpdateSealInfo(int unlockJobId) => manager.Jobs.Values
        .SelectMany(static job => job.JobBoard?.JobBoardNodes ?? [])
        .SelectMany(static node => node.Seals ?? [])
        .UnlockJob(unlockJobId, Job.MasterLevel);
}
