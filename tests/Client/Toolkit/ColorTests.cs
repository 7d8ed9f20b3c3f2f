using Solvane.Quorin.Features.UI;

namespace Client.Tests.Toolkit;

public sealed class ColorTests
{
    [Fact]
    public void Every_colour_code_comes_back_as_it_was()
    {
        for (var i = 0; i < 256; i++)
        {
            Assert.True(SolvaneColor.TryParseColorCode($"#{i:X2}{255 - i:x2}00", out var color));
            Assert.Equal($"#{i:x2}{255 - i:x2}00", SolvaneColor.ConvertColorCode(color));
            Assert.Equal($"#{i:x2}{255 - i:x2}00", ((Color)color).ConvertColorCode());
        }

        Assert.Equal("#7f7f7f", SolvaneColor.UIFontColor.Gray.ConvertColorCode());
    }

    [Theory]
    [InlineData("ff800040", true, 255, 128, 0, 64)]
    [InlineData("#ABCDEF", true, 171, 205, 239, 255)]
    [InlineData("#12345", false, 255, 255, 255, 255)]
    [InlineData("1234567", false, 255, 255, 255, 255)]
    [InlineData("#12 456", false, 255, 255, 255, 255)]
    [InlineData("##12345", false, 255, 255, 255, 255)]
    [InlineData(null, false, 255, 255, 255, 255)]
    public void Only_whole_colour_codes_are_read(string? text, bool isColor, byte r, byte g, byte b, byte a)
    {
        Assert.Equal(isColor, SolvaneColor.TryParseColorCode(text, out var color));
        Assert.Equal(new Color32(r, g, b, a), color);
    }
}
