/*
 * Shows layouts that change after they have first been laid out. Each show builds a page with
 * AddPage, fills it and queues its changes with After, timed to fall between the moments in its
 * attribute, so that the strip holds a picture from before and after each change. Elements are
 * created through Add, under a parent that has to exist already.
 */
using System.Reactive.Linq;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Animation;
using Talmet.Quorin.Components.UI.Controls;

namespace Gallery;

/// <summary>Layouts that change while they are shown.</summary>
internal static class Layouts
{
    private static readonly Color Ink = new(0.263f, 0.125f, 0.247f);
    private static readonly Color Paper = new(1, 0.965f, 0.89f);

    [Show("Layout/Changes", 0.2f, 0.5f, 1.2f)]
    private static void Changes()
    {
        var stack = AddPage();
        var text = AddText(stack, "短短的字");
        var glides = AddText(stack, "這一行會滑到新的位置");
        // Only this row gets the component. It stands below the text that grows, so the change
        // moves it.
        glides.AddComponent<UIElementPositionLumbra>();
        var gone = AddText(stack, "這一行會消失，下面的往上移");
        AddText(stack, "最後一行");
        // At 0.4 s, between the pictures at 0.2 and 0.5 s; the one at 1.2 s shows the layout long
        // after the change.
        After(0.4f, () =>
        {
            text.Text = "字變長了，長到一行放不下，所以這個元素變高，後面的都往下移。再長一點，再長一點，再長一點。";
            gone.Visibility.Value = Visibility.Collapsed;
            AddText(stack, "新來的一行");
        });
    }

    [Show("Layout/LongList", 0.2f, 0.6f, 1)]
    private static void LongList()
    {
        var viewer = Add<ScrollViewer>(AddPage());
        viewer.Height.Value = Length.FromAbsolute(700);
        var host = viewer.ContentHost;
        // The viewer comes with content of its own, which has to be gone before the list takes its
        // place.
        EngineObject.DestroyImmediate(host.Content!.SceneObject);
        var list = Add<VirtualizedStackPanel>(host);
        for (var i = 0; i < 10_000; i++)
        {
            // A record holds only a size, 560 by 80, and no element, so ten thousand of them cost
            // no text elements.
            list.VirtualChildren.Add(new(new(560, 80)));
        }

        Loop.Step(0);
        ShowFrom(list, 0);
        After(0.4f, () =>
        {
            // Half way down the list, where rows 4995 to 5004 lie, labelled 4,996 to 5,005.
            host.ScrollRect.VerticalNormalizedPosition = 0.5f;
            ShowFrom(list, 4995);
        });
        After(0.8f, () =>
        {
            // Position 0 is the bottom. 9990 is the largest start that ShowFrom can take here, as
            // its ten rows end at record 9999.
            host.ScrollRect.VerticalNormalizedPosition = 0;
            ShowFrom(list, 9990);
        });
    }

    /// <summary>Has ten rows show the records from this one on.</summary>
    private static void ShowFrom(VirtualizedStackPanel list, int first)
    {
        // The records shown before are released first, so that only the ten from this call are
        // marked as assigned.
        foreach (var record in list.VirtualChildren.Where(record => record.IsAssignedInstance.Value))
        {
            record.IsAssignedInstance.Value = false;
        }

        for (var i = 0; i < 10; i++)
        {
            // The first call creates the ten rows; later ones find them among the children and
            // only change their text.
            var row = list.InternalChildren.Length > i ? (TextElement)list.InternalChildren[i] : AddText(list, "");
            (row.Height.Value, row.Text) = (Length.FromAbsolute(80), $"第 {first + i + 1:N0} 筆，共一萬筆");
            list.VirtualChildren[first + i].IsAssignedInstance.Value = true;
        }

        // Called once the rows and the marks agree, since the positions come from the records that
        // are assigned.
        list.LayoutChildren();
    }

    private static StackPanel AddPage()
    {
        var root = new SceneObject("Layout", typeof(Canvas)).AddComponent<UISystem>();
        var page = Add<ImagePanel>(root);
        (page.Source!.Color, page.Stretch.Value) = (Paper, Stretch.Fill);
        var stack = Add<StackPanel>(page);
        (stack.Margin.Value, stack.Spacing.Value) = (new(40, 60, 40, 60), Length.FromAbsolute(16));
        return stack;
    }

    private static TextElement AddText(UIElement parent, string text)
    {
        var element = Add<TextElement>(parent);
        (element.Text, element.Source!.Color, element.Source.FontSize) = (text, Ink, 26);
        return element;
    }

    private static T Add<T>(UIElement parent)
        where T : UIElement => UIElement.Create<T>(parent.SceneObject, null);

    /// <summary>
    /// Fires once. The subscription isn't kept, so a queued change can't be called off.
    /// </summary>
    private static void After(float seconds, Action change) => Observable.Timer(seconds).Subscribe(_ => change());
}
