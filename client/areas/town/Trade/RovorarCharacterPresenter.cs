using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Responses.Exchange;
using Talmet.Core;

namespace Solvane.Quorin.Areas.MyTown.Presenters.RovorarCharacter;

/// <summary>The trader, who stands in the town while he has something to trade.</summary>
public sealed class RovorarCharacterPresenter : SolvanePresenterBase<Unit>
{
    private const float Size = 0.52f;

    private static readonly RovorarAction.ActionName[] freeActionPlayList = [RovorarAction.ActionName.Surprised, RovorarAction.ActionName.Flip];
    private static readonly Vector3 feet = new(0, -0.42f, 0);

    private float untilFreeAction = float.PositiveInfinity;

    [Stored]
    private RovorarFigure figure = null!;

    [Stored]
    public float MinFreeActionIntervalTime { get; set; } = 5;

    [Stored]
    public float MaxFreeActionIntervalTime { get; set; } = 12;

    public bool Visible
    {
        get => figure.SceneObject.ActiveSelf;
        set
        {
            figure.SceneObject.SetActive(value);
            this.ShowInPlace(value);
        }
    }

    public static bool IsRunning(ExchangeEventResponse trade) => trade.ExchangeEventId >= 0 && SystemClock.Now.InBetween(trade.FromDate, trade.ToDate);

    public static IObservable<Unit> TellOfEnd(DateTime end) =>
        NavigationService.Current.TellAsync(Term.MyTown.EventEndPopTitle, Term.MyTown.EventEndPopMessage.GetTermFormat(end.To月日時分()));

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        figure.Initialize().Subscribe().AddTo(LifetimeDisposables);
        figure.SetScale(Size);
        figure.SortingOrder = 10;
        Visible = false;
        ResetNextFreeActionTime();
        GetComponent<Button>()!.SubscribeClick(sceneShared.CanUserInput, DoNextSceneAsync).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> StartEventAsync() => new SolvaneClient().Exchange.GetCurrentExchangeEventAsync().Do(trade => Visible = IsRunning(trade)).ToUnit();

    public void ResetNextFreeActionTime() => untilFreeAction = Chance.Range(MinFreeActionIntervalTime, MaxFreeActionIntervalTime);

    protected override void OnLateUpdate()
    {
        figure.Transform.Position = new Vector3(((RectTransform)Transform).GetCenterWorldPosition(), Transform.Position.Z) + feet;
        if (figure.SceneObject.ActiveInHierarchy && (untilFreeAction -= Time.DeltaTime) <= 0)
        {
            ResetNextFreeActionTime();
            figure.RovorarAction.DoAction(freeActionPlayList.SampleOne());
        }
    }

    private IObservable<Unit> DoNextSceneAsync() => new SolvaneClient().Exchange.GetCurrentExchangeEventAsync().SelectMany(trade =>
        IsRunning(trade) ? NavigationService.Current.NavigateAsync(new FreeDropTradeListSceneArgs())
        : trade.ToDate == DateTime.MinValue ? Observable.ReturnUnit()
        : TellOfEnd(trade.ToDate).Do(_ => Visible = false));
}
