using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scripts;

using Character = Character.Scripts.Character;

internal static class GiftBoxOpening
{
    /// <summary>
    /// Waits for gifts to open, announces the recipes and characters among them, shows all that came out and then the new page.
    /// </summary>
    public static IObservable<Unit> ShowOpened(this GiftBox giftBox, IObservable<GiftOpenResultResponse> opening) => opening
        .SelectMany(static result => ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeScene(result.ReleasedRecipeIds, hasWait: true).Select(_ => result))
        .SelectMany(static result => Character.GetCharacterResultAsync(result))
        .SelectMany(_ => NavigationService.Current.NavigateAsync(new GiftBoxRecieveItemListSceneArgs(giftBox), keepCurrentScene: true))
        .Do(giftBox.UpdateListEvent.OnNext);
}
