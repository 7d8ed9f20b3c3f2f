/*
 * Shows past visitors and what each of them brought. The list scene loads the visits when it is
 * entered anew and rebuilds its rows from the visits property, with a notice when there are none.
 * A tap on a row fetches that visit's rewards and then opens the detail popup, which builds on the
 * shared report of host and visitor.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class VisitorHistoryListSceneArgs() : SceneArgsBase(SceneNames.VisitorHistoryList);

/// <summary>Who has helped in the town lately.</summary>
public sealed class VisitorHistoryListScene : CampSceneBase
{
    /// <summary>
    /// Starts as an empty array and not as null, because the subscriber reads its length.
    /// </summary>
    private readonly ReactiveProperty<ExpeditionStatusResponse[]> visits = new([]);

    [Stored]
    private ScrollViewer scrollViewer = null!;

    [Stored]
    private PanelBase historyPanel = null!;

    [Stored]
    private VisitorHistoryPresenter visitorHistoryPresenter = null!;

    [Stored]
    private ListEmptyPanelPresenter listEmptyPanelPresenter = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool UseDefaultTransitionAnimation => false;

    protected override void InitializeCore()
    {
        listEmptyPanelPresenter.SetDescription(Term.Gather.NotFoundVisitorHistory.GetTerm());
        visits.Subscribe(list =>
        {
            listEmptyPanelPresenter.Show(list.Length == 0);
            // Cleared before the refill, so that rows of an earlier answer do not remain.
            historyPanel.Clear();
            historyPanel.Refill(visitorHistoryPresenter, list, (row, visit) => row.Initialize(visit, SceneShared));
            scrollViewer.ResetScrollPosition(forceUpdate: true);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Another kind of arrival keeps the list that is there. A null reply becomes an empty list,
    /// which brings up the notice.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival != Arrival.Anew ? Observable.ReturnUnit() : new SolvaneClient().Gather.GetRecevieExpeditionHistoriesAsync().Do(list => visits.Value = list ?? []).ToUnit();
}

public sealed class VisitorHistoryPresenter : SolvanePresenterBase<ExpeditionStatusResponse>
{
    [Stored]
    private TownsmanPresenter townsman = null!;

    [Stored]
    private TextElement visitDate = null!;

    public override void Initialize(ExpeditionStatusResponse visit, SceneSharedParameters sceneShared)
    {
        visitDate.Text = visit.SelectableDate.To月日時分();
        townsman.Initialize(Unit.Default, sceneShared);
        // The visitor's greeting takes the place of the level; a null greeting lets the level
        // show.
        townsman.ShowUser(visit.VisitorUser, visit.Message);
        // The rewards are not part of the visit, so they are fetched at the tap, and the popup
        // waits for them.
        townsman.BindRow(visit.VisitorUser, sceneShared, () => new SolvaneClient().Gather.GetExpeditionRewardAsync(visit.Id)
            .SelectMany(rewards => NavigationService.Current.ShowPopupAsync(new VisitorHistoryDetailSceneArgs(visit, rewards))));
    }
}

public sealed class VisitorHistoryDetailSceneArgs(ExpeditionStatusResponse expeditionStatus, SolvaneObjectResponse[] rewards) : PopupSceneArgsBase(SceneNames.VisitorHistoryDetail)
{
    public ExpeditionStatusResponse ExpeditionStatus => expeditionStatus;

    public SolvaneObjectResponse[] Rewards => rewards;
}

public sealed class VisitorHistoryDetailScene : HelpReportSceneBase<VisitorHistoryDetailSceneArgs>
{
    [Stored]
    private TextElement exp = null!;

    /// <summary>
    /// A null cue makes the base's Fill skip the sound.
    /// </summary>
    protected override string? Cue => null;

    protected override string Report(VisitorHistoryDetailSceneArgs args)
    {
        exp.Text = $"{Term.Gather.Exp.GetTerm()} {args.ExpeditionStatus.TargetUserExp}";
        return Report(args.ExpeditionStatus, args.Rewards);
    }
}
