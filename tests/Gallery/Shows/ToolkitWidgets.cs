using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Controls;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using static Gallery.Stage;

namespace Gallery.Shows;

internal static class ToolkitWidgets
{
    /// <summary>Banners that turn by themselves, and go where a finger pulls them.</summary>
    [Show("Toolkit/Carousel", 0.3f, 1.15f, 1.5f, 2.6f, 3.4f)]
    private static void Carousel()
    {
        var viewer = UIElement.Create<ScrollViewer>(AddPage().SceneObject, null);
        (viewer.Height.Value, viewer.HorizontalScrollBarVisibility.Value) = (Length.FromAbsolute(130), ScrollBarVisibility.Hidden);
        var banners = (StackPanel)viewer.ContentHost.Content!;
        banners.Orientation.Value = Orientation.Horizontal;
        foreach (var (picture, title) in new[] { ("ColosseumCard", "競技場"), ("MissionBoard", "任務"), ("StarSummonCard", "流星轉蛋"), ("LoginBonus", "登入報酬") })
        {
            var banner = Add<UIElement>(banners, "Banner");
            banner.Width.Value = Length.FromAbsolute(640);
            banner.SceneObject.Descendants().Single(static part => part.Name == "picture").GetComponent<Image>()!.Sprite = Resources.Load<Sprite>("Banners/" + picture);
            banner.GetComponentInChildren<TextElement>()!.Text = title;
        }

        var carousel = viewer.ContentHost.AddComponent<ScrollRectFitterAuto>();
        (carousel.ScrollBlockSize, carousel.Speed) = (new(640, 130), 1.5f);
        (carousel.AutoScrollSetting, carousel.AutoInterval) = (ScrollRectFitterAuto.AutoSetting.Right, 1);
        After(2.2f, static () => Input.Drag(new(500, 1070), new(180, 1070), 5));
    }

    /// <summary>One button is lifted above the dark, and everything else waits.</summary>
    [Show("Toolkit/Overlay", 0.2f, 0.5f, 1)]
    private static void Overlay()
    {
        var page = AddPage();
        var buttons = new[] { "出發", "編成", "商店" }.Select(label =>
        {
            var button = Add<Button>(page, "Button");
            button.GetComponentInChildren<TextElement>()!.Text = label;
            return button;
        }).ToArray();
        var overlay = new SceneObject("overlay", typeof(Canvas), typeof(GraphicRaycaster), typeof(UISystem));
        (overlay.GetComponent<Canvas>()!.SortingOrder, var dark) = (5, UIElement.Create<ImagePanel>(overlay, null));
        (dark.Stretch.Value, dark.Source!.Color) = (Stretch.Fill, new(0.1f, 0.05f, 0.2f, 0.6f));
        var container = UIElement.Create<SwapContainerElement>(dark.SceneObject, null);
        var hint = Add<UIElement>(container, "Tag");
        (hint.VerticalAlignment.Value, hint.Margin.Value) = (VerticalAlignment.Top, new(0, -30, 0, 0));
        hint.GetComponentInChildren<TextElement>()!.Text = "點這裡！";
        overlay.SetActive(false);
        After(0.3f, () =>
        {
            overlay.SetActive(true);
            (container.TargetElement, container.Swapped.Value) = (buttons[1].GetComponent<UIElement>(), true);
        });
        After(0.8f, () => container.TargetElement = buttons[2].GetComponent<UIElement>());
    }
}
