/*
 * Checks how touches become taps, long taps, swipes, flicks and firm presses. The tests queue
 * finger positions through Input and then run frames with Steps, in which the components see them.
 * Listen covers the page with a SwipeInput and writes each event into one list, so a test can
 * check both which events came and that no other did.
 */
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

public sealed class GestureTests : ToolkitTest
{
    private static readonly Vector2 Start = new(320, 600);

    public override void Dispose()
    {
        // The reader of the pressure is static, so a test that replaces it would otherwise affect
        // those after it.
        ObservableStrongPointerDownTrigger.ReadPressure = static () => null;
        base.Dispose();
    }

    /// <summary>Where the finger is in each frame; in the last one it leaves.</summary>
    [Theory]
    [InlineData("tap", 0, 0)]
    [InlineData("tap", 0, 30, 60, 60)]
    [InlineData("left", 0, 60, 120, 180)]
    [InlineData("right", 0, -60, -120, -180)]
    [InlineData("left", 0, 60, 120, 120)]
    [InlineData("release", 0, 60, 120, 120, 120, 120, 120, 120)]
    [InlineData("release", 0, 100, 200, 150)]
    public void An_area_tells_taps_from_swipes(string expected, params int[] way)
    {
        var heard = Listen();
        Input.Press(Start);
        // The first entry is the press and the last the release, so just those between are moves:
        // 0, 60, 120, 180 presses at 0, moves to 60 and 120 and lets go at 180. With two entries
        // there is no move at all.
        for (var i = 1; i < way.Length - 1; i++)
        {
            Input.MoveTo(Start + new Vector2(way[i], 0));
        }

        Input.Release(Start + new Vector2(way[^1], 0));
        // One frame for each position and one more, so that the release has been handled before
        // the list is read.
        Steps(way.Length + 1);
        Assert.Equal([expected], heard);
    }

    [Fact]
    public void Holding_still_for_a_second_is_a_long_tap_and_nothing_else()
    {
        var heard = Listen();
        Input.Press(Start);
        // Nothing is heard after 29 frames, and the long tap has come after 32, so it falls
        // between them while the finger is still down. The release then adds neither a tap nor a
        // release.
        Steps(29);
        Assert.Empty(heard);
        Steps(3);
        Input.Release(Start);
        Steps(2);
        Assert.Equal(["long"], heard);

        Input.Press(Start);
        // Going 5 away and back is enough to rule out a long tap, even though the finger then
        // rests for 40 frames. The list still holds the long tap of the first press.
        Input.MoveTo(Start + new Vector2(5, 0));
        Input.MoveTo(Start);
        Steps(40);
        Input.Release(Start);
        Steps(2);
        Assert.Equal(["long", "release"], heard);
    }

    [Fact]
    public void A_press_that_a_new_screen_takes_away_is_no_tap()
    {
        var heard = Listen();
        Input.Press(Start);
        Steps(2);
        // The release is heard at once, with no frame in between, and no tap comes with it.
        EventSystem.Current!.enabled = false;
        Assert.Equal(["release"], heard);
    }

    [Fact]
    public void An_area_that_is_hidden_under_a_finger_forgets_it()
    {
        var heard = Listen();
        var area = Page.GetComponentInChildren<SwipeInput>()!;
        Input.Press(Start);
        Steps(2);
        // The finger leaves while the area is inactive, so the area doesn't get to see the
        // release. The 40 frames after its return are longer than a long tap takes, which would
        // show a press that was still remembered.
        area.SceneObject.SetActive(false);
        Input.Release(Start);
        Steps(2);
        area.SceneObject.SetActive(true);
        Steps(40);
        Assert.Empty(heard);
        Assert.Null(area.DistanceFromBegin.Value);
    }

    [Fact]
    public void A_list_still_scrolls_under_an_area_that_tells_swipes()
    {
        var viewer = Add<ScrollViewer>(
            "<ScrollViewer><ScrollContentHost><StackPanel><ImagePanel with='SwipeInput' Height='3000'/></StackPanel></ScrollContentHost></ScrollViewer>");
        // The drag begins on the SwipeInput that fills the content, so the list can move just if
        // the area lets the drag through.
        Input.Drag(Start, Start + new Vector2(0, 200));
        Steps(12);
        Assert.InRange(viewer.ContentHost.ScrollRect.VerticalNormalizedPosition, 0.7f, 0.95f);
    }

