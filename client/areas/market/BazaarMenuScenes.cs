using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>A menu with a button for each kind of goods.</summary>
public abstract class BazaarKindMenuSceneBase : BazaarMenuSceneBase
{
    [Stored]
    public Button AccessoryButton { get; set; } = null!;

    [Stored]
    public Button MaterialButton { get; set; } = null!;

    [Stored]
    public Button TicketButton { get; set; } = null!;

    /// <summary>On what waits for the lessons of the workshop.</summary>
    [Stored]
    public UIElement[] WorkshopBalloons { get; set; } = [];

    protected override void Fill(Arrival arrival) => Array.ForEach(WorkshopBalloons, static balloon => balloon.Show(!KnowsAccessories));
}

public sealed class BazaarBuyTopSceneArgs() : SceneArgsBase(SceneNames.BazaarBuyTop);

public sealed class BazaarBuyTopScene : BazaarKindMenuSceneBase
{
    private int availableCouponNum;

    [Stored]
    public Button CouponButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    protected override NaviCharaCampMessageCategory Talk => NaviCharaCampMessageCategory.BazaarPurchaseTop;

    protected override void InitializeCore()
    {
        Lead(CouponButton, static () => new CouponListSceneArgs());
        Lead(AccessoryButton, static () => new BazaarBuyAccessoryTopSceneArgs());
        Lead(MaterialButton, static () => new BazaarBuyMaterialTopSceneArgs());
        Lead(TicketButton, static () => new BazaarBuyTicketCategoryItemListSceneArgs());
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Coupons.FetchAsync().Do(held => availableCouponNum = held.Sum(static coupon => coupon.Num)).ToUnit();

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        CouponButton.Show(availableCouponNum > 0);
        BazaarAction.Write(CouponButton, $"兌換券{availableCouponNum.AsCount()}");
        AccessoryButton.Interactable = CouponButton.Interactable = KnowsAccessories;
    }
}

public sealed class BazaarSellTopSceneArgs() : SceneArgsBase(SceneNames.BazaarSellTop);

public sealed class BazaarSellTopScene : BazaarKindMenuSceneBase
{
    [Stored]
    public TextElement WarningText { get; set; } = null!;

    protected override NaviCharaCampMessageCategory Talk => NaviCharaCampMessageCategory.BazaarListingTop;

    protected override void InitializeCore()
    {
        Lead(AccessoryButton, static () => new BazaarSellAccessorySelectListSceneArgs());
        Lead(MaterialButton, static () => new BazaarSellMaterialHowToSellSelectPopupSceneArgs());
        Lead(TicketButton, static () => new BazaarSellTicketSelectListSceneSceneArgs());
    }

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        var canPay = User.UserStatusInfo.Gil.Value >= Context.PutFee;
        WarningText.Text = canPay ? Term.Bazaar.SellTopWarning.With(Context.PutFee) : Term.Bazaar.SellTopWarningLuckMoney.GetTerm();
        MaterialButton.Interactable = TicketButton.Interactable = canPay;
        AccessoryButton.Interactable = canPay && KnowsAccessories;
    }
}
