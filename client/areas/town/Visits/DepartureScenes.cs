/*
 * Leads the player from a list of towns to an expedition under way. The list scene asks the server
 * for the targets when it is entered anew, and its response property rebuilds a row for each
 * target. A tap on a row runs Depart, which chains the question popup, the departure request, the
 * popup about the trip and the way back out of the list. The question answers with a tuple of
 * consent and greeting, and the greeting goes along with the request.
 */
using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Gather;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class SelectExpeditionTargetSceneArgs() : SceneArgsBase(SceneNames.SelectExpeditionTarget);

/// <summary>The towns that the player can set out for.</summary>
public sealed class SelectExpeditionTargetScene : SolvaneSceneBase
{
    private const int ArticleId = 900040;

    private readonly ReactiveProperty<ExpeditionSelectResponse> model = new();

    [Stored]
    private ScrollViewer scrollViewer = null!;

    [Stored]
    private PanelBase basePanel = null!;

    [Stored]
    private SelectExpeitionTargetItemPresenter itemPresenter = null!;

    [Stored]
    private TextElement healTimeSpan = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenter = null!;

    [Stored]
    private Button close = null!;

    /// <summary>
    /// Takes the same way back whatever the kind; the close button comes through here too, with the
    /// default kind.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateBackAsync().ToUnit();

