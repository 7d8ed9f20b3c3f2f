/*
 * Checks how transitions carry an element from its old place or size to a new one after a layout
 * change. The constructor puts one element of 100 by 100 on the screen. Most tests attach a
 * transition through the local Add, let a first Step lay the element out, change its margin or
 * width and then advance Loop by parts of a second. They read X or the width and the field ends,
 * which counts finished transitions.
 */
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Animation;

namespace Foundation.Tests.Layout;

public class TransitionTests : LayoutTest
{
    private readonly Content element;
    private int ends;

    public TransitionTests()
    {
        element = AddContent(Root, 100, 100);
        // Puts the pivot on the left edge, so that X equals the left margin.
        element.Pivot.Value = new(0, 1);
    }

    private float X => element.RectTransform.AnchoredPosition.X;

    [Fact]
    public void An_element_glides_to_its_new_place()
    {
        Add<UIElementPositionLumbra>(1);
        Step();
        Assert.Equal((0f, 0), (X, ends));
        element.Margin.Value = new(100, 0, 0, 0);
        // This frame only starts the transition, so X is still 0; the next half second gives 50,
        // the one after it 100 and the end.
        Loop.Step(0.5f);
        Assert.Equal(0, X);
        Loop.Step(0.5f);
        Assert.Equal(50, X, 2);
        Loop.Step(0.5f);
        Assert.Equal((100f, 1), (X, ends));
    }

    [Fact]
    public void A_new_size_is_stretched_to_and_a_new_place_is_no_matter_of_size()
    {
        Add<UIElementSizeLumbra>(1);
        Step();
        element.Margin.Value = new(100, 0, 0, 0);
        Step();
        Assert.Equal((100f, 1), (X, ends));
        element.Width.Value = Length.FromAbsolute(200);
        Step();
        Loop.Step(0.25f);
        // A quarter of the way from 100 to 200.
        Assert.Equal(125, element.RectTransform.SizeDelta.X, 2);
    }

    [Fact]
    public void A_duration_of_nothing_jumps()
    {
        Add<UIElementPositionLumbra>(0);
        Step();
        element.Margin.Value = new(100, 0, 0, 0);
        Step();
        Assert.Equal((100f, 1), (X, ends));
    }

    [Fact]
    public void A_transition_that_is_switched_off_leaves_the_element_in_its_place()
    {
        var transition = Add<UIElementPositionLumbra>(1);
        Step();
        element.Margin.Value = new(100, 0, 0, 0);
        Step();
        Loop.Step(0.5f);
        // Switched off on the way, the element goes straight to 100, and no end is reported.
        transition.enabled = false;
        Step();
        Assert.Equal((100f, 0), (X, ends));
    }

    [Fact]
    public void A_kind_of_transition_has_settings_for_all()
    {
        var transition = element.AddComponent<UIElementScaleLumbra>();
        Assert.IsType<LumbraSettings>(LumbraHelper.GetSettings(transition));
        Assert.Equal(0.5f, LumbraHelper.TransitionDefault.Duration);
    }

    private T Add<T>(float duration)
        where T : UIElementLumbraBase
    {
        var transition = element.AddComponent<T>();
        (transition.OverrideDefaultSettings, transition.Duration) = (true, duration);
        transition.TransitionEndAsObservable().Subscribe(_ => ends++);
        return transition;
    }
}
