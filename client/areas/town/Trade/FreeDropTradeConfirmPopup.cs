using Solvane.Quorin.Areas.MyTown.Presenters.RovorarCharacter;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Loading;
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
    private TextElement popupTitleText = null!;

    [Stored]
    private DynamicImage tradeItemIcon = null!;

    [Stored]
    private TextElement tradeNumConfirmText = null!;

    [Stored]
    private UIElement hasValuePanel = null!;

    [Stored]
    private TextElement hasValueText = null!;

    /// <summary>How many the player has, and would have.</summary>
    [Stored]
    private TextElement countText = null!;

    [Stored]
    private PanelBase needMaterials = null!;

    [Stored]
    private FreeDropTradeNeedMaterialPresenter needMaterialPresenter = null!;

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
        tradeItemIcon.Bind(element.Item.Icon);
        (popupTitleText.Text, tradeNumConfirmText.Text, hasValueText.Text) = (element.Item.NameWithNumText, element.LimitText, $"{held}");
        hasValuePanel.Show(element.Item.ObjectCategory != ObjectCategory.GatherBoostItem);
        okButton.Interactable = element.CanTrade;
        inputValuePresenter.Initialize(new(0, Math.Max(1, element.MostTrades), 1, "", "個"), SceneShared);
        inputValuePresenter.CurrentNum.Subscribe(count =>
        {
            countText.Text = element.CanTrade ? $"{held}→{held + ((long)count * element.Item.Num)}" : $"{held}";
            needMaterials.Refill(needMaterialPresenter, element.ExchangeItemResponse.MaterialSet, (view, material) => view.ShowNeed(material, $"x{material.RequireNum * count}", CanUserInput));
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
        var goods = element.Item.NameWithNumText.ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning);
        user.ReplaceUserData(reply);
        user.AccessoryRecipeList.UpdateAvailableByReleaseKey(reply.ReleasedRecipeIds ?? []);
        return RovorarPopup.ShowPopupAsync(Term.MyTown.TradeCompletePopTitle.GetTerm(), Term.MyTown.TradeCompletePopMessage.GetTermFormat(goods, count))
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

    protected override string? Cue => null;

    public static IObservable<Unit> ShowPopupAsync(string title, string message) => NavigationService.Current.ShowPopupAsync(new RovorarPopupArgs(title, message));

    protected override string Report(RovorarPopupArgs args)
    {
        title.Text = args.TitleText;
        return args.MessageText;
    }
}
