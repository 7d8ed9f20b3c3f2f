using System.Globalization;

namespace Solvane.Server;

/// <summary>Texts that players write.</summary>
internal static class PlayerText
{
    private const char Joiner = '\u200D';

    /// <summary>
    /// At most so many units, with no half of a pair at the end, no control characters but line breaks, where those are allowed, and
    /// nothing invisible but what joins emoji.
    /// </summary>
    public static string Cut(string? text, int limit, bool keepsLines = false)
    {
        var plain = string.Concat((text ?? "").Where(unit => char.GetUnicodeCategory(unit) switch
        {
            UnicodeCategory.Control => keepsLines && unit == '\n',
            UnicodeCategory.Format => unit == Joiner,
            _ => true,
        })).Trim(Joiner);
        return plain.Length <= limit ? plain : plain[..(char.IsHighSurrogate(plain[limit - 1]) ? limit - 1 : limit)];
    }
}