    /// <summary>
    /// The last argument, 20, is the least length: 10 is no flick and 30 is one. A slight slant of
    /// 1 to 30 still counts as straight, while equal parts on both axes give a diagonal. Positive y
    /// points up.
    /// </summary>
    [Theory]
    [InlineData(10, 0, FlickType.None)]
    [InlineData(30, 0, FlickType.Right)]
    [InlineData(0, 30, FlickType.Upper)]
    [InlineData(-30, -30, FlickType.LowerLeft)]
    [InlineData(30, 30, FlickType.UpperRight)]
    [InlineData(-30, 1, FlickType.Left)]
    [InlineData(-30, -1, FlickType.Left)]
    [InlineData(30, -1, FlickType.Right)]
    [InlineData(1, -30, FlickType.Lower)]
    [InlineData(30, -30, FlickType.LowerRight)]
    public void Flicks_have_eight_directions(float x, float y, FlickType expected) =>
        Assert.Equal(expected, FlickInput.IsFlick(Start, Start + new Vector2(x, y), 20));

    /// <summary>
    /// Just the way along the chosen axis counts. A horizontal trigger hears -120 as Left despite
    /// 300 upwards, but doesn't hear 99 however far the finger went up.
    /// </summary>
    [Theory]
    [InlineData(Orientation.Horizontal, -120, 300, "Left")]
    [InlineData(Orientation.Horizontal, 99, 300, "")]
    [InlineData(Orientation.Vertical, 300, -120, "Down")]
    public void A_swipe_along_one_axis_must_be_long_enough(Orientation orientation, float x, float y, string expected)
    {
        var trigger = Add<ObservableSwipeTrigger>("<ImageElement with='ObservableSwipeTrigger' Width='640' Height='1136'/>");
        trigger.SwipeOrientation = orientation;
        var swipes = trigger.OnSwipeAsObservable().Record();
        Input.Drag(Start, Start + new Vector2(x, y));
        Steps(12);
        Assert.Equal(expected, swipes.ToString());
    }

    [Fact]
    public void A_firm_press_is_told_once_and_is_no_click()
    {
        float? pressure = 0.1f;
        // The lambda reads the captured variable at each call, so a later assignment changes the
        // pressure under a finger that is already down.
        ObservableStrongPointerDownTrigger.ReadPressure = () => pressure;
        var trigger = Add<ObservableStrongPointerDownTrigger>("<ImageElement with='ObservableStrongPointerDownTrigger' Width='640' Height='1136'/>");
        var clicks = trigger.OnPointerClickAsObservable().ToUnit().Record();
        var presses = trigger.OnStrongPointerDownAsObservable().ToUnit().Record();
        Input.Tap(Start);
        Steps(3);
        Assert.Equal(("()", ""), (clicks.ToString(), presses.ToString()));

        Input.Press(Start);
        Steps(2);
        // The pressure stays high for several frames but is told once. The clicks still show the
        // single () of the light tap, so this release added none.
        pressure = 0.5f;
        Steps(3);
        Input.Release(Start);
        Steps(2);
        Assert.Equal(("()", "()"), (clicks.ToString(), presses.ToString()));
    }

    /// <summary>
    /// Handlers append to the returned list as events come, so it goes on growing after this method
    /// has returned. The area is large enough to lie under Start.
    /// </summary>
    private List<string> Listen()
    {
        var heard = new List<string>();
        var area = Add<SwipeInput>("<ImageElement with='SwipeInput' Width='640' Height='1136'/>");
        area.OnTapAsObservable().Subscribe(_ => heard.Add("tap"));
        area.OnLongTapAsObservable().Subscribe(_ => heard.Add("long"));
        area.OnLeftSwipeAsObservable().Subscribe(_ => heard.Add("left"));
        area.OnRightSwipAsObservable().Subscribe(_ => heard.Add("right"));
        area.OnReleaseAsObservable().Subscribe(_ => heard.Add("release"));
        return heard;
    }
}
