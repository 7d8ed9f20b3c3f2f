/*
 * Gives the colour for any time between timed colour keys. Parsing and the public constructor only
 * fill Keys; the first Evaluate that finds a key turns them into numbers through Form and keeps
 * them in frames, and later calls read from there and turn the result back into a colour. As
 * frames is built once, the keys must be complete before that call: exchanging an element of the
 * array afterwards changes nothing.
 */
using System.Globalization;

namespace Engine;

public readonly record struct ColorKey(float Time, Color Color);

/// <summary>A colour that changes over time. In content files: <c>"0: #FFFFFF; 1: #F2603C00"</c>.</summary>
public sealed class ColorGradient : IParsable<ColorGradient>
{
    private static readonly NumberForm<Color> Form = NumberForms.FormOf<Color>()!;

    private Keyframes? frames;

    public ColorGradient(params ColorKey[] keys) => Keys = keys;

    private ColorGradient()
    {
    }

    /// <summary>In the order of their times.</summary>
    [Stored]
    public ColorKey[] Keys { get; private set; } = [];

    public static ColorGradient Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var gradient) ? gradient : throw new FormatException($"'{text}' is no gradient; write '0: #FFFFFF; 1: #FFFFFF00'.");

    public static bool TryParse(string? text, IFormatProvider? provider, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out ColorGradient result)
    {
        var keys = TimedText.Read(text, static value => Color.TryParse(value.Trim(), CultureInfo.InvariantCulture, out var color) ? color : (Color?)null);
        result = keys is null ? null : new([.. keys.Select(key => new ColorKey(key.Time, key.Value))]);
        return result is not null;
    }

    /// <summary>White if there are no keys.</summary>
    public Color Evaluate(float time)
    {
        if (Keys.Length == 0)
        {
            return Color.White;
        }

        frames ??= ReadKeys();
        return Form.Write(frames.At(time));
    }

    /// <summary>
    /// Three arrays of equal length, matched by index: times, colours as numbers, and a linear
    /// easing for each key.
    /// </summary>
    private Keyframes ReadKeys() => new([.. Keys.Select(key => key.Time)], [.. Keys.Select(key => Form.Read(key.Color))], [.. Keys.Select(_ => Ease.Linear)]);
}
