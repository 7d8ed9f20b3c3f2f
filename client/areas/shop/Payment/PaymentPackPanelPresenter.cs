using System.Globalization;
using Solvane.Quorin.Areas.Shop.Scripts;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Shop.Presenters;

public sealed class PaymentPackListPresenter : RowListPresenter<PaymentPack, PaymentPackPanelPresenter>;

/// <summary>The banner of a pack, with how long and how often it can be had.</summary>
public sealed class PaymentPackPanelPresenter : SolvanePresenterBase<PaymentPack>
{
    [Stored]
    public ImageElement HeaderImage { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement HeadlineText { get; set; } = null!;

    [Stored]
    public UIElement NewRibbon { get; set; } = null!;

    /// <summary>Leads to the pack from a list.</summary>
    [Stored]
    public Button? BaseButton { get; set; }

    [Stored]
    public UIElement LimitedNumBasePanel { get; set; } = null!;

    [Stored]
    public UIElement LimitedTermBasePanel { get; set; } = null!;

    [Stored]
    public UIElement SoldOutPanel { get; set; } = null!;

    public override void Initialize(PaymentPack pack, SceneSharedParameters sceneShared)
    {
        ReplaceModel(pack);
        pack.BannerAsset?.LoadSpriteAsync().SubscribeToImage(HeaderImage, true).AddTo(LifetimeDisposables);
        BaseButton?.SubscribeClick(sceneShared.CanUserInput, () => Open(pack)).AddTo(LifetimeDisposables);
    }

    public void ReplaceModel(PaymentPack pack)
    {
        var isSoldOut = pack.BuyableCount == 0;
        (TitleText.Text, HeadlineText.Text) = (pack.ListTitle ?? "", pack.DetailHeadline ?? "");
        NewRibbon.Show(!pack.IsAlreadyRead);
        SoldOutPanel.Show(isSoldOut);
        LimitedNumBasePanel.Say(pack.BuyableCount > 0 ? $"還有<color=yellow>{pack.BuyableCount}</color>個可購買!!" : null);
        LimitedTermBasePanel.Say(!isSoldOut && pack.SellEndDate is { } end
            ? "～" + end.ToString(end.Year == SystemClock.Now.Year ? "MM/dd" : "yyyy/MM/dd", CultureInfo.InvariantCulture)
            : null);
        HeaderImage.Source!.Color = isSoldOut ? new(0.5f, 0.5f, 0.5f) : Color.White;
    }

    private static IObservable<Unit> Open(PaymentPack pack) => pack.BuyableCount == 0
        ? NavigationService.Current.TellAsync(Term.Shared.Error, "無法購買的商品")
        : PaymentShop.DoTransitionUniqueShopScene(AgeRange.Over20, pack.PaymentShopType, pack);
}
