using Client.Tests.Data;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Core;
using Solvane.Share.Responses.Shop;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Shop;

public sealed class StaminaPurchaseTests : HubSceneTest
{
    public StaminaPurchaseTests() => Begin();

    [Fact]
    public void A_player_chooses_confirms_and_has_potions_for_jewels()
    {
        Server.Answer("BuyStaminaByGem", new ShopBuyStaminaByGemResponse { UserItems = [new() { ItemId = 100, Num = 7 }], FreeJewel = 980 });
        var popup = Open(1000, 3);
        var window = popup.ConfirmWindow;
        window.InputValuePresenter.CurrentNum.Value = 4;
        Assert.Equal(("3→7", "20", 99), (window.HasNumText.Text, window.NeedCurrencyText.Text, window.InputValuePresenter.Setting.Value!.MaxNum));

        Press(window.OKButton);
        Assert.Equal("使用魔寶石20個購買4個嗎？", window.ConfirmText.Text);
        Press(window.CancelButton);
        Assert.Equal((Visibility.Visible, 4), (window.SelectNumPanel.Visibility.Value, window.InputValuePresenter.CurrentNum.Value));

        Press(window.OKButton);
        Press(window.OKButton);
        var user = ApplicationContext.Current.User;
        Assert.Equal((980, 7), (user.UserJewel.TotalJewel.Value, user.UserItems.GetHasNum(100)));
        Assert.Equal((Visibility.Hidden, Visibility.Visible), (window.UIElement.Visibility.Value, popup.ResultWindow.UIElement.Visibility.Value));
        Assert.Contains("成功購買體力回復藥×4個", popup.ResultWindow.ResultText.Text);

        Press(popup.ResultWindow.ContinueButton);
        Assert.NotSame(popup, Service.CurrentScene.Value);
    }

    [Fact]
    public void Too_few_jewels_buy_nothing_until_there_are_more()
    {
        var popup = Open(4, 0);
        Assert.Equal((false, Visibility.Visible, 0), (popup.ConfirmWindow.OKButton.Interactable, popup.ConfirmWindow.CanBuyNumText.Visibility.Value, popup.ConfirmWindow.InputValuePresenter.Setting.Value!.MaxNum));
        Press(popup.ConfirmWindow.CancelButton);

        popup = Open(12, 0);
        Assert.Equal((true, Visibility.Collapsed, 2), (popup.ConfirmWindow.OKButton.Interactable, popup.ConfirmWindow.CanBuyNumText.Visibility.Value, popup.ConfirmWindow.InputValuePresenter.Setting.Value!.MaxNum));
    }

    private static void Press(Button button)
    {
        button.OnClick.Invoke();
        Play(1.2f);
    }

    private static ShopBuyStaminaByGemScene Open(int jewels, int potions)
    {
        var user = ApplicationContext.Current.User;
        user.UserJewel.UpdateByResponse(new() { FreeJewel = jewels });
        user.UserItems.RegisterCache([new() { ItemId = 100, Num = potions }]);
        Finish(Service.NavigateAsync(new ShopBuyStaminaByGemSceneArgs(), keepCurrentScene: true));
        Play(0.5f);
        return (ShopBuyStaminaByGemScene)Service.CurrentScene.Value!;
    }
}
