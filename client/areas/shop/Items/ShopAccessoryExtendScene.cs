using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scenes;

/// <summary>Sells more room for accessories.</summary>
public sealed class ShopAccessoryExtendScene : ShopPopupSceneBase
{
    protected override Step First => AccessoryExtension.CountFor(Size) is > 0 and var rest
        ? new(
            Heading,
            Term.Shop.AddAccessoryLimitConfirm.GetTermFormat(AccessoryExtension.Price, AccessoryExtension.Places)
                + $"\n\n{ShopTexts.Change(Size, ShopTexts.Stress(Size + AccessoryExtension.Places))}\n{Term.Shop.InfoCanAddLimitCount.GetTermFormat(rest)}",
            () => new SolvaneClient().Shop.ExtendAccessoryMaxHasNumPlusAsync().SelectMany(ResultCore),
            Close)
        : new(Heading, $"{Term.Shop.LabelCurrentLimitNum.GetTerm()} {Size}\n{Term.Shop.WarningExtendLimit.GetTerm()}", Close);

    private static string Heading => Term.Shop.LabelAddAccessoryLimit.GetTerm();

    private static int Size => User.UserInfo.AccessoryMaxHasNum.Value;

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
