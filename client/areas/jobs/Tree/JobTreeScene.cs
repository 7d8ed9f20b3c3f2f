/*
 * Shows the job tree of one role and leads from a job to its board or its details.
 * SelectedRoleType drives the drawing: Fill or a tapped tab sets it, and the subscription made in
 * InitializeCore redraws the header, the nodes and the paths. On a new arrival the decks and the
 * tree are fetched before that. Depending on the arguments, the scene is either bound to the role
 * of one deck or lets the player turn through the roles.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Job.Scenes;

/// <summary>The jobs of a role and how they follow from each other.</summary>
public sealed class JobTreeScene : CampSceneBase
{
    [Stored]
    private JobTreeHeaderPresenter jobTreeHeaderPresenter = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    /// <summary>
    /// The title bar and the scene's own back button take turns, both following CanChangeRole.
    /// </summary>
    public override bool HasTitlebar => !Args.CanChangeRole;

    public override bool HasUniqueBackButton => Args.CanChangeRole;

    public override bool HasFooter => !Args.IsLobbyDeckModifying;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new JobTreeBackgroundSceneArgs());

    private static UserModel User => ApplicationContext.Current.User;

    private ReactiveProperty<RoleType> SelectedRoleType => jobTreeHeaderPresenter.RoleTabGroupPresenter.SelectedRoleType;

    private JobTreeSceneArgs Args => (JobTreeSceneArgs)RawArg!;

    private PlayerDeck Deck => User.DeckManager.LatestOf(Args.TargetDeck);

    protected override void InitializeCore()
    {
        // True takes in inactive children as well, so places hidden at this moment are wired too.
        foreach (var node in GetComponentsInChildren<JobTreeNodePresenter>(true))
        {
            // The handler reads node.Job at the tap, so one subscription serves whichever role is
            // drawn later. A long press opens the details even when a tap would open the board.
            node.JobChangeLongPointerDownTrigger.SubscribeClick(SceneShared.CanUserInput, () => Args.IsBoardChange ? OpenBoard(node) : NavigateToJobDetail(node, isStackOperationNone: false)).AddTo(LifetimeDisposables);
            node.JobChangeLongPointerDownTrigger.SubscribeLongPointerDown(SceneShared.CanUserInput, () => NavigateToJobDetail(node, isStackOperationNone: true)).AddTo(LifetimeDisposables);
        }

        jobTreeHeaderPresenter.Initialize(Unit.Default, SceneShared);
        // A subscription at once repeats the value already held. It is skipped because Fill has
        // not yet chosen a role to draw.
        SelectedRoleType.Skip(1).Subscribe(UpdateInfo).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    /// <summary>
    /// The decks come first because Deck.RoleType, read only after they have arrived, decides which
    /// tree to fetch. Using disposes the JobManager when the request ends, fails or is cancelled.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew ? base.ArriveAsync(arrival) : User.DeckManager.UpdateDeckManager()
        .SelectMany(_ => Observable.Using(static () => new JobManager(), manager => manager.UpdateTreeInfo(Deck.RoleType)))
        .ToUnit();

    /// <summary>
    /// On a return with free roles the chosen tab is kept; otherwise the deck's role is taken. The
    /// forced notice matters when the role is the same as before, since an ordinary assignment
    /// would redraw nothing.
    /// </summary>
    protected override void Fill(Arrival arrival) =>
        SelectedRoleType.SetValueAndForceNotify(arrival != Arrival.Anew && Args.CanChangeRole ? SelectedRoleType.Value : Deck.RoleType);

    private void UpdateInfo(RoleType role)
    {
        var tree = User.JobInfo.JobTree[role];
        jobTreeHeaderPresenter.UpdateInfo(Deck, Args.CanChangeRole);
        foreach (var node in GetComponentsInChildren<JobTreeNodePresenter>(true))
        {
            // With free roles 0 is passed in place of a job, so that no place is marked as the
            // deck's.
            node.UpdateInfo(tree, Args.CanChangeRole ? 0 : Deck.Job.JobId);
        }

        foreach (var path in GetComponentsInChildren<JobTreePathPresenter>(true))
        {
            path.Initialize(tree);
        }
    }

    private IObservable<Unit> OpenBoard(JobTreeNodePresenter node) => NavigationService.Current.NavigateAsync(
        new JobBoardSceneArgs { TargetJobId = node.Job.JobId, TargetDeck = Args.TargetDeck, CanChangeRole = Args.CanChangeRole, IsLobbyDeckModifying = Args.IsLobbyDeckModifying });

    private IObservable<Unit> NavigateToJobDetail(JobTreeNodePresenter node, bool isStackOperationNone) => NavigationService.Current.NavigateAsync(new JobDetailSceneArgs
    {
        TargetJob = node.Job, TargetDeck = Deck, CanChangeRole = Args.CanChangeRole, IsLobbyDeckModifying = Args.IsLobbyDeckModifying, IsStackOperationNone = isStackOperationNone,
    });
}
