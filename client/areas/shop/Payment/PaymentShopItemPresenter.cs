using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shop.Scripts;

namespace Solvane.Quorin.Areas.Shop.Presenters;

public sealed class PaymentShopItemListPresenter : RowListPresenter<PaymentShopItem, PaymentShopItemPresenter>
{
    /// <summary>The row stays: a purchase that began on it may still be under way.</summary>
    protected override void ReplaceItem(PaymentShopItem oldItem, PaymentShopItem newItem, int index) =>
        Panel.Transform.GetChild(index).GetComponent<PaymentShopItemPresenter>()!.ReplaceModel(newItem);
}

/// <summary>A product with the store's own price.</summary>
public sealed class PaymentShopItemPresenter : SolvanePresenterBase<PaymentShopItem>
{
    private PaymentShopItem item = null!;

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

    public override void Initialize(PaymentShopItem argument, SceneSharedParameters sceneShared)
    {
        ReplaceModel(argument);
        PurchaseButton.SubscribeClick(sceneShared.CanUserInput, () => item.PaymentShop!.PurchaseItem(item)).AddTo(LifetimeDisposables);
    }

    public void ReplaceModel(PaymentShopItem newItem)
    {
        item = newItem;
        var offer = item.ShopItem;
        var isSoldOut = offer.CurrentAvailablePayCount >= offer.MaxAvailablePayCount;
        (NameText.Text, PriceText.Text) = (offer.DisplayName, item.StoreItem.FormattedPrice);
        offer.IconAsset?.LoadSpriteAsync().SubscribeToImage(ItemImage).AddTo(this);
        TagImage.Show(offer.IsNewView && offer.DisplayCategory != ShpoItemDisplayCategory.Sale);
        PurchaseButton.SetInteractableWithSwitchPattern(!isSoldOut);
        PurchaseButtonText.Text = (isSoldOut ? Term.Shop.LabelShortage : Term.Shop.LabelBuy).GetTerm();
    }
}
