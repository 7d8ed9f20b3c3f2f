namespace Talmet.Extensions;

/// <summary>A colour by hue, saturation and brightness. All parts run from 0 to 1, the hue once around the circle.</summary>
public struct HsvColor(float h, float s, float v, float a = 1)
{
    public float H { get; set; } = h;

    public float S { get; set; } = s;

    public float V { get; set; } = v;

    public float A { get; set; } = a;

    public override readonly string ToString() => $"HSVA({H:0.000}, {S:0.000}, {V:0.000}, {A:0.000})";
}

public static class ColorExtensions
{
    public static HsvColor ToHsv(this Color source)
    {
        var (red, green, blue) = (source.R, source.G, source.B);
        var value = Math.Max(red, Math.Max(green, blue));
        var chroma = value - Math.Min(red, Math.Min(green, blue));
        if (chroma == 0)
        {
            return new(0, 0, value, source.A);
        }

        var sector = value == red ? (green - blue) / chroma
            : value == green ? 2 + ((blue - red) / chroma)
            : 4 + ((red - green) / chroma);
        return new((sector < 0 ? sector + 6 : sector) / 6, chroma / value, value, source.A);
    }

    /// <summary>Brightness above 1 stays.</summary>
    public static Color FromHsv(this HsvColor source)
    {
        return new(Part(5), Part(3), Part(1), source.A);

        float Part(int shift)
        {
            var sector = (shift + (source.H * 6)) % 6;
            return source.V * (1 - (source.S * Math.Clamp(Math.Min(sector, 4 - sector), 0, 1)));
        }
    }

    /// <summary>The colour after a change of its hue, saturation, brightness or alpha.</summary>
    public static Color ByHsv(this Color source, Func<HsvColor, HsvColor> selector) => selector(source.ToHsv()).FromHsv();
}
