/*
 * Shows controls in the states that touching and typing bring about, and the icons with their
 * names. Press and Use build their controls, step the loop once and queue simulated input at set
 * times, between which the pictures are taken. Targets are worked out when the input fires, from
 * where the controls are by then. In Use the order of the steps matters, as later ones rely on
 * what earlier ones opened or focused.
 */
using System.Reactive.Linq;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using static Gallery.Stage;

namespace Gallery;

/// <summary>What only a finger shows of the game's controls.</summary>
internal static class Looks
{
    /// <summary>A finger comes down on each button, then goes.</summary>
    [Show("Look/Press", 0.3f, 0.34f, 0.38f, 0.44f, 0.56f, 0.6f, 0.7f)]
    private static void Press()
    {
        var stack = AddPage();
        string[] buttons = ["Button", "ButtonNeutral", "ButtonDanger"];
        foreach (var name in buttons)
        {
            Add<Button>(stack, name).GetComponentInChildren<Text>()!.text = "按下";
        }

        Loop.Step(0);
        // Pressed at 0.3 s and released at 0.5 s: the pictures from 0.34 to 0.44 s show the
        // buttons held, those from 0.56 s on show them let go.
        After(0.3f, () => ForEachButton(stack, Input.Press));
        After(0.5f, () => ForEachButton(stack, Input.Release));
    }

    /// <summary>A list is opened, an option and a row are tapped, a name is typed.</summary>
    [Show("Look/Use", 0.4f, 0.9f, 1.4f)]
    private static void Use()
    {
        var stack = AddPage();
        stack.Margin.Value = new(20, 20, 20, 20);
        var dropdown = Add<Dropdown>(stack, "Dropdown");
        dropdown.Options = [.. new[] { "等級順序", "取得順序", "稀有度順序", "最近使用的裝備優先顯示" }.Select(static text => new DropdownOption { Text = text })];
        var field = Add<InputField>(stack, "InputField");
        var slider = Add<Slider>(stack, "Slider");
        // Takes the second gauge found under the panel, so the template needs at least two.
        var gauge = Add<Panel>(stack, "Gauge").GetComponentsInChildren<Gauge>()[1];
        Loop.Step(0);
        After(0.2f, () => Tap(dropdown));
        // Aims 150 below the dropdown's centre, where its open list hangs. This only works after
        // the tap at 0.2 s has opened it; the picture at 0.4 s shows it open.
        After(0.5f, () => Input.Tap(dropdown.RectTransform.WorldBox.Center - new Vector2(0, 150)));
        After(0.7f, () => Tap(field));
        // The text goes to the field because the tap 0.1 s earlier put the focus there.
        After(0.8f, () => Input.Type("阿燁與星蘿"));
        // Drags from just inside the slider's lower left corner to its centre.
        After(1, () => Input.Drag(slider.RectTransform.WorldBox.Min + new Vector2(24), slider.RectTransform.WorldBox.Center));
        After(1.2f, () => gauge.Value.Value = 30);
    }

    /// <summary>All pictures for menus, items and controls, with their names.</summary>
    [Show("Look/Icons")]
    private static void Icons()
    {
        var paper = AddPaper();
        var panel = UIElement.Create<WrapPanel>(paper.SceneObject, null);
        (panel.ItemWidth.Value, panel.ItemHeight.Value) = (Length.FromAbsolute(53), Length.FromAbsolute(66));
        // Compares by ordinal, so the order is the same under any culture. The label below drops
        // the first six characters, the length of the prefix: Icons/Sword would read Sword.
        foreach (var path in Resources.Folder.PathsFor(typeof(Sprite)).Where(static path => path.StartsWith("Icons/", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            var cell = UIElement.Create<StackPanel>(panel.SceneObject, null);
            var icon = UIElement.Create<ImageElement>(cell.SceneObject, null);
            (icon.Sprite, icon.Height.Value) = (Resources.Load<Sprite>(path), Length.FromAbsolute(44));
            var name = Resources.Load<TextElement>("Shared/Text/Small")!.Copy(cell.Transform);
            (name.Text, name.Source!.FontSize, name.Source.Alignment) = (path[6..], 9, TextAnchor.MiddleCenter);
        }
    }

    /// <summary>
    /// Each button gets a finger number of its own, counted from 1, so several can be held at once.
    /// Press and release go through the same loop, which gives a button the same number both times.
    /// </summary>
    private static void ForEachButton(PanelBase panel, Action<Vector2, int> act)
    {
        for (var i = 0; i < panel.InternalChildren.Length; i++)
        {
            var box = panel.InternalChildren[i].RectTransform.WorldBox;
            act(box.Center, i + 1);
        }
    }
}
