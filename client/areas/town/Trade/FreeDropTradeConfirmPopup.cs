using Solvane.Quorin.Areas.MyTown.Presenters.RovorarCharacter;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Exchange;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class FreeDropTradeConfirmPopupArgs(FreeDropTradeElement element) : PopupSceneArgsBase(SceneNames.FreeDropTradeConfirmPopup)
{
    public FreeDropTradeElement Element => element;
}

/// <summary>Asks how often the player trades for an offer, and trades.</summary>
public sealed class FreeDropTradeConfirmPopup : SolvanePopupSceneBase
{
    [Stored]
    private FreeDropTradeElementPresenter offer = null!;

    [Stored]
    private InputVariableDigitNumPresetnter inputValuePresenter = null!;

    [Stored]
    private Button okButton = null!;

    [Stored]
    private Button cancelButton = null!;

    private static INavigationService Navigation => NavigationService.Current;

    private FreeDropTradeElement Element => ((FreeDropTradeConfirmPopupArgs)RawArg!).Element;

    public override bool AutoUnload => true;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(cancelButton);
        okButton.SubscribeClick(SceneShared.CanUserInput, () => DoExchangeItem(Element, inputValuePresenter.CurrentNum.Value)).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return;
        }

        var (element, held) = (Element, Element.ExchangeItemResponse.HasNum);
        offer.Initialize(element, SceneShared);
        okButton.Interactable = element.CanTrade;
        inputValuePresenter.Initialize(new(0, Math.Max(1, element.MostTrades), 1, "", "個"), SceneShared);
        inputValuePresenter.CurrentNum.Where(_ => element.CanTrade).Subscribe(count =>
        {
            offer.UpdateNeedMaterialIcons(element.ExchangeItemResponse.MaterialSet, count);
            offer.HasNumText.Text = element.ShowsHeldCount ? $"{Term.Shared.HasNum.GetTerm()}:{held}→{held + ((long)count * element.Item.Num)}" : "";
        }).AddTo(VisitDisposables);
    }

    private static IObservable<Unit> LeaveForTown(DateTime end) =>
        RovorarCharacterPresenter.TellOfEnd(end).SelectMany(static _ => Navigation.ForceNavigateWithUnloadSelfAsync(new MyTownTopSceneArgs()));

    private static Term.MyTown ReasonOf(ExchangeResultType result) => result switch
    {
        ExchangeResultType.PurchaseLimit => Term.MyTown.ExchangeLimitOverErrorMessage,
        ExchangeResultType.NotEnoughExchangeMaterial => Term.MyTown.ExchangeMaterialEmptyErrorMessage,
        ExchangeResultType.PossessionLimit => Term.MyTown.ExchangeHasOverErrorMessage,
        _ => Term.MyTown.ExchangeErrorMessage,
    };

    private IObservable<Unit> DoExchangeItem(FreeDropTradeElement element, int count) => new SolvaneClient().Exchange
        .ExchangeItemAsync(element.ExchangeEventId, element.ExchangeItemResponse.ItemId, count)
        .SelectMany(reply => reply.Result switch
        {
            ExchangeResultType.Purchased => Complete(reply, element, count),
            ExchangeResultType.OutOfPeriod => LeaveForTown(reply.LatestEventToDate),
            _ => Navigation.TellAsync(Term.MyTown.ExchangeErrorTitle, ReasonOf(reply.Result).GetTerm()).SelectMany(_ => CancelDefault()),
        });

    private IObservable<Unit> Complete(ExchangeResultResponse reply, FreeDropTradeElement element, int count)
    {
        var user = ApplicationContext.Current.User;
        var goods = element.Item.ObjectCategory.NameWithNum(element.Item.Name, (long)element.Item.Num * count).ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning);
        user.ReplaceUserData(reply);
        user.AccessoryRecipeList.UpdateAvailableByReleaseKey(reply.ReleasedRecipeIds ?? []);
        return RovorarPopup.ShowPopupAsync(Term.MyTown.TradeCompletePopTitle.GetTerm(), Term.MyTown.TradeCompletePopMessage.GetTermFormat(goods))
            .SelectMany(static _ => new SolvaneClient().Exchange.GetCurrentExchangeEventAsync())
            .SelectMany(trade => RovorarCharacterPresenter.IsRunning(trade) ? CancelDefault() : LeaveForTown(trade.ToDate));
    }
}

public sealed class RovorarPopupArgs(string titleText, string messageText) : PopupSceneArgsBase(SceneNames.RovorarPopup)
{
    public string TitleText => titleText;

    public string MessageText => messageText;
}

/// <summary>The trader has the last word.</summary>
public sealed class RovorarPopup : ReportPopupSceneBase<RovorarPopupArgs>
{
    [Stored]
    private TextElement title = null!;

    public static IObservable<Unit> ShowPopupAsync(string title, string message) => NavigationService.Current.ShowPopupAsync(new RovorarPopupArgs(title, message));

    protected override string Report(RovorarPopupArgs args)
    {
        title.Text = args.TitleText;
        return args.MessageText;
    }
}
