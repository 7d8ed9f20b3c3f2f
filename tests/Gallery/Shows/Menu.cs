using System.Reactive.Linq;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Share.Responses.Menu;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

internal static class Menu
{
    /// <summary>With nothing new, and with so much that all badges show.</summary>
    [Show("Menu/Menu", 2.4f, 4.4f)]
    private static void Open()
    {
        var server = GameData.StartPlayer();
        var stage = Walk.Start();
        for (var i = 0; i < 2; i++)
        {
            var count = i * 128;
            var status = new MenuResponse { GiftCount = count, BookCount = i * 3, VRTheaterDeeplink = new() { IsVRTheaterButtonVisible = i > 0 } };
            Observable.Timer(1.2 + (i * 2)).SelectMany(_ =>
            {
                server.Answer("GetCurrentStatus", status);
                ApplicationContext.Current.NewsUnreadCount.Value = count;
                return NavigationService.Current.NavigateAsync(new MenuSceneArgs());
            }).Subscribe().AddTo(stage);
            Observable.Timer(2.8 + (i * 2)).Subscribe(static _ => NavigationService.Current.NavigateBackAsync().Subscribe()).AddTo(stage);
        }
    }
}
