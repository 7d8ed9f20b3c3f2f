using System.Reactive.Linq;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

/// <summary>A walk through a small game of four scenes, by taps: to another page and back, into the mist, and past two questions.</summary>
internal static class Walk
{
    private static readonly string[] Scenes = ["WalkTown", "WalkShop", "WalkNotice", "WalkQuestion", "WalkWarning"];

    [Show("Navigation/Walk", 1, 1.2f, 2.5f, 4, 5.5f, 7, 8.5f, 10)]
    private static void Begin()
    {
        TalmetSceneBase.EndApplication();
        var stage = new SceneObject("stage");
        Observable.FromEvent<Scene>(add => SceneManager.SceneLoaded += add, remove => SceneManager.SceneLoaded -= remove)
            .Subscribe(static scene => Inhabit(scene.Roots[^1]))
            .AddTo(stage);
        stage.OnDestroyAsObservable().Subscribe(static _ =>
        {
            TalmetSceneBase.EndApplication();
            Array.ForEach(Scenes, static name => SceneManager.Unload(name));
        });

        SceneManager.LoadAsync(Scenes[0]);
        string[] taps = ["WalkShop", "back", "WalkMist", "No", "WalkQuestion", "WalkWarning"];
        for (var i = 0; i < taps.Length; i++)
        {
            var button = taps[i];
            Observable.Timer(1.1 + (i * 1.5)).Subscribe(_ => Tap(button)).AddTo(stage);
        }
    }

    private static void Inhabit(SceneObject root)
    {
        if (root.Name is "Town" or "Shop")
        {
            root.AddComponent<WalkPage>();
        }
        else
        {
            root.AddComponent<WalkPopup>();
        }
    }

    private static void Tap(string button)
    {
        var place = (RectTransform)SceneManager.FindAll<Button>().Last(found => found.Name == button).Transform;
        var center = place.TransformPoint(new(place.Rect.Center, 0));
        Input.Tap(new(center.X, center.Y));
    }
}
