using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.Item;
using Solvane.Share.Responses.Asset;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;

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

    /// <summary>What the button says.</summary>
    [Stored]
    public TextElement Caption { get; set; } = null!;

    [Stored]
    public UIElement Badge { get; set; } = null!;

    [Stored]
    public TextElement Count { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) =>
        Button.SubscribeClick(sceneShared.CanUserInput, () => HomeParts.NavigateToUnbuilt(Caption.Text)).AddTo(LifetimeDisposables);

    /// <param name="unreadCount">What the badge says; there is none for 0.</param>
    public IObservable<Unit> ShowAsync(bool isShown, int unreadCount)
    {
        GetComponent<UIElement>()!.Visibility.Value = isShown ? Visibility.Visible : Visibility.Collapsed;
        Badge.Visibility.Value = unreadCount > 0 ? Visibility.Visible : Visibility.Hidden;
        Count.Text = $"{unreadCount}";
        var picture = isShown ? PaymentShopBannerMasterCache.GetCurrentByBannerId(Shop)?.HomeImageAsset : null;
        return HomeParts.LoadPicture(picture).Do(sprite => Picture.Sprite = sprite ?? Picture.Sprite).ToUnit();
    }
}
