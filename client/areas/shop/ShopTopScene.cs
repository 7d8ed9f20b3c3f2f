using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Data.Item;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scenes;

/// <summary>The way to all shops. Those for jewels have a panel of their own.</summary>
public sealed class ShopTopScene : ShopSceneBase
{
    private const int Shopkeeper = 1;

    private readonly ReactiveProperty<bool> isJewelShopEnabled = new(false);
    private ShopStatusResponse[] shopStatuses = [];

    /// <summary>For gil, medals and points.</summary>
    [Stored]
    public ShopTile[] ItemShopButtons { get; set; } = [];

    [Stored]
    public ShopTile JewelShopButton { get; set; } = null!;

    [Stored]
    public ShopTile SellMaterialButton { get; set; } = null!;

    /// <summary>For beginners, for those who are back, and for packs.</summary>
    [Stored]
    public Button[] LimitedShopButtons { get; set; } = [];

    [Stored]
    public ImageElement[] LimitedShopImages { get; set; } = [];

    [Stored]
    public CampAnimationBase ShopTopWindow { get; set; } = null!;

    [Stored]
    public CampAnimationBase JewelShopTop { get; set; } = null!;

    [Stored]
    public ShopTile BuyJewelButton { get; set; } = null!;

    [Stored]
    public ShopTile AccessoryMaxHasNumPlusButton { get; set; } = null!;

    [Stored]
    public ShopTile BuyStaminaStoneButton { get; set; } = null!;

    [Stored]
    public ShopTile AvatarShopButton { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new NaviCharaCampSceneArgs(Shopkeeper));

    protected override SceneArgsBase WayOut => new HomeSceneArgs();

