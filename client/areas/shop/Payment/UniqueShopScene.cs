using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Share.Responses.Asset;

namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class UniqueShopSceneArgs(PaymentShop model, SolvaneGetProductsResult productsResult, PaymentShopType shopType, PaymentPack? paymentPack) : PopupSceneArgsBase(SceneNames.UniqueShop)
{
    public PaymentShop Model => model;

    public SolvaneGetProductsResult ProductsResult => productsResult;

    public PaymentShopType ShopType => shopType;

    /// <summary>The pack that the player has just chosen, if they came from a list.</summary>
    public PaymentPack? PaymentPack => paymentPack;
}

/// <summary>One pack, with all that is in it.</summary>
public sealed class UniqueShopScene : SolvanePopupSceneBase
{
    private PaymentShopItem? item;
    private PaymentPack? pack;
    private string? initialError;

    [Stored]
    public PaymentPackPanelPresenter Banner { get; set; } = null!;

    [Stored]
    public PaymentShopItemPresenter Product { get; set; } = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement DescText { get; set; } = null!;

    [Stored]
    public TextElement NotesText { get; set; } = null!;

    [Stored]
    public ImageElement[] InfoImages { get; set; } = [];

    [Stored]
    public Button SpecifiedCommercialTransactionLawButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    public override bool AutoUnload => true;

    protected override bool IsOutdated => true;

    private UniqueShopSceneArgs Args => RawArg as UniqueShopSceneArgs ?? throw new ArgumentNullException("args");

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(BackButton);
        BindClick(Product.PurchaseButton, Buy);
        BindClick(SpecifiedCommercialTransactionLawButton, static () => NavigationService.Current.ShowPopupAsync(new SpecificTradeLawSceneArgs()));
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            var listed = Args.PaymentPack?.UpdateItemInfoTrigger;
            return SetInfo(PaymentPack.GetPaymentPack(pack!.PaymentShopItemId, listed).Do(news => listed?.OnNext(news)));
        }

        item = Args.ProductsResult.PaymentShopItems.FirstOrDefault();
        return SetInfo(Args.PaymentPack is { } chosen ? Observable.Return(chosen) : PaymentPack.GetPaymentPackByShopType(Args.ShopType));
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return;
        }

        if (initialError is { } message)
        {
            this.WhenFree(CanUserInput, () => NavigationService.Current.ShowMessagePopUpAsync("錯誤", message).SelectMany(_ => CancelDefault())).AddTo(VisitDisposables);
        }

        // The badges of the shops count it no longer. A list marks its packs itself.
        if (Args.PaymentPack is null && pack is { IsAlreadyRead: false })
        {
            PaymentPack.SetPaymentPackAlreadyRead(pack).SelectMany(static _ => PaymentShop.GetUniqueShopStatus(noCache: true)).OrNothing().Subscribe();
        }
    }

    private IObservable<Unit> Buy() => Args.Model.CanBuyUniqueShopItem(Args.ShopType)
        .SelectMany(_ => Args.Model.PurchaseItem(item!))
        .SelectMany(_ => Args.Model.GetProducts(Args.ShopType))
        .Where(_ => IsAlive)
        .Do(products => ShowProduct(products.PaymentShopItems.FirstOrDefault()))
        .SelectMany(static _ => PaymentShop.GetUniqueShopStatus(noCache: true))
        .ToUnit();

    private IObservable<Unit> SetInfo(IObservable<PaymentPack> news) => news
        .Zip(PaymentShop.GetUniqueShopStatus(noCache: false))
        .Where(_ => IsAlive)
        .Do(reply =>
        {
            pack = reply.First;
            initialError = Args.ShopType == PaymentShopType.JewelShop ? "指定到不正確的商店"
                : item is null ? "無法取得商品情報"
                : reply.Second.ContainsKey(Args.ShopType) ? null
                : "無法取得商店情報";
            Banner.ReplaceModel(pack);
            Banner.LimitedTermBasePanel.Show(pack.BuyableCount > 0 && pack.SellEndDate is not null);
            SetImage(pack.TitleImageAsset ?? pack.BannerAsset, Banner.HeaderImage);
            (Title.Text, DescText.Text, NotesText.Text) = (pack.DetailTitle ?? "", pack.DetailDesc ?? "", pack.DetailNotice ?? "");
            DescText.Show(DescText.Text.Length > 0);
            foreach (var (image, picture) in InfoImages.Zip(pack.InfoImageAssets))
            {
                image.Show(picture is not null);
                SetImage(picture, image);
            }

            ShowProduct(item);
        }).ToUnit();

    private void ShowProduct(PaymentShopItem? product)
    {
        item = product;
        Product.Show(product is not null);
        if (product is not null)
        {
            Product.ReplaceModel(product);
            Product.PriceText.Text = $"{Term.Shop.YenMark.GetTerm()}{(int)product.StoreItem.Price}";
            if (product.ShopItem.IconAsset is null)
            {
                AssetDefinitions.Get<Sprite>("textures_shop_icons/icon_treasurebox01").LoadAsync().SubscribeToImage(Product.ItemImage).AddTo(LifetimeDisposables);
            }
        }
    }

    private void SetImage(QuorinAssetSourceResponse? asset, ImageElement image) => asset?.LoadSpriteAsync().SubscribeToImage(image, true).AddTo(LifetimeDisposables);
}
