using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <param name="onSoldOut">Is given the listing's id if that turns out to be gone.</param>
public sealed class BazaarBuyConfirmAndSubmitSceneArgs(BazaarOnSaleItem bazaarBuyItem, Action<long> onSoldOut) : PopupSceneArgsBase(SceneNames.BazaarBuyConfirmAndSubmit)
{
    public BazaarOnSaleItem BazaarBuyItem => bazaarBuyItem;

    public Action<long> OnSoldOut => onSoldOut;
}

/// <summary>Buys one listing.</summary>
public sealed class BazaarBuyConfirmAndSubmitScene : BazaarPopupSceneBase<BazaarBuyConfirmAndSubmitSceneArgs>
{
    /// <summary>None if the listing is gone.</summary>
    private string? seller;

    private BazaarOnSaleItem Item => Args.BazaarBuyItem;

    /// <summary>What a coupon pays for is bought without a question.</summary>
    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (Item.IsCouponTarget && seller is not null)
        {
            CanUserInput.Value = false;
            ExecuteBuy().Ensure(() => CanUserInput.Value = true).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    protected override void Fill(BazaarBuyConfirmAndSubmitSceneArgs args)
    {
        if (seller is null)
        {
            Begin(AfterSoldOut());
            return;
        }

        if (Item.IsCouponTarget)
        {
            Begin(new(Term.Bazaar.BuyConfirmTitle.GetTerm(), "", Submit: null) { Goods = Item, Cancel = Close });
            return;
        }

        var (lacksGil, isFull) = (User.UserStatusInfo.Gil.Value < Item.DiscountPrice, Item.IsAccessory && User.AccessoryList.IsFull);
        var color = lacksGil ? SolvaneColor.UIFontColor.Gray : Item.IsDiscount ? SolvaneColor.UIFontColor.WarningForLight : SolvaneColor.UIFontColor.Black;
        var price = $"{Item.DiscountPrice}{Term.Shared.AbbrNameMoney.GetTerm()}".ToEnclosedInColorTag(color);
        var sale = Item.IsDiscount ? $"{Term.Bazaar.ConfirmDiscountNotice.GetTerm()}（{BazaarTexts.Discount(Item.DiscountRate, color)}）\n" : "";
        var quality = Item.Detail is { } accessory ? $"[{accessory.Master.Quality.ToTermText()}]{Item.ObjectName}\n" : "";
        Begin(new(
            Term.Bazaar.BuyConfirmTitle.GetTerm(),
            $"{quality}{Term.Bazaar.Seller.GetTerm()}：{seller}\n{sale}{Term.Bazaar.BuyConfirm.With(price)}",
            new(Term.Bazaar.BuySubmit.GetTerm(), Submit, !lacksGil && !isFull))
        {
            Goods = Item,
            Warning = string.Join('\n', new[] { lacksGil ? Term.Bazaar.ConfirmLackMoney : default, isFull ? Term.Bazaar.ConfirmOverload : default }
                .Where(static warning => warning != default).Select(static warning => warning.GetTerm())),
            Cancel = Close,
        });
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew ? Observable.ReturnUnit() : Item.GetSellerName().Do(name => seller = name?.ToPlainText()).ToUnit();

    private BazaarStep AfterSoldOut()
    {
        Args.OnSoldOut(Item.Id);
        return SoldOut();
    }

    private IObservable<Unit> Submit() => Item is { Discount.LeftCount: > 0, IsDiscount: false }
        ? TurnTo(new(Term.Bazaar.DiscountEnd.GetTerm(), Term.Bazaar.DiscountEndMessage.GetTerm(), Ok(static () => BeginAnewAt(new BazaarBuyTopSceneArgs()))))
        : Item.NotReasonableConfirm(Term.Bazaar.BuyWarningBelow, Term.Bazaar.BuyWarningAbove).SelectMany(isMeant => isMeant ? ExecuteBuy() : Close.Act());

    private IObservable<Unit> ExecuteBuy() => Item.Buy().SelectMany(released => released is null ? TurnTo(AfterSoldOut()) : AfterBuy(released));

    private IObservable<Unit> AfterBuy(int[] releasedRecipeIds)
    {
        AnalyticsEvents.Bazaar_Buy();
        User.AccessoryRecipeList.UpdateAvailableByReleaseKey(releasedRecipeIds);
        return TurnTo(new(Term.Bazaar.BuyComplete.GetTerm(), Term.Bazaar.BuyCompleteMessage1.With(Item.NameWithNum.InRed()), Ok(Item.ReturnBuy)))
            .Do(static _ => SolvaneAudioPlayer.SE.Play("SE_1001"))
            .SelectMany(_ => User.AccessoryRecipeList.OpenReleaseRecipeScene(releasedRecipeIds, hasWait: false));
    }
}
