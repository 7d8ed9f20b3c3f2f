/*
 * Pins down the layout's value types, such as Length, Size, Thickness, Rectangle and Vector, and
 * the helpers that scale, round and compare them. The tests build, parse or convert a value and
 * compare it with exact numbers, exception types or whole message texts, so a changed wording
 * fails them too. Conversions without a given size go by the screen, which is 640 by 1136 here.
 * The last test replaces the static screen reader and has to restore it.
 */
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Components.UI.Internal;
using Vector = Talmet.Quorin.Components.UI.Vector;

namespace Foundation.Tests.Layout;

public class ValueTests
{
    [Theory]
    [InlineData("AUTO", float.NaN, false, "Auto")]
    [InlineData("12.5*", 12.5f, true, "12.5*")]
    [InlineData(" 3 ", 3, false, "3")]
    [InlineData("NaN*", float.NaN, true, "Auto")]
    [InlineData("0.1", 0.1f, false, "0.1")]
    public void A_length_is_read_and_written_as_text(string text, float value, bool isRelative, string written)
    {
        var length = Length.Parse(text);
        Assert.Equal((value, isRelative, written), (length.Value, length.IsRelative, length.ToString()));
        // Reading the written text back must give an equal length. For NaN* this means that a
        // relative NaN equals Auto: the relative flag does not count once the value is NaN.
        Assert.Equal(length, Length.Parse(written));
    }

    [Fact]
    public void A_length_keeps_its_kinds_apart()
    {
        Assert.NotEqual(Length.RelativeZero, Length.AbsoluteZero);
        Assert.Equal(Length.Auto, Length.Auto);
        Assert.Equal(Length.Auto, Length.FromInfrastructure(float.NaN, true));
        // Spaces are accepted around a number, as in " 3 " above, but not around the word auto.
        Assert.Throws<FormatException>(() => Length.Parse(" auto "));
        // The constructor refuses a relative NaN, though Parse and FromInfrastructure both let one
        // through.
        Assert.Equal("value を float.NaN にする場合、isRelative は false である必要があります。", Assert.Throws<ArgumentException>(() => new Length(float.NaN, true)).Message);
        Assert.Equal(320, Length.FromWidth(320).ToAbsoluteWidth());
        // 568 is half of the screen height of 1136.
        Assert.Equal(0.5f, Length.FromAbsolute(568).ToRelativeHeight());
        Assert.Equal(float.PositiveInfinity, Length.PositiveInfinity.ToAbsoluteWidth());
    }

    [Fact]
    public void Content_files_write_layout_values_in_short()
    {
        Assert.Equal(new Length(0.5f, true), Read<Length>("50%"));
        Assert.Equal(Length.PositiveInfinity, Read<Length>("Infinity"));
        Assert.Equal(new Thickness(1, 2, 3, 4), Read<Thickness>("1, 2, 3, 4"));
        // Two numbers stand for left and right, then top and bottom; one number goes to all four
        // sides, and three are refused.
        Assert.Equal(new Thickness(10, 5, 10, 5), Read<Thickness>("10, 5"));
        Assert.Equal(new Thickness(new(0.1f, true), new(0.1f, true), new(0.1f, true), new(0.1f, true)), Read<Thickness>("10%"));
        Assert.Equal(new Vector(2, 2), Read<Vector>("2"));
        Assert.Equal(new Vector(0, 1), Read<Vector>("0, 1"));
        Assert.Equal(new Rectangle(1, 2, 3, 4), Read<Rectangle>("1, 2, 3, 4"));
        Assert.Throws<FormatException>(() => Read<Thickness>("1, 2, 3"));

        static T Read<T>(string text) => (T)ContentValue.Parse(typeof(T), text)!;
    }

    [Fact]
    public void An_empty_size_is_no_size_of_zero()
    {
        var size = Size.Empty;
        Assert.Equal("Cannot modify empty size.", Assert.Throws<InvalidOperationException>(() => size.Width = 1).Message);
        Assert.True(size == Size.Empty && size.Equals(Size.Empty) && size != Size.Zero);
        // Empty counts as negative in the sum, so adding One still runs into the check on negative
        // dimensions.
        Assert.Equal("Width and Height cannot be negative value.", Assert.Throws<ArgumentException>(() => size + Size.One).Message);
        Assert.Equal("Width and Height cannot be negative value.", Assert.Throws<ArgumentException>(() => new Size(-1, 0)).Message);
        Assert.Equal((new Size(10, 20), "10,20"), (Size.Parse("10,20"), new Size(10, 20).ToString()));
        Assert.Equal(Size.Empty, Size.Parse("Empty"));
        Assert.Throws<FormatException>(() => Size.Parse("10"));
        Assert.Throws<ArgumentException>(() => Size.Parse("-1,2"));

        var undefined = new Size(float.NaN, 1);
        // The operators compare as floats do, where NaN differs from itself, while Equals takes
        // two NaN widths as the same.
        Assert.True(undefined != new Size(float.NaN, 1) && undefined.Equals(new Size(float.NaN, 1)));
    }

