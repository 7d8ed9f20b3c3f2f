/*
 * Checks where a tutorial marker stands, which kind is shown and how it moves. The constructor
 * fills the shared state with a target of 200 by 100, then copies the presenter prefab onto the
 * page and binds it to that state. Tests write to the state, step the loop so that the presenter
 * can follow, and measure the marker against the target.
 */
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

public sealed class TutorialMarkerTests : ToolkitTest
{
    private readonly TutorialMarkerState state = new();
    private readonly TutorialMarkerPresenter presenter;

    public TutorialMarkerTests()
    {
        state.TargetElement.Value = Add<Panel>("<Panel Width='200' Height='100'/>");
        state.Enabled.Value = true;
        presenter = Resources.Load<TutorialMarkerPresenter>("Prefabs/Tutorial/TutorialMarkers")!.Copy(Page.Transform);
        presenter.Initialize(state);
        Steps(3);
    }

    /// <summary>
    /// GetValues sorts by the enum's numbers, and the side test pairs this order with its list of
    /// decorations by index.
    /// </summary>
    private static TutorialMarkerPosition[] Sides => Enum.GetValues<TutorialMarkerPosition>();

    /// <summary>From the middle of the target, upwards.</summary>
    [Theory]
    [InlineData(TutorialMarkerPosition.Top, 0, 95)]
    [InlineData(TutorialMarkerPosition.Bottom, 0, -95)]
    [InlineData(TutorialMarkerPosition.Left, -145, 0)]
    [InlineData(TutorialMarkerPosition.Right, 145, 0)]
    [InlineData(TutorialMarkerPosition.Center, 0, 0)]
    public void A_marker_stands_outside_the_side_that_it_is_told(TutorialMarkerPosition side, float x, float y)
    {
        state.Position.Value = side;
        Steps(3);
        var marker = presenter.MarkerPointer;
        // The marker's middle is 45 beyond the edge: half the width of 200 plus 45 is 145, half
        // the height of 100 plus 45 is 95.
        Assert.Equal(new(x, y), Vector2.Round(PlaceOf(marker) - PlaceOf(state.TargetElement.Value!)));

        // Must stay in the order of Sides. A decoration that the marker lacks counts as correct,
        // so such an entry checks nothing.
        UIElement?[] decorations = [marker.DecorationTop, marker.DecorationBottom, marker.DecorationLeft, marker.DecorationRight, marker.DecorationCenter];
        Assert.Equal(Sides.Select(other => other == side), decorations.Select((found, index) => found?.SceneObject.ActiveSelf ?? (Sides[index] == side)));
    }

    [Fact]
    public void One_kind_is_shown_at_a_time_and_takes_over_what_the_state_says()
    {
        (state.Rotation.Value, state.MarkerScale.Value, state.Kind.Value) = (90, 2, TutorialMarkerKind.Arrow);
        Steps(3);
        // Finds components on active objects, so the hidden kinds do not appear.
        Assert.Equal([presenter.MarkerArrow], presenter.GetComponentsInChildren<TutorialMarker>());
        var art = presenter.MarkerArrow.RotationTarget!.Transform;
        Assert.Equal((90f, new Vector3(2, 2, 1)), (MathF.Round(art.LocalEulerAngles.Z), art.LocalScale));

        state.Enabled.Value = false;
        Steps(1);
        Assert.Empty(presenter.GetComponentsInChildren<TutorialMarker>());
    }

    /// <summary>How far the marker is from its place after each tenth of a second, when one way takes two of them.</summary>
    [Theory]
    [InlineData(TutorialMarkerPosition.Top, TutorialMarkerAnimationDirection.RepeatReverseAuto, "<0, -6> <0, -22> <0, -6> <0, 0>")]
    [InlineData(TutorialMarkerPosition.Left, TutorialMarkerAnimationDirection.RepeatReverseRight, "<6, 0> <22, 0> <6, 0> <0, 0>")]
    [InlineData(TutorialMarkerPosition.Center, TutorialMarkerAnimationDirection.RepeatReverseUp, "<0, 17> <0, 0> <0, 17> <0, 22>")]
    [InlineData(TutorialMarkerPosition.Right, TutorialMarkerAnimationDirection.OneWayUp, "<0, 0> <0, 0> <0, 6> <0, 6>")]
    [InlineData(TutorialMarkerPosition.Center, TutorialMarkerAnimationDirection.RepeatReverseAuto, "<0, 0> <0, 0> <0, 0> <0, 0>")]
    [InlineData(TutorialMarkerPosition.Top, TutorialMarkerAnimationDirection.None, "<0, 0> <0, 0> <0, 0> <0, 0>")]
    public void A_marker_moves_by_a_quarter_of_its_size(TutorialMarkerPosition side, TutorialMarkerAnimationDirection direction, string way)
    {
        var marker = presenter.MarkerPointer;
        marker.Duration.Value = 0.2f;
        (state.Position.Value, state.AnimationDirection.Value) = (side, direction);
        // Steps of no time let the new state take hold without moving the animation on, so the
        // first measurement falls at exactly 0.1 seconds.
        Steps(2, 0);
        var moves = new List<Vector2>();
        for (var i = 0; i < 4; i++)
        {
            Steps(1, 0.1f);
            // The marker keeps its place and its AnimationTarget moves, so the difference is the
            // motion alone. With Top and RepeatReverseAuto it goes down towards the target, to -22
            // after 0.2 seconds, and is back at 0 after 0.4.
            moves.Add(Vector2.Round(PlaceOf(marker.AnimationTarget!) - PlaceOf(marker)));
        }

        Assert.Equal(way, string.Join(' ', moves));
    }

    [Fact]
    public void A_marker_that_was_fading_in_is_whole_at_the_next_step()
    {
        (state.Position.Value, state.AnimationDirection.Value) = (TutorialMarkerPosition.Top, TutorialMarkerAnimationDirection.OneWayUp);
        Steps(3, 0.1f);
        var motion = presenter.MarkerPointer.AnimationTarget!.GetComponent<CanvasGroup>()!;
        Assert.InRange(motion.Alpha, 0, 0.5f);

        // Breaks off the fade while Alpha is at most 0.5. The new motion does not fade, so it has
        // to restore Alpha or the marker would stay faint.
        state.AnimationDirection.Value = TutorialMarkerAnimationDirection.RepeatReverseAuto;
        Steps(1);
        Assert.Equal(1, motion.Alpha);
    }
}
