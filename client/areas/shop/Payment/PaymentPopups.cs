using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class PaymentShopPurchaseConfirmSceneArgs(PaymentShopItem item) : PopupSceneArgsBase(SceneNames.PaymentShopPurchaseConfirm)
{
    public PaymentShopItem PaymentShopItem => item;
}

/// <summary>Tells that a product has arrived.</summary>
public sealed class PaymentShopPurchaseConfirmScene : ShopPopupSceneBase
{
    protected override Step First => new(
        Term.Shop.LabelPurchaseComplete.GetTerm(),
        Term.Shop.PurchaseResult.GetTermFormat(ShopTexts.Tint(Product.DisplayName, SolvaneColor.UIFontColor.Warning)),
        static () => Answer(true),
        Gain: Product.IconAsset?.LoadSpriteAsync());

    private PaymentShopItemResponse Product => ((PaymentShopPurchaseConfirmSceneArgs)RawArg!).PaymentShopItem.ShopItem;
}

public sealed class SpecificTradeLawSceneArgs() : PopupSceneArgsBase(SceneNames.SpecificTradeLaw);

/// <summary>The terms of trade.</summary>
public sealed class SpecificTradeLawScene : ShopPopupSceneBase
{
    protected override Step First => new(Term.Shop.TitleSpecificTradeLaw.GetTerm(), null, static () => Answer(Unit.Default));
}

/// <param name="paymentText">What the player may still spend this month.</param>
public sealed class ShopAgeConfirmPopupSceneArgs(string paymentText) : PopupSceneArgsBase(SceneNames.ShopAgeConfirmPopup)
{
    public string PaymentText => paymentText;
}

/// <summary>Asks a minor whether the parents agree.</summary>
public sealed class ShopAgeConfirmPopupScene : ShopPopupSceneBase
{
    protected override Step First => new(
        Term.Shop.TitleForMinor.GetTerm(),
        $"{Term.Shop.PermitConfirm.GetTerm()}\n\n{Term.Shop.LimitPaymentOfThisMonth.GetTerm()}：{((ShopAgeConfirmPopupSceneArgs)RawArg!).PaymentText}",
        static () => Answer(true),
        Close);
}

public sealed class ShopAgeConfirmSceneArgs() : PopupSceneArgsBase(SceneNames.ShopAgeConfirm, PopupFeedbackType.Warning);

/// <summary>Asks the player's age. Answers with a range that has some allowance left, or with none.</summary>
public sealed class ShopAgeConfirmScene : ShopPopupSceneBase
{
    /// <summary>By the age range.</summary>
    [Stored]
    public Button[] AgeButtons { get; set; } = [];

    [Stored]
    public TextElement[] LimitTexts { get; set; } = [];

    protected override Step First => new(Term.Shop.AgeConfirm.GetTerm(), null, static () => Answer(null));

    protected override void InitializeCore()
    {
        base.InitializeCore();
        new SolvaneClient().Shop.GetMonthlyPayLimitByAgeRangeAsync().SelectMany(static limits => limits)
            .Subscribe(limit => LimitTexts[(int)limit.Key].Text = limit.Value is { } most ? Term.Shop.LimitPayment.GetTermFormat($"{most:#,0}") : Term.Shop.LimitInfinity.GetTerm())
            .AddTo(LifetimeDisposables);
        foreach (var age in Enum.GetValues<AgeRange>())
        {
            BindClick(AgeButtons[(int)age], () => Choose(age));
        }
    }

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        Window.Ok.Show(false);
        Window.Cancel.Show(true);
    }

    /// <summary>Adults may spend what they like, so nothing has to be looked up for them.</summary>
    private static IObservable<Unit> Choose(AgeRange age) => age == AgeRange.Over20 ? Answer(age)
        : PaymentShop.GetCurrentMonthlyUsablePayment(age) == 0 ? PaymentShop.TellLimitOver<Unit>()
        : PaymentShop.GetPayRemainAsync(age).SelectMany(rest => rest is null ? PaymentShop.TellLimitOver<Unit>() : Answer(age));
}
