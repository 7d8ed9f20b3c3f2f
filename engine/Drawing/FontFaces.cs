/*
 * Resolves characters and whole picture signs to a face, a glyph number and an advance, caching
 * what it finds in static dictionaries. Find answers from the glyph cache or runs Search, which
 * tries the font's first face and then asks the system for a typeface that has the character.
 * FindPicture takes its typeface and glyph from Emoji instead. Both paths get their FontFace from
 * FaceOf, so fonts that resolve to the same typeface and style share one.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Finds for each character of a font the installed face that can draw it.</summary>
internal static class FontFaces
{
    private const int BoldWeight = 700;
    private const int ChineseSample = '中';

    private static readonly string[] Languages = ["zh-TW"];
    private static readonly Dictionary<(Font Font, FontStyle Style, int Character), Glyph> Glyphs = [];
    private static readonly Dictionary<(Font Font, FontStyle Style), FontFace> FirstFaces = [];
    private static readonly Dictionary<(SKTypeface Typeface, FontStyle Style), FontFace> Faces = [];
    private static bool isChineseChecked;

    public static Glyph Find(Font font, FontStyle style, int character)
    {
        ref var glyph = ref CollectionsMarshal.GetValueRefOrAddDefault(Glyphs, (font, style, character), out var isKnown);
        if (!isKnown)
        {
            // The reference points into Glyphs, so Search must not add to or remove from that
            // dictionary; it only fills the other two.
            glyph = Search(font, style, character);
        }

        return glyph;
    }

    /// <summary>The one glyph that shows a whole sign as a picture, or none.</summary>
    public static Glyph? FindPicture(ReadOnlySpan<char> sign)
    {
        if (Emoji.Find(sign) is not { } found)
        {
            return null;
        }

        var face = FaceOf(found.Typeface, FontStyle.Normal);
        return new(face, found.Glyph, face.AdvanceOf(found.Glyph));
    }

    private static Glyph Search(Font font, FontStyle style, int character)
    {
        if (!FirstFaces.TryGetValue((font, style), out var face))
        {
            face = FaceOf(font.Typeface ?? Installed(font, style), style);
            FirstFaces.Add((font, style), face);
        }

        // Glyph 0 means that the face lacks the character. If no other typeface is offered, or
        // that one lacks it too, the 0 is kept and cached like a hit.
        var id = face.GlyphOf(character);
        if (id == 0 && SKFontManager.Default.MatchCharacter(null, StyleOf(font, style), Languages, character) is { } other)
        {
            face = FaceOf(other, style);
            id = face.GlyphOf(character);
        }

        CheckChinese();
        return new(face, id, face.AdvanceOf(id));
    }

    private static SKTypeface Installed(Font font, FontStyle style)
    {
        foreach (var family in font.Families)
        {
            // The system offers a similar font for one that it lacks; that is for the next family to decide.
            if (SKFontManager.Default.MatchFamily(family, StyleOf(font, style)) is { } typeface && typeface.FamilyName == family)
            {
                return typeface;
            }
        }

        // With none of the families installed, a typeface that can show the Chinese sample is
        // preferred to the system's default.
        return SKFontManager.Default.MatchCharacter(null, StyleOf(font, style), Languages, ChineseSample) ?? SKTypeface.Default;
    }

    /// <summary>
    /// The style is part of the key because a FontFace fixes its emboldening and slant when it is
    /// made.
    /// </summary>
    private static FontFace FaceOf(SKTypeface typeface, FontStyle style)
    {
        ref var face = ref CollectionsMarshal.GetValueRefOrAddDefault(Faces, (typeface, style), out _);
        return face ??= new(typeface, style.HasFlag(FontStyle.Bold), style.HasFlag(FontStyle.Italic));
    }

    /// <summary>
    /// Bold raises the weight to at least 700: 400 becomes 700, while 900 stays. The slant is
    /// upright even for italic, since FontFace skews upright typefaces itself.
    /// </summary>
    private static SKFontStyle StyleOf(Font font, FontStyle style) => new(
        style.HasFlag(FontStyle.Bold) ? Math.Max(font.Weight, BoldWeight) : font.Weight,
        (int)SKFontStyleWidth.Normal,
        SKFontStyleSlant.Upright);

    private static void CheckChinese()
    {
        if (!isChineseChecked)
        {
            // Set before the test, so the search and its message happen once at most.
            isChineseChecked = true;
            if (SKFontManager.Default.MatchCharacter(null, SKFontStyle.Normal, Languages, ChineseSample) is null)
            {
                const string Advice = "No font with Chinese characters is installed, so texts can't be read. Install one, for example \"Noto Sans CJK TC\" (package fonts-noto-cjk).";
                Log.Error(Advice);
                MainThread.Post(static () => MessageBox.Show(Application.Name, Advice.Replace(". ", ".\n", StringComparison.Ordinal)));
            }
        }
    }
}