    [Fact]
    public void A_thickness_takes_only_plain_numbers()
    {
        var thickness = new Thickness(1, 2, 3, 4);
        Assert.Equal(("1, 2, 3, 4", 3f), (thickness.ToString(), thickness.Right.Value));
        Assert.Equal("Infinity' is not a valid value for property 'Left'.", Assert.Throws<ArgumentException>(() => new Thickness(float.PositiveInfinity, 0, 0, 0)).Message);
        Assert.Equal("NaN' is not a valid value for property 'Top'.", Assert.Throws<ArgumentException>(() => thickness.Top = Length.Auto).Message);
        Assert.Equal(Thickness.RelativeZero, Thickness.AbsoluteZero.ToRelative());
        Assert.Equal(Thickness.AbsoluteZero, Thickness.RelativeZero.ToAbsolute());
        // Half of the width 200 is 100, the absolute 20 stays as it is, and a default Length is an
        // absolute zero.
        Assert.Equal(new Thickness(100, 20, 0, 0), new Thickness(new(0.5f, true), new(20, false), default, default).ToAbsolute(new Size(200, 100)));
        // There and back: 100 / 200 = 0.5 and 20 / 100 = 0.2, which give 100 and 20 again.
        Assert.Equal(new Thickness(100, 20, 0, 0), new Thickness(100, 20, 0, 0).ToRelative(new Size(200, 100)).ToAbsolute(new Size(200, 100)));
    }

    [Fact]
    public void An_empty_rectangle_stays_empty()
    {
        // An empty size wins over the point: the position 1, 2 is dropped and the rectangle equals
        // Rectangle.Empty.
        var rectangle = new Rectangle(new Point(1, 2), Size.Empty);
        Assert.Equal((Rectangle.Empty, double.NegativeInfinity), (rectangle, rectangle.Right));
        Assert.Equal("Cannot modify empty value.", Assert.Throws<InvalidOperationException>(() => rectangle.X = 1).Message);
        Assert.Throws<InvalidOperationException>(() => rectangle.Size = new(3, 4));
        // Empty is the one size an empty rectangle takes; the 3 by 4 above is refused.
        rectangle.Size = Size.Empty;
        Assert.Equal("Empty", rectangle.ToString());
        Assert.Equal(30, new Rectangle(10, 0, 20, 0).Right);
    }

    [Fact]
    public void Vectors_are_normalised_without_overflow()
    {
        // The squares, about 1e61, lie far beyond the float range, so a length taken straight from
        // them would be infinite. The expected 0.6 and 0.8 need the parts scaled down first.
        var vector = new Vector(3e30f, 4e30f);
        vector.Normalize();
        Assert.Equal((0.6f, 0.8f), (vector.X, vector.Y));
        vector = Vector.Zero;
        // A zero vector has no direction: the call does not throw but leaves NaN in both parts.
        vector.Normalize();
        Assert.True(float.IsNaN(vector.X) && float.IsNaN(vector.Y));
        // The product of two vectors is the dot product, 1 * 3 + 2 * 4 = 11; the determinant is 1
        // * 4 - 2 * 3 = -2.
        Assert.Equal((11f, -2f), (new Vector(1, 2) * new Vector(3, 4), Vector.Determinant(new(1, 2), new(3, 4))));
    }

    [Fact]
    public void Every_direction_has_an_opposite()
    {
        Assert.All(Enum.GetValues<Direction>(), direction => Assert.Equal(direction, direction.Inverse().Inverse()));
        // Inverting twice would also succeed if Inverse changed nothing, so one pair is checked by
        // name.
        Assert.Equal(Direction.TopToBottom, Direction.BottomToTop.Inverse());
        Assert.Equal("Unknown value of 'Direction'.", Assert.Throws<InvalidOperationException>(() => ((Direction)4).Inverse()).Message);
    }

