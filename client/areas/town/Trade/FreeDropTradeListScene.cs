using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Exchange;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class FreeDropTradeListSceneArgs() : SceneArgsBase(SceneNames.FreeDropTradeList);

/// <summary>What the trader gives for materials. The list is fetched anew after each trade.</summary>
public sealed class FreeDropTradeListScene : CampSceneBase
{
    private readonly ReactiveProperty<ExchangeEventItemListResponse> offers = new();

    [Stored]
    private PanelBase basePanel = null!;

    [Stored]
    private FreeDropTradeElementPresenter originalObject = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool UseDefaultTransitionAnimation => false;

    protected override void InitializeCore()
    {
        offers
            .Subscribe(list => basePanel.Refill(originalObject, list.Items, (row, offer) => row.Initialize(new(offer, list.ExchangeEvent.ExchangeEventId), SceneShared)))
            .AddTo(LifetimeDisposables);
        this.WhenDayBegins(CanUserInput, ComeBackAsync).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => new SolvaneClient().Exchange.GetExchangeItemsAsync().Do(list => offers.Value = list).ToUnit();
}

/// <summary>An offer of the trader's.</summary>
public sealed record FreeDropTradeElement(ExchangeItemResponse ExchangeItemResponse, int ExchangeEventId)
{
    public ISolvaneObject Item { get; } = SolvaneObjectBase.Create(ExchangeItemResponse.Item);

    /// <summary>How often the player can trade for it at once.</summary>
    public int MostTrades => ExchangeItemResponse.MaterialSet
        .Select(static material => material.Material.Num / material.RequireNum)
        .Append(Math.Min(ExchangeItemResponse.CanBuyNum ?? GameRules.MostTrades, GameRules.MostTrades))
        .Min();

    public bool CanTrade => MostTrades > 0;

    /// <summary>How many the player holds means little for looks, of which one is enough.</summary>
    public bool ShowsHeldCount => Item.ObjectCategory is not
        (ObjectCategory.GatherBoostItem or ObjectCategory.Hairstyle or ObjectCategory.AvatarFace or ObjectCategory.Costume or ObjectCategory.AvatarWeapon);

    public string LimitText => ExchangeItemResponse.CanBuyNum is { } left ? Term.MyTown.TradeNumMessage.GetTermFormat(left) : "";
}

/// <summary>An offer as a row. It can be given another.</summary>
public sealed class FreeDropTradeElementPresenter : RecycledRowPresenter<FreeDropTradeElement>
{
    [Stored]
    private DynamicImage icon = null!;

    [Stored]
    private TextElement nameText = null!;

    [Stored]
    private TextElement saleText = null!;

    [Stored]
    private UIElement newLabel = null!;

    [Stored]
    private PanelBase needMaterialIconParentTransform = null!;

    [Stored]
    private FreeDropTradeNeedMaterialPresenter needMaterialIconOriginalObject = null!;

    [Stored]
    private Button exchangeButton = null!;

    [Stored]
    private Button confirmButton = null!;

    [Stored]
    private TextElement hasNumText = null!;

    public override void ReplaceModel(FreeDropTradeElement element)
    {
        base.ReplaceModel(element);
        var offer = element.ExchangeItemResponse;
        icon.Bind(element.Item.Icon);
        (nameText.Text, saleText.Text) = (element.Item.NameWithNumText, element.LimitText);
        hasNumText.Text = element.ShowsHeldCount ? $"{Term.Shared.HasNum.GetTerm()}:{offer.HasNum}" : "";
        newLabel.Show(offer.IsNew);
        exchangeButton.Show(element.CanTrade);
        confirmButton.Show(!element.CanTrade);
        needMaterialIconParentTransform.Refill(
            needMaterialIconOriginalObject, offer.MaterialSet, (view, material) => view.ShowNeed(material, material.RequireNum.AsCount(), SceneShared.CanUserInput));
        BindTapOrHold(icon, () => element.Item.NavigateToPopupInfo(false));
        Array.ForEach([exchangeButton, confirmButton], button => Bind(button, () => NavigationService.Current.NavigateAsync(new FreeDropTradeConfirmPopupArgs(element), keepCurrentScene: true)));
    }
}

/// <summary>How many of a material are asked. A tap tells what it is.</summary>
public sealed class FreeDropTradeNeedMaterialPresenter : ScriptComponent
{
    private const int MostShown = 999;

    private readonly SerialDisposable press = new();

    [Stored]
    private DynamicImage icon = null!;

    [Stored]
    private TextElement needCountText = null!;

    /// <summary>How many the player has. Rows leave it out.</summary>
    [Stored]
    private TextElement? hasValueText = null;

    /// <summary>The colours are those of a single trade.</summary>
    public void ShowNeed(ExchangeMaterialResponse material, string count, IReactiveProperty<bool> gate)
    {
        var thing = SolvaneObjectBase.Create(material.Material);
        var (held, isShort) = (material.Material.Num, material.Material.Num < material.RequireNum);
        icon.Bind(thing.Icon);
        icon.Image.Color = isShort ? SolvaneColor.UIFontColor.Gray : Color.White;
        hasValueText?.Text = held > MostShown ? $"{MostShown}+" : $"{held}";
        (needCountText.Text, needCountText.Source!.Color) = (count, isShort ? SolvaneColor.UIFontColor.Warning : SolvaneColor.UIFontColor.Viridian);
        press.Disposable = icon.GetComponent<ObservableLongPointerDownTrigger>()!.SubscribeClickOrLongPointerDown(gate, () => thing.NavigateToPopupInfo(false));
    }

    protected override void OnDestroyed() => press.Dispose();
}
