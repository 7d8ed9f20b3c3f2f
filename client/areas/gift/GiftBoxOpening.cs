using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Menu.Scripts;

internal static class GiftBoxOpening
{
    /// <summary>Waits for gifts to open, shows what came out of them and then the new page.</summary>
    public static IObservable<Unit> ShowOpened(this GiftBox giftBox, IObservable<GiftOpenResultResponse> opening) => opening
        .SelectMany(_ => NavigationService.Current.NavigateAsync(new GiftBoxRecieveItemListSceneArgs(giftBox), keepCurrentScene: true))
        .Do(giftBox.UpdateListEvent.OnNext);
}