    public override IObservable<Unit> PrepareAsync() => UpdateShopStatus().SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        isJewelShopEnabled.Value &= stayVisible || options.HasFlag(NavigationOptions.NavigateBack);
        return UpdateShopStatus().SelectMany(_ => base.AdaptAsync(stayVisible, options));
    }

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        if (stayVisible)
        {
            return base.Enter(stayVisible, options);
        }

        SetNaviCharaCampMessages(null);
        SellMaterialButton.Button.Interactable = AccessoryMaxHasNumPlusButton.Button.Interactable = ApplicationContext.Current.Tutorial!.IsAccessoryTutorialEnd;
        if (!options.HasFlag(NavigationOptions.NavigateBack))
        {
            SolvaneAudioPlayer.SE.Play("SE_1002");
            if (shopStatuses.Any(static status => status.RestockItems is { Length: > 0 }))
            {
                this.WhenFree(CanUserInput, () => NavigationService.Current.ShowPopupAsync(new ShopRestockPopupSceneArgs(shopStatuses))).AddTo(LifetimeDisposables);
            }
        }

        return base.Enter(stayVisible, options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => isJewelShopEnabled.Value ? SwitchPanel(false) : base.GlobalBack(backType);

    protected override string GetSceneTitleCore() => (isJewelShopEnabled.Value ? Term.SceneTitle.ShopGem : Term.SceneTitle.ShopTop).GetTerm();

    protected override void InitializeCore()
    {
        foreach (var (index, tile) in ItemShopButtons.Index())
        {
            Bind(tile.Button, () => Push(new ShopListSceneArgs(DefaultShopIds.GilShop + index)));
        }

        Bind(JewelShopButton.Button, () => SwitchPanel(true));
        Bind(SellMaterialButton.Button, static () => Push(new ShopSellMaterialSelectListSceneArgs()));
        Bind(BuyJewelButton.Button, static () => PaymentShop.ShowSelectAgePopupForJewelShopAsync());
        Bind(AccessoryMaxHasNumPlusButton.Button, static () => Push(new ShopAccessoryExtendSceneArgs()));
        Bind(BuyStaminaStoneButton.Button, static () => Push(new ShopBuyStaminaByGemSceneArgs()));
        Bind(AvatarShopButton.Button, static () => Push(new ShopListSceneArgs(DefaultShopIds.AvatarShop)));
        foreach (var (index, button) in LimitedShopButtons.Index())
        {
            Bind(button, () => (PaymentShopBannerType.BeginnerShop + index).NavigateAsync());
        }

        isJewelShopEnabled.Subscribe(isJewels =>
        {
            ShopTopWindow.Show(!isJewels);
            JewelShopTop.Show(isJewels);
        }).AddTo(LifetimeDisposables);

        void Bind(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(CanUserInput, action).AddTo(LifetimeDisposables);
    }

    private IObservable<Unit> SwitchPanel(bool isJewels)
    {
        isJewelShopEnabled.Value = isJewels;
        Titlebar.Instance.Title.Value = GetSceneTitleCore();
        SetNaviCharaCampMessages(isJewels);
        return (isJewels ? JewelShopTop : ShopTopWindow).Play();
    }

    private void SetNaviCharaCampMessages(bool? forceEnterMessage) => ApplicationContext.Current.NaviCharaCamp.SetNaviCharaCampMessages(
        isJewelShopEnabled.Value ? NaviCharaCampMessageCategory.ShopJewel : NaviCharaCampMessageCategory.ShopTop, [], ignoreIsLeaved: false, forceEnterMessage);

    private IObservable<Unit> UpdateShopStatus() => Observable.WhenAll(
    [
        new SolvaneClient().Shop.GetShopStatusesAsync([.. Enum.GetValues<DefaultShopIds>().Cast<int>()]).Do(ShowStatuses).ToUnit(),
        PaymentShop.GetUniqueShopStatus(noCache: true).Do(ShowLimitedShops).ToUnit(),
        .. LimitedShopImages.Select(static (image, index) => HomeParts
            .LoadPicture(PaymentShopBannerMasterCache.GetCurrentByBannerId(PaymentShopBannerType.BeginnerShop + index)?.ShopImageAsset)
            .Do(sprite => image.Sprite = sprite ?? image.Sprite)
            .ToUnit()),
    ]);

    private void ShowStatuses(ShopStatusResponse[] statuses)
    {
        shopStatuses = statuses;
        var (status, jewels) = (User.UserStatusInfo, User.UserJewel);
        string[] balances = [$"{status.Gil.Value:#,0}{Term.Shared.AbbrNameMoney.GetTerm()}", $"{status.Medal.Value:#,0}{Term.Shared.CategoryMedalUnit.GetTerm()}", $"{status.GoisuPoint.Value:#,0}"];
        foreach (var (index, tile) in ItemShopButtons.Index())
        {
            tile.Balance.Text = balances[index];
            tile.Balloon.Say(StatusOf(DefaultShopIds.GilShop + index) is { } shop ? ShopTexts.TagFor(shop.IsSaleItem, shop.IsNew, shop.IsRestock) : null);
        }

        JewelShopButton.Balance.Text = BuyJewelButton.Balance.Text = $"{jewels.TotalJewel.Value:#,0}(有償{jewels.PayJewel.Value:#,0})";
        AvatarShopButton.Show(StatusOf(DefaultShopIds.AvatarShop) is { IsOpen: true });

        ShopStatusResponse? StatusOf(DefaultShopIds shop) => Array.Find(statuses, entry => entry.ShopId == (int)shop);
    }

    private void ShowLimitedShops(IReadOnlyDictionary<PaymentShopType, LimitedPaymentShopOpenResponse> shops)
    {
        LimitedShopButtons[0].Show(shops.GetValueOrDefault(PaymentShopType.BeginnerShop) is { IsOpen: true, IsSellout: false });
        LimitedShopButtons[1].Show(shops.GetValueOrDefault(PaymentShopType.ComebackShop) is { IsOpen: true, IsSellout: false });
        LimitedShopButtons[2].Show(shops.Any(static shop => shop is { Key: >= PaymentShopType.PaymentPackShop, Value.IsSellout: false }));
    }
}

/// <summary>The way to one shop.</summary>
public sealed class ShopTile : ScriptComponent
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Balance { get; set; } = null!;

    [Stored]
    public UIElement Balloon { get; set; } = null!;
}
