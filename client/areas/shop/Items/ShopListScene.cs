using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Shop.Scenes;

/// <summary>The offers of one shop.</summary>
public sealed class ShopListScene : ShopSceneBase
{
    private const int GoisuArticleId = 400190;

    private readonly Scripts.Shop shop = new();
    private readonly ReactiveCollection<ShopItem> shopItemListModel = [];

    /// <summary>What the player can pay with, where the header doesn't tell.</summary>
    [Stored]
    public UIElement CurrencyBox { get; set; } = null!;

    [Stored]
    public CurrencyIcon CurrencyIcon { get; set; } = null!;

    [Stored]
    public TextElement CurrencyText { get; set; } = null!;

    [Stored]
    public ShopItemListPresenter ItemListPresenter { get; set; } = null!;

    [Stored]
    public ShopItemListTabPresenter TabPresenter { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    public override bool HasFooter => Args.WithFooter;

    public override bool IsMiniHeader => !Args.WithFooter;

    protected override bool IsOutdated => true;

    private ShopListSceneArgs Args => RawArg as ShopListSceneArgs ?? new(DefaultShopIds.GilShop);

    public static string GetTitle(Currency? currency) => (currency?.Shop?.Title ?? Term.SceneTitle.ShopTop).GetTerm();

    protected override string GetSceneTitleCore() => GetTitle(Currency.Of(shop.ShopData.PaymentType));

    protected override int GetSceneArticleCore() => shop.ShopData.PaymentType == ShopPaymentType.GoisuPoint ? GoisuArticleId : 0;

    protected override void InitializeCore()
    {
        ItemListPresenter.Initialize(shopItemListModel, SceneShared);
        TabPresenter.Initialize(shop, SceneShared);
        this.WhenDayBegins(CanUserInput, ComeBackAsync).AddTo(LifetimeDisposables);
        shop.TabCategory.Skip(1).Subscribe(_ => ShowOffers(keepsPlace: false)).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        shop.UpdateShop(Args.ShopId, isTabReset: arrival == Arrival.Anew).SelectMany(_ => base.ArriveAsync(arrival));

    protected override void Fill(Arrival arrival) => ShowOffers(keepsPlace: arrival != Arrival.Anew);

    private void ShowOffers(bool keepsPlace)
    {
        var type = shop.ShopData.PaymentType;
        CurrencyBox.Show(type is ShopPaymentType.Medal or ShopPaymentType.GoisuPoint or ShopPaymentType.PaidJewel);
        CurrencyIcon.SetImage(type);
        CurrencyText.Text = Scripts.Shop.GetPriceText(type, Scripts.Shop.GetUserCurrency(type));
        TabPresenter.UpdateShop();
        shopItemListModel.ReplaceAll(shop.GetObjectItemList());
        if (!keepsPlace)
        {
            ScrollViewer.ResetScrollPosition(forceUpdate: true);
        }
    }
}
