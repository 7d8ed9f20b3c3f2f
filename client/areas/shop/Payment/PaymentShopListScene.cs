using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;

namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class PaymentShopListSceneArgs(PaymentShop model, SolvaneGetProductsResult productsResult, bool withFooter) : SolvaneSceneArgsBase(SceneNames.PaymentShopList)
{
    public PaymentShop Model => model;

    public SolvaneGetProductsResult ProductsResult => productsResult;

    public bool WithFooter => withFooter;
}

/// <summary>The jewels that the store offers.</summary>
public sealed class PaymentShopListScene : ShopSceneBase
{
    private readonly ReactiveCollection<PaymentShopItem> products = [];

    [Stored]
    public PaymentShopItemListPresenter ItemListPresenter { get; set; } = null!;

    [Stored]
    public Button SpecificTradeLawButton { get; set; } = null!;

    public override bool HasFooter => Args.WithFooter;

    public override bool IsMiniHeader => !Args.WithFooter;

    public override bool AutoUnload => true;

    private PaymentShopListSceneArgs Args => RawArg as PaymentShopListSceneArgs ?? throw new ArgumentNullException("args");

    protected override string GetSceneTitleCore() => Term.SceneTitle.ShopGem.GetTerm();

    protected override void InitializeCore()
    {
        ItemListPresenter.Initialize(products, SceneShared);
        this.WhenDayBegins(CanUserInput, ComeBackAsync).AddTo(LifetimeDisposables);
        BindClick(SpecificTradeLawButton, static () => Push(new SpecificTradeLawSceneArgs()));
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew
        ? base.ArriveAsync(arrival).Do(_ => Show(Args.ProductsResult))
        : Args.Model.GetProducts(PaymentShopType.JewelShop).Do(Show).ToUnit();

    private void Show(SolvaneGetProductsResult shop) => products.ReplaceAll(
        [.. shop.PaymentShopItems.OrderBy(static item => item.ShopItem.DisplayOrder).Select(item => item with { PaymentShop = Args.Model })],
        static item => item.ShopItem.PaymentShopItemId,
        publishReplaceToSameItem: true);
}
