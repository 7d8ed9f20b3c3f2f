using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Gather;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

/// <summary>A spot in the town's street, and the visitor who waits there to be given work.</summary>
public sealed class ExpeditionVisitorPresenter : SolvanePresenterBase<(IReadOnlyReactiveProperty<GatherModel> Model, IObservable<ExpeditionStatusResponse?> Visits)>
{
    private ExpeditionStatusResponse? visit;

    [Stored]
    private AvatarView avatar = null!;

    private static INavigationService Navigation => NavigationService.Current;

    public override void Initialize((IReadOnlyReactiveProperty<GatherModel> Model, IObservable<ExpeditionStatusResponse?> Visits) argument, SceneSharedParameters sceneShared)
    {
        GetComponent<Button>()!.SubscribeClick(sceneShared.CanUserInput, () => Welcome(visit!, argument.Model.Value)).AddTo(LifetimeDisposables);
        argument.Visits.Subscribe(next =>
        {
            visit = next;
            this.ShowInPlace(next is not null);
            avatar.ShowUser(next?.VisitorUser);
        }).AddTo(LifetimeDisposables);
    }

    private static IObservable<Unit> Welcome(ExpeditionStatusResponse visit, GatherModel model) => Navigation
        .NavigateWithWaitResultAsync<bool>(new FoundVisitorPopupSceneArgs(visit), keepCurrentScene: true)
        .Where(static isWelcome => isWelcome)
        .SelectMany(_ => Navigation.NavigateWithWaitResultAsync<GatherId?>(new SelectVisitorHelpGatherPlaceSceneArgs(model, visit), keepCurrentScene: true))
        .Where(static place => place is not null)
        .SelectMany(place => new SolvaneClient().Gather.SelectHelpGatherPlaceAsync(visit.Id, place!.Value))
        .SelectMany(reply =>
        {
            var recipes = GatherModel.Take(reply.Results);
            return Navigation.ShowPopupAsync(new ExpeditionHelpResultSceneArgs(visit, reply.Results[0]))
                .SelectMany(_ => GatherModel.Announce(recipes, hasWait: true))
                .SelectMany(_ => model.Refresh(withGetRewards: false));
        });
}

public sealed class FoundVisitorPopupSceneArgs(ExpeditionStatusResponse expeditionStatus) : PopupSceneArgsBase(SceneNames.FoundVisitor)
{
    public ExpeditionStatusResponse ExpeditionStatus => expeditionStatus;
}

public sealed class FoundVisitorPopupScene : TownsmanPopupSceneBase<FoundVisitorPopupSceneArgs>
{
    [Stored]
    private TextElement voice = null!;

    protected override object Refusal => false;

    protected override object Consent => true;

    public static string GreetingOf(ExpeditionStatusResponse visit) => string.IsNullOrEmpty(visit.Message) ? Term.Gather.HelpMessageDefault.GetTerm() : visit.Message;

    protected override void Fill(FoundVisitorPopupSceneArgs args)
    {
        Ask(args.ExpeditionStatus.VisitorUser, Term.Gather.FoundVisitorMessage);
        voice.Text = GreetingOf(args.ExpeditionStatus);
    }
}

public sealed class SelectVisitorHelpGatherPlaceSceneArgs(GatherModel model, ExpeditionStatusResponse expeditionStatus) : PopupSceneArgsBase(SceneNames.SelectVisitorHelpGatherPlace)
{
    public GatherModel Model => model;

    public ExpeditionStatusResponse ExpeditionStatus => expeditionStatus;
}

/// <summary>Answers with the place where a visitor shall work, or with nothing.</summary>
public sealed class SelectVisitorHelpGatherPlaceScene : TownsmanPopupSceneBase<SelectVisitorHelpGatherPlaceSceneArgs>
{
    private readonly ReactiveProperty<GatherId> selected = new(GatherId.Mine);

    [Stored]
    private GatherSelectButtonPresenter[] gatherSelectButtons = [];

    protected override object? Refusal => null;

    protected override object Consent => selected.Value;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Array.ForEach(gatherSelectButtons, button => button.Initialize(selected, SceneShared));
    }

    protected override void Fill(SelectVisitorHelpGatherPlaceSceneArgs args)
    {
        Ask(args.ExpeditionStatus.VisitorUser, Term.Gather.SelectHelpGatherPlaceMessage);
        Array.ForEach(gatherSelectButtons, button => button.Place.ShowAtRest(args.Model.GatherPlaces[button.GatherId].Value));
    }
}

public sealed class GatherSelectButtonPresenter : SolvanePresenterBase<ReactiveProperty<GatherId>>
{
    [Stored]
    private UIElement selectPanel = null!;

    [Stored]
    public GatherId GatherId { get; set; }

    [Stored]
    public GatherExpGrownUpPresenter Place { get; set; } = null!;

    public override void Initialize(ReactiveProperty<GatherId> selected, SceneSharedParameters sceneShared)
    {
        Place.Initialize(Unit.Default, sceneShared);
        selected.Subscribe(id => selectPanel.ShowInPlace(id == GatherId)).AddTo(LifetimeDisposables);
        GetComponent<Button>()!.SubscribeTap(sceneShared.CanUserInput, () => selected.Value = GatherId).AddTo(LifetimeDisposables);
    }
}
