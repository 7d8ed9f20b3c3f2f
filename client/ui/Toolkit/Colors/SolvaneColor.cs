namespace Solvane.Quorin.Features.UI;

/// <summary>The colours of the game's theme by what they are for, and their codes in texts.</summary>
public static partial class SolvaneColor
{
    /// <summary>For colour tags; without the alpha.</summary>
    public static string ConvertColorCode(Color32 color) => $"#{color.R:x2}{color.G:x2}{color.B:x2}";

    /// <summary>Reads "rrggbb" or "rrggbbaa", with or without "#". Anything else gives white.</summary>
    public static bool TryParseColorCode(string? text, out Color32 color)
    {
        var digits = text.AsSpan();
        if (Color32.TryParse(digits.StartsWith("#") ? digits[1..] : digits, out color))
        {
            return true;
        }

        color = new(255, 255, 255);
        return false;
    }
}

public static class ColorExtention
{
    /// <inheritdoc cref="SolvaneColor.ConvertColorCode"/>
    public static string ConvertColorCode(this Color color) => SolvaneColor.ConvertColorCode(new(ToByte(color.R), ToByte(color.G), ToByte(color.B)));

    public static Color SetA(this Color color, float a) => color.WithAlpha(a);

    /// <summary>Cuts off what is left of a whole number, unlike the colours that are drawn.</summary>
    private static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255);
}
