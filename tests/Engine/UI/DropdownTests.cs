/*
 * Drives a dropdown of three options through taps and direct calls. The constructor builds the
 * control, its caption and a template with one row, then steps once before a test begins. The open
 * list is found by its Toggle components, one for each option, which are gone once it closes.
 */
namespace Engine.Tests;

public sealed class DropdownTests : ControlTest
{
    private readonly Dropdown dropdown;

    /// <summary>A control at the top of the screen whose list opens below it, with rows of 30.</summary>
    public DropdownTests()
    {
        dropdown = Add<Image>(0, 1000, 100, 40).AddComponent<Dropdown>();
        dropdown.CaptionText = Add<Text>(0, 0, 100, 40, dropdown);
        dropdown.CaptionText.RaycastTarget = false;
        var template = Add<Image>(0, 0, 100, 90, dropdown);
        template.RectTransform.Place(default, default, new(0, 1), default, new(100, 200));
        var item = Add<Image>(0, 0, 100, 30, template).AddComponent<Toggle>();
        item.RectTransform.Place(new(0, 1), new(0, 1), new(0, 1), default, new(100, 30));
        dropdown.ItemText = Add<Text>(0, 0, 100, 30, item);
        dropdown.Template = template.RectTransform;
        dropdown.Options = [new() { Text = "fire" }, new() { Text = "water" }, new() { Text = "light" }];
        Steps(1);
    }

    [Fact]
    public void Choosing_from_the_list_changes_the_value_and_closes_it()
    {
        var told = new List<int>();
        dropdown.OnValueChanged.Add(told.Add);
        Assert.Equal("fire", dropdown.CaptionText!.text);

        Tap(new(50, 1020));
        Assert.Equal(["fire", "water", "light"], Canvas.GetComponentsInChildren<Toggle>().Select(row => row.GetComponentInChildren<Text>()!.text));

        // The list hangs from the control's lower edge at 1000, so 45 below it is the middle of
        // the second row, 30 to 60.
        Tap(new(50, 1000 - 45));
        Assert.Equal([1], told);
        Assert.Equal("water", dropdown.CaptionText.text);
        Assert.False(dropdown.IsOpen);
        Assert.Empty(Canvas.GetComponentsInChildren<Toggle>());
    }

    [Fact]
    public void A_press_beside_the_list_only_closes_it()
    {
        var below = Add<Image>(300, 300, 100, 100).AddComponent<Button>();
        var clicks = 0;
        below.OnClick.Add(() => clicks++);
        dropdown.Show();
        // The button lies under this tap, but the open list takes it and the click is not passed
        // on.
        Tap(new(350, 350));
        Assert.False(dropdown.IsOpen);
        Assert.Equal(0, clicks);
        // Waits so that the next tap is not taken for the other half of a double-click.
        Steps(1, 0.4f);
        Tap(new(350, 350));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_list_without_room_below_opens_upwards()
    {
        dropdown.RectTransform.AnchoredPosition = new(0, 20);
        dropdown.Show();
        Steps(1);
        // The control now reaches from 20 to 60. Three rows of 30 stand on its top edge, so the
        // first row ends at 150, though the template is 200 high.
        Assert.Equal(60 + 90, Canvas.GetComponentsInChildren<Toggle>()[0].RectTransform.WorldBox.Max.Y);
    }

    [Fact]
    public void No_option_may_be_chosen()
    {
        dropdown.Value = -1;
        Assert.Equal("", dropdown.CaptionText!.text);
        dropdown.Show();
        Assert.DoesNotContain(Canvas.GetComponentsInChildren<Toggle>(), row => row.IsOn);
    }
}
