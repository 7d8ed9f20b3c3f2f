using System.Reactive.Linq;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Gallery;

/// <summary>What only a finger shows of the game's controls.</summary>
internal static class Looks
{
    /// <summary>A finger comes down on each button, then goes.</summary>
    [Show("Look/Press", 0.3f, 0.34f, 0.38f, 0.44f, 0.56f, 0.6f, 0.7f)]
    private static void Press()
    {
        _ = new SceneObject("events", typeof(EventSystem), typeof(StandaloneInputModule));
        var page = new SceneObject("page", typeof(Canvas), typeof(UISystem), typeof(GraphicRaycaster));
        var paper = UIElement.Create<ImagePanel>(page, null);
        (paper.Source!.Color, paper.Stretch.Value) = (Color.Parse("#FFF6E3"), Stretch.Fill);
        var stack = UIElement.Create<StackPanel>(paper.SceneObject, null);
        stack.Spacing.Value = Length.FromAbsolute(20);
        string[] buttons = ["Button", "ButtonNeutral", "ButtonDanger"];
        foreach (var name in buttons)
        {
            Resources.Load<SceneObject>($"Shared/{name}")!.Copy(stack.Transform).GetComponentInChildren<Text>()!.text = "按下";
        }

        Loop.Step(0);
        Observable.Timer(0.3).Subscribe(_ => ForEachButton(stack, Input.Press));
        Observable.Timer(0.5).Subscribe(_ => ForEachButton(stack, Input.Release));
    }

    private static void ForEachButton(PanelBase panel, Action<Vector2, int> act)
    {
        for (var i = 0; i < panel.InternalChildren.Length; i++)
        {
            var box = panel.InternalChildren[i].RectTransform.WorldBox;
            act(box.Center, i + 1);
        }
    }
}
