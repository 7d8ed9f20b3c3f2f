using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.UI.Controls;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Shared;

public sealed class NumberInputTests : WidgetTest
{
    private readonly InputVariableDigitNumPresetnter input;

    public NumberInputTests()
    {
        input = Use<InputVariableDigitNumPresetnter>("NumberInput");
        input.Initialize(new(0, 99, 1, "", "個"), SceneShared);
    }

    private string Shown => string.Concat(input.Root.Transform.Children.Select(static part => part.GetComponent<InputDigitNumElement>()?.Number.Text ?? "."));

    /// <summary>The digit is counted from the right.</summary>
    [Theory]
    [InlineData(95, 2, true, "99")]
    [InlineData(5, 2, false, "01")]
    [InlineData(42, 1, true, "43")]
    [InlineData(42, 2, false, "32")]
    public void A_step_changes_its_digit_and_ends_at_the_limits(int number, int digit, bool isMore, string result)
    {
        input.CurrentNum.Value = number;
        var element = input.Root.Transform.Children[^digit].GetComponent<InputDigitNumElement>()!;
        (isMore ? element.Plus : element.Minus).OnClick.Invoke();
        Assert.Equal(result, Shown);
        Assert.Equal((result != "99", result != "01"), (element.Plus.Interactable, element.Minus.Interactable));
    }

    [Theory]
    [InlineData(2, 9999, 1, "00.07")]
    [InlineData(0, 9, 3, "007")]
    [InlineData(0, 12345, 1, "00007")]
    public void There_are_as_many_digits_as_the_largest_number_needs(int decimals, int max, int digits, string shown)
    {
        input.Setting.Value = new(decimals, max, 7, "", "", digits);
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void Without_settings_there_is_nothing_to_choose()
    {
        input.Setting.Value = null;
        Assert.Equal((Visibility.Collapsed, ""), (input.GetComponent<UIElement>()!.Visibility.Value, Shown));
    }
}
