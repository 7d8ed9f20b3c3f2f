using System.Reactive.Linq;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Core;
using Solvane.Share.Responses.Shop;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

/// <summary>Potions for jewels.</summary>
internal static class Shop
{
    [Show("Shop/Stamina", 2, 3.2f, 4.8f)]
    private static void Buy()
    {
        var (stage, popup) = Open(jewels: 1234);
        After(stage, 2.1, () => popup().ConfirmWindow.InputValuePresenter.CurrentNum.Value = 12);
        After(stage, 2.2, () => popup().ConfirmWindow.OKButton.OnClick.Invoke());
        After(stage, 3.4, () => popup().ConfirmWindow.OKButton.OnClick.Invoke());
    }

    [Show("Shop/NoJewels", 2)]
    private static void WithoutJewels() => Open(jewels: 4);

    [Show("Shop/Offer", 2.4f)]
    private static void Offer()
    {
        GameData.StartPlayer();
        After(Walk.Start(), 1.2, static () => NavigationService.Current.NavigateAsync(new UnbuiltAreaSceneArgs("商店")).Subscribe());
    }

    private static (SceneObject Stage, Func<ShopBuyStaminaByGemScene> Popup) Open(int jewels)
    {
        var server = GameData.StartPlayer();
        ApplicationContext.Current.User.UserJewel.UpdateByResponse(new() { FreeJewel = jewels });
        server.Answer("BuyStaminaByGem", new ShopBuyStaminaByGemResponse { UserItems = [new() { ItemId = 100, Num = 14 }], FreeJewel = jewels - 60 });
        var stage = Walk.Start();
        After(stage, 1.2, static () => NavigationService.Current.NavigateAsync(new ShopBuyStaminaByGemSceneArgs(), keepCurrentScene: true).Subscribe());
        return (stage, static () => (ShopBuyStaminaByGemScene)NavigationService.Current.CurrentScene.Value!);
    }

    private static void After(SceneObject stage, double seconds, Action act) => Observable.Timer(seconds).Subscribe(_ => act()).AddTo(stage);
}
