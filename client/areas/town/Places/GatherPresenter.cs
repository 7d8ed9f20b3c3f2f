using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Presenters.GatherHelpCharacter;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Share.Responses.Gather;
using Talmet.Core;

namespace Solvane.Quorin.Areas.MyTown.Presenters;

/// <summary>Everything in the town that belongs to gathering. Requests of all places go to the server one after the other.</summary>
public sealed class GatherPresenter : SolvanePresenterBase<Unit>
{
    private const int FramesBeforeResults = 10;

    private readonly Subject<IObservable<Unit>> requests = new();

    [Stored]
    private GatherPlacePresenter[] gatherPlaces = [];

    [Stored]
    private ExpeditionVisitorPresenter expeditionVisitor = null!;

    [Stored]
    private Button expeditionButton = null!;

    [Stored]
    private TextElement expeditionCaption = null!;

    [Stored]
    private UIElement boostView = null!;

    [Stored]
    private TextElement boostText = null!;

    [Stored]
    public UseGatherHelpCharacterPresenter UseGatherHelpCaracterPresenter { get; set; } = null!;

    /// <summary>Replaced each time the player enters the town.</summary>
    public ReactiveProperty<GatherModel> Model { get; } = new();

    public Dictionary<GatherId, GatherPlacePresenter> GatherPlaces => field ??= gatherPlaces.ToDictionary(static place => place.GatherId);

    private static INavigationService Navigation => NavigationService.Current;

    public static bool IsOpenExpedition(ExpeditionStatusResponse? trip) => trip?.Status is ExpeditionStatus.Open or ExpeditionStatus.Selected;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        // What was picked last still goes out after the player has left.
        requests.Concat().TakeUntil(ApplicationContext.Current.PlayerArrived).Subscribe();
        Disposable.Create(requests.OnCompleted).AddTo(LifetimeDisposables);
        Array.ForEach(gatherPlaces, place => place.Initialize(this, sceneShared));
        UseGatherHelpCaracterPresenter.Initialize(this, sceneShared);
        expeditionVisitor.Initialize(this, sceneShared);
        Follow(static model => model.ExpBoost).Subscribe(ShowBoost).AddTo(LifetimeDisposables);
        Follow(static model => model.Expedition)
            .Subscribe(trip => expeditionCaption.Text = (IsOpenExpedition(trip) ? Term.Gather.AlreadyExpedition : Term.Gather.DepartureExpedition).GetTerm())
            .AddTo(LifetimeDisposables);
        expeditionButton.SubscribeClick(sceneShared.CanUserInput, SelectExpedition).AddTo(LifetimeDisposables);
    }

    /// <summary>The visitors go before the screen does.</summary>
    public IObservable<Unit> Leave() => expeditionVisitor.CorrectAvatar();

    /// <summary>Something of whichever model is the present one.</summary>
    public IObservable<T> Follow<T>(Func<GatherModel, IObservable<T>> part) => Model.Select(part).Switch();

    /// <summary>The player has been told of a failure by then; the requests after it still go out. A refused one ends without a value.</summary>
    public void Enqueue(Func<IObservable<Unit>> request, Action onFailure) => requests.OnNext(
        Observable.Defer(request).Select(static _ => true).OrNothing().DefaultIfEmpty(false).Do(isDone =>
        {
            if (!isDone)
            {
                onFailure();
            }
        }).ToUnit());

    /// <summary>Tells what has happened while the player was away.</summary>
    public IObservable<Unit> ViewResultPopup()
    {
        var model = Model.Value;
        var (unattended, returned) = (model.UnselectedReturnExpeditionWithResults, model.HasJustReturnedHome ? model.Expedition.Value : null);
        (model.UnselectedReturnExpeditionWithResults, model.HasJustReturnedHome) = ([], false);
        var recipes = GatherModel.Take(unattended);
        return Observable.ReturnUnit().DelayFrames(FramesBeforeResults)
            .SelectMany(_ => returned is not null ? ViewExpeditionResult(returned) : Observable.ReturnUnit())
            .Where(_ => unattended.Length > 0)
            .SelectMany(_ => Navigation.ShowPopupAsync(new ReceiveNotSelectedReturnExpeditionSceneArgs(model, unattended)))
            .SelectMany(_ => GatherModel.Announce(recipes, hasWait: true));
    }

    public IObservable<Unit> SelectExpedition()
    {
        var expedition = Model.Value.Expedition;
        var trip = expedition.Value;
        if (trip?.ReturnDate >= SystemClock.Now && IsOpenExpedition(trip))
        {
            return Navigation.ShowPopupAsync(new DepartureExpeditionPopupSceneArgs(trip, isNew: false));
        }

        var home = IsOpenExpedition(trip)
            ? new SolvaneClient().Gather.ReturrnHomeAsync().Do(returned => expedition.Value = returned).SelectMany(ViewExpeditionResult)
            : Observable.ReturnUnit();
        return home.SelectMany(static _ => Navigation.NavigateAsync(new SelectExpeditionTargetSceneArgs()));
    }

    private static IObservable<Unit> ViewExpeditionResult(ExpeditionStatusResponse trip) => Navigation.ShowPopupAsync(new ReturnExpeditionResultPopupSceneArgs(trip));

    private void ShowBoost(GatherBoostResponse? boost)
    {
        boostView.Show(boost is not null);
        boostText.Text = boost is null ? "" : $"{Term.Gather.BoostExpCaption.GetTerm()} {Term.Gather.BoostLevel.GetTermFormat(boost.Level)} {Term.Gather.BoostRate.GetTermFormat(boost.Rate / 10_000)}";
    }
}
