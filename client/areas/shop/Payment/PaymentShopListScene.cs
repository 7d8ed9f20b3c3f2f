using Solvane.Quorin.Areas.Shared.Components;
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
    [Stored]
    public PanelBase ListPanel { get; set; } = null!;

    [Stored]
    public PaymentShopItemPresenter RowPrefab { get; set; } = null!;

    [Stored]
    public Button SpecificTradeLawButton { get; set; } = null!;

    public override bool HasFooter => Args.WithFooter;

    public override bool IsMiniHeader => !Args.WithFooter;

    public override bool AutoUnload => true;

    private PaymentShopListSceneArgs Args => RawArg as PaymentShopListSceneArgs ?? throw new ArgumentNullException("args");

    protected override string GetSceneTitleCore() => Term.SceneTitle.ShopGem.GetTerm();

    protected override void InitializeCore()
    {
        ListPanel.Refill(RowPrefab, Args.ProductsResult.PaymentShopItems.OrderBy(static item => item.ShopItem.DisplayOrder), (row, item) =>
        {
            row.ShowItem(item);
            row.PurchaseButton.SubscribeClick(CanUserInput, () => Args.Model.PurchaseItem(item)).AddTo(LifetimeDisposables);
        });
        SpecificTradeLawButton.SubscribeClick(CanUserInput, static () => Push(new SpecificTradeLawSceneArgs())).AddTo(LifetimeDisposables);
    }
}

/// <summary>A product with the store's own price.</summary>
public sealed class PaymentShopItemPresenter : ScriptComponent
{
    [Stored]
    public ImageElement ItemImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement PriceText { get; set; } = null!;

    [Stored]
    public Button PurchaseButton { get; set; } = null!;

    [Stored]
    public TextElement PurchaseButtonText { get; set; } = null!;

    [Stored]
    public UIElement TagImage { get; set; } = null!;

    public void ShowItem(PaymentShopItem item)
    {
        var offer = item.ShopItem;
        var isSoldOut = offer.CurrentAvailablePayCount >= offer.MaxAvailablePayCount;
        (NameText.Text, PriceText.Text) = (offer.DisplayName, item.StoreItem.FormattedPrice);
        offer.IconAsset?.LoadSpriteAsync().SubscribeToImage(ItemImage).AddTo(this);
        TagImage.Show(offer.IsNewView && offer.DisplayCategory != ShpoItemDisplayCategory.Sale);
        PurchaseButton.SetInteractableWithSwitchPattern(!isSoldOut);
        PurchaseButtonText.Text = (isSoldOut ? Term.Shop.LabelShortage : Term.Shop.LabelBuy).GetTerm();
    }
}
