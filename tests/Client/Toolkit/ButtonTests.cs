using Solvane.Quorin.Features.UI.Buttons;

namespace Client.Tests.Toolkit;

public sealed class ButtonTests : ToolkitTest
{
    private const string Reactive = "<ImageElement with='Button, ButtonReactivity' Width='100' Height='50'/>";

    [Fact]
    public void A_held_button_shrinks_and_springs_back_when_it_is_let_go()
    {
        var button = Add<Button>(Reactive);
        Input.Press(PlaceOf(button));
        Steps(2);
        Assert.Equal(1, button.Transform.LocalScale.X);
        Steps(8);
        Assert.Equal(new Vector3(0.95f, 0.95f, 1), button.Transform.LocalScale);

        Input.Release(PlaceOf(button));
        Steps(8);
        Assert.Equal(Vector3.One, button.Transform.LocalScale);
    }

    [Fact]
    public void A_press_that_moves_the_button_up_or_down_only_scrolls()
    {
        var button = Add<Button>(Reactive);
        Input.Press(PlaceOf(button));
        Steps(2);
        button.Transform.LocalPosition += new Vector3(0, 5, 0);
        Steps(10);
        Assert.Equal(Vector3.One, button.Transform.LocalScale);
    }

    [Fact]
    public void A_quick_second_tap_moves_nothing()
    {
        var button = Add<Button>(Reactive);
        var moves = Observable.EveryChange(() => button.Transform.LocalScale.X < 0.96f).Where(static isSmall => isSmall).Record();
        Input.Tap(PlaceOf(button));
        Steps(12);
        Input.Tap(PlaceOf(button));
        Steps(15);
        Assert.Equal("True", moves.ToString());
        Input.Tap(PlaceOf(button));
        Steps(12);
        Assert.Equal("True True", moves.ToString());
    }

    [Fact]
    public void A_button_switched_off_under_the_finger_stays_small_until_it_is_next_let_go()
    {
        var button = Add<Button>(Reactive);
        Input.Press(PlaceOf(button));
        Steps(10);
        button.Interactable = false;
        Input.Release(PlaceOf(button));
        Steps(10);
        Assert.Equal(0.95f, button.Transform.LocalScale.X);

        button.Interactable = true;
        Input.Tap(PlaceOf(button));
        Steps(20);
        Assert.Equal(1, button.Transform.LocalScale.X);
    }

    [Fact]
    public void A_tab_shows_the_picture_of_its_state_and_takes_taps_unless_it_is_disabled()
    {
        var tab = Add<TabButton>("<ImageElement with='Button, TabButton'/>");
        var pictures = Enumerable.Range(0, 6).Select(static _ => new Sprite(new Texture(4, 4), new(0, 0, 4, 4), new(0.5f))).ToArray();
        (tab.SelectedSprite, tab.EnableSprite, tab.DesableSprite) = (pictures[..2], pictures[2..4], pictures[4..]);
        tab.Initialize(TabStatus.Enable);
        Assert.Equal((pictures[2], true), (tab.Image.Sprite, tab.Button.Interactable));
        tab.SpriteIndex.Value = 1;
        Assert.Equal(pictures[3], tab.Image.Sprite);
        tab.TabStatus.Value = TabStatus.Desable;
        Assert.Equal((pictures[5], false), (tab.Image.Sprite, tab.Button.Interactable));
        tab.TabStatus.Value = TabStatus.Selected;
        Assert.Equal((pictures[1], true), (tab.Image.Sprite, tab.Button.Interactable));
    }
}
