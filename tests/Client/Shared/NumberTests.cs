using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Shared;

public sealed class NumberTests : WidgetTest
{
    private static readonly Texture Sheet = new(200, 20);

    private readonly ReactiveProperty<long> number = new(0);
    private readonly StackPanel row;
    private readonly BattleImageNumber digits;

    public NumberTests()
    {
        row = Add<StackPanel>("<StackPanel/>");
        digits = row.SceneObject.AddComponent<BattleImageNumber>();
        digits.NumberSprites = [.. Enumerable.Range(0, 10).Select(static digit => new Sprite(Sheet, new(digit * 20, 0, digit == 1 ? 12 : 20, 20), Vector2.Zero))];
        var presenter = row.SceneObject.AddComponent<ImageNumberPresenter>();
        (presenter.NumberArea, presenter.NumberPrefab) = (row, new SceneObject("digit", typeof(ImageElement)).GetComponent<ImageElement>()!);
        presenter.Initialize(new(number, digits), SceneShared);
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(-42, "42")]
    [InlineData(1205, "1205")]
    [InlineData(long.MinValue, "9223372036854775808")]
    public void A_number_is_drawn_digit_by_digit_without_its_sign(long value, string shown)
    {
        number.Value = value;
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void Digits_are_kept_for_the_next_long_number()
    {
        number.Value = 12345;
        var elements = row.InternalChildren;
        number.Value = 7;
        Assert.Equal(("7", 5), (Shown, row.InternalChildren.Length));
        number.Value = 54321;
        Assert.Equal("54321", Shown);
        Assert.Equal(elements, row.InternalChildren);
    }

    private string Shown => string.Concat(row.InternalChildren.Cast<ImageElement>()
        .Where(static digit => digit.Visibility.Value == Visibility.Visible)
        .Select(digit => Array.IndexOf(digits.NumberSprites, digit.Sprite)));
}
