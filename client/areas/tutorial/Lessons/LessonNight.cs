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
        var (screen, origin, idle, left) = (NavigationService.Current.CurrentScene, NavigationService.Current.CurrentScene.Value, 0, 1f);
        var overPopup = origin is IPopup ? PopupService.Current.BlackoutProvider!.Order + 2 : 0;
        End.Disposable = new CompositeDisposable(
            Observable.EveryLateUpdate().Subscribe(_ => Place()),
            Observable.EveryUpdate().Where(_ => (idle = IsOnTheWay() ? 0 : idle + 1) > Patience).Take(1)
                .SelectMany(static _ => ObservableEasing.Linear(FadeSeconds, ignoreTimeScale: true)).Subscribe(done => left = 1 - done, Go),
            screen.Skip(1).Where(static _ => SceneChangeLoadingDisplay.IsVisible).Take(1).Subscribe(static _ => Go()));
        Place();

        bool IsOnTheWay() => SolvaneSceneBase.IsHeldByNavigation || (screen.Value is IPopup && screen.Value != origin);

        // It lies over the popup that the last step was in. Below others it makes room for their shade, or all would be twice as dark.
        void Place()
        {
            night!.SortingOrder = screen.Value == origin ? overPopup : 0;
            night.GetComponent<CanvasGroup>()!.Alpha = left * (night.SortingOrder > 0 ? 1 : 1 - PopupPresenterScene.Density);
        }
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
