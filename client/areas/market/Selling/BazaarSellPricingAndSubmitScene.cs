using System.Globalization;
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <param name="isRecommendSell">The item comes with its price.</param>
public sealed class BazaarSellPricingAndSubmitSceneArgs(BazaarSellItem bazaarSellItem, bool isRecommendSell = false) : PopupSceneArgsBase(SceneNames.BazaarSellPricingAndSubmit)
{
    public BazaarSellItem BazaarSellItem => bazaarSellItem;

    public bool IsRecommendSell => isRecommendSell;
}

/// <summary>Asks for a price, and puts the item on sale or changes its listing.</summary>
public sealed class BazaarSellPricingAndSubmitScene : BazaarPopupSceneBase<BazaarSellPricingAndSubmitSceneArgs>
{
    // So many digits keep the total within 32 bits.
    private const int PieceDigits = 9;
    private const int LotDigits = 7;

    [Stored]
    public InputField Input { get; set; } = null!;

    [Stored]
    public Button EditButton { get; set; } = null!;

    /// <summary>For what is sold by the lot.</summary>
    [Stored]
    public UIElement TotalPricePanel { get; set; } = null!;

    [Stored]
    public TextElement TotalPrice { get; set; } = null!;

    private BazaarSellItem Item => Args.BazaarSellItem;

    /// <summary>The item without the skills of an accessory, for which there is no room.</summary>
    private BazaarGoods Shown => new(Item.ObjectCategory, Item.ObjectId, Item.Num, 0);

    protected override void InitializeCore()
    {
        base.InitializeCore();
        EditButton.SubscribeTap(CanUserInput, Input.Select).AddTo(LifetimeDisposables);
        Input.OnValueChangedAsObservable().Skip(1).Subscribe(ReadPrice).AddTo(LifetimeDisposables);
    }

    protected override void Fill(BazaarSellPricingAndSubmitSceneArgs args)
    {
        if (args.IsRecommendSell)
        {
            Begin(Confirmation());
            return;
        }

        var notice = (Item.IsAccessory ? Term.Bazaar.SellPriceNoticeSingle : Term.Bazaar.SellPriceNoticeMulti).With(Item.ObjectName.InRed());
        var offer = Item.IsAccessory ? "\n想讓街坊買走，要便宜到別人的五分之一。" : "";
        Begin(new("設定價格", notice + offer, Ok(() => TurnTo(Confirmation()))) { Goods = Shown, HasForm = true, Cancel = Close });
        TotalPricePanel.Show(!Item.IsAccessory);
        Input.CharacterLimit = Item.IsAccessory ? PieceDigits : LotDigits;
        ReadPrice("");
    }

    private static IObservable<Unit> ToStall() => BeginAnewAt(new BazaarMyDataScneneArgs());

    private void ReadPrice(string typed)
    {
        var isNumber = int.TryParse(typed, CultureInfo.InvariantCulture, out var price);
        Item.UnitPrice = price;
        (Input.Text, TotalPrice.Text) = isNumber ? ($"{price}", Item.TotalPrice.AsMoney()) : ("", "-");
        Dialog.Submit.Interactable = price > 0;
    }

    private BazaarStep Confirmation()
    {
        var price = $"{(Item.IsAccessory ? Term.Bazaar.SellPrice : Term.Bazaar.TotalPrice).GetTerm()} {Item.TotalPrice.AsMoney()}";
        var proceeds = Term.Bazaar.SalesFeeWarning.With(
            Context.SalesFee, SolvaneColor.ConvertColorCode(SolvaneColor.UIFontColor.Black).TrimStart('#'), $"{BazaarSellItem.CalcProceed((int)Item.TotalPrice):#,0}");
        var reason = Args.IsRecommendSell ? "這是你現在用不到的材料。\n" : "";
        return new(Term.Bazaar.SellConfirmTitle.GetTerm(), $"{reason}{price}\n{proceeds}", new(Term.Bazaar.SellSubmit.GetTerm(), Submit))
        {
            Goods = Shown,
            Warning = Term.Bazaar.PutFeeWarning.With(Context.PutFee),
            Cancel = Close,
        };
    }

    private IObservable<Unit> Submit() => Item.NotReasonableConfirm(Term.Bazaar.SellWarningBelow, Term.Bazaar.SellWarningAbove).SelectMany(isMeant => isMeant ? ExecutePut() : Close.Act());

    private IObservable<Unit> ExecutePut() => Item.Id == 0
        ? Item.PutItem(Args.IsRecommendSell).SelectMany(count => TurnTo(Result(BazaarTexts.Listed(count, Context.MaxReleaseNum), AfterPut)))
        : Item.ChangePrice().SelectMany(isChanged => TurnTo(isChanged
            ? Result(Term.Bazaar.ChangePriceResult.With($"{Context.CloseTimeLimitHour}{Term.Bazaar.ChangePriceResultHour.GetTerm()}".InRed()), ToStall)
            : SoldOut(ToStall)));

    private BazaarStep Result(string note, Func<IObservable<Unit>> goOn) =>
        new(Term.Bazaar.SellFinished.GetTerm(), $"{Term.Bazaar.SellPriceResult.With(Item.NameWithNum.InRed(), Item.TotalPrice.AsMoney())}\n{note}", Ok(goOn));

    private IObservable<Unit> AfterPut()
    {
        Context.ForceBazaarContextInfoUpdate = Args.IsRecommendSell;
        var full = (Args.IsRecommendSell ? Term.Bazaar.MaxReleaseContentByRecommendSell : Term.Bazaar.MaxReleaseContent).With(Context.MaxReleaseNum);
        return Context.OnReleaseItemNum >= Context.MaxReleaseNum
            ? TurnTo(new(Term.Bazaar.MaxReleaseTitle.GetTerm(), full, Ok(static () => BeginAnewAt(new BazaarTopSceneArgs()))))
            : BeginAnewAt(Args.IsRecommendSell ? new BazaarTopSceneArgs() : new BazaarSellTopSceneArgs());
    }
}
