using System.Globalization;
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using Shaper = HarfBuzzSharp.Font;

namespace Engine.Drawing;

/// <summary>Signs that are pictures, some of them made of several characters: a flag, a family or a hand with its skin tone. Only the emoji font knows their glyphs.</summary>
internal static class Emoji
{
    private const int FirstPicture = 0x1F000;
    private const char AsPicture = '\uFE0F';
    private const char Key = '\u20E3';

    /// <summary>Others have some of the signs too, in black and white.</summary>
    private static readonly string[] Families = ["Noto Color Emoji", "Segoe UI Emoji", "Apple Color Emoji", "Twitter Color Emoji", "JoyPixels"];

    private static readonly Dictionary<string, ushort> Glyphs = [];
    private static readonly Lazy<(SKTypeface Typeface, Shaper Shaper)?> Font = new(FindFont);

    /// <summary>The length of the sign that begins at this place with this character, if it may be a picture; otherwise 0.</summary>
    public static int LengthAt(string text, int place, int character)
    {
        var isPicture = character >= FirstPicture || (place + 1 < text.Length && text[place + 1] is AsPicture or Key);
        return isPicture ? StringInfo.GetNextTextElementLength(text, place) : 0;
    }

    /// <summary>The typeface and the one glyph that shows a whole sign; none if the font has no picture of it.</summary>
    public static (SKTypeface Typeface, ushort Glyph)? Find(ReadOnlySpan<char> sign)
    {
        if (Font.Value is not { } font)
        {
            return null;
        }

        ref var glyph = ref CollectionsMarshal.GetValueRefOrAddDefault(Glyphs.GetAlternateLookup<ReadOnlySpan<char>>(), sign, out var isKnown);
        if (!isKnown)
        {
            glyph = Shape(font.Shaper, sign);
        }

        return glyph == 0 ? null : (font.Typeface, glyph);
    }

    /// <summary>Joiners, skin tones and the like show nothing by themselves.</summary>
    public static bool IsPart(int character) => character is '\u200D' or AsPicture or Key or (>= 0x1F3FB and <= 0x1F3FF) or (>= 0xE0020 and <= 0xE007F);

    private static ushort Shape(Shaper shaper, ReadOnlySpan<char> sign)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(sign);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer);
        return buffer.GetGlyphInfoSpan() is [var only] ? (ushort)only.Codepoint : (ushort)0;
    }

    private static (SKTypeface Typeface, Shaper Shaper)? FindFont()
    {
        var typeface = Families.Select(SKFontManager.Default.MatchFamily).FirstOrDefault(static found => found is not null && Families.Contains(found.FamilyName));
        if (typeface is null)
        {
            return null;
        }

        var shaper = new Shaper(new Face((_, table) => Read(typeface, table)));
        shaper.SetFunctionsOpenType();
        return (typeface, shaper);
    }

    /// <summary>Table by table, since most of the file are pictures.</summary>
    private static unsafe Blob Read(SKTypeface typeface, uint table)
    {
        if (!typeface.TryGetTableData(table, out var data))
        {
            return Blob.Empty;
        }

        fixed (byte* start = data)
        {
            return new((nint)start, data.Length, MemoryMode.Duplicate);
        }
    }
}
