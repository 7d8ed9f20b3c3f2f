using System.Globalization;
using System.Text;

namespace Solvane.Server;

/// <summary>Texts that players write.</summary>
internal static class PlayerText
{
    private const char Joiner = '\u200D';

    /// <summary>Letters that look like nothing, though they count as letters or symbols: the fillers of Hangul, and Braille without a dot.</summary>
    private static readonly int[] blanks = [0x115F, 0x1160, 0x2800, 0x3164, 0xFFA0];

    /// <summary>
    /// At most so many units, with no half of a pair at the end, no control characters but line breaks, where those are allowed, and
    /// nothing invisible but what joins emoji.
    /// </summary>
    public static string Cut(string? text, int limit, bool keepsLines = false)
    {
        var plain = string.Concat((text ?? "").EnumerateRunes().Where(letter => Rune.GetUnicodeCategory(letter) switch
        {
            UnicodeCategory.Control => keepsLines && letter.Value == '\n',
            UnicodeCategory.Format => letter.Value == Joiner,
            UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator => false,
            _ => !blanks.Contains(letter.Value),
        })).Trim(Joiner, '\uFE0E', '\uFE0F');
        return plain.Length <= limit ? plain : plain[..(char.IsHighSurrogate(plain[limit - 1]) ? limit - 1 : limit)];
    }
}
