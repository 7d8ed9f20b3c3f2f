using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shared.Scripts.NaviChara;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>The market's entrance, where sales are settled.</summary>
public sealed class BazaarTopScene : BazaarMenuSceneBase
{
    private const int RecommendSellArticleId = 900115;

    private BazaarTop model = null!;
    private bool hasNews;

    [Stored]
    public TextElement OnReleaseNum { get; set; } = null!;

    [Stored]
    public TextElement AvailableCouponCountText { get; set; } = null!;

    [Stored]
    public UIElement MaxRelease { get; set; } = null!;

    [Stored]
    public UIElement AvailableCouponBadge { get; set; } = null!;

    [Stored]
    public Button Buy { get; set; } = null!;

    [Stored]
    public Button Sell { get; set; } = null!;

    [Stored]
    public Button MyData { get; set; } = null!;

    [Stored]
    public Button TradingHistory { get; set; } = null!;

    [Stored]
    public Button RecommendSellButton { get; set; } = null!;

    [Stored]
    public Button RecommendSellHelpButton { get; set; } = null!;

    protected override SceneArgsBase WayOut => new MyTownTopSceneArgs();

    protected override NaviCharaCampMessageCategory Talk => NaviCharaCampMessageCategory.BazaarTop;

    protected override NaviCharaCampMessage[] MoreTalk => HasRoom ? [NaviCharaCampMessage.CreateAdditionalMessage("可上架道具！", 0, 1)] : [];

    /// <summary>News speak for themselves.</summary>
    protected override bool Greets => !hasNews;

    private static bool HasRoom => Context.OnReleaseItemNum < Context.MaxReleaseNum;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (!options.HasFlag(NavigationOptions.NavigateBack))
        {
            SolvaneAudioPlayer.SE.Play("SE_1102");
        }

        if (hasNews)
        {
            hasNews = false;
            Observable.NextFrame().SelectMany(_ => OpenAsync(new BazaarTopPopUpSceneArgs(model))).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    protected override void InitializeCore()
    {
        Lead(Buy, static () => new BazaarBuyTopSceneArgs());
        Lead(Sell, static () => new BazaarSellTopSceneArgs());
        Lead(MyData, static () => new BazaarMyDataScneneArgs());
        Lead(TradingHistory, static () => new BazaarTradingHistorySceneArgs());
        BindClick(RecommendSellButton, RecommendSellExecute);
        BindClick(RecommendSellHelpButton, static () => NavigationService.Current.NavigateAsync(
            new HelpPopupSceneArgs(RecommendSellArticleId, isContactUs: false) { IsArticleOnlyByHelp = true }, keepCurrentScene: true));
    }

    /// <summary>The recommended piece may be on sale now.</summary>
    protected override IObservable<Unit> RenewAsync() => Context.ForceBazaarContextInfoUpdate ? ComeBackAsync() : base.RenewAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => BazaarTop.CreateCurrent().Do(top => (model, hasNews) = (top, top.SelledItemNum + top.ClosedItemNum > 0)).ToUnit();

    protected override void Fill(Arrival arrival)
    {
        OnReleaseNum.Text = ListedText(Context.OnReleaseItemNum, SolvaneColor.UIFontColor.Increase);
        Sell.Interactable = RecommendSellButton.Interactable = HasRoom;
        MaxRelease.Show(!HasRoom);
        AvailableCouponBadge.ShowInPlace(KnowsAccessories && model.AvailableCouponNum > 0);
        AvailableCouponCountText.Text = $"兌換券 {(model.AvailableCouponNum > 99 ? "99+" : model.AvailableCouponNum)}";
    }

    private static IObservable<Unit> RecommendSellExecute() => new SolvaneClient().Bazaar.GetRecommendPutTargetMaterialAsync().SelectMany(static advice =>
        advice is not null && User.AccessoryMaterialList.GetHasNumByMaterialId(advice.AccessoryMaterialId) is > 0 and var held
            ? OpenAsync(new BazaarSellPricingAndSubmitSceneArgs(
                BazaarSellItem.CreateMaterialItem(advice.AccessoryMaterialId, Math.Min(held, BazaarConstants.MaxMultipleListingNum), advice.RecommendPutPrice), isRecommendSell: true))
            : NavigationService.Current.PopupAsync<bool>(new OkCancelPopUpSceneArgs { Title = "找不到", Body = "沒有可以\n推薦上架的材料", OkButtonText = Term.Shared.OK.GetTerm() }).ToUnit());
}
