using System.Reactive.Linq;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Gallery;

/// <summary>Paper and worlds to put things on, and fingers that come later.</summary>
internal static class Stage
{
    /// <summary>Elements below each other that can be tapped.</summary>
    public static StackPanel AddPage()
    {
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
        _ = new SceneObject("events", typeof(EventSystem), typeof(StandaloneInputModule));
        var stack = UIElement.Create<StackPanel>(AddPaper().SceneObject, null);
        stack.Spacing.Value = Length.FromAbsolute(20);
        return stack;
    }

    public static T Add<T>(UIElement parent, string template)
        where T : Component => Resources.Load<SceneObject>($"Shared/{template}")!.Copy(parent.Transform).GetComponent<T>()!;

    public static void After(float seconds, Action act) => Observable.Timer(seconds).Subscribe(_ => act());

    public static void Tap(Selectable control) => Input.Tap(control.RectTransform.WorldBox.Center);

    /// <summary>A camera that sees so much of the world above and below its middle.</summary>
    public static Camera OpenWorld(float size)
    {
        Chance.Seed(1);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        camera.OrthographicSize = size;
        camera.BackgroundColor = Color.Parse("#BFD2DA");
        return camera;
    }

    public static ImagePanel AddPaper()
    {
        var page = new SceneObject("page", typeof(Canvas), typeof(UISystem), typeof(GraphicRaycaster));
        var paper = UIElement.Create<ImagePanel>(page, null);
        (paper.Source!.Color, paper.Stretch.Value) = (Color.Parse("#FFF6E3"), Stretch.Fill);
        return paper;
    }
}
