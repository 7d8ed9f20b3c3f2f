using Solvane.Quorin.Areas.Shop.Presenters;

namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class ShopBuyStaminaByGemSceneArgs() : PopupSceneArgsBase(SceneNames.ShopBuyStaminabyGem);

/// <summary>Sells potions that bring stamina back. One window asks how many, the other tells what was bought.</summary>
public sealed class ShopBuyStaminaByGemScene : SolvanePopupSceneBase
{
    [Stored]
    public BuyStaminabyGemConfirmPresenter ConfirmWindow { get; set; } = null!;

    [Stored]
    public BuyStaminaByGemResultPresenter ResultWindow { get; set; } = null!;

    /// <summary>Asks how many.</summary>
    public void SetInitialSetting()
    {
        ConfirmWindow.SetInitialSetting();
        Show(isResult: false);
    }

    /// <summary>Tells how many potions were bought. Gives one value when the player can read it.</summary>
    public IObservable<Unit> PurchaseComplete(int num) => Turn(() =>
    {
        ResultWindow.SetText(num);
        Show(isResult: true);
    });

    /// <summary>Changes something while the popup is out of sight for a moment.</summary>
    internal IObservable<Unit> Turn(Action change) => SceneShared.TriggerBroker.Publish(PopupHide)
        .Do(_ => change())
        .SelectMany(_ => SceneShared.TriggerBroker.Publish(PopupShow));

    protected override void InitializeCore()
    {
        ConfirmWindow.Initialize(this, SceneShared);
        ResultWindow.Initialize(this, SceneShared);
    }

    protected override void Fill(Arrival arrival)
    {
        SetInitialSetting();
    }

    protected override bool CanGlobalBackCore() => true;

    protected override IObservable<Unit> CancelDefault() => ConfirmWindow.UIElement.Visibility.Value == Visibility.Visible ? ConfirmWindow.Cancel() : ResultWindow.Close();

    private void Show(bool isResult)
    {
        ConfirmWindow.UIElement.ShowInPlace(!isResult);
        ResultWindow.UIElement.ShowInPlace(isResult);
    }
}
