using System.Globalization;
using System.Text;

namespace Engine.Drawing;

/// <summary>A character with what the tags around it say.</summary>
internal struct StyledCharacter
{
    public int Character;

    /// <summary>Its place in the text as it was given, tags included.</summary>
    public int Index;

    public Glyph Glyph;
    public float Size;
    public Color32 Color;

    public readonly float Advance => Glyph.Advance * Size;
}

/// <summary>Reads the tags for colour, size, bold and italic letters. A tag that nothing closes is text like any other.</summary>
internal sealed class RichText
{
    private static readonly Dictionary<string, Color32> ColorNames = new(StringComparer.OrdinalIgnoreCase)
    {
        ["aqua"] = new(0, 255, 255), ["black"] = new(0, 0, 0), ["blue"] = new(0, 0, 255), ["brown"] = new(165, 42, 42),
        ["cyan"] = new(0, 255, 255), ["darkblue"] = new(0, 0, 160), ["fuchsia"] = new(255, 0, 255), ["green"] = new(0, 128, 0),
        ["grey"] = new(128, 128, 128), ["gray"] = new(128, 128, 128), ["lightblue"] = new(173, 216, 230), ["lime"] = new(0, 255, 0),
        ["magenta"] = new(255, 0, 255), ["maroon"] = new(128, 0, 0), ["navy"] = new(0, 0, 128), ["olive"] = new(128, 128, 0),
        ["orange"] = new(255, 165, 0), ["purple"] = new(128, 0, 128), ["red"] = new(255, 0, 0), ["silver"] = new(192, 192, 192),
        ["teal"] = new(0, 128, 128), ["white"] = new(255, 255, 255), ["yellow"] = new(255, 255, 0),
    };

    private static readonly Dictionary<string, Color32>.AlternateLookup<ReadOnlySpan<char>> Colors = ColorNames.GetAlternateLookup<ReadOnlySpan<char>>();

    private readonly Stack<(string Closing, Look Look)> open = new();

    /// <summary>Fills the list with the characters to draw, line ends included.</summary>
    public void Read(string text, in TextSettings settings, int fontSize, List<StyledCharacter> characters)
    {
        characters.Clear();
        open.Clear();
        var font = settings.Font.Alive() ?? Font.Default;
        var look = new Look(fontSize, settings.FontStyle, settings.Color);
        for (var i = 0; i < text.Length;)
        {
            if (settings.IsRichText && text[i] == '<' && TryReadTag(text, i, ref look, out var tagLength))
            {
                i += tagLength;
                continue;
            }

            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var used);
            if (Emoji.LengthAt(text, i, rune.Value) is > 0 and var length && FontFaces.FindPicture(text.AsSpan(i, length)) is { } sign)
            {
                characters.Add(NewCharacter(rune.Value, i, sign, look));
                used = length;
            }
            else if (text[i] != '\r' && !Emoji.IsPart(rune.Value))
            {
                characters.Add(NewCharacter(rune.Value, i, GlyphOf(font, look, rune.Value), look));
            }

            i += used;
        }
    }

    /// <summary>A picture keeps its own colours, and only fades with the text.</summary>
    private static StyledCharacter NewCharacter(int character, int index, in Glyph glyph, Look look) => new()
    {
        Character = character,
        Index = index,
        Glyph = glyph,
        Size = look.Size,
        Color = glyph.Face is { IsColored: true } ? new(255, 255, 255, look.Color.A) : look.Color,
    };

    private static Glyph GlyphOf(Font font, Look look, int character) =>
        character == '\n' ? default : FontFaces.Find(font, look.Style, character == '\t' ? ' ' : character);

    private static bool TryReadColor(ReadOnlySpan<char> text, out Color32 color) =>
        Colors.TryGetValue(text, out color) || (text is ['#', .. var digits] && Color32.TryParse(digits, out color));

    private bool TryReadTag(string text, int start, ref Look look, out int length)
    {
        var end = text.AsSpan(start).IndexOf('>');
        length = end + 1;
        if (end < 0)
        {
            return false;
        }

        var tag = text.AsSpan(start + 1, end - 1);
        if (open.TryPeek(out var last) && tag.Equals(last.Closing.AsSpan(1, last.Closing.Length - 2), StringComparison.OrdinalIgnoreCase))
        {
            look = open.Pop().Look;
            return true;
        }

        var next = look;
        if (ClosingOf(tag, ref next) is not { } closing || text.IndexOf(closing, start, StringComparison.OrdinalIgnoreCase) < 0)
        {
            return false;
        }

        open.Push((closing, look));
        look = next;
        return true;
    }

    private static string? ClosingOf(ReadOnlySpan<char> tag, ref Look look)
    {
        var equals = tag.IndexOf('=');
        var name = equals < 0 ? tag : tag[..equals];
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        if (name.Equals("color", StringComparison.OrdinalIgnoreCase) && TryReadColor(value, out var color))
        {
            look = look with { Color = color with { A = (byte)(color.A * look.Color.A / 255) } };
            return "</color>";
        }

        if (name.Equals("size", StringComparison.OrdinalIgnoreCase) && int.TryParse(value, CultureInfo.InvariantCulture, out var size))
        {
            look = look with { Size = size };
            return "</size>";
        }

        if (name.Equals("b", StringComparison.OrdinalIgnoreCase))
        {
            look = look with { Style = look.Style | FontStyle.Bold };
            return "</b>";
        }

        if (name.Equals("i", StringComparison.OrdinalIgnoreCase))
        {
            look = look with { Style = look.Style | FontStyle.Italic };
            return "</i>";
        }

        return null;
    }

    private readonly record struct Look(float Size, FontStyle Style, Color32 Color);
}
