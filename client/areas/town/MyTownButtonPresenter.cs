using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;

namespace Solvane.Quorin.Areas.MyTown.Presenters;

/// <summary>The three houses of the town with their signs, and the way to the visitors' book.</summary>
public sealed class MyTownButtonPresenter : SolvanePresenterBase<IObservable<MyTownBadgeType[]>>
{
    [Stored]
    private Button helpLogButton = null!;

    /// <summary>Works in the workshop.</summary>
    [Stored]
    private Image crafterImage = null!;

    [Stored]
    private CraftWorkShopSpriteSelector crafters = null!;

    [Stored]
    public Button CraftTopButton { get; set; } = null!;

    [Stored]
    public Button BazaarTopButton { get; set; } = null!;

    [Stored]
    public Button ShopTopButton { get; set; } = null!;

    /// <summary>They hang in front of those who walk by, and open the houses too, the workshop always at its front. In the order of the houses.</summary>
    [Stored]
    public Button[] Signs { get; set; } = [];

    [Stored]
    public UIElement ShopEventBadge { get; set; } = null!;

    [Stored]
    public UIElement BazaarEventBadge { get; set; } = null!;

    [Stored]
    public UIElement BazaarSellInBadge { get; set; } = null!;

    [Stored]
    public UIElement AvailableCouponBalloon { get; set; } = null!;

    public override void Initialize(IObservable<MyTownBadgeType[]> badgeLists, SceneSharedParameters sceneShared)
    {
        Bind(CraftTopButton, AccessoryRemake.EnterWorkshopAsync);
        Lead(static () => new CrafterTopSceneArgs(), Signs[0]);
        Lead(static () => new BazaarTopSceneArgs(), BazaarTopButton, Signs[1]);
        Lead(static () => new ShopTopSceneArgs(), ShopTopButton, Signs[2]);
        Lead(static () => new VisitorHistoryListSceneArgs(), helpLogButton);
        badgeLists.Subscribe(ShowBadges).AddTo(LifetimeDisposables);
        ApplicationContext.Current.User.CrafterList.CurrentCraftCategory
            .Subscribe(craft => crafterImage.Sprite = crafters.GetCrafterSprite(craft))
            .AddTo(LifetimeDisposables);

        void Lead(Func<SceneArgsBase> place, params Button[] buttons) => Array.ForEach(buttons, button => Bind(button, () => NavigationService.Current.NavigateAsync(place())));

        void Bind(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(sceneShared.CanUserInput, action).AddTo(LifetimeDisposables);
    }

    private void ShowBadges(MyTownBadgeType[] badges)
    {
        var tutorial = ApplicationContext.Current.Tutorial!;
        CraftTopButton.Interactable = Signs[0].Interactable = tutorial.IsAccessoryTutorialOpen;
        ShopEventBadge.ShowInPlace(badges.Contains(MyTownBadgeType.ShopEvent));
        BazaarEventBadge.Show(badges.Contains(MyTownBadgeType.BazzarEvent));
        BazaarSellInBadge.Show(badges.Contains(MyTownBadgeType.BazzarSellIn) && !badges.Contains(MyTownBadgeType.BazzarEvent));
        AvailableCouponBalloon.Show(badges.Contains(MyTownBadgeType.AvailableCoupon) && tutorial.IsAccessoryTutorialEnd);
    }
}
