using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Presenters;

/// <summary>Lets the player choose how many potions to buy for jewels, asks once more, and buys them.</summary>
public sealed class BuyStaminabyGemConfirmPresenter : SolvanePresenterBase<ShopBuyStaminaByGemScene>
{
    /// <summary>Lets the button spring back first.</summary>
    private const double TapSeconds = 0.1;

    private ShopBuyStaminaByGemScene scene = null!;
    private ConfirmType confirmType;

    public enum ConfirmType
    {
        QuantitySelect = 1,
        PurchaseConfirm = 2,
    }

    [Stored]
    public Button OKButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public UIElement SelectNumPanel { get; set; } = null!;

    [Stored]
    public InputVariableDigitNumPresetnter InputValuePresenter { get; set; } = null!;

    /// <summary>How many the player has, and would have.</summary>
    [Stored]
    public TextElement HasNumText { get; set; } = null!;

    [Stored]
    public TextElement NeedCurrencyText { get; set; } = null!;

    /// <summary>Says that there are too few jewels.</summary>
    [Stored]
    public TextElement CanBuyNumText { get; set; } = null!;

    [Stored]
    public UIElement ConfirmPanel { get; set; } = null!;

    [Stored]
    public TextElement ConfirmText { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter ConfirmPanelIcon { get; set; } = null!;

    public ReactiveProperty<ISolvaneObject?> IconModel { get; } = new();

    public UIElement UIElement => field = field.Alive() ?? GetComponent<UIElement>()!;

    private static UserModel User => ApplicationContext.Current.User;

    private int Num => InputValuePresenter.CurrentNum.Value;

    public override void Initialize(ShopBuyStaminaByGemScene presenterArgument, SceneSharedParameters sceneShared)
    {
        scene = presenterArgument;
        IconModel.Value = ItemObject.GetByIdAndNum(StaminaPotions.ItemId, 1);
        Icon.Initialize(IconModel, sceneShared);
        ConfirmPanelIcon.Initialize(IconModel, sceneShared);
        InputValuePresenter.Initialize(CreateSetting(), sceneShared);
        InputValuePresenter.CurrentNum.Subscribe(ShowNum).AddTo(LifetimeDisposables);
        OKButton.SubscribeClick(sceneShared.CanUserInput, Accept).AddTo(LifetimeDisposables);
        CancelButton.SubscribeClick(sceneShared.CanUserInput, Cancel).AddTo(LifetimeDisposables);
        Switch(ConfirmType.QuantitySelect);
    }

    /// <summary>Begins with one potion again, for the jewels that the player has now.</summary>
    public void SetInitialSetting()
    {
        Switch(ConfirmType.QuantitySelect);
        InputValuePresenter.Setting.Value = CreateSetting();
    }

    /// <summary>Goes back to the number, and from there out of the popup.</summary>
    internal IObservable<Unit> Cancel() => confirmType == ConfirmType.PurchaseConfirm
        ? TurnTo(ConfirmType.QuantitySelect)
        : NavigationService.Current.NavigateBackAsync(false).ToUnit();

    private static InputVariableDigitNumPresetnterArgs CreateSetting() => new(0, StaminaPotions.CountFor(User.UserJewel.TotalJewel.Value), 1, "", "");

    private void ShowNum(int num)
    {
        var has = User.UserItems.GetHasNum(StaminaPotions.ItemId);
        var canBuy = User.UserJewel.TotalJewel.Value >= StaminaPotions.Price;
        (HasNumText.Text, NeedCurrencyText.Text) = ($"{has}→{has + num}", $"{num * StaminaPotions.Price}");
        CanBuyNumText.Text = "魔寶石不足";
        CanBuyNumText.Show(!canBuy);
        OKButton.SetInteractableWithSwitchPattern(canBuy);
    }

    private IObservable<Unit> Accept() => confirmType == ConfirmType.QuantitySelect ? TurnTo(ConfirmType.PurchaseConfirm) : Buy(Num);

    private IObservable<Unit> Buy(int num) => new SolvaneClient().Shop.BuyStaminaByGemAsync(num)
        .Do(Apply)
        .SelectMany(reply => reply.IsJewelDeficiency
            ? NavigationService.Current.TellAsync(Term.Shop.PurchaseFail, Term.Shop.WarningLackOfJewel)
            : scene.PurchaseComplete(num));

    private static void Apply(ShopBuyStaminaByGemResponse reply)
    {
        if (!reply.IsJewelDeficiency)
        {
            User.UserItems.RegisterCache(reply.UserItems);
            (User.UserJewel.FreeJewel.Value, User.UserJewel.PayJewel.Value) = (reply.FreeJewel, reply.PayJewel);
            SolvaneAudioPlayer.SE.Play("SE_1001");
        }
    }

    private IObservable<Unit> TurnTo(ConfirmType type) => Observable.Timer(TapSeconds).SelectMany(_ => scene.Turn(() => Switch(type)));

    private void Switch(ConfirmType type)
    {
        confirmType = type;
        ConfirmText.Text = $"使用魔寶石{Num * StaminaPotions.Price}個購買{Num}個嗎？";
        var isConfirm = type == ConfirmType.PurchaseConfirm;
        SelectNumPanel.Show(!isConfirm);
        ConfirmPanel.Show(isConfirm);
    }
}
