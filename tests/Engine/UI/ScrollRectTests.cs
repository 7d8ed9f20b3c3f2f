/*
 * Checks how a ScrollRect moves its content by position, keys, drags, the wheel and a scrollbar.
 * The constructor builds a frame of 100 with content of 300, and tests compare Bottom, the lower
 * edge of the content in the world, before and after input. That edge runs from -200 when the top
 * is shown to 0 at the lower end. Input is queued first and takes effect in Steps, while setting a
 * position or the bar's value moves the content at once.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ScrollRectTests : ControlTest
{
    private readonly ScrollRect scroll;
    private readonly RectTransform content;

    /// <summary>A frame of 100 by 100 with content of 100 by 300, seen from its top.</summary>
    public ScrollRectTests()
    {
        scroll = Add<Image>(0, 0, 100, 100).AddComponent<ScrollRect>();
        content = Add<Image>(0, 0, 100, 300, scroll).RectTransform;
        // The three (0, 1) tie the content to the frame's upper left corner, so it starts level
        // with the top and hangs 200 below the lower edge.
        content.Place(new(0, 1), new(0, 1), new(0, 1), default, new(100, 300));
        scroll.Content = content;
    }

    private float Bottom => content.WorldBox.Y;

    [Fact]
    public void The_position_runs_from_the_lower_left_to_the_upper_right()
    {
        Assert.Equal(1, scroll.VerticalNormalizedPosition);
        scroll.VerticalNormalizedPosition = 0;
        Assert.Equal(0, Bottom);
        // Of the 200 to scroll, a quarter lies below the frame: -200 * 0.25 = -50.
        scroll.NormalizedPosition = new(0, 0.25f);
        Assert.Equal(-50, Bottom);
    }

    [Fact]
    public void A_list_that_is_folded_to_nothing_can_be_scrolled()
    {
        scroll.VerticalNormalizedPosition = 0.5f;
        // At zero scale the world boxes have no extent, yet the position set meanwhile must hold
        // once the scale is back.
        scroll.Transform.LocalScale = Vector3.Zero;
        scroll.VerticalNormalizedPosition = 0;
        scroll.Transform.LocalScale = Vector3.One;
        Assert.Equal(0, Bottom);
    }

    [Fact]
    public void Keys_scroll_what_lies_under_the_mouse_unless_a_text_field_has_them()
    {
        Input.Point(new(50, 50));
        Input.Strike(Key.End);
        Steps(1);
        Assert.Equal(0, Bottom);

        Input.Strike(Key.Up);
        Steps(1);
        Assert.Equal(-100, Bottom);

        // The mouse still lies over the list, but the selected field gets the Home key; otherwise
        // the content would jump to -200.
        Add<Image>(300, 0, 10, 10).AddComponent<InputField>().Select();
        Input.Strike(Key.Home);
        Steps(1);
        Assert.Equal(-100, Bottom);
    }

    [Fact]
    public void Content_follows_the_finger_moves_on_and_comes_to_rest()
    {
        Input.Drag(new(50, 20), new(50, 80), steps: 3);
        Steps(4);
        // The drag of 60 carries the content only 40, from -200 to -160. After that it glides on
        // by itself.
        Assert.Equal(-160, Bottom, 0.01f);
        Steps(5);
        Assert.True(Bottom > -155);

        Steps(200);
        var rest = Bottom;
        Steps(1);
        Assert.Equal(rest, Bottom);
        // Velocity must reach exactly zero, not just become small, or the content would keep
        // creeping.
        Assert.Equal(default, scroll.Velocity);
    }

    [Fact]
    public void Elastic_content_gives_way_beyond_the_edge_and_springs_back()
    {
        Input.Press(new(50, 90));
        Input.MoveTo(new(50, 80));
        Input.MoveTo(new(50, 20));
        Steps(3);
        // Following the last 60 units fully would give -260. The content gives way by less, and
        // must return to exactly -200 after the release.
        Assert.InRange(Bottom, -259, -201);

        Input.Release(new(50, 20));
        Steps(100);
        Assert.Equal(-200, Bottom);
    }

    [Fact]
    public void Content_stays_with_the_finger_that_took_it_first()
    {
        Input.Press(new(50, 20), finger: 1);
        Input.MoveTo(new(50, 60), finger: 1);
        Steps(2);
        var place = Bottom;
        Input.Press(new(50, 90), finger: 2);
        Input.MoveTo(new(50, 10), finger: 2);
        Steps(3);
        Assert.Equal(place, Bottom);

        // Lifting the second finger must not end the drag of the first, whose next 10 units still
        // count in full.
        Input.Release(new(50, 10), finger: 2);
        Input.MoveTo(new(50, 70), finger: 1);
        Steps(2);
        Assert.Equal(place + 10, Bottom, 0.01f);
        Input.Release(new(50, 70), finger: 1);
        Steps(2);
    }

    [Fact]
    public void Clamped_content_stops_at_the_edge()
    {
        scroll.MovementType = MovementType.Clamped;
        Input.Drag(new(50, 80), new(50, 20), steps: 2);
        Steps(3);
        Assert.Equal(-200, Bottom);
        // Goes far past the other edge, where Bottom stops at 0.
        Input.Drag(new(50, 0), new(50, 900), steps: 2);
        Steps(100);
        Assert.Equal(0, Bottom);
    }

    [Fact]
    public void The_wheel_shows_what_is_further_down()
    {
        Input.MoveTo(new(50, 50));
        Input.Tap(new(50, 50));
        Steps(2);
        Input.TurnWheel(new(0, -1));
        Steps(1);
        Assert.Equal(-200 + scroll.ScrollSensitivity, Bottom);
    }

    [Fact]
    public void A_scrollbar_and_the_content_move_each_other()
    {
        var bar = Add<Image>(200, 0, 10, 100).AddComponent<Scrollbar>();
        bar.Direction = TrackDirection.BottomToTop;
        scroll.VerticalScrollbar = bar;
        scroll.VerticalScrollbarVisibility = ScrollbarVisibility.AutoHide;
        var told = new List<Vector2>();
        scroll.OnValueChanged.Add(told.Add);
        Steps(1);
        // The bar's size is the visible share, 100 of 300.
        Assert.Equal((1, 1 / 3f), (bar.Value, bar.Size));

        bar.Value = 0.5f;
        Assert.Equal(-100, Bottom);
        Steps(2);
        // Bar and content set each other, so this count shows that one change doesn't go round
        // between them and raise further events.
        Assert.Equal(2, told.Count);
        Assert.Equal(0.5f, bar.Value);

        // Content of 60 fits into the frame of 100, so there is nothing to scroll and AutoHide
        // switches the bar's object off.
        content.SizeDelta = new(100, 60);
        Steps(1);
        Assert.False(bar.SceneObject.ActiveSelf);
    }
}
