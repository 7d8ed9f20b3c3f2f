using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Talmet.Quorin.Components.UI;

/// <summary>A layout value that content files write as one text.</summary>
internal interface IWritten<T> : IParsable<T>
    where T : IWritten<T>
{
    static T Read(string text) => T.Parse(text, null);

    static bool IParsable<T>.TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out T result)
    {
        try
        {
            result = text is null ? default : T.Parse(text, provider);
            return text is not null;
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException)
        {
            result = default;
            return false;
        }
    }
}

/// <summary>Numbers as the layout values write them.</summary>
internal static class NumberText
{
    public static string Of(float value) => value.ToString(CultureInfo.InvariantCulture);

    public static float Parse(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Reads numbers with commas between them; their count must be one of those allowed.</summary>
    public static float[] ParseAll(string text, params ReadOnlySpan<int> counts)
    {
        var parts = text.Split(',');
        return counts.Contains(parts.Length)
            ? Array.ConvertAll(parts, Parse)
            : throw new FormatException($"'{text}' should have {string.Join(" or ", counts.ToArray())} numbers.");
    }
}
