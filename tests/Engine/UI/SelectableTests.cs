/*
 * Checks what buttons share as selectable controls: clicks, the look of their states, moving by
 * arrow keys, and frames that allocate nothing. Tests put buttons on the canvas, send input, step
 * the loop and look at the state, the renderer or the mesh. Tints go to the CanvasRenderer and
 * pressed sprites to OverrideSprite, so the image's own values stay as they were set.
 */
namespace Engine.Tests;

public sealed class SelectableTests : ControlTest
{
    [Fact]
    public void A_click_is_raised_once_and_only_while_the_button_may_be_used()
    {
        var button = Add<Image>(0, 0, 100, 100).AddComponent<Button>();
        var clicks = 0;
        button.OnClick.Add(() => clicks++);
        Tap(new(50, 50));
        Assert.Equal(1, clicks);

        button.Interactable = false;
        Tap(new(50, 50));
        button.Interactable = true;
        // The group sits on the canvas, above the button, and blocks it although the button's own
        // Interactable is true again.
        var group = Canvas.AddComponent<CanvasGroup>();
        group.Interactable = false;
        Tap(new(50, 50));
        Assert.Equal(1, clicks);
        Assert.Equal(SelectableState.Disabled, button.State);

        group.Interactable = true;
        Assert.NotEqual(SelectableState.Disabled, button.State);
    }

    [Fact]
    public void The_state_colours_multiply_through_the_renderer()
    {
        var image = Add<Image>(0, 0, 100, 100);
        var button = image.AddComponent<Button>();
        button.Colors = new() { PressedColor = Color.Black, FadeDuration = 0.1f };
        Input.Press(new(50, 50));
        Loop.Step(0.05f);
        // Half of the fade of 0.1 has passed, so white is halfway to black.
        Assert.Equal(0.5f, image.CanvasRenderer!.Color.R, 0.001f);
        Loop.Step(0.05f);
        Assert.Equal(Color.Black, image.CanvasRenderer.Color);
        Assert.Equal(Color.White, image.Color);

        // The press is still held, but off the button it no longer shows the pressed colour.
        Input.MoveTo(new(500, 500));
        Steps(10);
        Assert.Equal(Color.White, image.CanvasRenderer.Color);
    }

    [Fact]
    public void A_pressed_button_shows_its_sprite_and_lowers_its_label()
    {
        var image = Add<Image>(0, 0, 100, 100);
        var button = image.AddComponent<Button>();
        var label = Add<Image>(10, 10, 20, 20, button);
        label.AddComponent<PressedDrop>();
        var (up, down) = (NewSprite(), NewSprite());
        image.Sprite = up;
        (button.Transition, button.SpriteState) = (Transition.SpriteSwap, new() { PressedSprite = down });

        Input.Press(new(50, 50));
        Loop.Step(0.02f);
        // The drop is applied to the mesh, which has to be drawn anew before its vertices show it.
        Draw();
        Assert.Same(down, image.OverrideSprite);
        Assert.Equal(-6, label.CanvasRenderer!.Mesh!.Vertices[0].Position.Y);

        // Switching the object off while it is pressed must clear the pressed look, though no
        // release was sent.
        button.SceneObject.SetActive(false);
        button.SceneObject.SetActive(true);
        Draw();
        Assert.Same(up, image.OverrideSprite);
        Assert.Equal(0, label.CanvasRenderer.Mesh!.Vertices[0].Position.Y);
    }

    [Fact]
    public void Arrow_keys_lead_to_the_nearest_control_and_enter_presses_it()
    {
        var left = Add<Image>(0, 0, 50, 50).AddComponent<Button>();
        // Lies 10 higher than the first button, so the search to the right must accept one that is
        // not quite level, and prefer it to the one at 300.
        var right = Add<Image>(100, 10, 50, 50).AddComponent<Button>();
        var far = Add<Image>(300, 0, 50, 50).AddComponent<Button>();
        foreach (var button in (Button[])[left, right, far])
        {
            button.Navigation = new() { Mode = NavigationMode.Automatic };
        }

        var clicks = 0;
        right.OnClick.Add(() => clicks++);
        left.Select();
        Input.Strike(Key.Right);
        Loop.Step(0.02f);
        Assert.Same(right.SceneObject, EventSystem.Current!.Selected);
        Input.Strike(Key.Enter);
        Loop.Step(0.02f);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Frames_in_which_nothing_happens_leave_no_garbage()
    {
        for (var i = 0; i < 50; i++)
        {
            var button = Add<Image>(i, i, 50, 50).AddComponent<Button>();
            Add<Text>(0, 0, 50, 50, button).text = "燈籠";
        }

        // Made outside the measured code and emptied after each use, so that only what a frame
        // itself allocates is counted.
        var list = new DrawList();
        Assert.Equal(0, Garbage.Of(() =>
        {
            Loop.Step(0.02f);
            Canvas.Contents.Draw(View.Overlay, list);
            list.Clear();
        }));
    }
}
