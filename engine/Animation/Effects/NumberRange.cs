using System.Globalization;

namespace Engine;

/// <summary>Where a number is drawn from by chance. In content files: <c>"2"</c> or <c>"1, 3"</c>.</summary>
public readonly record struct NumberRange(float Least, float Most) : IParsable<NumberRange>
{
    /// <summary>A number between the two, both included.</summary>
    public float Draw() => Least == Most ? Least : Chance.Range(Least, Most);

    public static implicit operator NumberRange(float number) => new(number, number);

    public static NumberRange Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var range) ? range : throw new FormatException($"'{text}' is no range; write '2' or '1, 3'.");

    public static bool TryParse(string? text, IFormatProvider? provider, out NumberRange result)
    {
        var parts = (text ?? "").Split(',');
        var isRead = float.TryParse(parts[0], CultureInfo.InvariantCulture, out var least);
        var most = least;
        isRead &= parts.Length == 1 || (parts.Length == 2 && float.TryParse(parts[1], CultureInfo.InvariantCulture, out most));
        result = new(least, most);
        return isRead;
    }
}
