using System.Reactive.Linq;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shared.Scripts.NaviChara;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Talmet.Quorin.Scene;

namespace Gallery.Shows.Shared;

internal static class NaviCharas
{
    /// <summary>A greeting, and much more after it.</summary>
    [Show("Shared/NaviChara", 1.8f, 2.1f, 2.5f, 5)]
    private static void Greet()
    {
        GameData.Load();
        var stage = Walk.Start();
        Observable.Timer(1.2).SelectMany(static _ => NavigationService.Current.ForceNavigateAsync(new NaviCharaCampSceneArgs((int)NaviCharaFigureId.Shop)))
            .Subscribe(static _ => ApplicationContext.Current.NaviCharaCamp.SetNaviCharaCampMessages(
                NaviCharaCampMessageCategory.ShopTop, [NaviCharaCampMessage.CreateAdditionalMessage(Widgets.LongText, 1, 1)], true, null))
            .AddTo(stage);
    }
}
