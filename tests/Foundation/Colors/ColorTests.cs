/*
 * Checks colours made from packed or separate numbers, and the way to hue, saturation and value
 * and back. Channels are floats where 255 becomes 1, and the hue is a share of the full circle.
 */
namespace Foundation.Tests;

public sealed class ColorTests
{
    [Fact]
    public void Colours_come_from_packed_numbers()
    {
        Assert.Equal(new Color(51 / 255f, 102 / 255f, 153 / 255f), ColorHelper.FromArgb(0xFF336699));
        Assert.Equal(new Color(0, 0, 0, 128 / 255f), ColorHelper.FromArgb(0x80000000));
        // The top byte 0x12 is ignored and the colour is opaque.
        Assert.Equal(new Color(51 / 255f, 102 / 255f, 153 / 255f), ColorHelper.FromRgb(0x12336699));
        // Nothing is clamped: 510 / 255 gives 2.
        Assert.Equal(2, ColorHelper.FromArgb(255, 510, 0, 0).R);
    }

    /// <summary>
    /// In the last row red leads, and (0.2 - 0.5) / 0.6 = -0.5 wraps round to 5.5 / 6 = 0.9166667.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 0, 1, 1)]
    [InlineData(0.5, 0.5, 0.5, 0, 0, 0.5)]
    [InlineData(0, 0.5, 0.25, 0.41666666, 1, 0.5)]
    [InlineData(0.8, 0.2, 0.5, 0.9166667, 0.75, 0.8)]
    public void Colours_go_to_hue_and_back(float red, float green, float blue, float hue, float saturation, float value)
    {
        var colour = new Color(red, green, blue, 0.3f);
        var hsv = colour.ToHsv();
        Assert.Equal([hue, saturation, value, 0.3f], new[] { hsv.H, hsv.S, hsv.V, hsv.A }, Near);
        var back = colour.ByHsv(same => same);
        Assert.Equal([red, green, blue, 0.3f], new[] { back.R, back.G, back.B, back.A }, Near);
        Assert.Equal(new Color(0, 0, 0, 0.3f), colour.ByHsv(same => same with { V = 0 }));
    }

    private static bool Near(float a, float b) => Math.Abs(a - b) < 1e-5f;
}
