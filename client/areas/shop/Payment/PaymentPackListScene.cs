using System.Globalization;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class PaymentPackListSceneArgs() : SolvaneSceneArgsBase(SceneNames.PaymentPackList);

/// <summary>The packs, page by page. Those on the last page seen count as read.</summary>
public sealed class PaymentPackListScene : CampSceneBase
{
    private readonly ReactiveProperty<int> currentPage = new(1);
    private readonly ReactiveProperty<int> totalPageCount = new(1);
    private PaymentPack[] models = [];

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public TabGroupPresenter TabGroupPresenter { get; set; } = null!;

    [Stored]
    public UIElement[] TabBadges { get; set; } = [];

    [Stored]
    public UIElement ListEmptyPanel { get; set; } = null!;

    [Stored]
    public PanelBase ListPanel { get; set; } = null!;

    [Stored]
    public PaymentPackPanelPresenter Prefab { get; set; } = null!;

    [Stored]
    public PageNumberPresenter PageView { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    public override bool AutoUnload => true;

    public override IObservable<Unit> PrepareAsync() => GetCurrentPagePaymentPack().SelectMany(_ => base.PrepareAsync());

    /// <summary>The player may have bought one.</summary>
    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) =>
        GetCurrentPagePaymentPack().Do(_ => SetCollection()).SelectMany(_ => base.AdaptAsync(stayVisible, options));

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => PaymentPack.SetPaymentPacksAlreadyRead(models).SelectMany(static _ =>
        NavigationService.Current.SceneStack.Count == 0
            ? NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear)
            : NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit());

    protected override void InitializeCore()
    {
        CloseButton.SubscribeClick(CanUserInput, () => GlobalBack(GlobalBackType.TitleBar)).AddTo(LifetimeDisposables);
        TabGroupPresenter.Initialize(0, SceneShared);
        PageView.Initialize((currentPage, totalPageCount), SceneShared);
        TabGroupPresenter.SelectedTabIndex.Skip(1).Do(_ => currentPage.Value = 1).Merge(currentPage.Skip(1))
            .Select(_ => GetCurrentPagePaymentPack()).Switch().Subscribe(_ => SetCollection()).AddTo(LifetimeDisposables);
        SetCollection();
    }

    private static IObservable<Unit> Open(PaymentPack pack) => pack.BuyableCount == 0
        ? NavigationService.Current.ShowMessagePopUpAsync(Term.Shared.Error.GetTerm(), "無法購買的商品").ToUnit()
        : PaymentShop.DoTransitionUniqueShopScene(AgeRange.Over20, pack.PaymentShopType, pack);

    private IObservable<Unit> GetCurrentPagePaymentPack()
    {
        var tab = (PaymentPackTabCategory)TabGroupPresenter.SelectedTabIndex.Value;
        return new SolvaneClient().Shop.GetPaymentPackPageAsync(currentPage.Value, tab.GetPaymentPackCategoryButAll()).Do(reply =>
        {
            var packs = Array.ConvertAll(reply.PaymentPackInfoResponses, static record => new PaymentPack(record));
            models = [.. packs.Where(pack => reply.CurrentPageTargetShopTypeIds.Contains((int)pack.PaymentShopType)).OrderBy(static pack => pack.DisplayOrder)];
            totalPageCount.Value = reply.TotalPageCount;

            // Only the first tab's reply knows all packs.
            foreach (var (index, badge) in tab == PaymentPackTabCategory.All ? TabBadges.Index() : [])
            {
                var unread = packs.Count(pack => !pack.IsAlreadyRead && pack.PaymentPackCategory.IsVisible((PaymentPackTabCategory)index));
                badge.Say(unread > 0 ? $"{unread}" : null);
            }
        }).ToUnit();
    }

    private void SetCollection()
    {
        ListEmptyPanel.Show(models.Length == 0);
        ListPanel.Refill(Prefab, models, (panel, pack) =>
        {
            panel.ReplaceModel(pack);
            panel.GetComponent<Button>()!.SubscribeClick(CanUserInput, () => Open(pack)).AddTo(panel);
        });
    }
}

/// <summary>The banner of a pack, with how long and how often it can be had.</summary>
public sealed class PaymentPackPanelPresenter : ScriptComponent
{
    [Stored]
    public ImageElement HeaderImage { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement HeadlineText { get; set; } = null!;

    [Stored]
    public UIElement NewRibbon { get; set; } = null!;

    [Stored]
    public UIElement LimitedNumBasePanel { get; set; } = null!;

    [Stored]
    public UIElement LimitedTermBasePanel { get; set; } = null!;

    [Stored]
    public UIElement SoldOutPanel { get; set; } = null!;

    public void ReplaceModel(PaymentPack pack)
    {
        var isSoldOut = pack.BuyableCount == 0;
        (TitleText.Text, HeadlineText.Text) = (pack.ListTitle ?? "", pack.Detail.Headline ?? "");
        NewRibbon.Show(!pack.IsAlreadyRead);
        SoldOutPanel.Show(isSoldOut);
        LimitedNumBasePanel.Say(pack.BuyableCount > 0 ? $"還有<color=yellow>{pack.BuyableCount}</color>個購入可!!" : null);
        LimitedTermBasePanel.Say(!isSoldOut && pack.SellEndDate is { } end
            ? "～" + end.ToString(end.Year == SystemClock.Now.Year ? "MM/dd" : "yyyy/MM/dd", CultureInfo.InvariantCulture)
            : null);
        HeaderImage.Source!.Color = isSoldOut ? new(0.5f, 0.5f, 0.5f) : Color.White;
        pack.BannerAsset?.LoadSpriteAsync().SubscribeToImage(HeaderImage, true).AddTo(this);
    }
}
