using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Areas.User.Presenters;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Job.Scenes;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>One job, with the ways to take it up, to its skills and to its board.</summary>
public sealed class JobDetailScene : CampSceneBase
{
    private readonly ReactiveProperty<Job> job = new(Observable.Never<Job>());

    [Stored]
    private JobDetailPresenter jobDetailPresenter = null!;

    [Stored]
    private JobPointPresenter normalPointPresenter = null!;

    [Stored]
    private JobPointPresenter specialPointPresenter = null!;

    [Stored]
    private Button jobChangeButton = null!;

    [Stored]
    private Button jobSkillButton = null!;

    [Stored]
    private Button jobBoardButton = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool IsMiniHeader => Args.IsLobbyDeckModifying;

    public override bool HasFooter => !Args.IsLobbyDeckModifying;

    private static INavigationService Navigation => NavigationService.Current;

    private JobDetailSceneArgs Args => (JobDetailSceneArgs)RawArg!;

    private PlayerDeck Deck => ApplicationContext.Current.User.DeckManager.LatestOf(Args.TargetDeck);

    public bool CanChangeJob() => job.Value.IsActivated && job.Value.JobId != Deck.Job.JobId && job.Value.RoleType == Deck.RoleType;

    protected override void InitializeCore()
    {
        jobDetailPresenter.Initialize(job, SceneShared);
        normalPointPresenter.Initialize(job, SceneShared);
        specialPointPresenter.Initialize(job, SceneShared);
        BindClick(jobChangeButton, () => CanChangeJob()
            ? Navigation.NavigateAsync(new JobChangePopupSceneArgs { TargetJob = job.Value, TargetDeck = Deck }, keepCurrentScene: true)
            : Observable.ReturnUnit());
        BindClick(jobSkillButton, () => Navigation.NavigateAsync(new JobSkillListSceneArgs { TargetJob = job.Value }));
        BindClick(jobBoardButton, () => Navigation.NavigateAsync(
            new JobBoardSceneArgs { TargetJobId = job.Value.JobId, TargetDeck = Args.TargetDeck, IsLobbyDeckModifying = Args.IsLobbyDeckModifying },
            Args.IsStackOperationNone ? SceneStackOperation.None : SceneStackOperation.Push));
    }

    /// <summary>The job may have grown, or come to the player, since the arguments were made.</summary>
    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override void Fill(Arrival arrival)
    {
        job.SetValueAndForceNotify(ApplicationContext.Current.User.JobInfo.Jobs.GetValueOrDefault(Args.TargetJob.JobId, Args.TargetJob));
        jobChangeButton.GetComponent<ImprexApplier>()!.SwitchPattern(CanChangeJob() ? ImprexPattern.Primary : ImprexPattern.Secondary);
    }
}

/// <summary>A job at a glance: the avatar in its clothes, its ranks and its two skills.</summary>
public sealed class JobDetailPresenter : SolvanePresenterBase<IObservable<Job>>
{
    [Stored]
    private JobHeadingPresenter heading = null!;

    /// <summary>Takes the colour of the role.</summary>
    [Stored]
    private ImageElement roleBgImage = null!;

    [Stored]
    private TextElement jobDescriptionText = null!;

    [Stored]
    private AvatarView avatar = null!;

    [Stored]
    private UserParameterPresenter parameterPresenter = null!;

    [Stored]
    public DeckJobSkillPresenter[] JobSkillPresenters { get; set; } = [];

    public override void Initialize(IObservable<Job> jobs, SceneSharedParameters sceneShared)
    {
        Array.ForEach(JobSkillPresenters, view => view.Initialize(null, sceneShared));
        jobs.Subscribe(job =>
        {
            heading.ShowJob(job);
            roleBgImage.Source!.Color = SolvaneColor.RoleTagColor.GetColor(job.RoleType);
            jobDescriptionText.Text = job.JobDescription;
            (avatar.JobId, avatar.Tint) = (job.JobId, job.IsActivated ? Color.White : JobCommon.Unlit);
            parameterPresenter.UpdateInfo(UserParameterPresenterArgs.RanksOf(job));
            foreach (var (view, skill) in JobSkillPresenters.Zip(job.JobSkills))
            {
                view.Model.Value = skill;
            }
        }).AddTo(LifetimeDisposables);
    }
}
