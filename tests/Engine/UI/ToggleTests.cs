/*
 * Checks that toggles in a group exclude each other, and that a single toggle reports real changes
 * and shows or hides its mark. Taps drive the group test, with pauses between some of them because
 * a quick second tap counts differently; the other test sets IsOn directly.
 */
namespace Engine.Tests;

public sealed class ToggleTests : ControlTest
{
    [Fact]
    public void Only_one_toggle_of_a_group_is_on()
    {
        var group = Canvas.AddComponent<ToggleGroup>();
        var toggles = new Toggle[3];
        for (var i = 0; i < 3; i++)
        {
            toggles[i] = Add<Image>(i * 100, 0, 100, 100).AddComponent<Toggle>();
            toggles[i].Group = group;
        }

        Tap(new(50, 50));
        Tap(new(150, 50));
        Assert.Equal([false, true, false], toggles.Select(toggle => toggle.IsOn));

        Steps(1, 0.4f);
        Tap(new(150, 50));
        // Without AllowSwitchOff, a tap on the toggle that is on leaves it on.
        Assert.True(toggles[1].IsOn);

        group.AllowSwitchOff = true;
        // Follows the last tap on the same place without a pause, so it switches nothing; after
        // 0.4 seconds the same tap does.
        Tap(new(150, 50));
        Assert.True(toggles[1].IsOn);

        Steps(1, 0.4f);
        Tap(new(150, 50));
        Assert.DoesNotContain(toggles, toggle => toggle.IsOn);
    }

    [Fact]
    public void A_toggle_tells_changes_only_and_shows_its_mark()
    {
        var toggle = Add<Image>(0, 0, 100, 100).AddComponent<Toggle>();
        var mark = Add<Image>(0, 0, 50, 50, toggle);
        (toggle.Graphic, toggle.ToggleTransition) = (mark, ToggleTransition.None);
        var told = new List<bool>();
        toggle.OnValueChanged.Add(told.Add);
        Steps(1);
        Assert.Equal(0, mark.CanvasRenderer!.Alpha);

        toggle.IsOn = true;
        // Sets the same value again, which must not be told a second time.
        toggle.IsOn = true;
        Assert.Equal(1, mark.CanvasRenderer.Alpha);
        Assert.Equal([true], told);
    }
}
