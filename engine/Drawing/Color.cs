/*
 * Holds colours in two forms that convert into each other implicitly: floats for tinting, blending
 * and reading text, and bytes for vertices. Text that starts with '#' is read as hexadecimal bytes
 * and then widened to floats, while other text is read as a list of floats. Going to bytes clamps
 * and rounds, so values outside 0 to 1 survive only in the float form.
 */
using System.Globalization;

namespace Engine;

/// <summary>A colour with straight alpha, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1) : IParsable<Color>
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color operator *(Color left, Color right) =>
        new(left.R * right.R, left.G * right.G, left.B * right.B, left.A * right.A);

    public static Color Lerp(Color from, Color to, float amount)
    {
        var t = Math.Clamp(amount, 0, 1);
        return new(from.R + ((to.R - from.R) * t), from.G + ((to.G - from.G) * t), from.B + ((to.B - from.B) * t), from.A + ((to.A - from.A) * t));
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Reads "#RRGGBB", "#RRGGBBAA" or "r, g, b[, a]".</summary>
    public static Color Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var color) ? color : throw new FormatException($"'{text}' is no colour.");

    public static bool TryParse(string? text, IFormatProvider? provider, out Color result)
    {
        result = default;
        if (string.IsNullOrWhiteSpace(text))
        {
            return false;
        }

        if (text[0] == '#')
        {
            var isCode = Color32.TryParse(text.AsSpan(1), out var code);
            result = code;
            return isCode;
        }

        // Alpha starts at 1, so a list of three numbers gives an opaque colour.
        Span<float> parts = [0, 0, 0, 1];
        var count = 0;
        foreach (var range in text.AsSpan().Split(','))
        {
            // The count is tested first, so a fifth part fails before it could be written past the
            // end of the span.
            if (count == 4 || !float.TryParse(text.AsSpan(range), NumberStyles.Float, CultureInfo.InvariantCulture, out parts[count++]))
            {
                return false;
            }
        }

        result = new(parts[0], parts[1], parts[2], parts[3]);
        // One or two numbers still fill the result, so callers must go by the returned value.
        return count >= 3;
    }
}

/// <summary>A colour with straight alpha in four bytes, as vertices carry it.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static implicit operator Color32(Color color) => new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    public static implicit operator Color(Color32 color) => new(color.R / 255f, color.G / 255f, color.B / 255f, color.A / 255f);

    /// <summary>Reads "RRGGBB" or "RRGGBBAA".</summary>
    public static bool TryParse(ReadOnlySpan<char> digits, out Color32 color)
    {
        color = default;
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
        {
            return false;
        }

        // Six digits lack an alpha byte, so they move up and a full one is put below: FF8000
        // becomes FF8000FF.
        bits = digits.Length == 6 ? (bits << 8) | 0xFF : bits;
        color = new((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    /// <summary>
    /// Equal ends skip the way through floats and back.
    /// </summary>
    public static Color32 Lerp(Color32 from, Color32 to, float amount) => from == to ? from : Color.Lerp(from, to, amount);

    /// <summary>
    /// Adding a half before the cast rounds to the nearest byte: 0.5 gives 127.5, then 128.
    /// </summary>
    private static byte ToByte(float part) => (byte)((Math.Clamp(part, 0, 1) * 255) + 0.5f);
}
