using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>
/// The darkness of a lesson while the game goes from one of its steps to the next, which may be on another screen or come after a popup.
/// It takes no taps, lies below whatever opens meanwhile, and fades by itself if no step follows.
/// </summary>
internal static class LessonNight
{
    /// <summary>In so many frames the next step begins, or the way to it.</summary>
    private const int Patience = 3;

    private const float FadeSeconds = 0.15f;

    private static readonly SerialDisposable End = new();
    private static Canvas? night;

    public static void Stay()
    {
        night = night.Alive() ?? Create();
        night.SceneObject.SetActive(true);
        var shade = night.GetComponent<CanvasGroup>()!;
        shade.Alpha = 1;
        var (screen, origin, idle) = (NavigationService.Current.CurrentScene, NavigationService.Current.CurrentScene.Value, 0);
        End.Disposable = new CompositeDisposable(
            screen.Subscribe(scene => night.SortingOrder = scene is IPopup && scene == origin ? PopupService.Current.BlackoutProvider!.Order + 2 : 0),
            Observable.EveryUpdate().Where(_ => (idle = IsOnTheWay() ? 0 : idle + 1) > Patience).Take(1)
                .SelectMany(static _ => ObservableEasing.Linear(FadeSeconds, ignoreTimeScale: true)).Subscribe(done => shade.Alpha = 1 - done, Go),
            screen.Skip(1).Where(static _ => SceneChangeLoadingDisplay.IsVisible).Take(1).Subscribe(static _ => Go()));

        bool IsOnTheWay() => SolvaneSceneBase.IsHeldByNavigation || (screen.Value is IPopup && screen.Value != origin);
    }

    public static void Go()
    {
        End.Disposable = null;
        night.Alive()?.SceneObject.SetActive(false);
    }

    private static Canvas Create()
    {
        var made = Resources.Load<Canvas>("Prefabs/Tutorial/Night")!.Copy();
        SceneManager.KeepAlive(made.SceneObject);
        CommonCamera.Instance.ApplyCameraToScene([made], isOverlap: false);
        return made;
    }
}
