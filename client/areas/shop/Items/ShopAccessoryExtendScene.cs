using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scenes;

/// <summary>Sells more room for accessories.</summary>
public sealed class ShopAccessoryExtendScene : ShopPopupSceneBase
{
    protected override Step First => new(
        Heading,
        Term.Shop.AddAccessoryLimitConfirm.GetTermFormat(AccessoryExtension.Price, AccessoryExtension.Places) + "\n\n" + (Rest > 0
            ? $"{ShopTexts.Stress(Size)} {Term.Shared.RightArrow.GetTerm()} {Black(Size + AccessoryExtension.Places)}\n{Term.Shop.InfoCanAddLimitCount.GetTermFormat(Rest)}"
            : $"{Black(Size)}\n{Term.Shop.WarningExtendLimit.GetTerm()}"),
        () => new SolvaneClient().Shop.ExtendAccessoryMaxHasNumPlusAsync().SelectMany(ResultCore),
        Close);

    private static string Heading => Term.Shop.LabelAddAccessoryLimit.GetTerm();

    private static int Size => User.UserInfo.AccessoryMaxHasNum.Value;

    private static int Rest => AccessoryExtension.CountFor(Size);

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        Window.Ok.SetInteractableWithSwitchPattern(Rest > 0);
    }

    private static string Black(int size) => ShopTexts.Tint(size, SolvaneColor.UIFontColor.Black);

    /// <summary>The popup is gone before the shop opens, so the way can't belong to it.</summary>
    private static IObservable<Unit> GoToJewelShop()
    {
        Close().SelectMany(static _ => PaymentShop.ShowSelectAgePopupForJewelShopAsync()).Subscribe();
        return Observable.Never<Unit>();
    }

    private IObservable<Unit> ResultCore(ShopAccessoryExtendResultResponse result)
    {
        if (result.IsJewelDeficiency)
        {
            return TurnTo(new(Heading, Term.Shop.WarningLackOfJewel.GetTerm(), GoToJewelShop, Close, Term.Shop.NavigateJewelShop.GetTerm()));
        }

        User.UserInfo.AccessoryMaxHasNum.Value = result.AccessoryMaxHasNum;
        (User.UserJewel.PayJewel.Value, User.UserJewel.FreeJewel.Value) = (result.PayJewel, result.FreeJewel);
        return TurnTo(new(Heading, Term.Shop.AddAccessoryLimitResult.GetTermFormat(ShopTexts.Stress(Size)), Close));
    }
}
