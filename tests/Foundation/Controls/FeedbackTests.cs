/*
 * Checks how controls respond over time to a touch or a changed value. Each test builds elements
 * under Root from the base class, lets a first step lay them out, then changes them and advances
 * Loop by chosen seconds, so an animation can be read partway.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Controls;

public class FeedbackTests : LayoutTest
{
    private static readonly PointerEventData Finger = new(null);

    [Fact]
    public void A_pressed_face_sinks_and_comes_up_again()
    {
        var button = AddButton();
        var face = Add<PressedPanel>(button.GetComponent<UIElement>()!);
        Loop.Step(0.02f);
        Assert.Equal(0, Place(face).Y);

        button.OnPointerEnter(Finger);
        button.OnPointerDown(Finger);
        // The face sinks by 6 units. It is halfway after 0.04 s going down but after 0.06 s coming
        // up, so the two directions need different steps.
        Loop.Step(0.04f);
        Assert.Equal(3, Place(face).Y, 0.001f);
        Loop.Step(0.1f);
        Assert.Equal(6, Place(face).Y);

        button.OnPointerUp(Finger);
        Loop.Step(0.06f);
        Assert.Equal(3, Place(face).Y, 0.001f);
        Loop.Step(0.1f);
        Assert.Equal(0, Place(face).Y);
    }

    [Fact]
    public void A_button_that_is_switched_off_shows_its_secondary_pattern()
    {
        var button = AddButton();
        var applier = button.AddComponent<ImprexApplier>();
        button.AddComponent<DisabledPattern>();
        Step();
        button.Interactable = false;
        Assert.Equal(ImprexPattern.Secondary, applier.CurrentImprexPattern);
        button.Interactable = true;
        Assert.Equal(ImprexPattern.Primary, applier.CurrentImprexPattern);

        // A pattern set by hand must survive a hover, which does not change whether the button is
        // interactable.
        applier.SwitchPattern(ImprexPattern.Tertiary);
        button.OnPointerEnter(Finger);
        Assert.Equal(ImprexPattern.Tertiary, applier.CurrentImprexPattern);
    }

    [Fact]
    public void A_trail_shows_for_a_moment_what_was_lost()
    {
        var (fill, trail) = (Add<Gauge>(Root), Add<Gauge>(Root));
        trail.AddComponent<GaugeTrail>().Leader = fill;
        fill.Value.Value = 80;
        Step();
        Assert.Equal(80, trail.Value.Value);

        // A loss starts slowly: after 0.2 s a quarter of the 60 is gone (80 - 15 = 65), after 0.4
        // s all of it. A gain is followed within one step.
        fill.Value.Value = 20;
        Loop.Step(0.2f);
        Assert.Equal(65, trail.Value.Value, 0.01f);
        Loop.Step(0.2f);
        Assert.Equal(20, trail.Value.Value);

        fill.Value.Value = 50;
        Step();
        Assert.Equal(50, trail.Value.Value);
    }

    private Button AddButton() => Add<Panel>(Root).AddComponent<Button>();
}
