using System.Reactive.Linq;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.UI;

namespace Gallery.Shows.Shared;

/// <summary>What lies behind screens: the standard picture, a screen's own that fades in, black, and the standard one again.</summary>
internal static class Backgrounds
{
    [Show("Shared/Backgrounds", 0.5f, 1.1f, 1.5f, 2.5f, 3.5f)]
    private static void Change()
    {
        CommonCamera.Initialize();
        var below = new SceneObject("below").AddComponent<BackgroundSetter>();
        below.Mode = BackgroundManager.Mode.Application;
        var above = new SceneObject("above").AddComponent<BackgroundSetter>();
        above.enabled = false;
        (above.Mode, above.Texture) = (BackgroundManager.Mode.Texture, Resources.Load<Texture>("Backgrounds/TeaHillFar"));
        Observable.Timer(1).Subscribe(_ => above.enabled = true);
        Observable.Timer(2).Subscribe(_ => above.Mode = BackgroundManager.Mode.ColorBlack);
        Observable.Timer(3).Subscribe(_ => EngineObject.Destroy(above));
    }
}
