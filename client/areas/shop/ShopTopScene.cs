using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Data.Item;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scenes;

/// <summary>The way to all shops. Those for jewels have a panel of their own.</summary>
public sealed class ShopTopScene : ShopSceneBase
{
    private const int Shopkeeper = 1;

    private ShopStatusResponse[] shopStatuses = [];
    private bool isJewelShopEnabled;

    [Stored]
    public Button GilShopButton { get; set; } = null!;

    [Stored]
    public Button MedalShopButton { get; set; } = null!;

    [Stored]
    public Button GoisuShopButton { get; set; } = null!;

    [Stored]
    public Button JewelShopButton { get; set; } = null!;

    [Stored]
    public Button SellMaterialButton { get; set; } = null!;

    /// <summary>On what waits for the lessons of the workshop.</summary>
    [Stored]
    public UIElement[] WorkshopBalloons { get; set; } = [];

    [Stored]
    public Button BeginnerShopButton { get; set; } = null!;

    [Stored]
    public Button ComebackShopButton { get; set; } = null!;

    [Stored]
    public Button PaymentPackShopButton { get; set; } = null!;

    /// <summary>The pictures of the last three buttons.</summary>
    [Stored]
    public ImageElement[] LimitedShopImages { get; set; } = [];

    [Stored]
    public TextElement GilText { get; set; } = null!;

    [Stored]
    public TextElement MedalText { get; set; } = null!;

    [Stored]
    public TextElement GoisuPointText { get; set; } = null!;

    [Stored]
    public TextElement JewelText { get; set; } = null!;

    [Stored]
    public UIElement GilShopSaleBalloon { get; set; } = null!;

    [Stored]
    public UIElement MedalShopSaleBalloon { get; set; } = null!;

    [Stored]
    public UIElement GoisuShopSaleBalloon { get; set; } = null!;

    [Stored]
    public UIElement ShopTopWindow { get; set; } = null!;

    [Stored]
    public JewelShopTopPresenter JewelShopTopPresenter { get; set; } = null!;

    [Stored]
    public AggregateAnimation ShopTopOpen { get; set; } = null!;

    [Stored]
    public AggregateAnimation ShopTopClose { get; set; } = null!;

    [Stored]
    public AggregateAnimation JewelShopTopOpen { get; set; } = null!;

    [Stored]
    public AggregateAnimation JewelShopTopClose { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new NaviCharaCampSceneArgs(Shopkeeper));

    protected override SceneArgsBase WayOut => new HomeSceneArgs();

    protected override bool IsOutdated => true;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        var isBack = options.HasFlag(NavigationOptions.NavigateBack);
        isJewelShopEnabled &= isBack;
        SetNaviCharaCampMessages(null);
        var knowsWorkshop = ApplicationContext.Current.Tutorial!.IsAccessoryTutorialEnd;
        SellMaterialButton.Interactable = JewelShopTopPresenter.AccessoryMaxHasNumPlusButton.Interactable = knowsWorkshop;
        Array.ForEach(WorkshopBalloons, balloon => balloon.Say(knowsWorkshop ? null : "先去生產所"));
        if (!isBack)
        {
            SolvaneAudioPlayer.SE.Play("SE_1002");
            ShowPanel().Subscribe().AddTo(LifetimeDisposables);
            if (shopStatuses is var statuses && statuses.Any(static status => status.RestockItems is { Length: > 0 }))
            {
                this.WhenFree(CanUserInput, () => NavigationService.Current.ShowPopupAsync(new ShopRestockPopupSceneArgs(statuses))).AddTo(ActiveTimeDisposables);
            }
        }

