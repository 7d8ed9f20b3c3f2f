/*
 * Checks a scroll viewer's parts, its bars and where its content stays when sizes change. xUnit
 * creates the class anew for each test, so every test starts with a viewer of 300 by 400 around
 * content of 200 by 1000, scrolled to the top. That leaves 600 units to scroll, the number behind
 * most positions here. Tests move the content through Scroll or events, change Wanted, invalidate
 * and step, then read Top.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Controls;

public class ScrollViewerTests : LayoutTest
{
    private readonly ScrollViewer viewer;
    private readonly Content content;

    public ScrollViewerTests()
    {
        viewer = Add<ScrollViewer>(Root);
        (viewer.Width.Value, viewer.Height.Value) = (Length.FromAbsolute(300), Length.FromAbsolute(400));
        content = AddContent(viewer.ContentHost.Content!, 200, 1000);
        Step();
        Step();
    }

    private ScrollRect Scroll => viewer.ContentHost.ScrollRect;

    /// <summary>How far the content is scrolled from its top.</summary>
    private float Top => viewer.ContentHost.Content!.RectTransform.AnchoredPosition.Y + (viewer.ContentHost.Content!.RectTransform.SizeDelta.Y / 2);

    [Fact]
    public void A_new_viewer_makes_its_parts()
    {
        Assert.Equal(
            ["Scroll content host", "Scroll bar (Horizontal)", "Scroll bar (Vertical)"],
            viewer.Transform.Children.Select(child => child.SceneObject.Name));
        Assert.Equal((false, true), (Scroll.Horizontal, Scroll.Vertical));
        Assert.False(viewer.HorizontalScrollBar.SceneObject.ActiveSelf);
        // The bar lies over the host: it starts at 300 - 16 = 284, while the host keeps the full
        // width of 300.
        Assert.Equal(new Rectangle(284, 0, 16, 400), Place(viewer.VerticalScrollBar));
        Assert.Equal(new Rectangle(0, 0, 300, 400), Place(viewer.ContentHost));
        Assert.Equal((new Vector2(300, 1000), 0f), (viewer.ContentHost.Content!.RectTransform.SizeDelta, Top));
        // The handle's share is what can be seen of the content: 400 / 1000.
        Assert.Equal(0.4f, viewer.VerticalScrollBar.Source.Size);
    }

    /// <summary>
    /// With room of its own the bar takes 16 from the host, leaving 284. On the left it also moves
    /// the host's start to 16.
    /// </summary>
    [Theory]
    [InlineData(Dock.Right, 0)]
    [InlineData(Dock.Left, 16)]
    public void A_bar_can_have_room_of_its_own(Dock side, float x)
    {
        (viewer.ScrollBarsOnContentHost, viewer.VerticalScrollBar.Dock) = (false, side);
        viewer.InvalidateMeasure();
        Step();
        Assert.Equal(new Rectangle(x, 0, 284, 400), Place(viewer.ContentHost));
        Assert.Equal(side == Dock.Left ? 0 : 284, Place(viewer.VerticalScrollBar).X);
    }

    /// <summary>
    /// Growing from 1000 to 1100 raises the range from 600 to 700. From the top 50 stays 50; from
    /// the bottom the distance of 550 gives 700 - 550 = 150; the rate gives 50 / 600 × 700 = 58.33;
    /// None returns to the top.
    /// </summary>
    [Theory]
    [InlineData(VerticalScrollKeepType.KeepPixelsFromTop, 50)]
    [InlineData(VerticalScrollKeepType.KeepPixelsFromBottom, 150)]
    [InlineData(VerticalScrollKeepType.KeepRate, 58.333332f)]
    [InlineData(VerticalScrollKeepType.None, 0)]
    public void Growing_content_stays_where_it_was_scrolled(VerticalScrollKeepType keep, float expected)
    {
        viewer.VerticalScrollKeepType = keep;
        // The normalized position is 1 at the top and 0 at the end, hence the subtraction.
        Scroll.VerticalNormalizedPosition = 1 - (50f / 600);
        Assert.Equal(50, Top, 2);
        content.Wanted = new(200, 1100);
        content.InvalidateMeasure();
        Step();
        Assert.Equal(expected, Top, 2);
    }

    [Fact]
    public void Content_that_grows_under_a_finger_stays_in_its_hold()
    {
        var finger = new PointerEventData(null) { Position = new(100, 100) };
        Scroll.OnBeginDrag(finger);
        finger.Position += new Vector2(0, 50);
        Scroll.OnDrag(finger);
        // Holding still for a while lets the speed of the drag die down, so any speed read later
        // would come from the growth.
        Steps(30);
        content.Wanted = new(200, 1400);
        content.InvalidateMeasure();
        Steps(2);
        Assert.Equal(0, Scroll.Velocity.Y, 1);

        finger.Position += new Vector2(0, 10);
        Scroll.OnDrag(finger);
        // The drag goes on from 50, so 10 more gives 60. A jump here would mean the drag still
        // counted from a start the growth had made stale.
        Assert.Equal(60, Top, 2);
    }

    [Fact]
    public void Content_that_shrinks_is_seen_up_to_its_end()
    {
        // At the end Top is 600. With 700 of content only 300 can be scrolled, so the position has
        // to be pulled back.
        Scroll.VerticalNormalizedPosition = 0;
        content.Wanted = new(200, 700);
        content.InvalidateMeasure();
        Step();
        Assert.Equal(300, Top, 2);
    }

    [Fact]
    public void Content_that_no_longer_fits_is_seen_from_its_first_place()
    {
        viewer.VerticalInitialPositionType = VerticalPositionType.Bottom;
        // Content of 100 fits the view and leaves no position to keep. When it grows again the
        // initial position applies, and Bottom means 1000 - 400 = 600.
        content.Wanted = new(200, 100);
        content.InvalidateMeasure();
        Step();
        content.Wanted = new(200, 1000);
        content.InvalidateMeasure();
        Step();
        Assert.Equal(600, Top, 2);
    }

    [Fact]
    public void An_automatic_bar_shows_only_what_there_is_to_scroll()
    {
        viewer.VerticalScrollBarVisibility.Value = ScrollBarVisibility.Auto;
        Step();
        Assert.Equal(16, Place(viewer.VerticalScrollBar).Width);
        // The bar has to go, come back and go again, and each change must settle within a single
        // step.
        foreach (var (height, bar) in new[] { (100, 0), (1000, 16), (100, 0) })
        {
            content.Wanted = new(200, height);
            content.InvalidateMeasure();
            Step();
            Assert.Equal(bar, Place(viewer.VerticalScrollBar).Width);
        }
    }

    [Fact]
    public void Both_ways_can_be_scrolled()
    {
        // Hidden still allows scrolling in that direction, only the bar stays inactive.
        viewer.HorizontalScrollBarVisibility.Value = ScrollBarVisibility.Hidden;
        EngineObject.Destroy(viewer.ContentHost.Content!.SceneObject);
        Step();
        // The new panel takes the place of the destroyed content. Being unclipped, it lets its
        // child keep 900 in a view of 300.
        AddContent(Add<UnclippedPanel>(viewer.ContentHost), 900, 1000);
        Step();
        Step();
        Assert.Equal((true, false), (Scroll.Horizontal, viewer.HorizontalScrollBar.SceneObject.ActiveSelf));
        Assert.Equal(new Vector2(900, 1000), viewer.ContentHost.Content!.RectTransform.SizeDelta);
    }

    [Fact]
    public void A_scroll_position_is_reset_on_request()
    {
        Scroll.VerticalNormalizedPosition = 0.5f;
        // Without the argument the position stays at half of the 600; only true takes it back to
        // the top.
        viewer.ResetScrollPosition();
        Assert.Equal(300, Top, 2);
        viewer.ResetScrollPosition(true);
        Assert.Equal(0, Top, 2);
    }

    [Fact]
    public void The_wheel_works_over_a_bar_beside_the_content()
    {
        // The bar is not inside the content host, so a wheel event sent from it has to reach the
        // scrolling by way of the viewer.
        UIEvents.Scroll.SendUp(viewer.VerticalScrollBar.SceneObject, new(null) { ScrollDelta = new(0, -1) });
        Assert.Equal(100, Top, 2);
    }

    [Fact]
    public void A_reversed_bar_keeps_its_way_when_it_is_turned()
    {
        var bar = viewer.VerticalScrollBar;
        Assert.Equal(TrackDirection.BottomToTop, bar.Source.Direction);
        bar.Reverse = true;
        bar.Orientation = Orientation.Horizontal;
        // Turning the bar changes its axis only: Reverse stays set and now shows as RightToLeft.
        Assert.Equal((TrackDirection.RightToLeft, true), (bar.Source.Direction, bar.Reverse));
    }
}