    /// <summary>
    /// Near zero the limit lies between 1e-6 and 2e-6. NaN is close to nothing, itself included.
    /// Two equal infinities are close although their difference is NaN, so a test of the difference
    /// alone would not do.
    /// </summary>
    [Theory]
    [InlineData(1, 1 + 1e-7f, true)]
    [InlineData(0, 1e-6f, true)]
    [InlineData(0, 2e-6f, false)]
    [InlineData(float.NaN, float.NaN, false)]
    [InlineData(float.PositiveInfinity, float.PositiveInfinity, true)]
    public void Rounding_counts_as_equal(float one, float other, bool close) => Assert.Equal(close, FloatUtil.AreClose(one, other));

    /// <summary>
    /// The content is 100 by 100, so 200 by 100 gives the factors 2 and 1. Fill keeps both, Uniform
    /// takes the smaller and UniformToFill the larger. DownOnly caps a factor at 1, and UpOnly
    /// raises 0.5 to 1. An infinite side takes the factor of the finite one, and with two infinite
    /// sides or an undefined stretch the scale stays 1.
    /// </summary>
    [Theory]
    [InlineData(200, 100, Stretch.Fill, StretchDirection.Both, 2, 1)]
    [InlineData(200, 100, Stretch.Uniform, StretchDirection.Both, 1, 1)]
    [InlineData(200, 100, Stretch.UniformToFill, StretchDirection.Both, 2, 2)]
    [InlineData(200, 100, Stretch.UniformToFill, StretchDirection.DownOnly, 1, 1)]
    [InlineData(200, 50, Stretch.Fill, StretchDirection.UpOnly, 2, 1)]
    [InlineData(200, 100, (Stretch)0, StretchDirection.Both, 1, 1)]
    [InlineData(float.PositiveInfinity, 50, Stretch.Fill, StretchDirection.Both, 0.5f, 0.5f)]
    [InlineData(50, float.PositiveInfinity, Stretch.Uniform, StretchDirection.Both, 0.5f, 0.5f)]
    [InlineData(float.PositiveInfinity, float.PositiveInfinity, Stretch.Fill, StretchDirection.Both, 1, 1)]
    public void Content_is_scaled_by_its_stretch(float width, float height, Stretch stretch, StretchDirection direction, float x, float y) =>
        Assert.Equal(new Size(x, y), Util.ComputeScaleFactor(new(width, height), new(100, 100), stretch, direction));

    [Fact]
    public void Sizes_are_fitted_to_a_ratio()
    {
        // The internal size is the largest square inside 200 by 100, the external one further down
        // the smallest square around it. A side of zero makes either result zero.
        Assert.Equal(new Size(100, 100), Util.GetInternalAdjustedSize(new(200, 100), 1, false, false));
        Assert.Equal(new Size(200, 100), Util.GetInternalAdjustedSize(new(200, 100), 1, true, false));
        Assert.Equal(Size.Zero, Util.GetInternalAdjustedSize(new(200, 0), 1, false, false));
        Assert.Equal(new Size(200, 200), Util.GetExternalAdjustedSize(new(200, 100), 1));
        Assert.Equal(Size.Zero, Util.GetExternalAdjustedSize(new(200, 0), 1));
        // Halves go to the even neighbour: 2.5 becomes 2, 3.5 becomes 4 and -2.5 becomes -2.
        Assert.Equal(new Size(2, 4), Util.Round(new Size(2.5f, 3.5f)));
        Assert.Equal(new Thickness(-2, 0, 0, 0), Util.Round(new Thickness(-2.5f, 0, 0, 0)));
    }

    [Fact]
    public void The_callers_name_skips_nested_calls() => Assert.Contains(nameof(The_callers_name_skips_nested_calls), Nested(2)!);

    /// <summary>
    /// Calls itself down to depth 0 and asks for the caller there, so several frames of Nested lie
    /// between GetCaller and the test. The concatenation after the call leaves work for each frame,
    /// which keeps the recursion from being turned into tail calls that would remove those frames.
    /// </summary>
    private static string? Nested(int depth) => depth == 0 ? Util.GetCaller() : Nested(depth - 1) + "";

    [Fact]
    public void The_screen_is_read_once()
    {
        var device = UIScreen.DeviceSize;
        var ratio = UIScreen.PixelRatio;
        try
        {
            UIScreen.DeviceSize = () => new(1280, 2272);
            // Still the old width, because the screen was read before the swap; only ClearCache
            // lets the new size in.
            Assert.Equal(640, UIScreen.Width);
            UIScreen.ClearCache();
            Assert.Equal((new Size(1280, 2272), ratio), (UIScreen.Size, UIScreen.PixelRatio));
        }
        finally
        {
            UIScreen.DeviceSize = device;
            // Without a second clearing, later tests would go on reading the cached 1280 by 2272.
            UIScreen.ClearCache();
        }
    }
}
