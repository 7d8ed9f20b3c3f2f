using System.Reactive.Linq;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

/// <summary>A walk through a small game, by taps: to another page and back, past two questions at once, and into the mist.</summary>
internal static class Walk
{
    private static readonly Action[] Steps =
    [
        static () => Tap("WalkShop"),
        static () => Tap("back"),
        static () => Tap("leave"),
        static () => WalkPage.Warn(),
        static () => Tap("cancel"),
        static () => Tap("cancel"),
        static () => Tap("WalkMist"),
    ];

    [Show("Navigation/Walk", 1, 2.9f, 4.9f, 6.9f, 8.9f, 10.9f, 12.9f, 14.9f)]
    private static void Begin()
    {
        var stage = Start();
        for (var i = 0; i < Steps.Length; i++)
        {
            var step = Steps[i];
            Observable.Timer(1.1 + (i * 2)).Subscribe(_ => step()).AddTo(stage);
        }
    }

    /// <summary>Starts a game in the small town. It ends with the result.</summary>
    public static SceneObject Start()
    {
        TalmetSceneBase.EndApplication();
        var stage = new SceneObject("stage");
        Observable.FromEvent<Scene>(add => SceneManager.SceneLoaded += add, remove => SceneManager.SceneLoaded -= remove)
            .Where(static scene => scene.Name.StartsWith("Walk", StringComparison.Ordinal))
            .Subscribe(static scene => scene.Roots[^1].AddComponent<WalkPage>())
            .AddTo(stage);
        stage.OnDestroyAsObservable().Subscribe(static _ =>
        {
            TalmetSceneBase.EndApplication();
            Array.ForEach([.. SceneManager.Scenes], static scene => SceneManager.Unload(scene.Name));
            foreach (var part in new CommonPart[] { Header.Instance, MiniHeader.Instance, Titlebar.Instance, Footer.Instance })
            {
                part.CancelReservation();
                part.SetActive(false);
            }
        });

        SceneManager.LoadAsync("WalkTown");
        return stage;
    }

    private static void Tap(string button)
    {
        var place = (RectTransform)SceneManager.FindAll<Button>().Last(found => found.Name == button).Transform;
        var center = place.TransformPoint(new(place.Rect.Center, 0));
        var screen = place.GetComponentInParent<Canvas>()!.EventCamera?.WorldToScreenPoint(center) ?? center;
        Input.Tap(new(screen.X, screen.Y));
    }
}
