using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics.Shop;

namespace Solvane.Quorin.Areas.Shop.Presenters;

/// <summary>Tells how many potions the player has bought.</summary>
public sealed class BuyStaminaByGemResultPresenter : SolvanePresenterBase<ShopBuyStaminaByGemScene>
{
    [Stored]
    public TextElement HeaderText { get; set; } = null!;

    [Stored]
    public TextElement ResultText { get; set; } = null!;

    [Stored]
    public Button ContinueButton { get; set; } = null!;

    public UIElement UIElement => field = field.Alive() ?? GetComponent<UIElement>()!;

    public override void Initialize(ShopBuyStaminaByGemScene presenterArgument, SceneSharedParameters sceneShared) =>
        ContinueButton.SubscribeClick(sceneShared.CanUserInput, Close).AddTo(LifetimeDisposables);

    public void SetText(int num) =>
        ResultText.Text = $"<color=#a20c0c>成功購買體力回復藥{num.AsCount()}個</color>\n";

    /// <summary>The popup asks again when it is opened the next time.</summary>
    internal IObservable<Unit> Close() => NavigationService.Current.NavigateBackAsync(false).ToUnit();
}
