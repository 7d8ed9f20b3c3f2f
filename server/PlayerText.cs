using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Solvane.Server;

/// <summary>Texts that players write.</summary>
internal static partial class PlayerText
{
    private const char Joiner = '\u200D';

    /// <summary>
    /// What looks like nothing, though it counts as a letter, mark or symbol: the fillers of Hangul, vowels that Khmer only thinks, what
    /// joins letters or chooses between their forms, Braille without a dot, and a note without a head.
    /// </summary>
    private static readonly (int First, int Last)[] blanks =
    [
        (0x034F, 0x034F), (0x115F, 0x1160), (0x17B4, 0x17B5), (0x180B, 0x180F), (0x2800, 0x2800), (0x3164, 0x3164), (0xFE00, 0xFE0D), (0xFFA0, 0xFFA0),
        (0x1D159, 0x1D159), (0xE0100, 0xE01EF),
    ];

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
            _ => !Array.Exists(blanks, blank => letter.Value >= blank.First && letter.Value <= blank.Last),
        }));
        plain = LoneSelector().Replace(plain, "").Trim(Joiner);
        return plain.Length <= limit ? plain : plain[..(char.IsHighSurrogate(plain[limit - 1]) ? limit - 1 : limit)];
    }

    /// <summary>What makes a plain sign, a picture or a key of the character before it, where there is none.</summary>
    [GeneratedRegex(@"(?<=^|[\s\u200D])[\uFE0E\uFE0F\u20E3]+")]
    private static partial Regex LoneSelector();
}
