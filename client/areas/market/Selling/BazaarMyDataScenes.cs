using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarMyDataScneneArgs() : SceneArgsBase(SceneNames.BazaarMyData);

/// <summary>What the player has on sale.</summary>
public sealed class BazaarMyDataScnene : BazaarListSceneBase
{
    private BazaarOnSaleItem[] listings = [];

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    protected override SceneArgsBase WayOut => new BazaarTopSceneArgs();

    protected override bool IsOutdated => true;

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> LoadListAsync() => Scripts.Bazaar.GetBazaarMyData().Do(reply => listings = Array.ConvertAll(reply.BazaarMyDataElementResponses, Read)).ToUnit();

    protected override void ShowList(bool keepsPlace = false)
    {
        Status!.Say(ListedText(listings.Length, SolvaneColor.UIFontColor.Increase));
        Board.ShowRows(
            listings.Select(listing => BazaarRow.Of(listing) with { Time = BazaarTexts.TimeInSecondsUntil(listing.CloseDateTime), OnClickEvent = () => OpenAsync(new BazaarMyDataManagementSceneArgs(listing)) }),
            Term.Bazaar.MydataEmpty.GetTerm(),
            keepsPlace: keepsPlace);
    }

    private static BazaarOnSaleItem Read(BazaarMyDataElementResponse record) =>
        new(record.BazaarId, (ObjectCategory)record.ObjectCategory, record.ObjectId, record.Num, record.UnitPrice, record.CloseDateTime)
        {
            SentName = record.Name,
            Detail = record.BazaarAccessory is { } accessory ? new BazaarAccessory(accessory, record.BazaarAccessorySkillInfoResponses).Detail : null,
        };
}

public sealed class BazaarMyDataManagementSceneArgs(BazaarOnSaleItem listing) : PopupSceneArgsBase(SceneNames.BazaarMyDataManagement)
{
    public BazaarOnSaleItem Listing => listing;
}

/// <summary>Withdraws a listing of the player's, or leads to another price for it.</summary>
public sealed class BazaarMyDataManagementScene : BazaarPopupSceneBase<BazaarMyDataManagementSceneArgs>
{
    private BazaarOnSaleItem Listing => Args.Listing;

    private BazaarSellItem Item => new(Listing.ObjectCategory, Listing.ObjectId, Listing.Num) { Id = Listing.Id, SentName = Listing.SentName };

    private string Lot => (Listing.NameWithNum + Listing.Unit).InRed();

    private string Amount => Listing.IsAccessory ? "" : $"{Listing.Num}".InRed() + Listing.Unit;

    protected override void Fill(BazaarMyDataManagementSceneArgs args) => Begin(OnSale());

    private BazaarStep OnSale()
    {
        var canPay = User.UserStatusInfo.Gil.Value >= Context.PutFee;
        var notice = Term.Bazaar.OnSaleNotice.With($"{Amount}{$"{Listing.TotalPrice:#,0}".InRed()}{Term.Shared.AbbrNameMoney.GetTerm()}");
        return new(Listing.ObjectName, notice, new(Term.Bazaar.ChangePrice.GetTerm(), () => IfChangeable(ChangePrice()), canPay))
        {
            Goods = Item,
            Warning = canPay ? "" : Term.Bazaar.SellTopWarningLuckMoney.GetTerm(),
            Other = new(Term.Bazaar.CancelSell.GetTerm(), () => IfChangeable(CancelConfirm())),
            Cancel = Close with { Caption = "關閉" },
        };
    }

    private BazaarStep ChangePrice()
    {
        var price = Listing.IsAccessory ? $"{Listing.TotalPrice}" : $"{Amount} {$"{Listing.TotalPrice}".InRed()}";
        return BeforePricing(Item, Listing.ObjectName, $"{Term.Bazaar.ChangePriceCurrent.GetTerm()} {price}{Term.Shared.AbbrNameMoney.GetTerm()}")
            with { Cancel = Close with { Act = () => TurnTo(OnSale()) } };
    }

    private BazaarStep CancelConfirm() =>
        new(Listing.ObjectName, Term.Bazaar.CancelSellNotice.With(Lot), new(Term.Bazaar.CancelSellSubmit.GetTerm(), Withdraw))
        {
            Goods = Item,
            Cancel = Close with { Caption = "關閉" },
        };

    private IObservable<Unit> Withdraw() => Listing.Cancel().SelectMany(isBack => TurnTo(isBack
        ? new(Term.Bazaar.CancelSellResultTitle.GetTerm(), Term.Bazaar.CancelSellResultNotice.With(Lot), Ok())
        : SoldOut()));

    private IObservable<Unit> IfChangeable(BazaarStep next) => new SolvaneClient().Bazaar.CheckCanChangeItemInfoAsync(Listing.BazaarType, Listing.Id).SelectMany(reply => reply switch
    {
        { CanChangeInfo: true } => TurnTo(next),
        { FailedReason: BazaarCantChangeInfoReason.TimeLimit } => BazaarNaviCharaPopup.ShowPopupAsync(Term.Bazaar.CanNotChangeTitle.GetTerm(), Term.Bazaar.CanNotChangeText.GetTerm()),
        { FailedReason: BazaarCantChangeInfoReason.ItemNotFound } => BazaarNaviCharaPopup.ShowPopupAsync(Term.Bazaar.SoldOut.GetTerm(), Term.Bazaar.SoldOutMessage.GetTerm()),
        _ => throw new InvalidOperationException($"不明な情報変更不可レスポンス \"{reply.FailedReason}\" を返されました"),
    });
}
