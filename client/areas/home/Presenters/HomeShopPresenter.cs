using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Data.Item;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>The button of a shop that is open for a time. It shows the shop's present banner, if there is one.</summary>
public sealed class HomeShopPresenter : SolvanePresenterBase<Unit>
{
    /// <summary>Whose banner it shows.</summary>
    [Stored]
    public PaymentShopBannerType Shop { get; set; }

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public ImageElement Picture { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) =>
        Button.SubscribeClick(sceneShared.CanUserInput, () => Shop.NavigateAsync()).AddTo(LifetimeDisposables);

    /// <summary>Without a banner the button keeps its picture.</summary>
    public IObservable<Unit> UpdatePictureAsync() => HomeParts.LoadPicture(PaymentShopBannerMasterCache.GetCurrentByBannerId(Shop)?.HomeImageAsset)
        .Do(sprite => Picture.Sprite = sprite ?? Picture.Sprite)
        .ToUnit();
}
