using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class ShopPurchaseConfirmSceneArgs(ShopItem item) : PopupSceneArgsBase(SceneNames.ShopPurchaseConfirm)
{
    public ShopItem Item => item;
}

/// <summary>Asks how many, asks once more, buys, and tells what has come of it.</summary>
public sealed class ShopPurchaseConfirmScene : ShopPopupSceneBase
{
    [Stored]
    public ShopQuantityPresenter Quantity { get; set; } = null!;

    protected override Step First => new(Term.Shop.LabelPurchase.GetTerm(), null, () => TurnTo(Confirm), Close);

    private ShopItem Item => ((ShopPurchaseConfirmSceneArgs)RawArg!).Item;

    private long UserCurrency => Scripts.Shop.GetUserCurrency(Item.RawPaymentType);

    private long TotalPrice => (long)Item.Data.Price * Quantity.Num.Value;

    /// <summary>How many purchases the player has room for.</summary>
    private long Room => Item.ItemObject.GetAddLimitNum() / Math.Max(Item.ItemObject.Num, 1) ?? long.MaxValue;

    private ObjectCategory PaymentCategory => Item.RawPaymentType.ToObjectCategory();

    private CurrencyShop CurrencyTerms => Currency.Of(Item.RawPaymentType)!.Shop!;

    private Step Confirm => new(
        Item.Desc,
        Term.Shop.PurchaseConfirm.GetTermFormat($"{Quantity.Num.Value * Item.ItemObject.Num}{Item.ItemObject.Unit}", Price(TotalPrice))
            + $"\n\n{PaymentCategory.ToTermText()}　{UserCurrency}{PaymentCategory.GetUnit()} → {ShopTexts.Tint($"{UserCurrency - TotalPrice:#,0}", SolvaneColor.UIFontColor.Warning)}{PaymentCategory.GetUnit()}",
        () => Item.Shop.PurchaseExecute(Item, Quantity.Num.Value).SelectMany(PurchaseComplete),
        () => TurnTo(First),
        Term.Shop.LabelBuy.GetTerm(),
        Goods: Item.ItemObject);

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        if (arrival != Arrival.Anew)
        {
            return;
        }

        var most = Math.Min(Math.Min(UserCurrency / Math.Max(Item.Data.Price, 1), Item.Data.CanBuyNum ?? int.MaxValue), Room);
        Quantity.Initialize((Item.ItemObject, Item.Desc, most, 1), SceneShared);
        Quantity.SaleTagImage.Show(Item.Data.IsSaleItem);
        Quantity.Note.Text = Item.Data.CanBuyNum is { } rest ? Term.Shop.CanBuyNumInfo.GetTermFormat(rest) : "";
        Quantity.Num.Subscribe(ShowNum).AddTo(VisitDisposables);
    }

    private string Price(long price) => Scripts.Shop.GetPriceText(Item.RawPaymentType, price);

    private void ShowNum(int num)
    {
        var (goods, added, isLacking) = (Item.ItemObject, num * Item.ItemObject.Num, UserCurrency < TotalPrice);
        Term.Shop? crowding = num <= Room ? null : goods.ObjectCategory switch
        {
            ObjectCategory.Accessory => Term.Shop.WarningAccessoryLimitOver,
            ObjectCategory.StaminaBoostCount => Term.Shop.WarningApBoostLimitOver,
            _ => Term.Shop.WarningGeneralLimitOver,
        };
        string[] warnings = [.. new[] { crowding, isLacking ? CurrencyTerms.Lack : null }.OfType<Term.Shop>().Select(static warning => warning.GetTerm())];
        Quantity.TotalText.Text = $"{CurrencyTerms.Need.GetTerm()}　{Scripts.Shop.GetAmountText(Item.RawPaymentType, TotalPrice, isLacking ? SolvaneColor.UIFontColor.WarningForLight : null)}";
        Quantity.HasNumText.Text = goods.ObjectCategory == ObjectCategory.Accessory
            ? GetAccessoryRoomText(User.AccessoryList.All.Count() + added, User.UserInfo.AccessoryMaxHasNum.Value)
            : ShopTexts.GetHasNumText(goods, added);
        Quantity.HasNumText.Show(Quantity.HasNumText.Text.Length > 0);
        Quantity.Warning.Text = string.Join('\n', warnings);
        Window.Ok.SetInteractableWithSwitchPattern(warnings is []);
    }

    private static string GetAccessoryRoomText(int after, int max) =>
        $"{Term.Shop.LabelAccessoryLimitShort.GetTerm()}　{Term.Shared.PageText.GetTermFormat(after < max ? after : ShopTexts.Stress(after), max)}";

    private IObservable<Unit> PurchaseComplete(ShopResultResponse reply)
    {
        var restocked = Array.Find(Item.Shop.Items, static offer => offer.Data.IsRestock == ShopRestockType.UpdatePrice);
        Func<IObservable<Unit>> close = restocked is null ? Close : () => TurnTo(Restock(restocked));
        if (reply.Result != ShopPaymentResultType.Purchased)
        {
            var reason = reply.Result == ShopPaymentResultType.OutOfPeriod ? Term.Shop.WarnPurchaseFailPeriodOver : Term.Shop.WarnPurchaseFail;
            return TurnTo(new(Term.Shop.PurchaseFail.GetTerm(), reason.GetTerm(), close));
        }

        SolvaneAudioPlayer.SE.Play("SE_1001");
        var goods = string.Join('、', reply.OpenedObjects.Select(SolvaneObjectBase.Create).Select(static item => item.Name + item.Num.AsCount() + item.Unit));
        var bought = Term.Shop.PurchaseResult.GetTermFormat(ShopTexts.Stress(goods), Price(reply.TotalPrice));
        return TurnTo(
            new(Term.Shop.LabelPurchaseComplete.GetTerm(), bought, close, Gain: Item.ItemObject.Icon),
            meanwhile: () => User.AccessoryRecipeList.OpenReleaseRecipeScene(reply.ReleasedRecipeIds, hasWait: true)
                .SelectMany(_ => Character.Scripts.Character.GetCharacterResultAsync(reply)));
    }

    private static Step Restock(ShopItem offer) => new(
        Term.Shop.LabelRestockItem.GetTerm(),
        Term.Shop.NaviMessageRestockDetail.GetTermFormat(ShopListScene.GetTitle(Currency.Of(offer.Shop.ShopData.PaymentType)), offer.ItemObject.Name),
        Close,
        Gain: offer.ItemObject.Icon);
}

public sealed class ShopRestockPopupSceneArgs(ShopStatusResponse[] responses) : PopupSceneArgsBase(SceneNames.ShopRestockPopup)
{
    public ShopStatusResponse[] StatusResponses => responses;
}

/// <summary>Tells which shops have got what back in.</summary>
public sealed class ShopRestockPopupScene : ShopPopupSceneBase
{
    protected override Step First
    {
        get
        {
            var statuses = ((ShopRestockPopupSceneArgs)RawArg!).StatusResponses;
            var shops = string.Join("和", statuses.Where(static shop => shop.IsRestock).Select(static shop => ShopListScene.GetTitle(Currency.Of((DefaultShopIds)shop.ShopId))));
            var offers = statuses.SelectMany(static shop => shop.RestockItems ?? []).ToArray();
            var first = SolvaneObjectBase.Create(offers[0].Object);
            var goods = first.Name + (offers.Length > 1 ? $"其他{offers.Length - 1}個" : "");
            return new(Term.Shop.LabelRestockItem.GetTerm(), Term.Shop.NaviMessageRestockDetail.GetTermFormat(shops, goods), Close, Gain: first.Icon);
        }
    }
}
