using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Presenters;

/// <summary>The panel with jewels, and with what is sold for them.</summary>
public sealed class JewelShopTopPresenter : SolvanePresenterBase<ShopStatusResponse[]>
{
    [Stored]
    public Button BuyJewelButton { get; set; } = null!;

    [Stored]
    public TextElement JewelText { get; set; } = null!;

    [Stored]
    public Button AccessoryMaxHasNumPlusButton { get; set; } = null!;

    [Stored]
    public Button BuyStaminaStoneButton { get; set; } = null!;

    [Stored]
    public Button AvatarShopButton { get; set; } = null!;

    public UIElement UIElement => GetComponent<UIElement>()!;

    public override void Initialize(ShopStatusResponse[] statuses, SceneSharedParameters sceneShared)
    {
        UpdateStatus(statuses);
        Bind(BuyJewelButton, static () => PaymentShop.ShowSelectAgePopupForJewelShopAsync());
        Bind(AccessoryMaxHasNumPlusButton, static () => NavigationService.Current.NavigateAsync(new ShopAccessoryExtendSceneArgs(), keepCurrentScene: true));
        Bind(BuyStaminaStoneButton, static () => NavigationService.Current.NavigateAsync(new ShopBuyStaminaByGemSceneArgs(), keepCurrentScene: true));
        Bind(AvatarShopButton, static () => NavigationService.Current.NavigateAsync(new ShopListSceneArgs(DefaultShopIds.AvatarShop)));

        void Bind(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(sceneShared.CanUserInput, action).AddTo(LifetimeDisposables);
    }

    /// <summary>Looks are sold only while their shop is open.</summary>
    public void UpdateStatus(ShopStatusResponse[] statuses) =>
        AvatarShopButton.Show(statuses.Any(static status => status is { ShopId: (int)DefaultShopIds.AvatarShop, IsOpen: true }));
}
