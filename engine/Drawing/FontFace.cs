using SkiaSharp;

namespace Engine.Drawing;

/// <summary>One installed font file in one style, with what it says about its glyphs.</summary>
internal sealed class FontFace
{
    private const float ItalicSlant = -0.22f;

    private readonly SKFont font;

    /// <summary>The size at which one unit of the font file is one pixel. Advances are exact there and scale from it, so that lines break alike at every resolution.</summary>
    private readonly float unitSize;

    private readonly SKPaint fill = new() { IsAntialias = true, Color = SKColors.White };
    private readonly SKPaint stroke = new()
    {
        IsAntialias = true,
        Color = SKColors.Black,
        Style = SKPaintStyle.Stroke,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    public FontFace(SKTypeface typeface, bool isBold, bool isItalic)
    {
        unitSize = Math.Max(1, typeface.UnitsPerEm);
        font = new(typeface, unitSize)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
            Embolden = isBold && typeface.FontWeight < 600,
            SkewX = isItalic && !typeface.IsItalic ? ItalicSlant : 0,
        };
    }

    public ushort GlyphOf(int character) => font.GetGlyph(character);

    /// <summary>How far the next glyph stands, for a font size of 1.</summary>
    public float AdvanceOf(ushort glyph)
    {
        Span<float> widths = stackalloc float[1];
        font.Size = unitSize;
        font.GetGlyphWidths(new ReadOnlySpan<ushort>(in glyph), widths, default, null);
        return MathF.Round(widths[0]) / unitSize;
    }

    /// <summary>The whole pixels that a glyph touches at this size, outline included; y points down from the base line.</summary>
    public SKRectI BoundsOf(ushort glyph, float size, float outline)
    {
        Span<float> widths = stackalloc float[1];
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.Size = size;
        font.GetGlyphWidths(new ReadOnlySpan<ushort>(in glyph), widths, bounds, null);
        if (bounds[0].IsEmpty)
        {
            return default;
        }

        var reach = outline + 0.5f;
        return new(
            (int)MathF.Floor(bounds[0].Left - reach),
            (int)MathF.Floor(bounds[0].Top - reach),
            (int)MathF.Ceiling(bounds[0].Right + reach),
            (int)MathF.Ceiling(bounds[0].Bottom + reach));
    }

    /// <summary>Draws the outline in black, then the glyph over it in white. The base line starts at the origin.</summary>
    public void Draw(SKCanvas canvas, ushort glyph, float size, float outline)
    {
        font.Size = size;
        using var path = font.GetGlyphPath(glyph);
        if (path is null || path.IsEmpty)
        {
            DrawBitmap(canvas, glyph);
            return;
        }

        if (outline > 0)
        {
            stroke.StrokeWidth = outline * 2;
            canvas.DrawPath(path, stroke);
        }

        canvas.DrawPath(path, fill);
    }

    /// <summary>Coloured glyphs such as emoji have no path.</summary>
    private void DrawBitmap(SKCanvas canvas, ushort glyph)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddRun(new ReadOnlySpan<ushort>(in glyph), font, SKPoint.Empty);
        using var blob = builder.Build();
        if (blob is not null)
        {
            canvas.DrawText(blob, 0, 0, fill);
        }
    }
}

/// <summary>A character's glyph and the font that has it. The advance is for a font size of 1.</summary>
internal readonly record struct Glyph(FontFace Face, ushort Id, float Advance);
