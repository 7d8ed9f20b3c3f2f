/*
 * Lets the player pick the left or the right route and returns the choice as the result of the
 * popup. Both panels share one reactive property, owned by the scene: a tap on a panel writes its
 * own side there, and each panel listens to it to mark itself chosen or not. OK answers with the
 * value held at that moment, and the cancel button answers with Cancel. The panels also compare
 * the job at the end of their route with the job of the current deck.
 */
using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Areas.User.Presenters;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Job.Scenes;

/// <summary>Asks which way the player takes where a board divides.</summary>
public sealed class JobDecideRouteScene : SolvanePopupSceneBase<JobBoardNextJobRouteType>
{
    /// <summary>
    /// Starts at Left, so OK gives a valid route even when the player has tapped neither panel.
    /// </summary>
    private readonly ReactiveProperty<JobBoardNextJobRouteType> route = new(JobBoardNextJobRouteType.Left);

    [Stored]
    private NextJobPanelPresenter nextJobPanelLeftPresenter = null!;

    [Stored]
    private NextJobPanelPresenter nextJobPanelRightPresenter = null!;

    [Stored]
    private Button okButton = null!;

    [Stored]
    private Button cancelButton = null!;

    protected override void InitializeCore()
    {
        nextJobPanelLeftPresenter.Initialize(route, SceneShared);
        nextJobPanelRightPresenter.Initialize(route, SceneShared);
        BindClick(okButton, () => Answer(route.Value));
        BindClick(cancelButton, static () => Answer(JobBoardNextJobRouteType.Cancel));
    }

    protected override void Fill(Arrival arrival)
    {
        // The panels are filled only on a new arrival; otherwise they keep the jobs they already
        // show.
        if (arrival == Arrival.Anew)
        {
            var args = (JobDecideRouteSceneArgs)RawArg!;
            nextJobPanelLeftPresenter.ShowJob(args.NextJobIdLeft);
            nextJobPanelRightPresenter.ShowJob(args.NextJobIdRight);
        }
    }

    private static IObservable<Unit> Answer(JobBoardNextJobRouteType answer) => NavigationService.Current.NavigateBackAsync(answer).ToUnit();
}

/// <summary>The job at the end of one route, and how it differs from the present one.</summary>
public sealed class NextJobPanelPresenter : SolvanePresenterBase<ReactiveProperty<JobBoardNextJobRouteType>>
{
    /// <summary>
    /// The side this panel stands for. The two panels of a scene need different values, or one tap
    /// would mark both.
    /// </summary>
    [Stored]
    private JobBoardNextJobRouteType routeType = JobBoardNextJobRouteType.Left;

    [Stored]
    private UIElement selectPanel = null!;

    [Stored]
    private AvatarView avatarTexture = null!;

    [Stored]
    private JobNamePlate namePlate = null!;

    [Stored]
    private UIElement underConstructingJobIcon = null!;

    [Stored]
    private UserParameterPresenter parameterPresenter = null!;

    [Stored]
    public Button SelectButton { get; set; } = null!;

    public override void Initialize(ReactiveProperty<JobBoardNextJobRouteType> chosen, SceneSharedParameters sceneShared)
    {
        // The tap only writes the property. The look follows through the subscription below, which
        // also unmarks the other panel.
        SelectButton.SubscribeTap(sceneShared.CanUserInput, () => chosen.Value = routeType).AddTo(LifetimeDisposables);
        chosen.Subscribe(SetSelectedPanel).AddTo(LifetimeDisposables);
    }

    /// <param name="jobId">0 where the route leads to no job.</param>
    public void ShowJob(int jobId)
    {
        // An id without master data gives null, and the panel then shows the icon for a missing
        // job in place of the parameters.
        var job = JobMasterCache.DefaultDataByJobId.GetValueOrDefault(jobId);
        avatarTexture.JobId = jobId;
        var present = ApplicationContext.Current.User.DeckManager.GetCurrentDeck().Job;
        // With no job the plate reads 左 or 右 after the side, in the role of the deck's present
        // job.
        namePlate.ShowName(job?.JobName ?? (routeType == JobBoardNextJobRouteType.Left ? "左" : "右"), job?.RoleType ?? present.RoleType);
        underConstructingJobIcon.Show(job is null);
        parameterPresenter.Show(job is not null);
        if (job is not null)
        {
            // Goes from the present job to the offered one; the order of the arguments sets the
            // direction of the comparison.
            parameterPresenter.SetParameterTransitionText(present, job);
        }
    }

    public void SetSelectedPanel(JobBoardNextJobRouteType selected)
    {
        selectPanel.ShowInPlace(selected == routeType);
        avatarTexture.Tint = selected == routeType ? Color.White : JobCommon.Unlit;
    }
}