        return base.Enter(options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => isJewelShopEnabled ? SwitchPanel(false) : base.GlobalBack(backType);

    protected override string GetSceneTitleCore() => (isJewelShopEnabled ? Term.SceneTitle.ShopGem : Term.SceneTitle.ShopTop).GetTerm();

    protected override void InitializeCore()
    {
        JewelShopTopPresenter.Initialize(shopStatuses, SceneShared);
        BindClick(GilShopButton, static () => Push(new ShopListSceneArgs(DefaultShopIds.GilShop)));
        BindClick(MedalShopButton, static () => Push(new ShopListSceneArgs(DefaultShopIds.MedalShop)));
        BindClick(GoisuShopButton, static () => Push(new ShopListSceneArgs(DefaultShopIds.GoisuShop)));
        BindClick(JewelShopButton, () => SwitchPanel(true));
        BindClick(SellMaterialButton, static () => Push(new ShopSellMaterialSelectListSceneArgs()));
        BindClick(BeginnerShopButton, static () => PaymentShopBannerType.BeginnerShop.NavigateAsync());
        BindClick(ComebackShopButton, static () => PaymentShopBannerType.ComebackShop.NavigateAsync());
        BindClick(PaymentPackShopButton, static () => PaymentShopBannerType.PaymentPackShop.NavigateAsync());
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.WhenAll(base.ArriveAsync(arrival), UpdateShopStatus());

    protected override void Fill(Arrival arrival) => UpdateTexts();

    private IObservable<Unit> SwitchPanel(bool isJewels)
    {
        isJewelShopEnabled = isJewels;
        SetNaviCharaCampMessages(isJewels);
        return (isJewels ? ShopTopClose.Play(ShopTopWindow) : JewelShopTopClose.Play(JewelShopTopPresenter.UIElement)).SelectMany(_ => ShowPanel());
    }

    private IObservable<Unit> ShowPanel()
    {
        Titlebar.Instance.Title.Value = GetSceneTitleCore();
        ShopTopWindow.Show(!isJewelShopEnabled);
        JewelShopTopPresenter.UIElement.Show(isJewelShopEnabled);
        return isJewelShopEnabled ? JewelShopTopOpen.Play(JewelShopTopPresenter.UIElement) : ShopTopOpen.Play(ShopTopWindow);
    }

    private void SetNaviCharaCampMessages(bool? forceEnterMessage) => ApplicationContext.Current.NaviCharaCamp.SetNaviCharaCampMessages(
        isJewelShopEnabled ? NaviCharaCampMessageCategory.ShopJewel : NaviCharaCampMessageCategory.ShopTop, [], ignoreIsLeaved: false, forceEnterMessage);

    private void UpdateTexts()
    {
        var (status, jewels) = (User.UserStatusInfo, User.UserJewel);
        GilText.Text = status.Gil.Value.AsMoney();
        MedalText.Text = Scripts.Shop.GetAmountText(ShopPaymentType.Medal, status.Medal.Value);
        GoisuPointText.Text = $"{status.GoisuPoint.Value:#,0}";
        JewelText.Text = JewelShopTopPresenter.JewelText.Text = $"{jewels.TotalJewel.Value:#,0}(有償{jewels.PayJewel.Value:#,0})";
    }

    private IObservable<Unit> UpdateShopStatus() => Observable.WhenAll(
        new SolvaneClient().Shop.GetShopStatusesAsync([.. Enum.GetValues<DefaultShopIds>().Cast<int>()]).Do(statuses =>
        {
            shopStatuses = statuses;
            UpdateShopStatusByResponse(DefaultShopIds.GilShop, GilShopSaleBalloon);
            UpdateShopStatusByResponse(DefaultShopIds.MedalShop, MedalShopSaleBalloon);
            UpdateShopStatusByResponse(DefaultShopIds.GoisuShop, GoisuShopSaleBalloon);
            JewelShopTopPresenter.UpdateStatus(statuses);
        }).ToUnit(),
        ShowUniqueShopButtons());

    private void UpdateShopStatusByResponse(DefaultShopIds shopId, UIElement balloon) =>
        balloon.Say(Array.Find(shopStatuses, status => status.ShopId == (int)shopId) is { } shop ? ShopTexts.TagFor(shop.IsSaleItem, shop.IsNew, shop.IsRestock) : null);

    private IObservable<Unit> ShowUniqueShopButtons() => Observable.WhenAll(
    [
        .. LimitedShopImages.Select(static (image, index) => HomeParts
            .LoadPicture(PaymentShopBannerMasterCache.GetCurrentByBannerId(PaymentShopBannerType.BeginnerShop + index)?.ShopImageAsset)
            .Do(sprite => image.Sprite = sprite ?? image.Sprite)
            .ToUnit()),
        PaymentShop.GetUniqueShopStatus(noCache: true).Do(shops =>
        {
            BeginnerShopButton.Show(shops.GetValueOrDefault(PaymentShopType.BeginnerShop) is { IsOpen: true, IsSellout: false });
            ComebackShopButton.Show(shops.GetValueOrDefault(PaymentShopType.ComebackShop) is { IsOpen: true, IsSellout: false });
            PaymentPackShopButton.Show(shops.Any(static shop => shop is { Key: >= PaymentShopType.PaymentPackShop, Value.IsSellout: false }));
        }).ToUnit(),
    ]);
}
