using System.Numerics;

namespace Engine.Tests.Drawing;

public class InputTests
{
    public InputTests() => Input.Reset();

    [Fact]
    public void A_tap_is_seen_going_down_and_up_in_different_frames()
    {
        Input.Tap(new(100, 200));

        Assert.Equal([[TouchPhase.Began], [TouchPhase.Ended], []], Frames(3));
        Assert.Equal(new Vector2(100, 200), Input.PointerPosition);
    }

    [Fact]
    public void A_drag_moves_one_step_a_frame()
    {
        Input.Drag(new(0, 0), new(30, 0), steps: 3);

        Assert.Equal([[TouchPhase.Began], [TouchPhase.Moved], [TouchPhase.Moved], [TouchPhase.Moved], [TouchPhase.Ended]], Frames(5));
    }

    [Fact]
    public void Movements_of_one_frame_add_up()
    {
        Input.Press(new(10, 10));
        Input.BeginFrame();
        for (var x = 11; x <= 15; x++)
        {
            Input.Send(new(Platform.InputEventKind.FingerMove) { Position = new(x, 10) });
        }

        Input.BeginFrame();

        Assert.Equal(new Touch(0, TouchPhase.Moved, new(15, 10), new(5, 0)), Input.Touches[0]);
    }

    [Fact]
    public void Fingers_are_told_apart()
    {
        Input.Press(new(1, 1), finger: 1);
        Input.Press(new(2, 2), finger: 2);
        Input.BeginFrame();
        Input.Release(new(1, 1), finger: 1);
        Input.BeginFrame();

        Assert.Equal([(1, TouchPhase.Ended), (2, TouchPhase.Stationary)], Input.Touches.ToArray().Select(touch => (touch.FingerId, touch.Phase)));
    }

    [Fact]
    public void A_finger_that_left_unnoticed_can_come_again()
    {
        Input.Press(new(1, 1));
        Assert.Equal([[TouchPhase.Began], [TouchPhase.Stationary]], Frames(2));
        Input.Press(new(2, 2));

        Assert.Equal([[TouchPhase.Canceled], [TouchPhase.Began]], Frames(2));
    }

    [Fact]
    public void Nothing_stays_held_when_the_mouse_is_let_go()
    {
        Input.Press(new(1, 1));
        Input.HoldButton(1, isDown: true);
        Input.BeginFrame();
        Input.LetGo();

        Assert.Equal([[TouchPhase.Canceled], []], Frames(2));
        Assert.False(Input.IsMouseButtonHeld(1));
        Input.Release(new(2, 2));
        Assert.Equal([[]], Frames(1));
    }

    [Fact]
    public void A_key_that_taps_something_leaves_the_pointer_where_it_is()
    {
        Input.Point(new(3, 4));
        Input.Tap(new(1, 1), Touch.Keyboard);

        Assert.Equal([[TouchPhase.Began], [TouchPhase.Ended]], Frames(2));
        Assert.Equal((new Vector2(3, 4), false), (Input.PointerPosition, Input.IsPointerAway));
    }

    [Fact]
    public void Keys_and_text_arrive_in_order_for_one_frame()
    {
        Input.Type("燈");
        Input.Strike(Key.Backspace);
        Input.Strike(Key.Escape);
        Input.Compose("ㄉㄥ", 2);
        Input.BeginFrame();

        Assert.Equal([new KeyStroke(Key.None, Text: "燈"), new(Key.Backspace), new(Key.Escape)], Input.Strokes.ToArray());
        Assert.True(Input.WasPressed(Key.Escape));
        Assert.Equal(("ㄉㄥ", 2), (Input.Composition, Input.CompositionCaret));

        Input.BeginFrame();
        Assert.False(Input.WasPressed(Key.Escape));
        Assert.Equal(0, Input.Strokes.Length);
    }

    private static List<TouchPhase[]> Frames(int count)
    {
        var frames = new List<TouchPhase[]>();
        for (var i = 0; i < count; i++)
        {
            Input.BeginFrame();
            frames.Add([.. Input.Touches.ToArray().Select(touch => touch.Phase)]);
        }

        return frames;
    }
}