    protected override void InitializeCore()
    {
        helpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
        close.SubscribeClick(SceneShared.CanUserInput, () => GlobalBack(default)).AddTo(LifetimeDisposables);
        // Runs for each response that ArriveAsync puts into the model. The old rows are cleared
        // before the refill, so that towns of an earlier answer do not stay, and the scroll
        // position is reset once the new rows stand.
        model.Subscribe(list =>
        {
            // Minutes have two digits and seconds are dropped: 2 hours, 5 minutes and 40 seconds
            // read "2:05".
            healTimeSpan.Text = $"{list.HealTimeSpan.Hours}:{list.HealTimeSpan.Minutes:D2}";
            basePanel.Clear();
            basePanel.Refill(itemPresenter, list.ExpeditionTargetResponse, (row, target) => row.Initialize(target, SceneShared));
            scrollViewer.ResetScrollPosition(forceUpdate: true);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Asks the server when the scene is entered anew. On another kind of arrival the rows already
    /// shown are kept and the arrival completes at once.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival != Arrival.Anew ? Observable.ReturnUnit() : new SolvaneClient().Gather.GetExpeditionSelectAsync().Do(list => model.Value = list).ToUnit();
}

public sealed class SelectExpeitionTargetItemPresenter : SolvanePresenterBase<ExpeditionTargetResponse>
{
    [Stored]
    private TownsmanPresenter townsman = null!;

    [Stored]
    private UIElement expUpTag = null!;

    [Stored]
    private UIElement relationTag = null!;

    [Stored]
    private TextElement relationText = null!;

    [Stored]
    private OnlineInformationPresenter onlineInformation = null!;

    private static INavigationService Navigation => NavigationService.Current;

    public override void Initialize(ExpeditionTargetResponse target, SceneSharedParameters sceneShared)
    {
        // Also for the question that follows.
        target.User.GatherTotalLevel = target.GatherResponses.Values.Sum(static place => place.Level);
        // ShowUser reads GatherTotalLevel from the user, so the sum has to be written before this.
        // Places at levels 3, 5 and 2 give 10.
        townsman.Initialize(Unit.Default, sceneShared);
        townsman.ShowUser(target.User);
        townsman.BindRow(target.User, sceneShared, () => Depart(target));
        // The presenter takes a property and not a plain user, so the row's user is wrapped in
        // one.
        onlineInformation.Initialize(new ReactiveProperty<Share.Responses.User.UserResponse?>(target.User), sceneShared);
        expUpTag.Show(target.IsExpUp);
        // The first match wins: a friend who is in the same guild too is marked as a friend.
        // Without a match the text is empty, and the next line hides the tag.
        relationText.Text = target.IsFriend ? "好友" : target.IsGuildMember ? "公會" : target.IsAssociationMember ? "聯盟" : "";
        relationTag.Show(relationText.Text.Length > 0);
    }

    /// <summary>
    /// Each step starts from the value of the one before. A refusal is dropped by the Where, so no
    /// request is sent and the player stays at the list. If the request fails, neither the trip's
    /// popup nor the way back follows.
    /// </summary>
    private static IObservable<Unit> Depart(ExpeditionTargetResponse target) => Navigation
        .PopupAsync<(bool IsConfirmed, string Message)>(new ConfirmExpeditionTargetSceneArgs(target))
        .Where(static answer => answer.IsConfirmed)
        .SelectMany(answer => new SolvaneClient().Gather.DepartureExpeditionAsync(target.User.Uid, answer.Message))
        .SelectMany(static trip => Navigation.ShowPopupAsync(new DepartureExpeditionPopupSceneArgs(trip, isNew: true)))
        .SelectMany(static _ => Navigation.NavigateBackAsync())
        .ToUnit();
}

public sealed class ConfirmExpeditionTargetSceneArgs(ExpeditionTargetResponse target) : PopupSceneArgsBase(SceneNames.ConfirmExpeditionTarget)
{
    public ExpeditionTargetResponse Target => target;
}

/// <summary>Answers whether the player sets out, and with what greeting.</summary>
public sealed class ConfirmExpeditionTargetScene : TownsmanPopupSceneBase<ConfirmExpeditionTargetSceneArgs>
{
    [Stored]
    private InputField helpMessage = null!;

    [Stored]
    private Button editButton = null!;

    /// <summary>
    /// Both answers are boxed, and must keep the shape (bool, string) that Depart asks for in
    /// PopupAsync.
    /// </summary>
    protected override object Refusal => (false, "");

    /// <summary>
    /// Read when ok is clicked, so it carries the text as it stands then.
    /// </summary>
    protected override object? Consent => (true, helpMessage.Text);

    protected override void InitializeCore()
    {
        // The base prepares the townsman and wires the two closing buttons; without this call the
        // popup could not give its answer.
        base.InitializeCore();
        editButton.SubscribeTap(SceneShared.CanUserInput, helpMessage.Select).AddTo(LifetimeDisposables);
    }

    protected override void Fill(ConfirmExpeditionTargetSceneArgs args)
    {
        Ask(args.Target.User, Term.Gather.ConfirmExpeditionTargetMessage);
        // Emptied at each filling, so that a greeting typed for one town is not sent to another.
        helpMessage.Text = "";
    }
}

/// <summary>
/// The flag isNew chooses title, sentence and avatar action: true for a trip just begun, false for
/// one already under way.
/// </summary>
public sealed class DepartureExpeditionPopupSceneArgs(ExpeditionStatusResponse expeditionStatus, bool isNew) : PopupSceneArgsBase(SceneNames.DepartureExpeditionPopup)
{
    public ExpeditionStatusResponse ExpeditionStatus => expeditionStatus;

    /// <summary>Whether the player has just set out.</summary>
    public bool IsNew => isNew;
}

public sealed class DepartureExpeditionPopupScene : ReportPopupSceneBase<DepartureExpeditionPopupSceneArgs>
{
    [Stored]
    private TextElement title = null!;

    [Stored]
    private TextElement remainTime = null!;

    [Stored]
    private AvatarView avatar = null!;

    protected override string Cue => "SE_1319";

    protected override bool CanGlobalBackCore() => false;

    protected override string Report(DepartureExpeditionPopupSceneArgs args)
    {
        var trip = args.ExpeditionStatus;
        title.Text = (args.IsNew ? Term.Gather.DepartureExpedition : Term.Gather.AlreadyExpedition).GetTerm();
        // Report runs at each filling, so the countdown belongs to the visit and not to the
        // scene's lifetime. Otherwise an earlier countdown could go on writing into the same text.
        GatherModel.CountDownTo(trip.ReturnDate).Subscribe(left => remainTime.Text = $"{Term.Gather.RemainRetunedExpedition.GetTerm()} {left}").AddTo(VisitDisposables);
        (avatar.Greeting, avatar.JobId) = (args.IsNew ? AvatarActionState.Run : AvatarActionState.Walk, ApplicationContext.Current.User.DeckManager.CurrentDeck.Value.Job.JobId);
        return (args.IsNew ? Term.Gather.DepartureExpeditionMessage : Term.Gather.AlreadyExpeditionMessage).GetTermFormat(trip.TargetUser.Name.ToPlainText());
    }
}
